/** A whole number with a comma between each three digits. `toLocaleString` halts a phone when it is called first. */
export const withCommas = (value: number): string => String(value).replace(/\B(?=(\d{3})+$)/g, ',');
