import type { KeyedRows } from '@/static_data/BaseStaticDataJson';
import type { LivenessRewardRow } from '@/static_data/LivenessJson';

/** The gold for which the reward of a task is doubled. */
export const DOUBLE_PRICE = 20;
/** The count of a task whose reward has been taken, and how it reads without a sign. */
export const TAKEN = -1;
const TAKEN_BYTE = 255;

export const isTaken = (count: number): boolean => count === TAKEN || count === TAKEN_BYTE;

export const isClaimable = ({ total }: { total: number }, count: number): boolean =>
  !isTaken(count) && count >= total;

/** The one reward whose lines are meant for players of different levels. */
const TIERED = 70;

/** Line of a reward for a player's level; undefined if he is too weak for all of them. */
export function lineFor({ ident, Reward }: LivenessRewardRow, level: number) {
  return ident === TIERED
    ? Reward.findLast(({ levelLimit = 0 }) => levelLimit <= level)
    : Reward[0];
}

/** The rewards of a check-in, by how many there have been; after the last row they begin anew. */
export function prizesOfDay(rows: KeyedRows<{ rewards: string }>, day: number): string {
  const count = Object.keys(rows).length;
  return rows[((day - 1) % count) + 1]?.rewards ?? '';
}
