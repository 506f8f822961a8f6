import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/** Rewards in short: kind, id and number joined by "x"; resources have no id, single things no number. */
export type RewardText = string;

/** Rewards by steps: a level, an amount or a rank, with its goods. */
export type DayRewards = Readonly<Record<string, readonly RewardText[]>>;

/** Common fields of push gifts. */
interface PushGiftRow {
  readonly giftId: number;
  readonly price: number;
  /** A percentage. */
  readonly discount: number;
  /** Largest number of purchases. */
  readonly buyCount: number;
  /** Hours that the offer lasts. */
  readonly time: number;
  readonly rewards: readonly (readonly number[])[];
}

export interface LevelGiftRow extends PushGiftRow {
  readonly limitlevel: number;
  /** The key of its title picture. */
  readonly giftName: string | number;
}

export interface RuleGiftRow extends PushGiftRow {
  readonly rulerlevel: number;
}

export interface ExchangeRow {
  /** Kind, id, number, and 1 where the number counts for each level of the player. */
  readonly require?: readonly (readonly number[])[];
  /** Rewards by kind: a number, or a list of items. */
  readonly reward?: Readonly<Record<number, unknown>>;
  /** Largest number of exchanges. */
  readonly count?: number;
}

/** The gift of a day: kind, id or amount, and the VIP level from which on it counts twice. */
export type SignGift = readonly [kind: number, value: number, vip: number];

export interface SignInfo {
  /** Gifts for each day of a month, by year and month, such as "202503". */
  readonly [month: `${number}`]: readonly SignGift[] | undefined;
  /** Terms for missed days: lowest VIP level, price in gold, and number at once. */
  readonly vipLv: number;
  readonly vipGold: number;
  readonly sginDay: number;
}

export interface PatFaceInfo {
  /** The address of the picture. */
  readonly imgId: string;
  /** The channels on which it is shown. */
  readonly plat?: readonly (string | number)[];
  /** Target of a tap: a row of "Forward", otherwise an address. */
  readonly id?: string | number;
  readonly url?: string;
}

/** Investments with the gold that they bring on each of the following days. */
export interface InvestmentInfo {
  readonly name: string;
  /** The word of its sign. */
  readonly sign: string;
  readonly price: number;
  readonly days: number;
  readonly rewards: readonly RewardText[];
}

/** A gift of the discount shop. Without a price it is none; limits of 0 are none. */
export interface DiscountGiftRow {
  readonly price?: number;
  /** Tenths of the full price. */
  readonly discount?: number;
  /** Required VIP level. */
  readonly viplevel?: number;
  readonly level?: number;
  /** Largest number of sales, to all players together and to each of them. */
  readonly count?: number;
  readonly limitNum?: number;
  /** The number of its picture. */
  readonly bag?: number;
  readonly reward?: readonly RewardText[];
}

/** A page beside the game to which the silk bag leads; its times are those of the server in seconds. */
export interface KitLink {
  readonly name: string;
  readonly startTime: number;
  readonly endTime: number;
  readonly description: string;
  readonly url: string;
  readonly img: string;
}

/**
 * Rewards for payments on several days: by days from 0 on, and a choice of three gifts for all of
 * them.
 */
export interface SuccessionInfo {
  readonly s_reward_1: RewardText;
  readonly s_reward_2: RewardText;
  readonly s_reward_3: RewardText;
  readonly rewards: DayRewards;
  /** Required payment of a day in gold. */
  readonly money: number;
}

/** Rewards for borrowed arrows. */
export interface BoatInfo {
  /** Rewards by the last rank that gets them, with the merit that they need. */
  readonly rank?: readonly {
    readonly rank: number;
    readonly limitPoints: number;
    readonly reward: readonly (readonly number[])[];
  }[];
  /** Goods for merit. */
  readonly exchange?: readonly BoatGoods[];
}

export interface BoatGoods {
  readonly index: number;
  /** The price in merit. */
  readonly military: number;
  /** Largest number of exchanges. */
  readonly exchangeCount: number;
  /** Kind, id and number. */
  readonly reward: readonly number[];
}

/** Wishes on lanterns with their immediate rewards: kind, id and number. */
export interface LanternInfo {
  readonly ordinary?: readonly (readonly number[])[];
  readonly senior?: readonly (readonly number[])[];
  readonly orbase?: readonly (readonly number[])[];
  readonly sebase?: readonly (readonly number[])[];
}

/** Kind, id and number. */
export type EdictTriple = readonly number[];

/** Rewards of a level of the emperor's edict, for everybody and for the higher rank. */
export interface EdictLevel {
  readonly level?: number;
  readonly ordinaryReward?: readonly EdictTriple[];
  readonly specialRewards?: readonly EdictTriple[];
  /** 1: what the higher rank gets is something great. */
  readonly key?: number;
}

/** Ten prizes that the player chooses himself, and the keys that he wins them with. */
export interface SevenStarInfo {
  /** The gold for the first key, how much dearer each further one is, and what none costs more than. */
  readonly cost_golden?: number;
  readonly cost_golden_increase?: number;
  readonly costlimit?: number;
  /** The chests beside it: what is in each, and how much gold has to be spent on keys for it. */
  readonly expend_num?: readonly (readonly number[])[];
  /** The points to begin with. */
  readonly integral?: number;
  /** Possible prizes at each of the ten places: kinds, ids and numbers. */
  readonly rewards?: readonly (readonly (readonly number[])[])[];
}

/** Gifts of the nations to heaven, with their rewards: kinds, ids and numbers. */
export interface SacrificeInfo {
  /** The points for a portion of something. */
  readonly donate?: readonly {
    readonly getDonate: number;
    readonly rewards: readonly (readonly number[])[];
  }[];
  /** The chests, by the points of the whole nation. */
  readonly nation?: readonly {
    readonly donate: number;
    readonly rewards: readonly (readonly number[])[];
  }[];
  /** Goods, their price in points, and how often they can be taken. */
  readonly contributionExchange?: readonly {
    readonly military: number;
    readonly exchangeCount: number;
    readonly rewards: readonly (readonly number[])[];
  }[];
  /** Rewards of the greatest donors in each nation, from the first place on. */
  readonly rank?: readonly (readonly (readonly number[])[])[];
}

/** The forms of what the activities offer, a line each in alphabetical order. One that is not here may hold anything. */
export interface ActivityInfos {
  [ACTIVITY_TYPE.CHEATING_BOAT]: BoatInfo;
  [ACTIVITY_TYPE.CONSUME_NEW]: DayRewards;
  /** Required payment of today in gold, with its reward. */
  [ACTIVITY_TYPE.DAILYRECHARGE]: {
    readonly money?: number;
    readonly rewards?: readonly RewardText[];
  };
  /** Rewards of each cell, of each trigram and of the whole board. */
  [ACTIVITY_TYPE.EIGHT_MATRIX]: {
    readonly common?: readonly { readonly rewards: readonly (readonly number[])[] }[];
    readonly extraRewards?: readonly (readonly (readonly number[])[])[];
    readonly greatRewards?: readonly (readonly (readonly number[])[])[];
  };
  [ACTIVITY_TYPE.EPIPHANY]: DayRewards;
  /** The price in gold and the share that comes back, by general; and what he must have paid and spent. */
  [ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT]: {
    readonly generallist?: readonly Readonly<
      Record<number, readonly [gold: number, share: number]>
    >[];
    readonly paygold?: number;
    readonly costgold?: number;
  };
  /** Red packets by their start: kind, sum and number of shares. */
  [ACTIVITY_TYPE.HONGBAO]: Readonly<Record<number, readonly number[]>>;
  [ACTIVITY_TYPE.INVEST_MONEY]: readonly InvestmentInfo[];
  [ACTIVITY_TYPE.KIT]: readonly KitLink[];
  [ACTIVITY_TYPE.LATERN]: LanternInfo;
  /**
   * Multiples of the gift with their price in gold and VIP level, and the gift by the player's
   * level.
   */
  [ACTIVITY_TYPE.LOGIN]: {
    readonly limit?: Readonly<Record<number, readonly [gold: number, vip: number]>>;
    readonly reward?: Readonly<
      Record<number, readonly (readonly [kind: number, value: number, level: number])[]>
    >;
  };
  [ACTIVITY_TYPE.LOGIN_REWARD]: DayRewards;
  [ACTIVITY_TYPE.MAIN_CITY_LEVEL]: DayRewards;
  [ACTIVITY_TYPE.PRESTIGE]: DayRewards;
  /** The gifts of the month and what a missed day costs. */
  [ACTIVITY_TYPE.NEW_SIGN]: SignInfo;
  /** Levels in rising order; then what each later one brings, and what each fifth of them adds. */
  [ACTIVITY_TYPE.PASSPORT]: {
    readonly limitLevel?: readonly EdictLevel[];
    readonly specialSmallLevel?: readonly EdictLevel[];
    readonly specialBigLevel?: readonly EdictLevel[];
    readonly level?: readonly EdictTriple[];
    readonly costgold?: number;
    readonly costmark?: number | string;
  };
  /** The pictures that greet the player, from 1 on. */
  [ACTIVITY_TYPE.PATFACE]: Readonly<Record<number, PatFaceInfo>>;
  [ACTIVITY_TYPE.PUSH_GIFT]: {
    readonly level?: readonly LevelGiftRow[];
    readonly ruler?: readonly RuleGiftRow[];
  };
  [ACTIVITY_TYPE.REBATE_SHOP]: readonly DiscountGiftRow[];
  [ACTIVITY_TYPE.SACRIFICE]: SacrificeInfo;
  /** The exchanges by their numbers, from 1 on. */
  [ACTIVITY_TYPE.SEA_EXCHANGE]: Readonly<Record<number, ExchangeRow>>;
  [ACTIVITY_TYPE.SEVENSTAR_BOX]: SevenStarInfo;
  /** Goods for points, by number: the price stands second, then kind, id and number. */
  [ACTIVITY_TYPE.SEVENSTAR_EXCHANGE]: Readonly<Record<number, readonly number[]>>;
  /** A reward for each day. */
  [ACTIVITY_TYPE.SEVENSTAR_LOGIN]: Readonly<Record<number, readonly number[]>>;
  [ACTIVITY_TYPE.SEVENSTAR_SPIN]: SevenStarInfo;
  [ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW]: SuccessionInfo;
  /**
   * Booty of the rebels, as `readReward` reads it; the price of an attack in gold, and its VIP
   * level.
   */
  [ACTIVITY_TYPE.SUPPRESS]: {
    readonly reward?: readonly (readonly number[])[];
    readonly cost_golden?: number;
    readonly vip_limit?: number;
  };
  /** Reward of each meal by number. */
  [ACTIVITY_TYPE.TIMING_SALARY]: DayRewards;
  [ACTIVITY_TYPE.TOWER_RANK]: DayRewards;
}

/** Offer of an activity in the server's format. */
export type ActivityInfo<Type extends ACTIVITY_TYPE = ACTIVITY_TYPE> =
  Type extends keyof ActivityInfos ? ActivityInfos[Type] : Readonly<Record<string, unknown>>;
