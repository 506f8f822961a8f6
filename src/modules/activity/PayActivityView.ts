/*
 * Shows the gifts for amounts paid and lets the player claim them. `init` just asks for the data;
 * `_onPayInfo` stores the steps and the total, then has them shown, and the overridden methods
 * read those two fields. A successful claim is marked in the stored steps, so it needs no new
 * load. A change of the account, or word that the activity is on, asks again.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import {
  BtnTypeEnum,
  OperationTypeNum,
  PAY_ACTIVITY_DRAW_STAT_ENUM,
} from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Label, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import type { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import { parseRewards } from './com/rewardTexts';
import { tellRefusal, whenRefused } from './com/whenRefused';
import { StepActivityView } from './StepActivityView';

/** Gifts for all that is paid while the activity lasts. Its steps come in a message of their own. */
export class PayActivityView extends StepActivityView {
  private _total = ref(Label, 'desc/total/label');

  /**
   * `_rewardList` is mapped from this in the same order, so one index fits both.
   */
  private _steps: Answers['S_2_C_PAY_ACTIVITY_LOAD']['pay_activity_info'] = [];
  private _paid = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_PAY_ACTIVITY_LOAD, this._onPayInfo);
    this.hear(Protocol.S_2_C_PAY_ACTIVITY_DRAW_REWARD, this._drawRewardCallback);
    this.on(EventEnum.PAY_ACTIVITY_STATE_UPDATE, this._onState);
    // Some servers do not tell by themselves what a payment has changed.
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this.init);
  }

  override init(): void {
    // Nothing is drawn here: the display changes when the answer reaches `_onPayInfo`. That makes
    // it fit to be called again on events.
    this.watch(Protocol.C_2_S_PAY_ACTIVITY_LOAD);
  }

  onCharge(): void {
    Account.get().role.pay.goToPay();
  }

  /**
   * Builds the list from the stored steps, with the gold of a step as its key; this is the amount
   * that `_titleOf` puts into the title.
   */
  protected override parseActivityDayRewards(): void {
    this._rewardList = this._steps.map(({ gold, reward_info }) => ({
      key: String(gold),
      reward_list: parseRewards(reward_info),
    }));
  }

  protected override _describe(): string {
    return getText('activity.pay.content');
  }

  protected override _titleOf(gold: string): string {
    return getText('activity.pay.step', gold);
  }

  protected override _showState(
    row: CommonActivityRewardItemView,
    gold: number,
    index: number,
  ): void {
    // The step is looked up by the place of its row, so rows have to keep the order of `_steps`.
    const isDrawn = this._steps[index].is_draw === PAY_ACTIVITY_DRAW_STAT_ENUM.DRAW;
    row.setBtnText(OperationTypeNum.DRAW);
    row.setBtn(true);
    // The sum paid decides first, and an equal sum is enough. With 500 paid, a claimed step of 300
    // shows as got, an open one of 500 has an active button, and one of 1000 has none.
    if (this._paid < gold) {
      row.hideBtn();
    } else {
      row.showBtn(isDrawn ? BtnTypeEnum.GOT : BtnTypeEnum.BTN);
    }
  }

  protected override _drawReward(_index: number, gold: number): void {
    if (this._isOn()) {
      ask(
        Protocol.C_2_S_PAY_ACTIVITY_DRAW_REWARD,
        { gold },
        Protocol.S_2_C_PAY_ACTIVITY_DRAW_REWARD,
        whenRefused(this._activityType, Protocol.S_2_C_PAY_ACTIVITY_STATE),
      );
    }
  }

  private _onPayInfo(info: Answers['S_2_C_PAY_ACTIVITY_LOAD']): void {
    // Steps and total have to be stored before `_showSteps`, or the rows would be built from the
    // former values.
    this._steps = info.pay_activity_info;
    this._paid = info.total_gold;
    this._total.text = getText('activity.pay.total', info.total_gold);
    this._showSteps(info.start_time, info.end_time);
  }

  private _drawRewardCallback({ gold, ret }: Answers['S_2_C_PAY_ACTIVITY_DRAW_REWARD']): void {
    // The answer names the step by its gold, not by its place. If no stored step has that amount,
    // findIndex gives -1 and a success changes nothing here.
    const index = this._steps.findIndex((step) => step.gold === gold);
    if (ret !== ServerRetEnum.SUCCESS) {
      tellRefusal(this._activityType);
    } else if (index >= 0) {
      // Marked before the celebration, so that a row shown from now on appears as claimed.
      this._steps[index].is_draw = PAY_ACTIVITY_DRAW_STAT_ENUM.DRAW;
      this._celebrate(index);
    }
  }

  /** The server tells the state with each login: an answer may have been lost with the link. */
  private _onState(isOn: boolean): void {
    if (isOn) {
      this.init();
    } else if (this.isRunning) {
      warn('activity.over');
    }
  }
}
