/*
 * Fills one row with an incident's name, condition and gains, measured against the affairs of the
 * current child. A single call of initItem compares the value held with the value wanted, and the
 * frame, the tick and the text follow from that one result. The outcome is emitted last, so
 * listeners hear of it after the row has been filled.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, RichText, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { gainsText } from './gainsText';

const MISSING = 0xfe5842;

/** Incident of the present quarter with its condition and its gains. */
export class ChildCityAffairsTaskItem extends UIItem {
  private _row = ref(KitSprite, 'row');
  private _name = ref(Label, 'name');
  private _desc = ref(RichText, 'desc');
  private _tick = ref(Node, 'tick');

  initItem(id: number): void {
    const { requirementIncidentJson: incidents, requirementTypeJson: types } = StaticData.instance;
    const row = incidents.getItemById(id);
    const child = Account.get().role.child.curChildInfo;
    if (!row || !child) {
      return;
    }
    // Reads the first condition of the incident alone; an empty list would throw here.
    const [{ valueType: type, value: wanted }] = row.Incident;
    const value = child.affairMap.get(type) ?? 0;
    const isDone = value >= wanted;
    // With 120 held of 150 wanted the text is 120/150 with the 120 coloured; from 150 on it stays
    // plain.
    const progress = `${isDone ? value : StringUtil.rich(value, MISSING)}/${wanted}`;
    this._row.part = isDone ? 'ui/kit/listRowOwn' : 'ui/kit/listRow';
    this._tick.active = isDone;
    this._name.text = row.name;
    this._name.node.color = ColorConfig.CHILD_CITY_AFFAIRS_TASK[row.quality];
    this._desc.text = StringUtil.format(
      getText('child.city.taskInfo'),
      types.getTypeName(type),
      progress,
      gainsText(row),
    );
    // The status is inverted: true means that the condition is still unmet.
    EventCenter.instance.emit(EventEnum.CHILD_CITY_AFFAIRS_TASK_STATUS, { type, status: !isDone });
  }
}
