/*
 * Fills a ranking row with a legion's medal, name and score. The legion may be set before or after
 * start, so both call _refresh, which draws only once the two have happened.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref } from '@/engine';
import type { NationalWarCityLegion } from '@/network/protocol/ProtocolNewWorld';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';

/** Legion among the three best of a country in a war. */
export class RewardLegionRankItem extends UIItem {
  _rankIconAry: readonly string[] = [];

  private _rankIcon = ref(Picture, 'rank_icon');
  private _nameTxt = ref(Label, 'name_txt');
  private _integralTxt = ref(Label, 'integral_txt');

  private _legionInfo: NationalWarCityLegion | null = null;
  private _rankIndex = 0;
  private _isStart = false;

  override start(): void {
    this._isStart = true;
    this._refresh();
  }

  /** Index in the ranking, set before the legion. */
  set rankIndex(index: number) {
    // Draws nothing itself; a new index shows only at the next refresh, which is why it has to
    // come before the legion.
    this._rankIndex = index;
  }

  set legionInfo(legion: NationalWarCityLegion) {
    this._legionInfo = legion;
    this._refresh();
  }

  private _refresh(): void {
    if (this._isStart && this._legionInfo) {
      const { legion_name, integral } = this._legionInfo;
      // An index beyond the list gives an empty path instead of undefined.
      this._rankIcon.path = this._rankIconAry[this._rankIndex] ?? '';
      this._nameTxt.text = legion_name;
      this._integralTxt.text = getText('bug.other22') + inShort(integral);
    }
  }
}
