/*
 * Fills in what TargetActivityView needs for targets counted in login days, with the count taken
 * from the day record instead of the account.
 */
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { whenRefused } from './com/whenRefused';
import { TargetActivityView } from './TargetActivityView';

/** A gift for each day on which the player comes; the day record counts them. */
export class LoginActivityView extends TargetActivityView {
  protected override _describe(): string {
    return getText('activity.login.content');
  }

  protected override _titleOf(days: string): string {
    return getText('activity.login.day', days);
  }

  /**
   * Without a day record the count is 0, so targets of one day or more stay unreached. A value of
   * 3 reaches 1, 2 and 3, but not 4.
   */
  protected override _isReached(days: number): boolean {
    return (this._day?.value ?? 0) >= days;
  }

  protected override _request(index: number): void {
    ask(
      Protocol.C_2_S_ACTIVITY_LOGIN_DAY_REWARD,
      { index },
      Protocol.S_2_C_ACTIVITY_REWAERD_INFO,
      whenRefused(this._activityType),
    );
  }
}
