import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';

/** Result of a chore. With `num` the value is the id of a thing, without it an amount. */
export interface FinishReward {
  readonly type: REWARD_GOODS_TYPE;
  readonly num?: number;
  readonly value: number;
}

/** Result of a chore. */
export interface AssistantFinishData {
  /** The chore. */
  readonly type: number;
  /** 0 when it is done. */
  readonly errorCode: number;
  readonly rewards: readonly FinishReward[];
}
