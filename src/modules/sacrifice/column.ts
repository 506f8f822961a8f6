/** The inside of the column that shows how much a nation has given; its painter uses it, too. */
export const COLUMN = { width: 60, height: 348 } as const;
