/** Inner size of a nation's column; the painter of its picture uses it as well. */
export const COLUMN = { width: 60, height: 348 } as const;
