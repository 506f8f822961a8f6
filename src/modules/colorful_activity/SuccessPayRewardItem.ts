/*
 * Shows one day of the payment panel with its gifts, its progress and a button to draw them. The
 * row works out its state from the panel while it is filled and does not follow later changes: the
 * panel hears the answer to a draw, builds new rows and lets the new one celebrate. The panel is
 * imported as a type only, which keeps the two modules from loading each other in a circle.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Button, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { checkIsOn } from '@/modules/activity/com/checkIsOn';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { OfferState } from '@/theme';
import { outOf } from '@/utils/outOf';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import type { ActivityRewards } from './ActivityRewards';
import { dayName } from './dayName';
import { SuccessionPayBoxRewardView } from './SuccessionPayBoxRewardView';
import type { SuccessionPayView } from './SuccessionPayView';

export { OperationTypeNum } from '@/core/enum/ActivityEnum';

/** A day on which the player pays, and what it brings. */
export class SuccessPayRewardItem extends UIItem {
  _rewardPrefab = prefabRef();

  private _offer = ref(OfferState, '.');
  private _txt = ref(Label, 'title/txt');
  private _rewards = ref(Node, 'goods/rewards/view/content');
  private _btn = ref(Button, 'operation/btn');
  private _geted = ref(Node, 'operation/geted');

  private _day = 0;

  override init(
    view: SuccessionPayView,
    { dayRewards, minPayGold }: ActivityRewards,
    info: Answers['S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO'] | null,
    day: number,
  ): void {
    const isDrawn = view.getRewardStatusWithDay(day) === true;
    // Days count from 0 and `activityDay` is a number of days, so with 3 paid days the rows 0, 1
    // and 2 can be drawn and row 3 waits.
    const canDraw = view.activityDay > day && !isDrawn;
    // The server may tell only what has been paid today: a day that counts has had enough.
    const paid = isDrawn || canDraw ? Math.max(info?.pay_gold ?? 0, minPayGold) : 0;
    // Kept for `onDraw`, which runs long after `init`.
    this._day = day;
    this._txt.text = `${dayName(day)}(${outOf(paid, minPayGold)})`;
    this._btn.interactable = canDraw;
    this._btn.node.active = !isDrawn;
    this._geted.active = isDrawn;
    // The drawn state goes first, since a drawn day is no longer one that can be drawn.
    this._offer.state = isDrawn ? 'got' : canDraw ? 'ready' : 'waiting';
    // Lets `init` run again on the same row without doubling its gifts.
    this._rewards.destroyChildren();
    for (const reward of dayRewards.get(day) ?? []) {
      const node = instantiate(this._rewardPrefab);
      node.getComponent(SuccessionPayBoxRewardView)?.init(reward);
      StaticDataUtil.registTipsByCostInfo(reward, node);
      this._rewards.addChild(node);
    }
  }

  onDraw(): void {
    const { activity } = Account.get().role;
    // The row is no `ColorfulPanel`, so it looks up the day of the activity itself.
    if (checkIsOn(activity.getActivityDayInfo(ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW))) {
      ask(
        Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
        { day: this._day },
        Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
        whenRefused(ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW),
      );
    }
  }

  /** The player has just taken the rewards. */
  celebrate(): void {
    pop(this._geted);
  }
}
