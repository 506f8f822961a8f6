import { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';

/** A ten-draw makes so many at once. */
export const TEN = 10;
/** With so much luck the next draw brings what is wished. */
export const FULL_LUCK = 100;
/** Of a hundred drawings in the final pool so many belong to the weapon that is wished. */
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
