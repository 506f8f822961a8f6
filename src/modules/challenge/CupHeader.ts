import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { UIItem } from '@/core/common/UIItem';
import type { ChallengeTypeEnum } from '@/core/enum/ChallengeEnum';
import { Label, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { clockOf, titleOf } from './stages';

/** The stage of a cup, and how long it lasts. */
export class CupHeader extends UIItem {
  private _title = ref(Label, 'title');
  private _countDown = ref(Label, 'count_down');

  /** @param onSignUpEnd when the time to sign up is over, which the server need not tell */
  show(cup: ChallengeTypeEnum, onSignUpEnd: () => void): void {
    const { challengeCCType: stage, isChallengeApplyTime: isOpen } = Account.get().role.challenge;
    this._title.text = titleOf(stage, isOpen);
    const clock = clockOf(cup, stage, isOpen);
    const label = this._countDown;
    label.unscheduleAll();
    label.schedule(() => {
      const seconds = CDManager.instance.getCDTime(clock);
      label.text = seconds > 0 ? DateTimeUtil.downTime(seconds) : '';
      if (seconds <= 0) {
        label.unscheduleAll();
        if (isOpen) {
          onSignUpEnd();
        }
      }
    }, 1);
  }
}
