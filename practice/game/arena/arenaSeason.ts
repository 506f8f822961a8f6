import type { ArenaPrize } from '@/cache/arena/ArenaPrizes';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { LAST_RANK } from '@/rules/arena';
import { daysPassed, seasonsPassed } from '../date';
import { endOf, secondsSince, secondsUntil } from '../time';

const DAY = 86_400;
/** Time of day at which the ranks are paid. */
const EVENING = [21, 30, 0, 0] as const;

/** Additional prizes of the first three ranks. */
const MEDALS: readonly ArenaPrize[] = [
  [Kind.ORDERS, 10],
  [Kind.ORDERS, 6],
  [Kind.ORDERS, 3],
];

/** Number of the server's day, whose end pays the ranks. */
export const arenaDay = (): number => Math.floor(daysPassed());

/**
 * Clock of the arena in seconds. It advances with the server's shorter days, so that the client
 * always shows the right time until the payment.
 */
export function arenaTime(): number {
  const left = secondsUntil(endOf(DAY - (secondsSince(0) % DAY)));
  const evening = new Date().setHours(...EVENING) / 1000;
  return evening + seasonsPassed() * DAY - left;
}

/** Factor of a rank's prizes: 1 for the first, almost 0 for the last one with prizes of its own. */
const worthOf = (rank: number): number =>
  ((LAST_RANK + 1 - Math.min(rank, LAST_RANK)) / LAST_RANK) ** 2;

/** Arena points for a rank. */
export const pointsOf = (rank: number): number => 40 + Math.round(46 * worthOf(rank)) * 10;

/** Goods for a rank. */
export function prizesOf(rank: number): ArenaPrize[] {
  const worth = worthOf(rank);
  return [
    [Kind.COIN, 200 + Math.round(18 * worth) * 100, 1],
    [Kind.GOLD, 5 + Math.round(95 * worth)],
    [Kind.MILITARY, 20 + Math.round(18 * worth) * 10, 1],
    ...MEDALS.slice(rank - 1, rank),
  ];
}

/** All prizes in the client's format. */
export function describePrizes(): string {
  const ranks = Array.from({ length: LAST_RANK }, (_, index) => index + 1);
  return JSON.stringify({
    integral: Object.fromEntries(ranks.map((rank) => [rank, pointsOf(rank)])),
    rewards: Object.fromEntries(ranks.map((rank) => [rank, prizesOf(rank)])),
  });
}
