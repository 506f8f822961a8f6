import { screen } from './Screen';

/** What can be read on a phone, in the page's own pixels: a name or a number, and a sentence. */
const WORD = 10;
const SENTENCE = 11;
/** What can be read at all, in design pixels. */
const LEAST = 16;
/** Windows are laid out for letters as large as a phone needs them on which a pixel of its page takes so many. */
const SMALLEST_PHONE = 720 / 390;

/** Smaller letters are drawn at this size, in design pixels. */
export function leastLetters(isSentence: boolean): number {
  const pagePixel = Math.min(SMALLEST_PHONE, screen.pagePixel);
  return Math.max(LEAST, (isSentence ? SENTENCE : WORD) * pagePixel);
}
