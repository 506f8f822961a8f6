/*
 * Lays out up to two gifts, each as a title and a row of reward cells, and lets the player claim
 * the one that is due. The rows are built once at start, while each update event rereads the state
 * for the button and the finish marks. Building also gathers a line of text per gift, which the
 * reward event shows after a claim.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { RechargeGiftEnum } from '@/core/enum/TypeEnum';
import { Button, instantiate, Node, prefabRef, RichText, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { type FirstPayGift, firstPayGifts, firstPayState } from './firstPayments';
import { RechargeGiftItem } from './RechargeGiftItem';

const { FIRST_GIFT, FIRST_GIFT_REWARD, SUPER_GIFT, GIFT_FINISH } = RechargeGiftEnum;
const MAX_REWARDS = 5;

/** The two gifts for a player's first payments. */
export class RechargeGiftView extends View {
  _giftItemPrefab = prefabRef();

  private _titles = [ref(RichText, 'panel/title_0'), ref(RichText, 'panel/title_1')];
  private _rows = [ref(Node, 'panel/h_layout_0'), ref(Node, 'panel/h_layout_1')];
  private _finishIcons = [ref(Node, 'panel/finish_icon_0'), ref(Node, 'panel/finish_icon_1')];
  private _rewardBtn = ref(Button, 'panel/reward_btn');

  /** Contents of each gift in a line. */
  private readonly _summaries = ['', ''];

  override start(): void {
    for (const icon of this._finishIcons) {
      icon.active = false;
    }
    // The gifts come sorted by threshold, so index 0 is the cheaper one and belongs to title_0 and
    // h_layout_0. The slice keeps a third gift from reaching past the two titles and rows.
    for (const [index, gift] of firstPayGifts().slice(0, this._rows.length).entries()) {
      this._showGift(gift, index);
    }
    this._onUpdate();
    this.on(EventEnum.RECHARGE_GIFT_UPDATE, this._onUpdate);
    this.on(EventEnum.RECHARGE_GIFT_REWARD, this._onReward);
  }

  _onRechargeBtn(): void {
    Account.get().role.pay.goToPay();
  }

  /** Claims the due gift; the same request serves all of them. */
  _onRewardBtn(): void {
    if (firstPayState() === FIRST_GIFT_REWARD) {
      inform('dialog.firstRecharge.text4');
    } else {
      ask(Protocol.C_2_S_ONLINE_REWARD_FIRST_PAY, {}, Protocol.S_2_C_ONLINE_REWARD_OK);
    }
  }

  private _showGift({ threshold, rewards }: FirstPayGift, index: number): void {
    this._titles[index].text = getText(`recharge.gitf.info${index}`, threshold);
    for (const { cost, summary } of rewards.slice(0, MAX_REWARDS)) {
      const item = instantiate(this._giftItemPrefab);
      const cell = item.getComponent(RechargeGiftItem);
      if (cell) {
        // Has to happen before the item joins the row, because the cell reads its data when it
        // starts.
        cell.costInfo = cost;
      }
      this._rows[index].addChild(item);
      this._summaries[index] += `${summary}  `;
    }
  }

  private _onUpdate(): void {
    const state = firstPayState();
    this._rewardBtn.interactable = state === FIRST_GIFT || state === SUPER_GIFT;
    const [first, second] = this._finishIcons;
    // Relies on the numeric order of the states: from FIRST_GIFT_REWARD on, the first gift has
    // been claimed. A mark that is on stays on, whatever state follows.
    first.active ||= state >= FIRST_GIFT_REWARD;
    second.active ||= state === GIFT_FINISH;
  }

  private _onReward(): void {
    const state = firstPayState();
    const [first, second] = this._summaries;
    if (state >= FIRST_GIFT_REWARD) {
      // In SUPER_GIFT the second gift is due but not claimed yet, so the line is still that of the
      // first.
      informOf(state === GIFT_FINISH ? second : first);
    }
  }
}
