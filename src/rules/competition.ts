import { CompetitionStatus } from '@/core/enum/CompetitionEnum';

/** Phases of a round, each with its end in seconds from the round's start. */
export interface RoundPlan {
  readonly rounds: number;
  readonly length: number;
  readonly robEnd: number;
  readonly formationEnd: number;
  readonly restEnd: number;
}

const USUAL: RoundPlan = {
  rounds: 3,
  length: 1200,
  robEnd: 120,
  formationEnd: 600,
  restEnd: 900,
};
const LONG: RoundPlan = {
  rounds: 5,
  length: 1800,
  robEnd: 120,
  formationEnd: 1200,
  restEnd: 1500,
};

/** Seconds of a round of the first stage. */
export const FIRST_ROUND = 600;

/** The last fights between several servers take longer. */
export function roundPlanOf(isLocal: boolean, status: CompetitionStatus): RoundPlan {
  const isLast = status === CompetitionStatus.Final || status === CompetitionStatus.Top4;
  return isLast && !isLocal ? LONG : USUAL;
}

/** Price of a cheer; the first one of a stage is free. */
export function priceOfCheer(isLocal: boolean, round: number): number {
  if (round <= 1) {
    return 0;
  }
  return isLocal ? 75 : 150;
}

/** Reward of the cheers for a winner, each of which is a set bit of `status`. */
export function rewardOfCheers(isLocal: boolean, status: number): number {
  const cheers = status.toString(2).replaceAll('0', '').length;
  return cheers * (isLocal ? 150 : 300);
}

/** Percentage that the next robber of the attack gains, by how often it has been robbed. */
export function robBonus(attackLevel: number): number {
  const steps = 2 * Math.floor(attackLevel / 5) + (attackLevel % 5 === 0 ? 0 : 1);
  return 5 * (steps + 1);
}

/** Percentage that the attacking side has: what the last robbery has brought. */
export const attackBonus = (attackLevel: number): number =>
  attackLevel > 0 ? robBonus(attackLevel - 1) : 0;

/** Number of free likes, and of further ones for gold. */
export const MOST_LIKES = 3;
/** Prices of the likes in gold, in their order. */
export const LIKE_PRICES = [50, 100, 200] as const;
/** Percentage by which each like raises the reward for a victory over the hero. */
export const BONUS_OF_LIKE = 10;
