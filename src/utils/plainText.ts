/** Full-width brackets look the same to players, and mean nothing to rich texts. */
const BRACKETS: Readonly<Record<string, string>> = { '<': '＜', '>': '＞' };

/** Text of players for labels and rich texts, with all markup made harmless. */
export function plainText(text: string): string {
  return text.replace(/[<>]/g, (bracket) => BRACKETS[bracket]);
}

/** Fills the placeholders "{0}", "{1}" and so on with values that are no markup, such as names. */
export function fillPlain(text: string, ...values: (string | number)[]): string {
  return text.replace(/\{(\d+)\}/g, (_, index) => plainText(String(values[Number(index)] ?? '')));
}
