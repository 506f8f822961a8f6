import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';

/** How long a stage goes on, or whether it is over or still to come. */
export function leftTime(stage: number): string {
  const { supremacy } = Account.get().role;
  const { endTime = 0 } = supremacy.stateInfo(stage) ?? {};
  const left = endTime - KeepAlive.instance.serverUTCTime;
  if (supremacy.isStateFinish(stage)) {
    return getText('supremacy.state.over');
  }
  if (left > 0) {
    const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
    return getText('supremacy.state.left', time);
  }
  return getText(stage > supremacy.curState ? 'supremacy.state.future' : 'supremacy.state.now');
}
