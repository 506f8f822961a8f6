import { UIItem } from '@/core/common/UIItem';
import { Label, Node, prefabRef, ref } from '@/engine';
import type { RedLandRankRow } from '@/static_data/RedLandBattleRewards';
import { getText } from '@/utils/getText';
import { fillRewards } from './fillRewards';

/** Row with a range of ranks and its rewards. */
export class RankRewardItem extends UIItem {
  _cell = prefabRef();

  private _range = ref(Label, 'lb_num');
  private _words = ref(Node, 'words');
  private _rewards = ref(Node, 'reward_list');
  private _ground = ref(Node, 'cur_bg');
  private _badge = ref(Node, 'a1410');
  private _ahead = ref(Label, 'ahead');

  show(tier: RedLandRankRow): void {
    this._range.text = rangeText(tier);
    this._words.active = tier.type === 0;
    fillRewards(this._rewards, this._cell, tier.Reward);
  }

  /**
   * @param isOwn Whether the player's rank is in this range.
   * @param ahead Number of ranks that he has to climb for it, or 0.
   */
  mark(isOwn: boolean, ahead: number): void {
    this._ground.active = isOwn;
    this._badge.active = isOwn;
    this._ahead.text = ahead > 0 ? getText('newWorld.rank.ahead', ahead) : '';
  }
}

/** Text for a range, which begins after the last rank of the better one: "2", "3-10", "5%-10%". */
function rangeText({ type, min, value }: RedLandRankRow): string {
  const from = Math.max(0, Math.trunc(min) - 1);
  if (type === 0) {
    return value > 1 && min < value ? `${from}-${value}` : `${value}`;
  }
  return `${from}%-${value}%`;
}
