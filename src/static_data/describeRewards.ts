import type { CostInfoData } from './CostInfoData';
import { getCostInfoNew } from './costInfo';
import type { RewardRow } from './RewardRow';

/** The descriptors of the rewards of a nobility level. */
export const describeRewards = (rewards: readonly RewardRow[]): CostInfoData[] =>
  rewards.map(({ costType, value }) => getCostInfoNew(costType, 0, value));
