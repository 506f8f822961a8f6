/** Speed curve of a movement, from the share of the time to that of the way. */
export type Ease = (share: number) => number;

const { PI, sin, cos } = Math;
/** Strength with which a movement overshoots its end. */
const OVERSHOOT = 1.70158;

const sineIn: Ease = (share) => 1 - cos((share * PI) / 2);
const sineOut: Ease = (share) => sin((share * PI) / 2);

export const ease = {
  linear: (share) => share,
  sineIn,
  sineOut,
  sineInOut: (share) => (1 - cos(share * PI)) / 2,
  /** Fast, slow in the middle, fast again. */
  sineOutIn: (share) => (share < 0.5 ? sineOut(share * 2) / 2 : 0.5 + sineIn(share * 2 - 1) / 2),
  expoIn: (share) => (share === 0 ? 0 : 2 ** (10 * (share - 1))),
  /** Swings around its end. */
  elasticOut: (share) => (share === 1 ? 1 : 1 + 2 ** (-10 * share) * sin((share - 0.1) * 5 * PI)),
  quintOut: (share) => 1 + (share - 1) ** 5,
  /** Goes past its end and comes back. */
  backOut: (share) => 1 + (share - 1) ** 2 * ((OVERSHOOT + 1) * (share - 1) + OVERSHOOT),
} satisfies Record<string, Ease>;
