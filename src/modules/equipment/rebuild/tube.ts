import { TOP_RATE } from '@/rules/rebuild';

/** The tubes of the hearth: their height, and where they begin, from the middle of the board. */
export const TUBE = { height: 292, foot: -54 } as const;

/** The height of a point. */
export const POINT = TUBE.height / TOP_RATE;
