import { SOLDIER_LEVEL } from '@/core/enum/TypeEnum';

// Transfer

/** The levels of a general at which his first soldiers can rise. */
export enum TRANSFER_LEVEL {
  LVL_0 = 20,
  LVL_1 = 40,
}

/** Why soldiers have not risen. */
export enum TRANSFER_ERROR {
  LEVEL_NOT_REACHED = 1,
  SOUL_NOT_ENOUGH = 2,
  MONEY_NOT_ENOUGH = 3,
  LAYER_NOT_REACHED = 4,
  TRANS_TIMES_NOT_REACH = 5,
  TRANS_FULL = 6,
}

/** Needs of a step: some are only shown, money and souls are paid. */
export interface TransferNeeds {
  level: number;
  rebirths: number;
  /** Floors of the trials tower. */
  tower: number;
  money: number;
  souls: number;
}

const NOTHING: TransferNeeds = { level: 0, rebirths: 0, tower: 0, money: 0, souls: 0 };
const NEEDS: Partial<Record<number, TransferNeeds>> = {
  [SOLDIER_LEVEL.LVL_0]: { ...NOTHING, level: TRANSFER_LEVEL.LVL_0 },
  [SOLDIER_LEVEL.LVL_1]: { ...NOTHING, level: TRANSFER_LEVEL.LVL_1 },
  [SOLDIER_LEVEL.LVL_2]: { level: 0, rebirths: 10, tower: 40, money: 1000, souls: 5000 },
  [SOLDIER_LEVEL.LVL_3]: { level: 0, rebirths: 20, tower: 140, money: 6000, souls: 50_000 },
};

/** Needs of soldiers for the next level; undefined at the highest one. */
export const needsOfTransfer = (level: number): TransferNeeds | undefined => NEEDS[level];

// Reset

/** Price increase of each reset in gold, and its limit. */
export const REBUILD_EACH_ADD = 10;
export const REBUILD_MAX_COST = 100;
/** Price for keeping one of the two. */
export const REBUILD_LOCK_ADD = 50;

interface Reset {
  /** Number of free resets left, and of paid ones. */
  free: number;
  paid: number;
  isLocked: boolean;
  discount?: number;
}

/** The gold for other soldiers. */
export function priceOfReset({ free, paid, isLocked, discount = 1 }: Reset): number {
  const price = free > 0 ? 0 : Math.min(REBUILD_MAX_COST, (paid + 1) * REBUILD_EACH_ADD);
  return Math.floor(price * discount) + (isLocked ? REBUILD_LOCK_ADD : 0);
}

// Kinds of soldiers

const PLACES = [
  'soldier_id_1',
  'soldier_id_2',
  'rebuild_soldier_id_1',
  'rebuild_soldier_id_2',
  'battle_soldier_id',
  'lock_soldier_id',
] as const;

/** Puts soldiers in the place of others wherever a general has them, and says whether he had any. */
export function replaceSoldiers(
  general: Record<(typeof PLACES)[number], number>,
  from: number,
  to: number,
): boolean {
  const places = PLACES.filter((place) => general[place] === from);
  for (const place of places) {
    general[place] = to;
  }
  return places.length > 0;
}
