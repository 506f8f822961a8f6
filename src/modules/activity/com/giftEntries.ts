import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';

/** Kind, id, number, and 1 where the number counts for each level of the player. */
export type GoodsEntry = readonly number[];

/** Kinds whose lists name things and their numbers; those of others hold amounts. */
const THINGS: ReadonlySet<Kind> = new Set([
  Kind.MATERIAL,
  Kind.DRAWING,
  Kind.RARE,
  Kind.REINFORCED,
  Kind.ATTACK,
  Kind.DEFENSE,
  Kind.PRIVATES,
  Kind.EX_DRAWING,
  Kind.SKILL_CARD,
  Kind.TOKEN,
  Kind.CITYFACADE,
  Kind.ELITE_FORCE1,
  Kind.ELITE_FORCE2,
  Kind.ELITE_FORCE3,
  Kind.GENERAL_SKIN,
]);

/** The gifts of an exchange, whose kinds each have a form of their own. */
export function giftEntries(reward: Readonly<Record<number, unknown>> | null): GoodsEntry[] {
  return Object.entries(reward ?? {}).flatMap(([key, value]) => {
    const kind = Number.parseInt(key, 10);
    if (isAmount(value)) {
      return [amountOf(kind, value)];
    }
    return [value].flat().flatMap((one) => entryOf(kind, one));
  });
}

function entryOf(kind: Kind, one: unknown): GoodsEntry[] {
  if (isAmount(one)) {
    return [THINGS.has(kind) ? [kind, one[0], one[1], 0] : amountOf(kind, one)];
  }
  const id = one instanceof Object && 'id' in one ? Number(one.id) : 0;
  return id > 0 ? [[kind, id, 1, 0]] : [];
}

const amountOf = (kind: Kind, [num, isForLevel]: readonly number[]): GoodsEntry => [
  kind,
  0,
  num,
  isForLevel === 1 ? 1 : 0,
];

const isAmount = (value: unknown): value is readonly number[] =>
  Array.isArray(value) && typeof value[0] === 'number';
