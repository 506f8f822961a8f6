import { type CostInfoData, StaticDataUtil } from '@/utils/StaticDataUtil';
import type { RewardRow } from './RewardRow';

/** The descriptors of the rewards of a nobility level. */
export const describeRewards = (rewards: readonly RewardRow[]): CostInfoData[] =>
  rewards.map(({ costType, value }) => StaticDataUtil.getCostInfoNew(costType, 0, value));
