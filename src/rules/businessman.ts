import type { RewardRow } from '@/static_data/RewardRow';

/** The chapter after which he comes to town. */
export const BUSINESSMAN_CHAPTER = 18;

/** The purple jade for one piece of orange jade. */
export const PURPLE_FOR_ORANGE = 5;

/** Amount of a resource or, with an id, number of an item. */
export const goodsOf = (costType: number, id: number, count: number): RewardRow =>
  id ? { costType, value: id, num: count } : { costType, value: count };
