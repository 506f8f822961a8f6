import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/** Rewards in short: kind, id and number joined by "x"; resources have no id, single things no number. */
export type RewardText = string;

/** What an activity offers by steps: a level, an amount or a rank, and what it brings. */
export type DayRewards = Readonly<Record<string, readonly RewardText[]>>;

/** What every push gift says of itself. */
interface PushGiftRow {
  readonly giftId: number;
  readonly price: number;
  /** A percentage. */
  readonly discount: number;
  /** How often the player may buy it. */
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

/** The forms of what the activities offer, a line each in alphabetical order. One that is not here may hold anything. */
export interface ActivityInfos {
  /** The price in gold and the share that comes back, by general; and what he must have paid and spent. */
  [ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT]: {
    readonly generallist?: readonly Readonly<
      Record<number, readonly [gold: number, share: number]>
    >[];
    readonly paygold?: number;
    readonly costgold?: number;
  };
  /** By their starts: the kind, the sum, and how many shares there are. */
  [ACTIVITY_TYPE.HONGBAO]: Readonly<Record<number, readonly number[]>>;
  /** What the multiples of the gift ask for in gold and VIP level, and the gift by the player's level. */
  [ACTIVITY_TYPE.LOGIN]: {
    readonly limit?: Readonly<Record<number, readonly [gold: number, vip: number]>>;
    readonly reward?: Readonly<
      Record<number, readonly (readonly [kind: number, value: number, level: number])[]>
    >;
  };
  [ACTIVITY_TYPE.LOGIN_REWARD]: DayRewards;
  [ACTIVITY_TYPE.MAIN_CITY_LEVEL]: DayRewards;
  [ACTIVITY_TYPE.PUSH_GIFT]: {
    readonly level?: readonly LevelGiftRow[];
    readonly ruler?: readonly RuleGiftRow[];
  };
  /** A reward for each day. */
  [ACTIVITY_TYPE.SEVENSTAR_LOGIN]: Readonly<Record<number, readonly number[]>>;
  [ACTIVITY_TYPE.SUPPRESS]: { readonly reward?: readonly unknown[] };
}

/** What an activity offers, as the server has written it down. */
export type ActivityInfo<Type extends ACTIVITY_TYPE = ACTIVITY_TYPE> =
  Type extends keyof ActivityInfos ? ActivityInfos[Type] : Readonly<Record<string, unknown>>;
