/*
 * Fills in what TargetActivityView needs for targets of the main city's level: the texts, the test
 * whether a target is reached and the request for its gift.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { whenRefused } from './com/whenRefused';
import { TargetActivityView } from './TargetActivityView';

/** Gifts for a main city that grows. */
export class LevelUpActivityView extends TargetActivityView {
  protected override _describe(): string {
    return getText('allactivity.uplevelcontent1');
  }

  protected override _titleOf(level: string): string {
    return getText('allactivity.zhuchengdadao') + level + getText('allactivity.ji');
  }

  /**
   * Reads the level from the account at the time of the call. An equal level is enough: at 30, a
   * target of 30 is reached and one of 31 is not.
   */
  protected override _isReached(level: number): boolean {
    return Account.get().role.level >= level;
  }

  protected override _request(index: number): void {
    ask(
      Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD,
      { index },
      Protocol.S_2_C_ACTIVITY_REWAERD_INFO,
      whenRefused(this._activityType),
    );
  }
}
