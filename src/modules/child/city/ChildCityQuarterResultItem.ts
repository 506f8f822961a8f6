/*
 * Fills one row of the quarter's report with an incident, the value it wanted and its gains.
 * Success is read from the child's eventMap by incident id, not by comparing values again, and
 * that one flag sets the frame, the colour of the gains and the mark.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, Node, Picture, RichText, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { INK, KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { affairPicture } from './affairPicture';
import { gainsText } from './gainsText';

const GAIN = 0x5fe08a;

/** Incident of the last quarter, and whether the city has met its condition. */
export class ChildCityQuarterResultItem extends UIView {
  private _row = ref(KitSprite, 'row');
  private _icon = ref(Picture, 'icon');
  private _title = ref(Label, 'title');
  private _content = ref(RichText, 'content');
  private _finishIcon = ref(Node, 'finishIcon');
  private _missed = ref(Node, 'missed');

  initData(id: number): void {
    const { requirementIncidentJson: incidents, requirementTypeJson: types } = StaticData.instance;
    const row = incidents.getItemById(id);
    if (!row) {
      return;
    }
    const [{ valueType, value }] = row.Incident;
    // Without a current child the incident counts as missed.
    const isDone = Account.get().role.child.curChildInfo?.eventMap.has(id) ?? false;
    // Each gain gets a plus sign, so 30 reads +30; after a miss the gains are still listed, but
    // dimmed.
    const gains = gainsText(row, (gain) => StringUtil.rich(`+${gain}`, isDone ? GAIN : INK.dim));
    this._row.part = isDone ? 'ui/kit/listRowOwn' : 'ui/kit/listRow';
    this._icon.path = affairPicture(valueType) ?? '';
    this._title.text = row.name;
    this._content.text = StringUtil.format(
      getText('child.city.taskResult'),
      types.getTypeName(valueType),
      value,
      gains,
    );
    // The two marks are opposites, so exactly one of them is visible.
    this._finishIcon.active = isDone;
    this._missed.active = !isDone;
  }
}
