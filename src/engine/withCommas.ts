/** A number with a comma between each three digits. `toLocaleString` halts a phone when it is called first. */
export function withCommas(value: number): string {
  const [whole, fraction] = String(Math.round(value * 1000) / 1000).split('.');
  const digits = whole.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction ? `${digits}.${fraction}` : digits;
}
