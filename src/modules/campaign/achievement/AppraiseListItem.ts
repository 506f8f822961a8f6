/*
 * Shows an enemy's name, the grade required against him and a mark once the player has reached it.
 * A click on the name leads to that enemy in the campaign. `info` has to be set before `evaluate`,
 * since the mark depends on both and is not worked out again when `info` changes.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';

type AppraisalRow = NonNullable<CampaignRow['Record']>[number];

/** Required grade of a victory, and whether the player has reached it. */
export class AppraiseListItem extends UIItem {
  /** Names of the grades, the best first; 0 means none. */
  static readonly EVALUATE_LEVEL_ARY = ['', 'SSS', 'SS', 'S', 'A', 'B', 'C', 'D'] as const;
  static readonly EVALUATE_LEVEL_COLOR_ARY = [
    0xffffff, 0xff7ad9, 0xa73fff, 0xf14e3d, 0xf4872f, 0xffbc2b, 0xebe58d, 0x95cade,
  ] as const;

  private _name = ref(Label, 'name_txt');
  private _evaluate = ref(Label, 'evaluate_txt');
  private _finishIcon = ref(Node, 'finish_icon');

  private _campaignId = 0;
  private _info: AppraisalRow | null = null;
  /**
   * Until `start` has run, `info` is only stored; `start` then writes the grade.
   */
  private _isStart = false;

  set campaignId(id: number) {
    this._campaignId = id;
  }

  get info(): AppraisalRow | null {
    return this._info;
  }
  set info(info: AppraisalRow | null) {
    this._info = info;
    if (this._isStart) {
      this._showGrade();
    }
  }

  /** The player's best grade. */
  set evaluate(grade: number) {
    // A smaller number is a better grade. If S (3) is required, SS (2) earns the mark and A (4)
    // does not; 0 never does, nor does any grade without `info`.
    this._finishIcon.active = grade > 0 && grade <= (this._info?.rankType ?? 0);
  }

  set npcName(name: string) {
    this._name.text = name;
  }

  override start(): void {
    this._isStart = true;
    this._name.node.on('click', this._onName, this);
    this._showGrade();
  }

  private _showGrade(): void {
    const grade = this._info?.rankType ?? 0;
    this._evaluate.text = AppraiseListItem.EVALUATE_LEVEL_ARY[grade] ?? '';
    this._evaluate.node.color = AppraiseListItem.EVALUATE_LEVEL_COLOR_ARY[grade] ?? 0xffffff;
  }

  private _onName(): void {
    if (this._info) {
      Account.get().role.campaign.showCampaign(this._campaignId, this._info.objectId);
    }
  }
}
