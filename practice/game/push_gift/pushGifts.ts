/*
 * Builds the two lists of gifts for sale from compact rows, adding to each row the terms that
 * follow from its price. The rows' wares become rewards through giftsOf, and each list names its
 * own condition, a city level or a stage of supremacy. Ids must differ across both lists, because
 * offers and purchases find a gift by id alone.
 */
import type { LevelGiftRow, RuleGiftRow } from '@/cache/activity/ActivityInfos';
import { giftsOf, type Wares } from '../activity/wares';

/**
 * The price decides the terms: 6 allows one purchase within 1 hour, 30 allows two within 2 hours,
 * and 328 two within 3 hours.
 */
type Row = [id: number, level: number, price: number, percent: number, wares: Wares];

/** Terms of a gift: cheap ones can be bought once, and expire sooner. */
const termsOf = ([giftId, , price, discount, wares]: Row) => ({
  ...{ giftId, price, discount },
  rewards: giftsOf(wares),
  buyCount: price < 30 ? 1 : 2,
  time: price < 30 ? 1 : price < 300 ? 2 : 3,
});

/** Number of titles; neighbouring gifts may share one. */
const TITLES = 12;

/** Gift for a lord at the highest level. */
const CROWN: Wares = {
  gold: 6480,
  heroes: 8,
  fineStones: 8,
  greatManuals: 10,
  orangeJade: 500,
  goldChests: 30,
  orders: 300,
};

/**
 * Keep the rows in rising order of level: the newest offers are taken from the end of the list,
 * and giftName follows from the position. With 19 rows and 12 titles, the first row gets title 1,
 * the second and third get 2, and the last gets 12.
 */
const LEVELS: Row[] = [
  [10007, 10, 6, 300, { gold: 60, silver: 60_000, orders: 10 }],
  [10025, 20, 6, 320, { gold: 60, bronzeChests: 5, food: 60_000 }],
  [10008, 30, 18, 360, { gold: 180, manuals: 3, silverChests: 2, orders: 15 }],
  [10019, 40, 6, 380, { gold: 60, luckyBags: 5, silver: 120_000 }],
  [10009, 50, 30, 420, { gold: 300, silverChests: 5, manuals: 5, orders: 30 }],
  [10020, 60, 18, 450, { gold: 180, redStones: 3, purpleJade: 50 }],
  [10021, 70, 30, 460, { gold: 300, tactics: 5, silverChests: 5, silver: 300_000 }],
  [10010, 80, 68, 500, { gold: 680, goldChests: 3, purpleJade: 100, orders: 50, food: 400_000 }],
  [10022, 100, 30, 520, { gold: 300, stones: 2, thunderStones: 2, silver: 400_000 }],
  [10011, 120, 98, 560, { gold: 980, goldChests: 5, stones: 3, greatManuals: 1, orders: 60 }],
  [10023, 140, 68, 580, { gold: 680, orangeJade: 50, thunderStones: 4, tactics: 8 }],
  [10012, 160, 198, 620, { gold: 1980, heroes: 1, goldChests: 8, orangeJade: 80, orders: 80 }],
  [10024, 180, 98, 640, { gold: 980, fineStones: 1, purpleJade: 300, silver: 1_000_000 }],
  [10013, 200, 328, 680, { gold: 3280, heroes: 2, fineStones: 3, greatManuals: 3, orders: 100 }],
  [10014, 220, 648, 720, { gold: 6480, heroes: 4, greatManuals: 5, goldChests: 15, orders: 150 }],
  [10015, 240, 648, 760, { gold: 6480, fineStones: 8, orangeJade: 300, silver: 4_000_000 }],
  [10016, 260, 648, 800, { gold: 6480, heroes: 5, greatManuals: 8, food: 3_000_000, orders: 200 }],
  [10017, 280, 648, 880, { gold: 6480, fineStones: 10, orangeJade: 400, goldChests: 25 }],
  [10018, 300, 648, 960, CROWN],
];

/**
 * Rows rise by stage for the same reason, but carry no giftName. In both lists the gold among the
 * wares is ten times the price, as a plain payment would give.
 */
const RULERS: Row[] = [
  [10001, 1, 60, 400, { gold: 600, silverChests: 8, manuals: 8, silver: 300_000 }],
  [10002, 2, 99, 480, { gold: 990, goldChests: 5, purpleJade: 200, orders: 60 }],
  [10003, 3, 99, 560, { gold: 990, stones: 5, tactics: 10, food: 800_000, orders: 60 }],
  [10004, 4, 198, 640, { gold: 1980, heroes: 2, greatManuals: 2, orangeJade: 100 }],
  [10005, 5, 328, 760, { gold: 3280, fineStones: 4, goldChests: 12, thunderStones: 8 }],
  [10006, 6, 648, 880, { gold: 6480, heroes: 6, greatManuals: 8, orangeJade: 300, orders: 200 }],
];

/** Gifts by level of the main city. */
export const LEVEL_GIFTS = LEVELS.map((row, index) => ({
  ...termsOf(row),
  limitlevel: row[1],
  giftName: Math.ceil(((index + 1) * TITLES) / LEVELS.length),
})) satisfies LevelGiftRow[];

/** Gifts by stage of supremacy. */
export const RULER_GIFTS = RULERS.map((row) => ({
  ...termsOf(row),
  rulerlevel: row[1],
})) satisfies RuleGiftRow[];
