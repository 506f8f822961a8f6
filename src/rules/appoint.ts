import { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';

/** Number of draws in a ten-draw. */
export const TEN = 10;
/** Luck at which the next draw fulfils the wish. */
export const FULL_LUCK = 100;
/** Percentage of drawings in the final pool that belong to the wished weapon. */
export const WISHED_DRAWINGS = 50;
/** The lord's level for the final pool, as long as the supremacy does not open the functions of the game. */
export const EARLY_FINAL_LEVEL = 230;

/** The kinds of stones that can be wished in the silver and the gold pool, in the order of the wishes. */
const STONES = [ATTACK_TYPE.CRIT, ATTACK_TYPE.BATE_BACK, ATTACK_TYPE.DEC_INJURE];
export const WISHES = STONES.length;

/** The stone of a grade, of the kind that is wished. */
export const wishedStone = (
  stones: Readonly<Record<string, AttrStoneRow>>,
  wish: number,
  grade: number,
): AttrStoneRow | undefined =>
  Object.values(stones).find((row) => row.effectType === STONES[wish] && row.level === grade);
