import { ITEM_TYPE } from '@/core/enum/ItemEnum';

/** The least lord's level that a piece asks for to be worth refining. */
export const REFINE_LEVEL = 130;

/** Whether a piece can be refined: whatever generals wear, but for battle flags. */
export const isRefinable = (type: number, needLevel: number): boolean =>
  type >= ITEM_TYPE.ITEM_WEAPON && type <= ITEM_TYPE.ITEM_JEWELRY && needLevel >= REFINE_LEVEL;

/** Attributes that a piece can have. */
export const attributesOf = (type: number): number => (type === ITEM_TYPE.ITEM_JEWELRY ? 2 : 1);
