import { ask, warnIfRefused } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';

/** Asks for the reward of a task, or of its whole chapter. */
export function drawReward(chapter_id: number, task_id: number): void {
  const { C_2_S_CHAPTER_TASK_DRAW_REWARD: DRAW, S_2_C_CHAPTER_TASK_DRAW_REWARD: DRAWN } = Protocol;
  ask(DRAW, { chapter_id, task_id }, DRAWN, {
    refusal: Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO,
    onRefusal: warnIfRefused('activity.refused'),
  });
}
