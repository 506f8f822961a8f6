/** Writes a value in full, with a comma after thousands: what a development adds is little beside it. */
export const writeNumber = (value: number): string => value.toLocaleString('en');
