import { ChallengeTopTypeEnum as Level } from '@/core/enum/ChallengeEnum';

/** The silver that a bet takes. */
export const BET_PRICE = 100;

export interface CupPrize {
  readonly money: number;
  readonly gold: number;
  readonly geste: number;
}

/** Prizes of a cup by the reached level. */
export const CUP_PRIZES: Readonly<Partial<Record<Level, CupPrize>>> = {
  [Level.TOP_1]: { money: 1_000_000, gold: 200, geste: 3000 },
  [Level.TOP_2]: { money: 600_000, gold: 120, geste: 2000 },
  [Level.TOP_4]: { money: 400_000, gold: 80, geste: 1400 },
  [Level.TOP_8]: { money: 250_000, gold: 50, geste: 900 },
  [Level.TOP_16]: { money: 150_000, gold: 30, geste: 600 },
  [Level.TOP_32]: { money: 80_000, gold: 15, geste: 300 },
  [Level.TOP_64]: { money: 40_000, gold: 5, geste: 150 },
};

/** Prizes of a bet on a player who is among the last four, and the last two. */
export const BET_PRIZES: Readonly<Partial<Record<Level, CupPrize>>> = {
  [Level.TOP_4]: { money: 20_000, gold: 10, geste: 100 },
  [Level.TOP_2]: { money: 60_000, gold: 30, geste: 300 },
};
