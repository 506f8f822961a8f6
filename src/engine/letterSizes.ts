import { screen } from './Screen';

/** What can be read on a phone whose window is 390 points high, in design pixels: a name or a number, and a sentence. */
const WORD = 18.6;
const SENTENCE = 20;
const PHONE_PIXEL = 720 / 390;
/** What can be read anywhere else. */
const LEAST = 16;

/** Smaller letters are drawn at this size, in design pixels. Lower windows have no room for larger ones. */
export function leastLetters(isSentence: boolean): number {
  const share = Math.min(1, screen.pagePixel / PHONE_PIXEL);
  return Math.max(LEAST, (isSentence ? SENTENCE : WORD) * share);
}
