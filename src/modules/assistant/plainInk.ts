import { ON_PAPER } from '@/theme';

/** Ink on wood and paper. A wider contour would take the ink's own colour, and make the letters thick. */
export const PLAIN_INK = { ...ON_PAPER, outline: 0.1 } as const;
