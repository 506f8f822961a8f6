/** The first units of a text; a sign that takes two of them is never cut in half. */
export function headOf(text: string, units: number): string {
  return text.slice(0, units).replace(/[\ud800-\udbff]$/, '');
}
