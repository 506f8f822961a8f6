import { screen } from './Screen';

/**
 * Smallest readable sizes on a phone whose window is 390 points high, in design pixels: for a name
 * or a number, and for a sentence.
 */
const WORD = 18.6;
const SENTENCE = 20;
const PHONE_PIXEL = 720 / 390;
/** Smallest readable size on other devices. */
const LEAST = 16;

/** Smaller letters are drawn at this size, in design pixels. Lower windows have no room for larger ones. */
export function leastLetters(isSentence: boolean): number {
  const share = Math.min(1, screen.pagePixel / PHONE_PIXEL);
  return Math.max(LEAST, (isSentence ? SENTENCE : WORD) * share);
}
