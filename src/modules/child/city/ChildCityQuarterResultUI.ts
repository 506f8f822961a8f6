/*
 * Builds the report of a quarter once, on loading, from the current child and its city. Each
 * incident of that quarter becomes a row that fills itself by its id, and the child's figure
 * reacts to the overall result.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { markedText } from '@/utils/markedText';
import { KidFigure } from '../KidFigure';
import { ChildCityQuarterResultItem } from './ChildCityQuarterResultItem';
import { governorLook } from './governorLook';
import { incidentsOf } from './incidentsOf';

/** Report of the last quarter. */
export class ChildCityQuarterResultUI extends UIView {
  _itemPfb = prefabRef();

  private _scroll = ref(Node, 'bg/scrollview/view/content');
  private _title = ref(Label, 'bg/title');
  private _calm = ref(Node, 'bg/calm');
  private _kid = ref(KidFigure, 'kid');

  override onLoad(): void {
    super.onLoad();
    this._loadData();
    // Tied to the end of the view and not to a button; ChildCityUI answers this event by parting
    // its clouds.
    this.atEnd(() => EventCenter.instance.emit(EventEnum.CHILD_DISAPPEAR_QUARTER));
  }

  private _loadData(): void {
    const child = Account.get().role.child.curChildInfo;
    if (!child) {
      return;
    }
    const { quarter, selectedCityId, eventMap } = child;
    const city = StaticData.instance.childCity.getItemById(selectedCityId);
    const incidents = incidentsOf(city, quarter);
    this._title.text = markedText('child.city.result', quarter);
    // Replaces the list in a quarter without incidents.
    this._calm.active = incidents.length === 0;
    for (const id of incidents) {
      addCopy(this._scroll, this._itemPfb, ChildCityQuarterResultItem).initData(id);
    }
    // One met incident out of three is enough for a laugh, and so is a quarter without any; the
    // firm face needs at least one incident and all of them missed.
    const isGlad = incidents.length === 0 || incidents.some((id) => eventMap.has(id));
    this._kid.show(governorLook(child), 'stand', isGlad ? 'laugh' : 'firm');
  }
}
