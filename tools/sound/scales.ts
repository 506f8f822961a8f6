/** Half tones above the lowest tone. */
const BRIGHT: readonly number[] = [0, 2, 4, 7, 9];
export const GRAVE = [0, 3, 5, 7, 10];

/** Hertz of a step on a scale of five tones; 5 steps make an octave, and step 0 is a low D. */
export function pitch(step: number, scale = BRIGHT): number {
  const octave = Math.floor(step / 5);
  return 73.42 * 2 ** (octave + scale[step - octave * 5] / 12);
}
