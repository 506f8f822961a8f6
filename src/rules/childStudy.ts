import { CommonConfig } from '@/core/config/CommonConfig';

/** Number of paid trainings after which the price rises. */
const TRAININGS_A_STEP = 12;
const [FIRST_PRICE, STEP, MOST] = [20, 10, 50];

/** The gold for other projects, after those that each day brings for nothing. */
export const PRICE_OF_PROJECTS = 20;
/** The gold for another teacher. */
export const PRICE_OF_TEACHER = 20;
/** The gold for beginning school anew before it is over. */
export const PRICE_OF_SCHOOL = 200;

/** Price of the next training in gold, by their number today, before any discount. */
export function priceOfTraining(trainings: number): number {
  const paid = trainings - CommonConfig.BASE_TRAIN_NUM;
  return paid < 0 ? 0 : Math.min(FIRST_PRICE + STEP * Math.floor(paid / TRAININGS_A_STEP), MOST);
}
