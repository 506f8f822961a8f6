/*
 * Shows one front with its rewards and the button that claims them. init builds the reward cells
 * and calls refresh, which derives the state from the EightTroops cache and sets button, caption
 * and place in the list. A tap only sends the request; the row changes when refresh runs again on
 * a changed cache.
 */
import { EightTroops } from '@/cache/EightTroops';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Button, Label, prefabRef, ref, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { FrontReward } from '@/rules/eightTroops';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { EightTroopsRewardItem } from './EightTroopsRewardItem';

/** Order of the list: available rewards first, claimed ones last. */
enum Order {
  /**
   * These values are the whole part of the zIndex and the front is its fraction: claimable front 3
   * gets 0.03, front 4 ahead gets 1.04, claimed front 2 gets 2.02.
   */
  CLAIMABLE = 0,
  AHEAD = 1,
  CLAIMED = 2,
}

/** More than there are fronts. */
const MOST_FRONTS = 100;

/** The rewards of one front. */
export class EightTroopsRewardListItem extends UIItem {
  _rewardItem = prefabRef();
  _damage = ref(Label, 'damage');
  _scroll = ref(ScrollView, 'scroll');
  _takeReward = ref(Button, 'take_reward');

  private _front = 0;
  private _shownOrder: Order | null = null;

  override init(front: number, rewards: readonly FrontReward[]): void {
    this._front = front;
    this._damage.text = getText('eightTroops.reward.reach') + front;
    // Cells are added without clearing, so init is meant to run once for a row.
    for (const reward of rewards) {
      addCopy(this._scroll.content, this._rewardItem, EightTroopsRewardItem).init(reward);
    }
    this.refresh();
  }

  refresh(): void {
    const order = this._order;
    // Pops only when this row itself saw the change. At the first refresh the shown order is null,
    // so a reward claimed earlier appears without it.
    if (order === Order.CLAIMED && this._shownOrder === Order.CLAIMABLE) {
      pop(this._takeReward.node);
    }
    this._shownOrder = order;
    this._takeReward.interactable = order === Order.CLAIMABLE;
    const text = order === Order.CLAIMED ? 'dialog.active.text2' : 'underlings.text18';
    CCUtil.btnName(this._takeReward, getText(text));
    // Among their like they stand in the order of the fronts.
    this.node.zIndex = order + this._front / MOST_FRONTS;
  }

  onTakeReward(): void {
    const request = { level: EightTroops.instance.mode, front: this._front };
    ask(Protocol.C_2_S_EIGHT_TROOS_REWARD, request, Protocol.S_2_C_EIGHT_TROOS_REWARD);
  }

  private get _order(): Order {
    // Must be tested first: a claimed front is usually among the passed ones as well and would
    // otherwise be offered again.
    if (EightTroops.instance.isTakeReward(this._front)) {
      return Order.CLAIMED;
    }
    return EightTroops.instance.isPassFront(this._front) ? Order.CLAIMABLE : Order.AHEAD;
  }
}
