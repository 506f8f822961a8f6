import { NATION_POS_TYPE } from '@/core/enum/NationEnum';

/** The least silver that a player gives for an affair of his nation, by his level. */
export const AFFAIRS_BASE_VALUE = 2;
/** Values of affairs travel raised by this, so that they are never below 0. */
export const THRESHOLD_VALUE = 10_000;

/** The highest offices sit in the hall. */
export const MAIN_OFFICES = 7;

const { KING, CHENG_XIANG, DA_SI_MA } = NATION_POS_TYPE;
const BONUS = new Map<number, number>([
  [KING, 10],
  [CHENG_XIANG, 5],
  [DA_SI_MA, 5],
]);

/** Daily salary of an office. High offices add to the holder's own earnings, if he has any. */
export const salaryIn = (office: number, earned: number): number =>
  earned > 0 ? earned + (BONUS.get(office) ?? 0) : 0;
