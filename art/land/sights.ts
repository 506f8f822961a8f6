/*
 * Defines the pieces that can be set into a landscape, each a box around a ground point at 0, 0
 * and a function that paints it there. Heights are negative, since y grows downwards. Single
 * pieces are painted by hand or built from houses and props, and groups place several of them
 * round one shared point. SIGHTS gathers them under the names by which scenes ask for them.
 */
import { inked, line, softLight } from '../brush';
import { paintShape } from '../paintShape';
import { CAMPS } from '../troops/camps';
import { house, housePiece, smallHouse } from '../world/buildings';
import { box, group, type Piece, stand } from '../world/Piece';
import { bush } from '../world/plants';
import { crates, drum, haystack, logs, stoneLamp, target, weaponRack } from '../world/props';
import { paintJunk } from '../world/scenes/movers';
import { cart } from './cart';
import { farm } from './country';
import { flame, smoke } from './fire';
import { bamboo, watchTower } from './fort';

/** Houses on fire, and what is left of them. */
const blaze: Piece = {
  box: box(-70, -150, 110, 20),
  // The light and both columns of smoke go first, so that the five flames stand in front of them.
  paint(pen) {
    softLight(pen, 0, -20, 110, 0.6, '#ff9a4a', 0.6);
    smoke(pen, -26, -30, 20, 110, 'left', 0.6);
    smoke(pen, 30, -26, 18, 100, 'right', 0.55);
    for (const [x, y, wide, tall] of [
      [-44, -6, 8, 30],
      [-22, 0, 12, 48],
      [6, 4, 9, 34],
      [30, -2, 12, 46],
      [52, 4, 7, 24],
    ] as const)
      flame(pen, x, y, wide, tall, wide / 2);
  },
};

/** An old wall with gaps. */
const ruin: Piece = {
  box: box(-76, -60, 76, 16),
  // The outline is filled first, and the joints of the stones are then drawn over it as a single
  // thin path.
  paint(pen) {
    const wall =
      'M-70 4V-34L-58-30L-52-46L-36-42L-30-26L-12-24L-6-10L8-8L12-30L26-34L32-20L46-24L52-44L66-40L70 8Q0 18-70 4Z';
    inked(pen, wall, '#a99a7c', 2);
    line(
      pen,
      'M-68-14L-32-10M-66-4L-4 0M14-12L44-8M16 0L66 2M-48-28V-14M-20-10V0M28-10V0M54-28V-8',
      1.4,
      '#7d6f55',
    );
  },
};

const tablet: Piece = {
  box: box(-18, -64, 18, 8),
  // The foot is painted before the slab, and the three strokes of writing come last, on its face.
  paint(pen) {
    inked(pen, 'M-17 4L-14-6H14L17 4Z', '#8f8a78', 1.8);
    inked(pen, 'M-11-6V-50Q0-64 11-50V-6Z', '#b4ae98', 1.8);
    line(pen, 'M-5-46V-14M0-48V-12M5-46V-14', 1.6, '#5f5a4a');
  },
};

const reeds: Piece = {
  box: box(-50, -40, 50, 8),
  // The stalks vary by remainders instead of dice, so the clump has the same shape each time it is
  // painted.
  paint(pen) {
    let stalks = '';
    // Twenty-two stalks, 4.2 apart, fill the width from -44 to about 44.
    for (let one = 0; one < 22; one++) {
      const x = -44 + one * 4.2;
      // Foot, lean and height repeat after 4, 3 and 5 stalks, so no two of the 22 are alike in all
      // three. Stalk 7 stands at -14.6 with its foot at 6, leans 6 to the right and ends at -32.
      stalks += `M${x} ${(one % 4) * 2}Q${x + 1} -14 ${x + 4 + (one % 3) * 2} ${-26 - (one % 5) * 3}`;
    }
    pen.lineCap = 'round';
    // All dark edges are stroked before any light core; done stalk by stalk, the edge of one would
    // cut across its neighbour.
    line(pen, stalks, 3.4, '#4c5a32');
    line(pen, stalks, 1.7, '#b5b468');
  },
};

/**
 * Makes one ship per colour, so the two entries below differ in their sails but share the box and
 * the painter.
 */
const junk = (colour: string, letter: string): Piece => ({
  box: box(-130, -130, 130, 14),
  paint: (pen) => paintJunk(pen, { colour, letter }),
});

const wreck: Piece = {
  box: box(-60, -70, 60, 14),
  // The hull is painted first, then the fire on it, and the smoke last, over both.
  paint(pen) {
    paintShape(pen, 'boat', {}, { scale: 1.3, opacity: 0.9 });
    flame(pen, -12, -14, 9, 34, 4);
    flame(pen, 10, -12, 7, 26, 3);
    smoke(pen, 0, -30, 13, 70, 'wreck', 0.6);
  },
};

const pavilion = housePiece(house('peak', [18, 18, 24, 26, 10, 8, 1], 'teal'));
const temple = housePiece(house('hall', [44, 26, 34, 38, 13, 12, 1], 'gold', { goldRidges: true }));

/**
 * The check at the end tests that each value is a piece but keeps the exact keys, from which other
 * code can derive the permitted names.
 */
export const SIGHTS = {
  farm,
  hamlet: group([
    stand(housePiece(smallHouse('slate')), -62, -14, 0.72),
    stand(housePiece(smallHouse('thatch', true)), 50, -26, 0.72),
    stand(housePiece(smallHouse('slate')), 14, 22, 0.72),
  ]),
  pagoda: housePiece(house('peak', [22, 22, 26, 30, 11, 10, 5], 'azure')),
  pavilion,
  temple,
  tower: watchTower,
  camp: CAMPS.general,
  bamboo: group([
    stand(bamboo(1), -40, -12),
    stand(bamboo(2, 0.9), 6, -20),
    stand(bamboo(3), 40, -4),
    stand(bamboo(4, 0.8), -12, 10),
  ]),
  peaches: group([-46, -18, 14, 44].map((x, at) => stand(bush(0.7, 0.8), x, (at % 2) * 16 - 8))),
  blaze,
  ruin,
  tablet,
  reeds,
  grain: group([
    stand(haystack, -40, -16, 1.4),
    stand(haystack, 0, -24, 1.5),
    stand(haystack, 40, -12, 1.4),
    stand(crates, -16, 8, 1.2),
    stand(crates, 26, 12, 1.2),
  ]),
  carts: group([stand(cart('sacks', 0.7), -40, 0), stand(cart('chest', 0.7), 50, 10)]),
  logs: group([stand(logs, -16, 0, 1.5), stand(logs, 24, 10, 1.4)]),
  drill: group([
    stand(target, -44, -8, 1.2),
    stand(target, -12, -16, 1.2),
    stand(weaponRack, 26, -8, 1.3),
    stand(drum, 56, 4, 1.2),
  ]),
  lamps: group([-60, -20, 20, 60].map((x) => stand(stoneLamp, x, x / 8, 1.4))),
  junk: junk('#2f648c', ''),
  redjunk: junk('#b5312a', ''),
  wreck,
} satisfies Record<string, Piece>;
