/*
 * Lists the stops of a tour through the reward views; the detail view is reached by a tap, the
 * reward dialog appears in two types.
 */
import { tour } from '@test/tour/Stop';
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';

export default tour(
  { see: 'LOGIN_REWARD_VIEW' },
  { see: 'LOGIN_REWARD_DETAIL_VIEW', from: 'LOGIN_REWARD_VIEW', tap: 'detail' },
  { see: 'MONTH_SIGN_IN_VIEW' },
  { see: 'REWARD_DIALOG_VIEW', with: [REWARD_DIALOG_TYPE.ONLINE] },
  { see: 'REWARD_DIALOG_VIEW', with: [REWARD_DIALOG_TYPE.OFFLINE] },
  { see: 'SEVEN_DAY_REWARD_VIEW' },
  { see: 'SEVEN_DAY_REWARD_NEW_VIEW' },
);
