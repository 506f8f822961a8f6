import { at, glow, type Pen, picture, rect, SCREEN, screenPicture, veil } from '../brush';
import { paintBeam, paintColumn, paintHangingFlag, paintLamp } from '../land/rooms';
import {
  COURT_FLOOR,
  paintCeiling,
  paintCourtFloor,
  paintCourtWall,
  paintGoldScreen,
  paintThrone,
} from '../land/throneHall';
import { paintRelief } from '../people/relief';
import { paintTable } from '../people/seated';
import { downwards, outwards, ramp } from '../ramp';

/** The hall is laid out as if the throne stood in the middle of the screen, and higher up. */
const [ASIDE, DOWN] = [-306, 46];
const RIGHT = SCREEN.left + SCREEN.width;
const CLOTH = ramp('4f9068 → 2f6a4c 45 % → 16382a');

/** Hall with a throne for the player's liege, and three flags for his followers. */
const hall = screenPicture((pen) => {
  at(pen, 0, DOWN, 1, () => {
    paintCourtWall(pen);
    paintCourtFloor(pen);
    for (const x of [-130, 58, 636, 844, 1036, 1230, 1420])
      paintColumn(pen, x, 15, 92, COURT_FLOOR, { clouds: true });
    for (const x of [748, 940, 1132])
      paintHangingFlag(pen, {
        x,
        top: 110,
        width: 96,
        height: 116,
        cloth: CLOTH,
        letter: '义',
        size: 58,
      });
    paintCeiling(pen, 58);
    paintBeam(pen, SCREEN.left, RIGHT, 58, { height: 42, above: 0 });
    at(pen, ASIDE, 0, 1, () => {
      paintGoldScreen(pen);
      paintThrone(pen);
    });
    paintLamp(pen, 108, 350);
    paintLamp(pen, 562, 350);
  });
  rect(
    pen,
    SCREEN.left,
    640,
    SCREEN.width,
    170,
    downwards(pen, ramp('16090a00 → 16090ab3'), 640, 810),
  );
  veil(pen, outwards(pen, ramp('16090a00 → 16090a0d 46 % → 16090acc'), 640, 330, 900));
  glow(pen, 334, 290, 280, 0.14, '#ffc060');
});

/**
 * Cushion and table for a kneeling person, in the units of busts, with the table's front edge at
 * (160, 110).
 */
const seat = (paint: (pen: Pen) => void) =>
  picture(320, 180, (pen) => {
    pen.translate(60, -136);
    paint(pen);
  });

export default {
  hall,
  mat: seat((pen) => paintRelief(pen, 'seat.mat')),
  table: seat(paintTable),
};
