/*
 * Supplies the seven-day screen with the gifts of a player's first days. Each state follows from
 * two cached counters, the gifts taken and the days on which the player came, so gifts can only be
 * taken in order. A claim's answer makes the plaque pop, and SEVEN_DAY_UPDATE redraws the states.
 */
import { Account } from '@/cache/account/Account';
import { DAYS } from '@/cache/daily_reward/SevenTasks';
import { ask } from '@/core/common/ask';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { StaticData } from '@/static_data/StaticData';
import type { Offering } from '@/theme';
import { getText } from '@/utils/getText';
import { describeDialogReward } from './describeDialogReward';
import { SevenDaysView } from './SevenDaysView';

const { ONCE } = REWARD_DIALOG_TYPE;

/** The gifts of a player's first seven days, one after another. */
export class SevenDayRewardUI extends SevenDaysView {
  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ONLINE_REWARD_OK, this._onReward);
    this.on(EventEnum.SEVEN_DAY_UPDATE, this._refresh);
    this.watch(Protocol.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO);
  }

  protected override _rewardsOf(day: number): readonly CostInfoData[] {
    // The rows are looked up by the day itself, without subtracting 1.
    const rows = StaticData.instance.onlineRewardJson.getAllSevenDayData()[day]?.Reward ?? [];
    return rows.map((row) => describeDialogReward(row, ONCE));
  }

  /** State of a day's reward; they are available one after another. */
  protected override _stateOf(day: number): Offering {
    const { getDayNum, loginDay } = Account.get().role.activity;
    if (day <= getDayNum) {
      return 'got';
    }
    // With 2 gifts taken and 4 login days, day 3 is ready and day 4 still waits, until day 3 is
    // taken.
    return day === getDayNum + 1 && day <= loginDay ? 'ready' : 'waiting';
  }

  /**
   * Needs no day, because only the one after the last taken can be ready.
   */
  protected override _request(): void {
    ask(Protocol.C_2_S_ONLINE_REWARD, { rewardType: ONCE }, Protocol.S_2_C_ONLINE_REWARD_OK);
  }

  protected override _wordsOf(day: number): string {
    return getText(`seven.days.words${day}`);
  }

  protected override _whyNot(day: number): string {
    // In that example day 4 gets the text about the order, day 5 the general waiting text.
    const hasCome = day <= Account.get().role.activity.loginDay;
    return hasCome ? getText('seven.days.order') : super._whyNot(day);
  }

  protected override _showTime(): void {
    const { getDayNum, loginDay } = Account.get().role.activity;
    this._timeLb.text = getText('seven.days.time', loginDay);
    this._time.text = `${getDayNum}/${DAYS.length}`;
  }

  private _onReward({ rewardType, ident }: Answers['S_2_C_ONLINE_REWARD_OK']): void {
    // Online and offline rewards are confirmed by the same answer and must not move a plaque.
    if (rewardType === ONCE) {
      this._celebrate(ident);
    }
  }
}
