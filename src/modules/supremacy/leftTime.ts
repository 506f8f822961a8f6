import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';

/** Whether a stage is over, goes on, or is still to come. */
export function stateOf(stage: number): string {
  const { supremacy } = Account.get().role;
  if (supremacy.isStateFinish(stage)) {
    return getText('supremacy.state.over');
  }
  return getText(stage > supremacy.curState ? 'supremacy.state.future' : 'supremacy.state.now');
}

/** Text for the remaining time of a stage, or for its state if the time is unknown. */
export function leftTime(stage: number): string {
  const { supremacy } = Account.get().role;
  const { endTime = 0 } = supremacy.stateInfo(stage) ?? {};
  const left = endTime - KeepAlive.instance.serverUTCTime;
  if (left <= 0 || supremacy.isStateFinish(stage)) {
    return stateOf(stage);
  }
  const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
  return getText('supremacy.state.left', time);
}
