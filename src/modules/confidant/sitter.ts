/**
 * Size of the pictures of a bride or wife, and the point between her eyes from the upper left
 * corner.
 */
export const SITTER = [420, 500] as const;
export const EYES = { x: 180, y: 220 } as const;
