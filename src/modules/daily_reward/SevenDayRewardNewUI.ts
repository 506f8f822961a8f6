/*
 * Supplies the seven-day screen with the cached data of the star login. SevenDaysView does the
 * drawing and asks the overrides here for the gifts, state and words of a day. A claim's answer
 * only makes the day's plaque pop; the states are drawn anew when the update event runs _refresh.
 * A tick each second keeps the remaining time current.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { DAYS } from '@/cache/daily_reward/SevenTasks';
import { ask } from '@/core/common/ask';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, SEVEN_LOGIN_REWARD, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getActivityCostData } from '@/static_data/costInfo';
import type { Offering } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { SevenDaysView } from './SevenDaysView';

const { CHINESE } = SHOW_DOWN_TIME_TYPE;

/** Seven stars that light up one after another, a gift with each. */
export class SevenDayRewardNewUI extends SevenDaysView {
  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, ({ day }) => this._celebrate(day));
    this.on(EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE, this._refresh);
    this.schedule(() => this._showTime(), 1);
  }

  protected override _rewardsOf(day: number): readonly CostInfoData[] {
    // Days count from 1, the cached list from 0. A day without an entry has no gifts.
    const reward = Account.get().role.activity.sevenDayRewards[day - 1];
    return reward ? [getActivityCostData(reward)] : [];
  }

  protected override _stateOf(day: number): Offering {
    const { sevenDayLoginDays } = Account.get().role.activity;
    // A day that the server has not listed has no stat and ends up as 'waiting'.
    const stat = sevenDayLoginDays.find((entry) => entry.day === day)?.stat;
    if (stat === SEVEN_LOGIN_REWARD.GOT) {
      return 'got';
    }
    return stat === SEVEN_LOGIN_REWARD.READY ? 'ready' : 'waiting';
  }

  protected override _request(day: number): void {
    ask(
      Protocol.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD,
      { day },
      Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD,
      whenRefused(ACTIVITY_TYPE.SEVENSTAR_LOGIN),
    );
  }

  protected override _wordsOf(day: number): string {
    return getText(`seven.stars.words${day}`);
  }

  /** A day on which the player has not come is over once a later one has its gift. */
  protected override _whyNot(day: number): string {
    // If day 2 is waiting while day 3 is ready or got, day 2 is reported as missed. With no such
    // later day, the base class's waiting text is used.
    const isOver = DAYS.some((later) => later > day && this._stateOf(later) !== 'waiting');
    return isOver ? getText('seven.stars.missed') : super._whyNot(day);
  }

  protected override _showTime(): void {
    const { activity } = Account.get().role;
    const { endTime = 0 } = activity.getActivityDayInfo(ACTIVITY_TYPE.SEVENSTAR_LOGIN) ?? {};
    // Measured against the server's time, so the device's clock has no influence.
    const left = endTime - KeepAlive.instance.serverUTCTime;
    const time = DateTimeUtil.downTime(left, CHINESE, true, true);
    this._timeLb.text = getText('seven.stars.time', time);
    // Counts gifts taken, not days passed: with only days 1 and 3 taken it shows 2.
    const got = DAYS.filter((day) => this._stateOf(day) === 'got').length;
    this._time.text = `${got}/${DAYS.length}`;
  }
}
