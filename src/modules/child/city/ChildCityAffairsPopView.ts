/*
 * Shows the current quarter of a child's city: its remaining actions, the affairs to spend them on
 * and the incidents to meet. `_refresh` draws all of it from the model, at the start and after
 * news about the city, so no state of the quarter is kept here. Answers to the requests of the
 * rows arrive here too; they refresh the view and then animate the affair concerned. Affairs must
 * be filled before incidents, because filling a row clears the mark that an incident sets.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import {
  type Component,
  type ComponentClass,
  instantiate,
  Label,
  Node,
  Picture,
  type PrefabElement,
  ProgressBar,
  prefabRef,
  ref,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { AFFAIRS } from '@/rules/childCity';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { ChildCityAffairsItem } from './ChildCityAffairsItem';
import { ChildCityAffairsTaskItem } from './ChildCityAffairsTaskItem';
import { seasonOf } from './cityLook';
import { incidentsOf } from './incidentsOf';

/** Affairs and incidents of the present quarter, on which the child spends its actions. */
export class ChildCityAffairsPopView extends UIView {
  _affairPfb = prefabRef();
  _taskPfb = prefabRef();

  private _affairs = ref(Node, 'bg/affairs');
  private _tasks = ref(Node, 'bg/tasks/view/content');
  private _noTask = ref(Node, 'bg/noTask');
  private _season = ref(Picture, 'bg/season');
  private _title = ref(Label, 'bg/quarter');
  private _action = ref(Label, 'bg/action');
  private _actionBar = ref(ProgressBar, 'bg/actionBar');

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, this._s2cCityAffair);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH, this._s2cCityTeach);
    // A lost link leaves requests unanswered, so the rows are refreshed with every news.
    this.on(EventEnum.CHILD_UPDATE_CITY_INFO, () => this.soon(this._refresh));
    this._refresh();
  }

  /**
   * Can run at any time and repeatedly, since it reuses the entries. It closes the window when the
   * child or its city is gone, for instance after the stay has ended.
   */
  private _refresh(): void {
    const child = Account.get().role.child.curChildInfo;
    const city = StaticData.instance.childCity.getItemById(child?.selectedCityId ?? 0);
    if (!child || !city) {
      this.disposeSelf();
      return;
    }
    const { CHILD_MAX_ACTION_VAL: most } = CommonConfig;
    const action = child.getAffairVal(Value.ACTION);
    // The model counts quarters from 0, while the title and the incidents count from 1: a stored 2
    // is shown as quarter 3. The season's picture takes the stored number.
    const quarter = child.quarter + 1;
    const tasks = incidentsOf(city, quarter);
    this._title.text = markedText('redchild.city.curQuarter', quarter);
    this._season.path = `ui/scenes/child_city/season/${seasonOf(child.quarter)}`;
    this._actionBar.progress = action / most;
    this._action.text = outOf(action, most);
    this._noTask.active = tasks.length === 0;
    // Incidents mark the affairs that they need, so the affairs are filled first.
    const affairs = entriesOf(this._affairs, this._affairPfb, ChildCityAffairsItem, AFFAIRS.length);
    // Rows follow the order of `AFFAIRS`, on which `_cheer` relies to find a row again.
    affairs.forEach((item, index) => {
      item.initItem(AFFAIRS[index], city.quality);
    });
    // May hold more entries than there are tasks, as old ones are kept. With three entries and one
    // task, the last two receive undefined, so `initItem` has to accept that.
    const entries = entriesOf(this._tasks, this._taskPfb, ChildCityAffairsTaskItem, tasks.length);
    entries.forEach((item, index) => {
      item.initItem(tasks[index]);
    });
  }

  private _s2cCityAffair({
    affairAdd,
    affairType,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR']): void {
    const { localText, requirementTypeJson: types } = StaticData.instance;
    // The same index rule as for the button's text in `ChildCityAffairsItem`, so the toast names
    // the deed as the button does.
    const deed = localText.getLangById(CommonConfig.CHILD_AFFAIRS_ADD_INDEX + affairType - 1);
    const affair = types.getTypeName(affairType);
    inform('wifeandson.city.policy.tip4', deed, affairAdd, affair);
    this._cheer(affairType);
  }

  private _s2cCityTeach({
    pos,
    affairType,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH']): void {
    // An answer for another child is ignored, as its affairs are not on show.
    if (pos === Account.get().role.child.curChildInfo?.pos) {
      this._cheer(affairType);
    }
  }

  private _cheer(affair: number): void {
    // Comes first, so that the row already has its new value when its icon pops.
    this._refresh();
    // An affair outside the list gives index -1 and thus no row, and the animation is skipped.
    const item = this._affairs.children[AFFAIRS.indexOf(affair)];
    item?.getComponent(ChildCityAffairsItem)?.cheer();
  }
}

/** Entries of a list, as many as needed; existing ones are reused. */
function entriesOf<Item extends Component>(
  list: Node,
  prefab: PrefabElement,
  kind: ComponentClass<Item>,
  count: number,
): Item[] {
  // Adds what is missing but removes nothing, so a list that has been longer keeps its spare
  // entries.
  while (list.children.length < count) {
    list.addChild(instantiate(prefab));
  }
  // Collected from the whole list after the additions, so old and new entries come back together.
  return list.getComponentsInChildren(kind);
}
