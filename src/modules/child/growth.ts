/**
 * Proportions by age: the size and width of the head, and the size of the body. Painters and
 * screens share them.
 */
export const GROWTH = {
  small: { head: 0.86, wide: 1.04, body: 0.66 },
  half: { head: 0.9, wide: 1, body: 0.84 },
  big: { head: 0.88, wide: 0.94, body: 1.02 },
  grown: { head: 0.87, wide: 0.91, body: 1.18 },
} as const;
export type Age = keyof typeof GROWTH;

/** Height of the neck above the ground, in units of the body. */
export const NECK = { seated: 142, standing: 172 } as const;
/** Distance from the neck to the top of the hair. */
export const HEAD_HEIGHT = 130;
/** Size of the painted body and head, with the height of the ground and the chin in them. */
export const BODY = { width: 340, height: 330, ground: 20 } as const;
export const HEAD = { width: 180, height: 190, chin: 45 } as const;
