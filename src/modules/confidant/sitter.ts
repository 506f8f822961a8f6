/** The pictures of a bride or a wife before the moon, and the point between her eyes, from their upper left corner. */
export const SITTER = [420, 500] as const;
export const EYES = { x: 180, y: 220 } as const;
