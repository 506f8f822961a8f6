import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo, getCostInfoNew } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';

/** How the rewards of messages are shown. */
export const describeRewards = (rewards: readonly AncientCityReward[]): CostInfoData[] =>
  rewards.map(({ cost_type, id, value }) => getCostInfoNew(cost_type, id, value));

/** How the rewards of tables are shown. */
export const describeRows = (rewards: readonly RewardRow[]): CostInfoData[] =>
  rewards.map(({ costType, value, num = 1 }) => getCostInfo(costType, value, num));
