/*
 * Paints four light effects round the middle of their pictures, mostly as gradients whose stops
 * are shares of the radius, so that SIZE scales them but not the rays.
 */
import { disc, fading, picture, rays, rect } from '../brush';
import { spark } from '../effects/strokes';
import { outwards, ramp } from '../ramp';

/** The light of something that has just risen. */

const SIZE = 320;
const MIDDLE = SIZE / 2;

const burst = picture(SIZE, SIZE, (pen) => {
  const light = ramp('fffbe0f0 → ffe08a9c 22 % → ffb94a40 55 % → ffb94a00');
  disc(pen, MIDDLE, MIDDLE, MIDDLE, outwards(pen, light, MIDDLE, MIDDLE, MIDDLE));
  rays(pen, MIDDLE, MIDDLE, { count: 12, reach: 156, half: 11, tone: fading('#fff0b0', 0.85) });
  // The shorter rays are turned by 15 degrees, half the 30 between two long ones, and so fall into
  // the gaps.
  rays(pen, MIDDLE, MIDDLE, {
    count: 12,
    reach: 112,
    half: 8,
    tone: fading('#fffbe2', 0.7),
    turn: Math.PI / 12,
  });
});

const ring = picture(SIZE, SIZE, (pen) => {
  // Clear up to 62 %, about 99 units, and brightest at 88 %, about 141; it is transparent again at
  // the rim, so no hard edge shows.
  const band = ramp('ffe9a000 62 % → ffe9a0d0 82 % → fffbe2ff 88 % → ffc95a70 93 % → ffc95a00');
  disc(pen, MIDDLE, MIDDLE, MIDDLE, outwards(pen, band, MIDDLE, MIDDLE, MIDDLE));
});

/** A spark that flies off. */
const glint = picture(40, 40, (pen) => {
  spark(pen, 20, 20, 20, '#ffe9a0');
  spark(pen, 20, 20, 12, '#ffffff');
});

/** Darkness with a bright spot in the middle. */
const spot = picture(SIZE, SIZE, (pen) => {
  // Full darkness is reached at 14 %, about 22 units; the corners beyond the radius keep the last
  // stop.
  const dark = ramp('0f070500 4 % → 0f0705a0 9 % → 0f0705c8 14 % → 0f0705c8');
  rect(pen, 0, 0, SIZE, SIZE, outwards(pen, dark, MIDDLE, MIDDLE, MIDDLE));
});

export default { burst, ring, glint, spot };
