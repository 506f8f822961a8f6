/*
 * Paints the land of the rebels' camps at dusk. Camp places are computed from the same numbers the
 * game module exports, with y turned round because it counts upwards there, and the roads pass
 * through them by index, so the order of that list matters. Distance, meadow and roads are painted
 * first, then hills, farms and trees on the ground still free. The dusk colour goes over all of
 * this, and the firelight after it.
 */
import { ARMY_POS_X, ARMY_POS_Y, FIELD } from '../../src/modules/colorful_activity/rebelField';
import { glow, rect, SCREEN, screenPicture, veil } from '../brush';
import { dice } from '../dice';
import { countryLook, farm, massif, paintMeadow, wood } from '../land/country';
import { SIGHTS } from '../land/sights';
import { along, paintRoads, Room } from '../land/ways';
import { downwards, ramp } from '../ramp';
import {
  paintCloud,
  paintCranes,
  paintMassifs,
  paintMist,
  paintSun,
  tonesOf,
} from '../world/mountains';
import { type Placed, paintPlaced } from '../world/Piece';
import type { Point } from '../world/Space';

const HORIZON = 156;
const [RIGHT, BOTTOM] = [SCREEN.left + SCREEN.width, SCREEN.top + SCREEN.height];
const SUN: Point = [1010, 104];

/** The middle of each camp on the screen. */
const CAMPS = ARMY_POS_X.map(
  (x, index): Point => [
    640 + FIELD.x + FIELD.scale * x,
    360 - FIELD.y - FIELD.scale * ARMY_POS_Y[index]!,
  ],
);

/** Roads from camp to camp, and out of the land. */
const ROADS: readonly (readonly Point[])[] = [
  [
    [400, 640],
    [560, 520],
    CAMPS[2]!,
    CAMPS[3]!,
    CAMPS[5]!,
    CAMPS[6]!,
    CAMPS[9]!,
    [1290, 330],
    [1460, 300],
  ],
  [CAMPS[3]!, [690, 300], CAMPS[1]!],
  [CAMPS[5]!, CAMPS[7]!, CAMPS[10]!, [1300, 640]],
  [CAMPS[9]!, CAMPS[11]!],
];

/**
 * Read three times, for the blazes, the ground kept round them and their glow, so these stay
 * together when a place is moved.
 */
const BURNING: readonly Point[] = [
  [860, 262],
  [1240, 440],
];

/**
 * Fills the free ground and returns the pieces unpainted. The room must already hold camps, roads
 * and fires; it is changed here, as hills and farms reserve their own ground for those that
 * follow.
 */
function settle(room: Room): Placed[] {
  const chance = dice('rebels');
  const { between } = chance;
  const near = tonesOf(false).near;
  const placed: Placed[] = BURNING.map(([x, y]) => ({ piece: SIGHTS.blaze, x, y }));
  for (let one = 0; one < 150; one++) {
    const [half, tall] = [between(84, 130), between(90, 160)];
    const [x, y] = [between(SCREEN.left, RIGHT), between(HORIZON + 40, BOTTOM + 20)];
    if (!room.isFree(x, y, half * 0.8, tall)) continue;
    placed.push({ piece: massif(half, tall, near), x, y });
    room.keep([[x, y]], 70, 60);
  }
  for (let one = 0; one < 90; one++) {
    const [x, y] = [between(SCREEN.left, RIGHT), between(HORIZON + 50, BOTTOM)];
    // One try in nine may become a farm, so there are at most 10 among 90. If the ground is taken,
    // trees are tried there instead.
    const isFarm = one % 9 === 0 && room.isFree(x, y, 70, 80);
    if (isFarm) {
      placed.push({ piece: farm, x, y });
      room.keep([[x, y]], 90, 40, 60);
    } else {
      // Trees grow with nearness: scale 0.55 at y 226 and 0.7 at y 436.
      const trees = wood(chance, x, y, 0.5 + (y - HORIZON) / 1400);
      placed.push(...trees.filter((tree) => room.isFree(tree.x, tree.y, 4, 44)));
    }
  }
  return placed;
}

/** The land that the Yellow Turbans hold, at dusk; their camps are the screen's. */
const field = screenPicture((pen) => {
  const look = countryLook('autumn');
  rect(
    pen,
    SCREEN.left,
    SCREEN.top,
    SCREEN.width,
    360,
    downwards(pen, ramp('e8c890 → f4dcae'), SCREEN.top, 240),
  );
  paintSun(pen, ...SUN, 46);
  // Worked out without dice: x runs from -200 to 1500, the third number cycles through 150, 184
  // and 218, and the fourth climbs by 3 from 54 to 84.
  const range = Array.from({ length: 11 }, (_, index) => {
    return [
      index * 170 - 200,
      HORIZON + 8,
      150 + (index % 3) * 34,
      54 + ((index * 53) % 50),
    ] as const;
  });
  paintMassifs(pen, tonesOf(false).far, range);
  paintMist(pen, 640, HORIZON, 1300, 50, 0.9);
  paintCranes(pen, '#5c3a30', [
    [620, 92, 1.1],
    [664, 106, 0.8],
  ]);
  paintMeadow(
    pen,
    { left: SCREEN.left, top: HORIZON - 8, right: RIGHT, bottom: BOTTOM },
    look,
    dice('meadow'),
  );
  paintRoads(pen, ROADS, 24);

  const room = new Room();
  room.keep(CAMPS, 84, 40, 70);
  room.keep(along(ROADS), 40, 24, 40);
  room.keep(BURNING, 60, 20, 60);
  paintPlaced(pen, settle(room), 'autumn');
  paintCloud(pen, 520, 150, 0.6);
  paintCloud(pen, 1210, 142, 0.5);

  // Multiplying can darken but not brighten, so the normal mode has to be back before the glow of
  // the fires is added.
  pen.save();
  pen.globalCompositeOperation = 'multiply';
  veil(
    pen,
    downwards(pen, ramp('f0a070 → f6cca0 34 % → e2b496 70 % → a87a7c'), SCREEN.top, BOTTOM),
  );
  pen.restore();
  for (const [x, y] of BURNING) glow(pen, x, y - 24, 150, 0.5, '#ff9a48', 0.7);
  veil(pen, downwards(pen, ramp('1a0b0700 → 1a0b0700 78 % → 1a0b0770'), SCREEN.top, BOTTOM));
});

export default { field };
