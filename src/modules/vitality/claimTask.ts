import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';

/** Asks for the reward of a daily task. */
export function claimTask(ident: number, onRefusal: (isCertain: boolean) => void): void {
  ask(Protocol.C_2_S_VITALITY_TASK_REWARD, { ident }, Protocol.S_2_C_VITALITY_TASK_REWARD, {
    refusal: Protocol.S_2_C_VITALITY_INFO,
    onRefusal,
  });
}
