/** A column as a whole number: cut toward zero, and 0 for anything that is no number. */
export const toInt = (column: unknown): number => Number(column) | 0;
