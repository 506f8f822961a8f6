import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';

/** What a chore has brought. With a `num` the value names a thing, without it the value is the amount. */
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
