/*
 * Paints the square where rankings hang, and the medals for the first three places. The square is
 * stacked from far to near: sky and hills, city wall, paving, a darkening towards the edges, three
 * bystanders, and the notice board last. Wall and paving meet at GROUND, and both span the whole
 * screen, so they hide the lower part of the sky and the feet of the hills.
 */
import {
  disc,
  inked,
  inside,
  line,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  shadowed,
  veil,
} from '../brush';
import { lookOf } from '../faces';
import { hollow, inset } from '../kit/layers';
import { paintFrontRoof } from '../land/frontHall';
import { paintColumn } from '../land/rooms';
import { paintTile } from '../paintShape';
import { INK } from '../palette';
import { paintStanding } from '../people/figure';
import { downwards, faint, outwards, ramp } from '../ramp';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist, paintSun } from '../world/mountains';

const { left: LEFT, top: TOP, width: WIDTH, height: HEIGHT } = SCREEN;
const RIGHT = LEFT + WIDTH;
const FOOT = TOP + HEIGHT;
/** The top of the city wall, and where the square begins. */
const WALL = 300;
const GROUND = 470;
/** The board, and the silk on it. */
const BOARD = { x: 300, y: 112, width: 680, height: 592 };
/**
 * Leaves 22 pixels of board on either side, and 104 below, from 600 to 704, for the reader's own
 * place.
 */
const SILK = { x: 322, y: 130, width: 636, height: 470 };

function paintCityWall(pen: Pen): void {
  const stone = ramp('d2c4a0 → b7a682 60 % → 93825f');
  rect(pen, LEFT, WALL, WIDTH, GROUND - WALL, downwards(pen, stone, WALL, GROUND));
  for (let y = WALL + 22, row = 0; y < GROUND; y += 22, row++) {
    line(pen, `M${LEFT} ${y}H${RIGHT}`, 1.2, faint(INK, 0.28));
    // Every second row starts 26 further right, half a stone of 52, so the joints do not line up
    // from row to row.
    for (let x = LEFT + (row % 2) * 26; x < RIGHT; x += 52) {
      line(pen, `M${x} ${y - 22}V${y}`, 1.2, faint(INK, 0.22));
    }
  }
  // Battlements 28 wide with gaps of 20. Their feet reach 2 below the wall's top, where the thick
  // line drawn afterwards covers them.
  for (let x = LEFT; x < RIGHT; x += 48) {
    inked(pen, `M${x} ${WALL + 2}V${WALL - 20}H${x + 28}V${WALL + 2}Z`, '#cdbf9a', 1.8);
  }
  line(pen, `M${LEFT} ${WALL + 2}H${RIGHT}`, 3, INK);
}

function paintSquare(pen: Pen): void {
  const slabs = ramp('cbbd98 → b5a57f 40 % → 8d7c5a');
  rect(pen, LEFT, GROUND, WIDTH, FOOT - GROUND, downwards(pen, slabs, GROUND, FOOT));
  line(pen, `M${LEFT} ${GROUND}H${RIGHT}`, 2.4, INK);
  // The rows widen towards the viewer, by 18, 27, 36 and so on, giving lines at 488, 515 and 551.
  // The test comes before the step, so the last line may fall below the screen.
  for (let row = 0, y = GROUND; y < FOOT; row++) {
    y += 18 + row * 9;
    line(pen, `M${LEFT} ${y}H${RIGHT}`, 1.4, faint(INK, 0.22));
  }
  // Joints fan out from x 640, 62 apart at the back and 170 at the front: number 2 runs from x 764
  // to x 980.
  for (let x = -20; x <= 20; x++) {
    line(pen, `M${640 + x * 62} ${GROUND}L${640 + x * 170} ${FOOT}`, 1.2, faint(INK, 0.16));
  }
}

/** The board under its roof: yellow silk for the names, and below it a place for the reader's own. */
function paintNoticeBoard(pen: Pen): void {
  const { x, y, width, height } = BOARD;
  shadowed(pen, 26, 8, () => rect(pen, x, y, width, height, INK));
  rect(
    pen,
    x + 2,
    y,
    width - 4,
    height,
    downwards(pen, ramp('8c3020 → 5f1b12 50 % → 43110b'), y, 700),
  );
  for (const post of [x - 6, x + width + 6]) {
    paintColumn(pen, post, 17, y - 8, y + height + 8, { rings: [16, 30] });
  }
  const silk = hollow(SILK, 14);
  // This dark shape is there to cast the shadow; the silk painted next covers it.
  shadowed(pen, 8, 3, () => inked(pen, silk, '#3a1208', 0));
  inked(pen, silk, downwards(pen, ramp('fbe7a0 → f3d378 45 % → dfb452'), SILK.y, 600), 2.2);
  inside(pen, silk, () => {
    pen.globalAlpha = 0.22;
    paintTile(pen, 'tile.cloud', {
      left: SILK.x,
      top: SILK.y,
      right: SILK.x + SILK.width,
      bottom: SILK.y + SILK.height,
    });
    pen.globalAlpha = 1;
  });
  line(pen, hollow(inset(SILK, 7), 12), 4, '#a8321f');
  line(pen, hollow(inset(SILK, 11.5), 11), 1.4, '#f9efc0');
  // The roof comes last because its eaves, at 114, must cover the tops of the posts, which begin
  // at 104. It reaches from x 256 to 1024, beyond the posts at 294 and 986.
  paintFrontRoof(pen, {
    x: x + width / 2,
    ridge: y - 58,
    eaves: y + 2,
    halfRidge: width / 2 - 40,
    halfEaves: width / 2 + 44,
    lift: 16,
  });
}

/** Square inside the gate, with the boards of the rankings. */
const square = screenPicture((pen) => {
  rect(
    pen,
    LEFT,
    TOP,
    WIDTH,
    HEIGHT,
    downwards(pen, ramp('8fb6ba → d9dcb8 60 % → f2e2b4'), TOP, WALL),
  );
  paintSun(pen, 1130, 150, 46);
  paintMassifs(pen, FAR, [
    [60, 330, 260, 190],
    [420, 330, 220, 150],
    [1020, 330, 300, 210],
    [1330, 330, 220, 160],
  ]);
  paintMist(pen, 640, 300, 900, 46, 0.7);
  paintMassifs(pen, NEAR, [
    [-60, 360, 200, 150],
    [1240, 360, 240, 140],
  ]);
  paintCloud(pen, 196, 150, 0.8);
  paintCityWall(pen);
  paintSquare(pen);
  // Laid before the people and the board, so that these keep their full brightness.
  veil(pen, outwards(pen, ramp('2a140a00 → 2a140a00 46 % → 2a140a8c'), 640, 380, 900));
  paintStanding(pen, lookOf('tan red mail helm steel spear moustache'), {
    x: 226,
    y: 676,
    scale: 0.8,
    turned: true,
  });
  paintStanding(pen, lookOf('light teal robe scholar hair:grey soft three fan'), {
    x: 1186,
    y: 700,
    scale: 0.86,
  });
  paintStanding(pen, lookOf('tan ochre robe band stubble'), {
    x: 1070,
    y: 712,
    scale: 0.84,
    turned: true,
  });
  paintNoticeBoard(pen);
});

const METALS = [
  ['fff6c8 → f2c45a 45 % → a9681f', '#7a4312'],
  ['ffffff → cfdadd 45 % → 7f9197', '#3c4a50'],
  ['ffe9bd → cf9a55 45 % → 74441d', '#4a2810'],
] as const;

/** Medal for the first three of a list, on a red ribbon; the game writes the number on it. */
const medal = (place: string) =>
  picture(52, 60, (pen) => {
    // The place is text from "1" to "3"; anything else finds no metal, and taking the pair apart
    // throws.
    const [metal, ink] = METALS[Number(place) - 1]!;
    inked(pen, 'M13 2H25L30 26H20Z', '#a8321f', 1.6);
    inked(pen, 'M39 2H27L22 26H32Z', '#c9523a', 1.6);
    // Shrinking discs leave rings: an ink rim of 1.9, then metal, then a groove of 1.4. The
    // innermost runs its gradient from 56 up to 18, light below and dark above, so it looks
    // pressed in.
    disc(pen, 26, 37, 20.5, INK);
    disc(pen, 26, 37, 18.6, downwards(pen, ramp(metal), 18, 56));
    disc(pen, 26, 37, 14.8, ink);
    disc(pen, 26, 37, 13.4, downwards(pen, ramp(metal), 56, 18));
  });

export default { square, medal };
