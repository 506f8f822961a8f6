/*
 * Paints a misty mountain landscape whose details come from dice seeded with the key, so one key
 * gives the same picture each time. Layers go from far to near: sky and sun, three ranges each
 * with a strip of mist, ground, clouds, trees, and a darkened edge over all. The random values
 * come from one sequence, so the order of the calls is part of the picture.
 */
import type { Drawing } from './Drawing';
import { dice } from './dice';
import { paintHill } from './hill';
import { paintShape } from './paintShape';
import { CLOUD_CONTOUR, MIST, SILK, SUN } from './palette';
import { downwards, faint, outwards, ramp } from './ramp';

const WIDTH = 1280;
const HEIGHT = 720;

/** Wide landscape on silk, different for every key: for scenes without a painting of their own. */
export function backdrop(key: string): Drawing {
  return {
    width: WIDTH,
    height: HEIGHT,
    paint(pen) {
      // Made anew in each call, so that repainting repeats the same throws; dice kept outside
      // would run on and change the picture.
      const { between, pick } = dice(key);
      pen.fillStyle = downwards(pen, SILK, 0, HEIGHT);
      pen.fillRect(0, 0, WIDTH, HEIGHT);
      pen.fillStyle = downwards(pen, SUN, 90, 170);
      pen.beginPath();
      pen.arc(between(300, 1000), 140, 34, 0, Math.PI * 2);
      pen.fill();
      const ranges = [
        [['#86a9a6', '#afc2a4'], 300, 0.75],
        [['#5f9a98', '#8fb08e'], 390, 0.9],
        [['#2b6478', '#4f8f80'], 500, 1],
      ] as const;
      for (const [[top, middle], foot, size] of ranges) {
        const colours = [
          [0, top],
          [0.55, middle],
          [1, faint('#d8d0a4', 0)],
        ] as const;
        for (let place = -60; place < WIDTH + 60; place += between(130, 230)) {
          const height = between(120, 250) * size;
          const hill = { x: place, y: foot, height, halfWidth: between(110, 210), colours };
          paintHill(pen, { ...hill, ridge: faint('#f2d58c', 0.6) });
        }
        // The strip runs from 90 above the foot to 30 below it, and the mist is densest at 0.75 of
        // that: -90 + 0.75 * 120 = 0, right on the foot of the range.
        pen.fillStyle = downwards(pen, mist, foot - 90, foot + 30);
        pen.fillRect(0, foot - 90, WIDTH, 120);
      }
      pen.fillStyle = downwards(pen, ramp('d8caa0 → c8b685 → ab9763'), 500, HEIGHT);
      pen.fillRect(0, 529, WIDTH, HEIGHT - 529);
      for (let cloud = 0; cloud < 4; cloud++) {
        const spot = { x: between(60, 1220), y: between(230, 470), scale: between(0.5, 1) };
        paintShape(pen, 'cloud', { K: CLOUD_CONTOUR }, { ...spot, opacity: 0.9 });
      }
      const pads = pick(['tree.round', 'tree.tall']);
      const leaves = { C: '#3f6a4c', L: '#7fa36a', D: '#1f3d33', E: '#2f543f' };
      for (let tree = 0; tree < 12; tree++) {
        // Both places are drawn before one is picked, so a tree costs three throws; the middle
        // from 260 to 1020 stays free.
        const x = pick([between(0, 260), between(1020, 1280)]);
        paintShape(pen, pads, leaves, { x, y: 560 + tree * 13, scale: 0.9 + tree * 0.07 });
      }
      // Clear up to 0.6 * 800 = 480 from the middle; the corners, 734 away, darken to about 0.28.
      pen.fillStyle = outwards(pen, vignette, WIDTH / 2, HEIGHT / 2, 800);
      pen.fillRect(0, 0, WIDTH, HEIGHT);
    },
  };
}

const mist = [
  [0, faint(MIST, 0)],
  [0.75, faint(MIST, 0.8)],
  [1, faint(MIST, 0)],
] as const;
const vignette = [
  [0, faint('#3a2414', 0)],
  [0.6, faint('#3a2414', 0)],
  [1, faint('#3a2414', 0.35)],
] as const;
