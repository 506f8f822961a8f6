/** Full-width brackets look the same to players, and mean nothing to rich texts. */
const BRACKETS: Readonly<Record<string, string>> = { '<': '＜', '>': '＞' };

/** What players have written, fit for labels and rich texts alike: none of it acts as markup. */
export function plainText(text: string): string {
  return text.replace(/[<>]/g, (bracket) => BRACKETS[bracket]);
}
