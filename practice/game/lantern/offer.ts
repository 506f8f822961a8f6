/*
 * Holds the constant table of the lantern activity: four lists of gifts, each a triple of goods
 * kind, id and number, where plain amounts such as silver carry id 0. The satisfies clause makes a
 * missing or surplus list a type error, yet leaves the inferred type of the lists intact.
 */
import type { LanternInfo } from '@/cache/activity/ActivityInfos';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { Gift } from '../activity/festivals';

const { COIN, MILITARY, SOULWILL, ORDERS, PURPLE_JADE, ORANGE_JADE, EQUIPMENT } = Kind;

/** Possible wishes, and the gifts for making one. */
export const OFFER = {
  ordinary: [
    [EQUIPMENT, 1222, 2],
    [Kind.SKILL_CARD, 17, 3],
    [PURPLE_JADE, 0, 75],
    [SOULWILL, 0, 7000],
    [ORDERS, 0, 24],
    [Kind.KAOSHANG, 0, 30],
    [Kind.PEARL, 0, 6],
  ],
  senior: [
    [EQUIPMENT, 1223, 2],
    [EQUIPMENT, 1461, 2],
    [Kind.SKILL_CARD, 17, 9],
    [ORANGE_JADE, 0, 45],
    [EQUIPMENT, 1475, 3],
    [Kind.AMBER, 0, 10],
    [EQUIPMENT, 1402, 5],
  ],
  orbase: [
    [COIN, 0, 20_000],
    [MILITARY, 0, 3000],
  ],
  sebase: [
    [COIN, 0, 60_000],
    [SOULWILL, 0, 1500],
  ],
} satisfies Record<keyof LanternInfo, readonly Gift[]>;
