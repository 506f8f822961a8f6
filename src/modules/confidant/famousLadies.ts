import { CONFIDANT_WOMEN_TYPE as Woman } from '@/core/enum/ConfidantEnum';
import type { Point } from '@/engine';

const NO_SHIFT: Point = { x: 0, y: 0 };

/** Offsets that centre the famous ladies, whose clips differ. */
const SHIFTS: Readonly<Partial<Record<number, Point>>> = {
  [Woman.BEI_MI_HU]: { x: -90, y: -29 },
  [Woman.ZHANG_QI_YING]: { x: -135, y: -40 },
  [Woman.ZAHNG_XING_CAI]: { x: -42, y: -28 },
  [Woman.FU_SHOU]: { x: -4, y: -10 },
  [Woman.BU_LIAN_SHI]: { x: -51, y: -12 },
  [Woman.ZHANG_NING]: { x: -36, y: -9 },
};

/** Places of the famous ladies on their own screens, from the middle of the lower edge. */
const ALONE: Readonly<Partial<Record<number, Point>>> = {
  [Woman.BEI_MI_HU]: { x: -100, y: -40 },
  [Woman.ZHANG_QI_YING]: { x: -188, y: -30 },
  [Woman.ZAHNG_XING_CAI]: { x: 0, y: -40 },
  [Woman.FU_SHOU]: { x: 20, y: -15 },
  [Woman.BU_LIAN_SHI]: { x: -50, y: -25 },
  [Woman.ZHANG_NING]: { x: -40, y: -15 },
  [Woman.XIAO_QIAO]: { x: -40, y: -15 },
};

export const shiftOf = (id: number): Point => SHIFTS[id] ?? NO_SHIFT;
export const placeAlone = (id: number): Point | null => ALONE[id] ?? null;

/** Size of a clip. */
export const CLIP = [740, 740] as const;
