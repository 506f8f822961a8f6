import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';

/** Values from the server that decide on the silver of a levy. */
export interface LevyFigures {
  readonly popularity: number;
  readonly residentLevelNum: number;
  readonly accountLevel: number;
  readonly collectionTechLevel: number;
  readonly development: number;
  readonly prosperity: number;
  readonly collectMasterAdd: number;
  readonly investmentAdd: number;
}

/** Silver of a levy at that level, before the bonuses of festivals and the extreme VIP time. */
export function silverOfLevy(level: number, figures: LevyFigures, weekProsperity: number): number {
  const { residentLevelNum: homes, popularity, development, prosperity } = figures;
  const people = 150 + 10 * (2 * level + 3 * homes + homes * homes * 0.00167);
  const dues = Math.floor(
    people *
      (1 + 0.005 * figures.collectionTechLevel) *
      (1 + 0.007 * figures.accountLevel) *
      (1 + 0.0004 * development + weekProsperity / 3000) *
      (0.6 + popularity / 250) *
      0.00167,
  );
  const ofCity = Math.floor(dues * (prosperity / 700));
  const ofLord = (1 + figures.collectMasterAdd) * ofCity;
  return Math.floor(ofLord * (1 + figures.investmentAdd)) + 2000 + 10 * homes;
}

const FORCED_STEP = 2;
const DEAREST_FORCED = 50;

/** Price of an additional levy in gold, by the number of forced ones today. */
export const priceOfForcedLevy = (times: number): number =>
  Math.min(FORCED_STEP * (times + 1), DEAREST_FORCED);

/** Goods whose amount in events grows with the lord's level. */
const GROWING: readonly number[] = [Kind.COIN, Kind.MILITARY, Kind.PRESTIGE];

export const amountOfEvent = ({ costType, value }: RewardRow, level: number): number =>
  GROWING.includes(costType) ? value * level : value;
