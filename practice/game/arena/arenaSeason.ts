import type { ArenaPrize } from '@/cache/arena/ArenaPrizes';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { LAST_RANK } from '@/rules/arena';
import { daysPassed, seasonsPassed } from '../date';
import { endOf, secondsSince, secondsUntil } from '../time';

const DAY = 86_400;
/** When the ranks are settled, by the clock on the wall. */
const EVENING = [21, 30, 0, 0] as const;

/** The first three get more than their rank is worth. */
const MEDALS: readonly ArenaPrize[] = [
  [Kind.ORDERS, 10],
  [Kind.ORDERS, 6],
  [Kind.ORDERS, 3],
];

/** The day of this server. With its end the arena settles its ranks. */
export const arenaDay = (): number => Math.floor(daysPassed());

/**
 * The clock of the arena, in seconds. It runs like any other, but leaps ahead with each day of this server: so it
 * always shows the evening when the ranks are settled.
 */
export function arenaTime(): number {
  const left = secondsUntil(endOf(DAY - (secondsSince(0) % DAY)));
  const evening = new Date().setHours(...EVENING) / 1000;
  return evening + seasonsPassed() * DAY - left;
}

/** 1 for the first rank, next to nothing for the last one that has its own prizes. */
const worthOf = (rank: number): number =>
  ((LAST_RANK + 1 - Math.min(rank, LAST_RANK)) / LAST_RANK) ** 2;

/** The arena points that a rank brings with each settlement. */
export const pointsOf = (rank: number): number => 40 + Math.round(46 * worthOf(rank)) * 10;

/** What it brings besides. */
export function prizesOf(rank: number): ArenaPrize[] {
  const worth = worthOf(rank);
  return [
    [Kind.COIN, 200 + Math.round(18 * worth) * 100, 1],
    [Kind.GOLD, 5 + Math.round(95 * worth)],
    [Kind.MILITARY, 20 + Math.round(18 * worth) * 10, 1],
    ...MEDALS.slice(rank - 1, rank),
  ];
}

/** All of it, as the client reads it. */
export function describePrizes(): string {
  const ranks = Array.from({ length: LAST_RANK }, (_, index) => index + 1);
  return JSON.stringify({
    integral: Object.fromEntries(ranks.map((rank) => [rank, pointsOf(rank)])),
    reward: Object.fromEntries(ranks.map((rank) => [rank, prizesOf(rank)])),
  });
}
