import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { whenRefused } from './com/whenRefused';
import { TargetActivityView } from './TargetActivityView';

/** Gifts for those whose prestige has spread. */
export class PrestigeActivityView extends TargetActivityView {
  protected override _describe(): string {
    return getText('allactivity.advancementcontent1');
  }

  protected override _titleOf(prestige: string): string {
    return getText('allactivity.weiwangdadao') + prestige;
  }

  /** The player's own record is that of his login; the day record follows what he gains. */
  protected override _isReached(prestige: number): boolean {
    return Math.max(Account.get().role.prestige, this._day?.value ?? 0) >= prestige;
  }

  protected override _request(index: number): void {
    ask(
      Protocol.C_2_S_ACTIVITY_PRESTIGE_TARGET_REWARD,
      { index },
      Protocol.S_2_C_ACTIVITY_REWAERD_INFO,
      whenRefused(this._activityType),
    );
  }
}
