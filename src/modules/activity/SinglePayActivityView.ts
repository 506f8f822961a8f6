/*
 * Asks the server for the steps of the activity and draws them from its answer. Steps and states
 * lie in two arrays that share one index, which is also what a claim sends and what its answer
 * names. The answer to a claim marks that index as got and has the base class redraw the rows from
 * both arrays.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { BtnTypeEnum, OperationTypeNum } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import type { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import { parseRewards } from './com/rewardTexts';
import { whenRefused } from './com/whenRefused';
import { StepActivityView } from './StepActivityView';

/** Gifts for single large payments. */
export class SinglePayActivityView extends StepActivityView {
  /** "gold:rewards" for each step. */
  private _steps: readonly string[] = [];
  /** State of each step's button. */
  private _states: BtnTypeEnum[] = [];

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ACTIVITY_PAY_REWARD, this._onPayRewards);
    this.hear(Protocol.S_2_C_ACTIVITY_PAY_REWARD_RECEIVE, this._drawRewardCallback);
    // Some servers do not tell by themselves what a payment has changed.
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this.init);
  }

  override init(): void {
    this.watch(Protocol.C_2_S_ACTIVITY_PAY_REWARD);
  }

  onCharge(): void {
    Account.get().role.pay.goToPay();
  }

  protected override parseActivityDayRewards(): void {
    // A step without a colon still makes a row, so the row numbers stay in line with `_states`.
    this._rewardList = this._steps.map((step) => {
      const [key, rewards = ''] = step.split(':');
      return { key, reward_list: parseRewards(rewards) };
    });
  }

  protected override _describe(): string {
    return getText('activity.single.content');
  }

  protected override _titleOf(gold: string): string {
    return getText('activity.single.step', gold);
  }

  protected override _showState(row: CommonActivityRewardItemView, _: number, index: number): void {
    row.setBtnText(OperationTypeNum.DRAW);
    row.setBtn(true);
    // State 0 is a value of its own, so `??` must not become `||`. With the states "2,0" and three
    // steps, the second row gets 0, and the third, which has no entry, gets ING.
    row.showBtn(this._states[index] ?? BtnTypeEnum.ING);
  }

  protected override _drawReward(gold_index: number): void {
    if (this._isOn()) {
      ask(
        Protocol.C_2_S_ACTIVITY_PAY_REWARD_RECEIVE,
        { gold_index },
        Protocol.S_2_C_ACTIVITY_PAY_REWARD_RECEIVE,
        whenRefused(this._activityType),
      );
    }
  }

  private _onPayRewards(info: Answers['S_2_C_ACTIVITY_PAY_REWARD']): void {
    this._steps = info.reward_info.split(';').filter(Boolean);
    // Empty parts go before the conversion, because `Number('')` is 0: an empty `receive_info`
    // would otherwise give the first step state 0 instead of ING.
    this._states = info.receive_info.split(',').filter(Boolean).map(Number);
    this._showSteps(info.start_time, info.end_time);
  }

  private _drawRewardCallback({ gold_index }: Answers['S_2_C_ACTIVITY_PAY_REWARD_RECEIVE']): void {
    // An index outside the list, or an answer before the list has come, changes nothing. The state
    // is set before `_celebrate`, which redraws the rows from it.
    if (gold_index in this._steps) {
      this._states[gold_index] = BtnTypeEnum.GOT;
      this._celebrate(gold_index);
    }
  }
}
