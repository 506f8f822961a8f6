import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';
import type { WorldBossAchieveRewardItem } from '@/static_data/WorldBossAchieveRewardItem';

/** Strikes at the world boss that everybody has each day, and what others cost in gold, one after another. */
export const FREE_STRIKES = 3;
export const BUY_TIME_COSTS = [20, 40, 60, 80, 100] as const;
export const BUY_TIME_LIMIT_NUM = BUY_TIME_COSTS.length;

const BLOOD_OF_LEVEL = 2_000_000;

export const bloodOf = (level: number): number => BLOOD_OF_LEVEL * level;

/** Whether damage exceeds a share of a boss's blood, given in per cent. */
export const isBeyond = (hurt: number, level: number, percent: number): boolean =>
  hurt * 100 > bloodOf(level) * percent;

/** Rewards of a damage achievement; some always give a multiple. */
export function rewardsOf({ coin, soul, exploit, rate }: WorldBossAchieveRewardItem): RewardRow[] {
  const times = rate || 1;
  return [
    { costType: Kind.COIN, value: coin * times },
    { costType: Kind.SOULWILL, value: soul * times },
    { costType: Kind.EXPLOIT, value: exploit * times },
  ];
}
