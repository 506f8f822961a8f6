import { Account } from '@/cache/account/Account';
import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { AssistantSetChoice } from './AssistantSetChoice';

const { STATE_1, STATE_2, STATE_3 } = ASSISTANT_CHOOSE_STATE;
/** The VIP level that each hunt takes. */
const VIP_LEVELS = [0, 1, 3];

/** How richly the assistant hunts. */
export class AssistantSetHunt extends AssistantSetChoice {
  protected readonly _states = [STATE_1, STATE_2, STATE_3];

  protected override _isOffered(index: number): boolean {
    return Account.get().role.vipLevel >= VIP_LEVELS[index];
  }
}
