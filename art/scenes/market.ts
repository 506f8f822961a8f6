/*
 * Paints one screen in two halves that meet at MIDDLE: a square by day on the left and an alley by
 * night on the right. Each half fills its own band behind the counters, then the counters cover
 * the lower part, and beam, column and dark edges go over both. The order matters, since the
 * alley's background also covers whatever of the square reaches past MIDDLE, and the column hides
 * the seam.
 */
import { COUNTER, MIDDLE } from '@/modules/market/marketPlaces';
import { disc, glow, line, type Pen, rect, SCREEN, screenPicture, veil } from '../brush';
import { paintLantern } from '../land/festive';
import { paintBeam, paintBoard, paintColumn } from '../land/rooms';
import { INK, SILK } from '../palette';
import { downwards, outwards, type Ramp, ramp, sideways } from '../ramp';
import { placeThing } from '../things/paintThing';
import { BUILDINGS, buildingPiece } from '../world/buildings';
import { FAR, NEAR, paintMassifs, paintMist, paintSun } from '../world/mountains';
import { type Placed, paintPlaced, scaled } from '../world/Piece';
import { haystack, jars, stall } from '../world/props';

const { left: LEFT, width: WIDTH } = SCREEN;
const RIGHT = LEFT + WIDTH;
const GROUND = 292;

/**
 * The name must be a key of BUILDINGS, as nothing here checks it.
 */
const standing = (name: string, scale: number, x: number, y: number): Placed => ({
  piece: scaled(buildingPiece(BUILDINGS[name]!), scale),
  x,
  y,
});

/** Granaries and stalls in the morning sun. */
function paintSquare(pen: Pen): void {
  rect(pen, LEFT, 60, MIDDLE - LEFT, 320, downwards(pen, SILK, 60, 360));
  paintSun(pen, 566, 166, 34);
  paintMassifs(pen, FAR, [
    [-70, 300, 130, 130],
    [250, 300, 190, 150],
    [480, 300, 150, 120],
  ]);
  paintMist(pen, 300, 292, 460, 34, 0.9);
  paintMassifs(pen, NEAR, [[610, 318, 120, 80]]);
  rect(pen, LEFT, GROUND, MIDDLE - LEFT, 90, downwards(pen, ramp('dccfa2 → c4b07c'), GROUND, 372));
  paintPlaced(
    pen,
    [
      standing('barn', 0.95, 300, 316),
      standing('barn', 0.75, 420, 300),
      { piece: scaled(stall('#b5402c'), 1.2), x: 560, y: 336 },
      { piece: scaled(haystack, 1.5), x: 392, y: 346 },
      { piece: scaled(stall('#b9812f'), 1.1), x: -70, y: 320 },
    ],
    'autumn',
  );
  // A pale wash over the whole half, painted last, softens houses and hills like morning haze.
  rect(pen, LEFT, 60, MIDDLE - LEFT, 320, 'rgba(244,232,200,0.22)');
}

/** Paints the houses from behind, by moonlight. */
function paintAlley(pen: Pen): void {
  const width = RIGHT - MIDDLE;
  rect(pen, MIDDLE, 60, width, 320, downwards(pen, SILK, 60, 360));
  paintMassifs(pen, FAR, [
    [760, 300, 170, 140],
    [1010, 300, 180, 170],
    [1290, 300, 170, 150],
  ]);
  rect(pen, MIDDLE, GROUND, width, 90, '#b8ab84');
  paintPlaced(
    pen,
    [
      standing('pub', 0.95, 980, 318),
      standing('house', 1, 1160, 312),
      { piece: scaled(jars, 1.7), x: 1080, y: 348 },
    ],
    'autumn',
  );
  // Night falls over whatever day has painted.
  pen.save();
  // Multiplying can only darken, and keeps the shapes below visible. Near the foot, the red of the
  // ground, 184, meets 42 in the ramp and becomes 184 × 42 / 255, about 30.
  pen.globalCompositeOperation = 'multiply';
  rect(pen, MIDDLE, 60, width, 320, downwards(pen, ramp('24405c → 3c5468 60 % → 2a3440'), 60, 372));
  // Ends the multiplying, so that moon and lanterns, painted after nightfall, stay bright.
  pen.restore();
  glow(pen, 740, 166, 90, 0.4, '#cfe2e6');
  disc(pen, 740, 166, 24, '#eef3e4');
  for (const [x, y, size] of [
    [904, 150, 34],
    [1098, 136, 42],
    [1250, 152, 34],
  ] as const) {
    paintLantern(pen, x, y, size);
  }
}

/** A counter from one wall to the next; its front goes on below the boards of the trades. */
function paintCounter(pen: Pen, left: number, right: number, wood: Ramp, front: Ramp): void {
  // The front begins behind the board, which covers its first 16.
  rect(pen, left, COUNTER, right - left, 500, downwards(pen, front, COUNTER, 720));
  paintBoard(pen, left, COUNTER, right - left, 16, wood);
}

/** The food market by day, and behind its wall the alley in which others trade by night. */
const square = screenPicture((pen) => {
  veil(pen, INK);
  paintSquare(pen);
  paintAlley(pen);
  paintCounter(
    pen,
    LEFT,
    MIDDLE,
    ramp('c98552 → 93562f 50 % → 62341d'),
    ramp('7c3120 → 5a2016 50 % → 35120c'),
  );
  paintCounter(
    pen,
    MIDDLE,
    RIGHT,
    ramp('5c6a70 → 36444c 50 % → 1d272e'),
    ramp('22343c → 16242b 50 % → 0b1216'),
  );
  // The smaller measure stands 3 lower than the larger one, so that both seem to rest on the
  // board; the sacks do the same.
  for (const [x, y, scale] of [
    [566, COUNTER - 20, 0.62],
    [606, COUNTER - 17, 0.5],
  ] as const) {
    placeThing(pen, 'millet', { x, y, scale });
  }
  for (const [x, y, scale] of [
    [676, COUNTER - 22, 0.62],
    [722, COUNTER - 18, 0.5],
  ] as const) {
    placeThing(pen, 'sack', { x, y, scale, made: { cloth: 'night' } });
  }
  paintBeam(pen, LEFT, RIGHT, 84, { height: 34 });
  // Starts at 118, where the beam ends (84 + 34), and runs on in front of the counters, so that it
  // also covers the joint between their two woods.
  paintColumn(pen, MIDDLE, 13, 118, 820, { rings: [12, 24], base: false });
  // Each pair runs from the outer edge inwards, so the shade is darkest at the edge on both sides.
  // A rect is measured from its left, hence `Math.min`, which picks LEFT on one side and 1280 on
  // the other.
  for (const [from, to] of [
    [LEFT, 0],
    [RIGHT, 1280],
  ] as const) {
    rect(
      pen,
      Math.min(from, to),
      60,
      160,
      780,
      sideways(pen, ramp('160a08a8 → 160a0800'), from, to),
    );
  }
  // A thin shadow directly under the beam.
  line(pen, `M${LEFT} 119H${RIGHT}`, 3, 'rgba(12,5,3,0.5)');
  veil(pen, outwards(pen, ramp('160a0800 → 160a0800 62 % → 160a0890'), 640, 330, 880));
});

export default { square };
