/** Letters up to this brightness are written on paper, brighter ones on a dark ground. */
const DARK_INK = 0.13;
/** The darkest colour that can be read on a dark ground, and the brightest on paper. */
const LEAST_ON_DARK = 0.21;
const MOST_ON_PAPER = 0.13;
const STEP = 0.1;

const channelsOf = (color: number) => [color >> 16, (color >> 8) & 255, color & 255];

/** How bright a colour is to the eye, from 0 to 1. */
function brightnessOf(color: number): number {
  const [red = 0, green = 0, blue = 0] = channelsOf(color).map((one) => (one / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function mix(color: number, other: number, share: number): number {
  const others = channelsOf(other);
  return channelsOf(color).reduce(
    (mixed, one, place) => mixed * 256 + Math.round(one + (others[place] - one) * share),
    0,
  );
}

/**
 * A colour from the markup of a text, brought near enough to white or black to be read where the text stands. Its ink,
 * or the contour round its letters, tells the ground.
 */
export function legibleColor(color: number, ink: number, contour?: number): number {
  const isOnPaper =
    contour === undefined ? brightnessOf(ink) <= DARK_INK : brightnessOf(contour) > DARK_INK;
  const isRead = (one: number) =>
    isOnPaper ? brightnessOf(one) <= MOST_ON_PAPER : brightnessOf(one) >= LEAST_ON_DARK;
  let share = 0;
  while (!isRead(mix(color, isOnPaper ? 0 : 0xffffff, share))) {
    share += STEP;
  }
  return mix(color, isOnPaper ? 0 : 0xffffff, share);
}
