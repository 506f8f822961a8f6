/*
 * Finds what a player has gained between two moments. A caller keeps the list from `belongingsOf`,
 * lets things happen, and passes it to `gainsSince`, which sums both states by kind and id and
 * reports the increases.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { ProtocolChestReward } from '@/network/protocol/ProtocolActivity';
import type { Player } from '../../Player';

/** Goods of a player: kind, item id or 0, and amount. */
type Belongings = readonly (readonly [kind: Kind, thing: number, count: number])[];

export const belongingsOf = ({ goods, items }: Player): Belongings => [
  ...goods.kinds.flatMap((kind) =>
    goods.thingsOf(kind).map(([thing, count]) => [kind, thing, count] as const),
  ),
  ...items.map(({ kind, count }) => [Kind.EQUIPMENT, kind, count] as const),
];

/** Goods that a player has gained since an earlier time. */
export function gainsSince(player: Player, before: Belongings): ProtocolChestReward[] {
  const had = sumUp(before);
  return [...sumUp(belongingsOf(player))].flatMap(([key, { kind, thing, count }]) => {
    const gained = count - (had.get(key)?.count ?? 0);
    // Losses and unchanged goods are dropped: 5 before and 8 now give 3, while 8 before and 5 now
    // give nothing.
    if (gained <= 0) return [];
    // Goods with an id carry it in `value` and the amount in `num`; goods without one carry the
    // amount in `value`.
    return thing
      ? { cost_type: kind, value: thing, num: gained }
      : { cost_type: kind, value: gained, num: 0 };
  });
}

function sumUp(belongings: Belongings) {
  const sums = new Map<string, { kind: Kind; thing: number; count: number }>();
  for (const [kind, thing, count] of belongings) {
    // Rows with the same kind and id share a key, so several stacks of an item count as one sum.
    const key = `${kind} ${thing}`;
    sums.set(key, { kind, thing, count: count + (sums.get(key)?.count ?? 0) });
  }
  return sums;
}
