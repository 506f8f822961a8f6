import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { seniorPass } from '@/login/channels/settings';
import { EACH_FIFTH, EACH_LATER, LEVEL_PRICE, rewardLevelsOf } from '@/rules/emperorEdict';
import type { RewardRow } from '@/static_data/RewardRow';
import { type Gift, rewardOf } from '../activity/festivals';

const { COIN, GOLD, ORDERS, SOULWILL, PURPLE_JADE, ORANGE_JADE, WINE, KAOSHANG } = Kind;
const { PEARL, JADE, CENSER, EQUIPMENT, SKILL_CARD, ATTSTONE, REINFORCED } = Kind;
const { MAJESTY_HEAD, CITYFACADE } = Kind;

/** Ids of the items among the rewards. */
const [BRONZE_CHEST, SILVER_CHEST, LUCKY_BAG, SOUL_IRON] = [1221, 1222, 1231, 1401];
const [FINE_STONES, TOKENS, GOOD_GENERALS, GREAT_GENERALS] = [1462, 1475, 1491, 1493];
const KEY = 1441;

/** Great rewards of the higher rank, one for each tenth level. */
const GREAT: readonly Gift[] = [
  [MAJESTY_HEAD, 101, 1],
  [EQUIPMENT, GOOD_GENERALS, 1],
  [EQUIPMENT, FINE_STONES, 1],
  [CITYFACADE, 2, 1],
  [EQUIPMENT, GREAT_GENERALS, 1],
];
/** Soldier ids among the rewards, one for each ten levels. */
const SOLDIERS = [20, 32, 50, 51, 52];
const STONE = [2, 12, 22, 3, 13];
const SILVER = [30_000, 40_000, 45_000, 50_000, 60_000];
const MEALS = [6, 8, 9, 10, 12];
const TENTH = [60, 80, 90, 100, 120];

/** Rewards of ten levels, for everybody and for the higher rank; they grow with `time`. */
const tenLevels = (time: number): [Gift, Gift, Gift][] => {
  const gold: Gift = [GOLD, 0, 20 + 5 * time];
  return [
    [
      [COIN, 0, SILVER[time]],
      [SKILL_CARD, 1, 2],
      [EQUIPMENT, SILVER_CHEST, 1],
    ],
    [[ORDERS, 0, 8 + 2 * time], gold, [ORANGE_JADE, 0, 5 + time]],
    [
      [EQUIPMENT, BRONZE_CHEST, 3 + time],
      [WINE, 0, 20 + 5 * time],
      [EQUIPMENT, SOUL_IRON, 2 + time],
    ],
    [[PURPLE_JADE, 0, 20 + 5 * time], gold, [SKILL_CARD, 17, 2]],
    [
      [GOLD, 0, 24 + 6 * time],
      [REINFORCED, SOLDIERS[time], 5],
      [EQUIPMENT, SILVER_CHEST, 2],
    ],
    [[SKILL_CARD, 17, 1], gold, [CENSER, 0, 2 + time]],
    [
      [SOULWILL, 0, 1200 + 300 * time],
      [PEARL, 0, 2 + time],
      [EQUIPMENT, LUCKY_BAG, 2],
    ],
    [[EQUIPMENT, SILVER_CHEST, 1], gold, [ATTSTONE, STONE[time], 1]],
    [
      [KAOSHANG, 0, MEALS[time]],
      [JADE, 0, 2 + time],
      [EQUIPMENT, TOKENS, 1],
    ],
    [[GOLD, 0, 40 + 10 * time], [GOLD, 0, TENTH[time]], GREAT[time]],
  ];
};

/** Rewards of a level for everybody and for the higher rank. A key of 1 marks a great one. */
interface Level {
  readonly level?: number;
  readonly ordinaryReward: readonly Gift[];
  readonly specialRewards: readonly Gift[];
  readonly key?: number;
}

const levels = GREAT.flatMap((_, time) => tenLevels(time)).map(
  ([ordinary, ...senior], index): Level => ({
    level: index + 1,
    ordinaryReward: [ordinary],
    specialRewards: senior,
    key: (index + 1) % 10 === 0 ? 1 : 0,
  }),
);

/** Summary of the higher rank's rewards, shown before its purchase. */
const showcase: Level = {
  ordinaryReward: [],
  specialRewards: [
    ...GREAT.toReversed(),
    [EQUIPMENT, SILVER_CHEST, 15],
    [SKILL_CARD, 17, 10],
    [GOLD, 0, 1050],
  ],
};

const eachLater: Level = {
  ordinaryReward: [[COIN, 0, 50_000]],
  specialRewards: [
    [GOLD, 0, 30],
    [EQUIPMENT, BRONZE_CHEST, 3],
  ],
};
const eachFifth: Level = {
  ordinaryReward: [[SKILL_CARD, 17, 1]],
  specialRewards: [[EQUIPMENT, SILVER_CHEST, 2]],
};

/** Rewards of each season, in the client's format. */
export const edictOffer = {
  limitLevel: [...levels, showcase],
  specialSmallLevel: [eachLater],
  specialBigLevel: [eachFifth],
  level: [[EQUIPMENT, KEY, 1]],
  costgold: LEVEL_PRICE,
  costmark: `${seniorPass.price}元`,
};

const described = new Map<number, Level>([
  ...levels.map((level, index): [number, Level] => [index + 1, level]),
  [EACH_LATER, eachLater],
  [EACH_FIFTH, eachFifth],
]);

/** Rewards of the levels after `from` up to `to`, with equal goods added up. */
export function rewardsBetween(
  from: number,
  to: number,
  track: 'ordinaryReward' | 'specialRewards',
): RewardRow[] {
  const sums = new Map<string, Gift>();
  for (let level = from + 1; level <= to; level++) {
    const keys = rewardLevelsOf(level, levels.length);
    for (const [kind, id, num] of keys.flatMap((key) => described.get(key)?.[track] ?? [])) {
      const thing = `${kind} ${id}`;
      sums.set(thing, [kind, id, num + (sums.get(thing)?.[2] ?? 0)]);
    }
  }
  return [...sums.values()].map(rewardOf);
}
