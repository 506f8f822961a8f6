import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo, getCostInfoNew } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';

/** Display data of rewards from messages. */
export const describeRewards = (rewards: readonly AncientCityReward[]): CostInfoData[] =>
  rewards.map(({ cost_type, id, value }) => getCostInfoNew(cost_type, id, value));

/** Display data of rewards from tables. */
export const describeRows = (rewards: readonly RewardRow[]): CostInfoData[] =>
  rewards.map(({ costType, value, num = 1 }) => getCostInfo(costType, value, num));
