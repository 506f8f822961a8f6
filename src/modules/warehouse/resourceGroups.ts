/*
 * Sorts the kinds of goods into the numbered groups of the treasury and gives each group a quality
 * to fall back on. The enum sets the numbers, and the table is a Record over it, so a new group
 * does not compile until it has its entry. A kind that no entry lists has no place on these
 * shelves.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { INSIGHT_FOODS } from '@/rules/insight';

/** The groups of the treasury, in the order of its shelves. */
export enum ResourceTypeEnum {
  /**
   * A row of shelves carries this number as its idx, so renumbering moves groups about.
   */
  FLAG = 0,
  LIMIT_TIME = 1,
  TOWER = 2,
  JADE = 3,
  /**
   * The foods come from INSIGHT_FOODS, which resourceUses reads too, so a food added there gets
   * both a shelf and a use.
   */
  EPIPHANY = 4,
  REINFORCE = 5,
  CITY_FIGHT = 6,
  QUNXIONG = 7,
  /**
   * Has an empty list of kinds; SEAFOOD lies in LIMIT_TIME.
   */
  SEAPORT = 8,
  RECAST = 9,
  ARENA = 10,
  SKILL_BOOK = 11,
  CASH_GIFT = 12,
  STONE = 13,
  SUPER_GENERAL = 14,
  TOKEN = 15,
  ELITE_FORCE = 16,
  MILITARY_BOOK = 17,
  RED_CONFIDANT_FAMOUS = 18,
  GENERAL_SEAL_BREACH = 19,
}

interface ResourceGroup {
  /**
   * The order counts: goods lie within their group as their kinds stand here, so REINFORCED comes
   * before KAOSHANG whatever order the server sends.
   */
  kinds: readonly Kind[];
  /** The quality whose ground its goods lie before, when they have none of their own. */
  quality: number;
}

/**
 * Goods of each group. Money, items and all other goods that are missing here are kept elsewhere.
 */
export const RESOURCE_GROUPS: Readonly<Record<ResourceTypeEnum, ResourceGroup>> = {
  [ResourceTypeEnum.FLAG]: { quality: 2, kinds: [Kind.CLOTH] },
  [ResourceTypeEnum.LIMIT_TIME]: { quality: 4, kinds: [Kind.PASSPORT_POINT, Kind.SEAFOOD] },
  [ResourceTypeEnum.TOWER]: { quality: 2, kinds: [Kind.TOWERSOUL, Kind.SOULWILL, Kind.TRIEDTO] },
  [ResourceTypeEnum.JADE]: { quality: 3, kinds: [Kind.PURPLE_JADE, Kind.ORANGE_JADE] },
  [ResourceTypeEnum.EPIPHANY]: {
    quality: 3,
    kinds: [...INSIGHT_FOODS.map(({ kind }) => kind), Kind.IRON_VOUCHER, Kind.EW_STONE],
  },
  [ResourceTypeEnum.REINFORCE]: {
    quality: 2,
    kinds: [
      Kind.REINFORCED,
      Kind.LEADERTAVERN,
      Kind.STRENGTHTAVERN,
      Kind.INTELLECTTAVERN,
      Kind.SOLDIERSTAVERN,
      Kind.KAOSHANG,
    ],
  },
  [ResourceTypeEnum.CITY_FIGHT]: { quality: 5, kinds: [Kind.EXPLOIT] },
  [ResourceTypeEnum.QUNXIONG]: { quality: 6, kinds: [Kind.ARMYSOUL] },
  [ResourceTypeEnum.SEAPORT]: { quality: 2, kinds: [] },
  [ResourceTypeEnum.RECAST]: { quality: 3, kinds: [Kind.ATTSTONE] },
  [ResourceTypeEnum.ARENA]: { quality: 4, kinds: [Kind.ARENA_INTEGRAL] },
  [ResourceTypeEnum.SKILL_BOOK]: { quality: 5, kinds: [Kind.SKILL_CARD] },
  [ResourceTypeEnum.CASH_GIFT]: { quality: 5, kinds: [Kind.CASH_GIFT] },
  [ResourceTypeEnum.STONE]: { quality: 6, kinds: [Kind.STONE] },
  [ResourceTypeEnum.SUPER_GENERAL]: { quality: 7, kinds: [Kind.SUPER_GENERAL] },
  [ResourceTypeEnum.TOKEN]: { quality: 6, kinds: [Kind.TOKEN] },
  [ResourceTypeEnum.ELITE_FORCE]: {
    quality: 5,
    kinds: [Kind.ELITE_FORCE1, Kind.ELITE_FORCE2, Kind.ELITE_FORCE3],
  },
  [ResourceTypeEnum.MILITARY_BOOK]: {
    quality: 4,
    kinds: [Kind.MILITARY_BOOK_FRAGS, Kind.MILITARY_BOOK_EXP],
  },
  [ResourceTypeEnum.RED_CONFIDANT_FAMOUS]: { quality: 5, kinds: [Kind.RARE] },
  [ResourceTypeEnum.GENERAL_SEAL_BREACH]: { quality: 7, kinds: [Kind.TIGER_AMULET] },
};
