import { Account } from '@/cache/account/Account';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** A server that cannot do something tells how the tasks are, or nothing; then it is asked. */
export const refusedByTasks = {
  refusal: Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END,
  onRefusal: (isCertain: boolean) => {
    if (isCertain) {
      warn('server.changed');
    }
    Account.get().role.command.loadTasks();
  },
};
