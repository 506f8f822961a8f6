/*
 * Paints the built and trodden parts of the ground: paving, river, bridge, city wall, water gate
 * and trails. Strips turn distances along and across into spots, ground turns spots into paths,
 * and these are filled or stroked from the lowest layer to the topmost. Colours that depend on the
 * season come from SEASON_LOOKS. The painters leave their colours and line settings on the pen,
 * apart from line caps that are set back.
 */
import { line } from '../brush';
import { INK } from '../palette';
import { darker, faint, mix } from '../ramp';
import { box, type Piece } from './Piece';
import { steps } from './Roof';
import { ground, type Spot, shaded } from './Space';
import type { Strip } from './Strip';
import { SEASON_LOOKS, type Season } from './seasons';

/** Light edges of everything built of stone. */
const RIM = '#f4ead0';
const EARTH = '#8f7a52';

function fill(pen: CanvasRenderingContext2D, path: Path2D, colour: string): void {
  pen.fillStyle = colour;
  pen.fill(path);
}

/** Paved streets and squares with light kerbs; where they meet, the paving runs on. */
export function paintPaving(
  pen: CanvasRenderingContext2D,
  strips: readonly Strip[],
  season: Season,
): void {
  const stone = SEASON_LOOKS[season].paving;
  // Gathers the paths of all strips before painting, so that every kerb is down before any stone.
  // Painted strip by strip, a later street's kerb would cut across an earlier one.
  const [edges, kerbs, joints] = [new Path2D(), new Path2D(), new Path2D()];
  for (const strip of strips) {
    const { half } = strip;
    edges.addPath(strip.band(-half - 2.6, half + 2.6));
    kerbs.addPath(strip.band(-half - 1.2, half + 1.2));
    // Fits a whole number of slabs into the width: half 30 gives 60 / 3 = 20, with joints at -10
    // and 10. Below half 4.5 the divisor is 0, slab becomes infinite and no lengthwise joint is
    // drawn.
    const slab = (2 * half) / Math.round(half / 9);
    for (let across = slab - half; across < half - 1; across += slab) {
      joints.addPath(strip.line(across));
    }
    for (const mark of strip.marks(20)) {
      joints.addPath(ground.line([strip.spot(mark, -half), strip.spot(mark, half)]));
    }
  }
  fill(pen, edges, faint(EARTH, 0.7));
  fill(pen, kerbs, mix(stone, RIM, 0.85));
  for (const strip of strips) fill(pen, strip.band(2 - strip.half, strip.half - 2), stone);
  line(pen, joints, 0.8, faint('#b7a57c', 0.5));
}

/**
 * Tones from the edge to the middle of the stream; ICE needs the same three, as paintRiver reads
 * either by index.
 */
const WATER = ['#2f6c78', '#4c8f95', '#6ba9a5'] as const;
const ICE = ['#8fb0b8', '#b4cdd0', '#d3e2e2'] as const;

/** A river along y that winds round a middle line, between kerbs of stone. */
export function paintRiver(
  pen: CanvasRenderingContext2D,
  strip: Strip,
  sway: (y: number) => number,
  season: Season,
): void {
  const { half, stretch } = strip;
  const [from, to] = [stretch.from, stretch.to];
  // The two ends are added by hand so that the banks reach them; the filter avoids a second point
  // at the start.
  const lengths = [from, ...strip.marks(40).filter((mark) => mark > from), to];
  // Sway shifts both banks alike, so the river bends but keeps its width.
  const bank = (across: number) => lengths.map((y) => strip.spot(y, across + sway(y)));
  // One bank is reversed so that the outline runs round the water instead of crossing itself.
  const band = (left: number, right: number) =>
    ground.face(...bank(left), ...bank(right).reverse());
  const { grass, snow } = SEASON_LOOKS[season];
  const water = snow ? ICE : WATER;
  pen.lineJoin = 'round';
  fill(pen, band(-half - 13, half + 13), faint(grass, 0.6));
  fill(pen, band(-half, half), '#94794f');
  // The next band starts 5 further in on one side only, which leaves this earth showing as a bank
  // there.
  fill(pen, band(5 - half, half), water[0]);
  fill(pen, band(17 - half, half - 7), water[1]);
  fill(pen, band(39 - half, half - 21), water[2]);
  for (const edge of [-half - 1, half]) {
    const kerb = ground.line(bank(edge));
    line(pen, kerb, 4.4, faint(EARTH, 0.8));
    line(pen, kerb, 3, RIM);
  }
  const ripples = new Path2D();
  for (const mark of strip.marks(23)) {
    const row = Math.round(mark / 23);
    // Rows can be negative, and the remainder with them; at() then counts from the end, so row -1
    // takes 14 where plain indexing would find nothing.
    const across = [-22, 6, -8, 24, -30, 14].at(row % 6)! + sway(mark);
    const length = 18 + Math.abs((row * 7) % 13);
    ripples.addPath(ground.line([strip.spot(mark, across), strip.spot(mark + length, across)]));
  }
  pen.lineCap = 'round';
  line(pen, ripples, 1.6, 'rgba(240,248,240,0.8)');
  pen.lineCap = 'butt';
}

/** A stone bridge along x, high enough for boats; `reach` is half its length. */
export function bridge(reach: number, half: number): Piece {
  const size = reach + half;
  return {
    box: box(-size - 4, -size / 2 - 20, size + 4, size / 2 + 8),
    paint: (pen) => paintBridge(pen, reach, half),
  };
}

function paintBridge(pen: CanvasRenderingContext2D, reach: number, half: number): void {
  // Part runs from -1 to 1 over the length: full height in the middle, three quarters of it at
  // 0.5, none at the ends.
  const arch = (part: number, height: number) => height * (1 - part * part);
  const at = (part: number, across: number, z = 0): Spot => [
    part * reach,
    across,
    arch(part, 20) + z,
  ];
  const parts = steps(-1, 1, 16);
  const edge = (across: number, z = 0) => parts.map((part) => at(part, across, z));
  const rail = (across: number) => {
    const posts = new Path2D();
    for (const part of steps(-1, 1, 8)) {
      posts.addPath(ground.line([at(part, across), at(part, across, 11)]));
    }
    const hand = ground.line(edge(across, 9));
    // The wider dark pass goes under posts and handrail together, so no dark line shows where they
    // meet.
    for (const [extra, colour] of [
      [1.4, faint('#5c4c38', 0.85)],
      [0, '#f1e8d2'],
    ] as const) {
      line(pen, posts, 2.6 + extra, colour);
      line(pen, hand, 2.8 + extra, colour);
    }
  };
  pen.lineJoin = 'round';
  // Far rail, deck, side and near rail follow in this order, since each may cover the one before.
  rail(-half);
  fill(pen, ground.face(...edge(-half), ...edge(half).reverse()), '#e0d3b0');
  const planks = new Path2D();
  for (const part of steps(-1, 1, 18)) {
    planks.addPath(ground.line([at(part, -half), at(part, half)]));
  }
  line(pen, planks, 0.9, faint('#8a7856', 0.7));

  // Runs backwards, from right to left, to continue the side's outline from its right foot. Its
  // crown is at 14 - 4 = 10, well below the deck's 20.
  const opening = steps(0.62, -0.62, 12).map(
    (part): Spot => [part * reach, half, arch(part / 0.62, 14) - 4],
  );
  const side = ground.face(...edge(half), [reach, half, -4], ...opening, [-reach, half, -4]);
  fill(pen, side, '#b9ab8b');
  line(pen, side, 1, faint('#5c4c38', 0.8));
  line(pen, ground.line(opening), 2.4, RIM);
  rail(half);
}

const BRICK = '#b3a587';
const COURSE = 9;

/** A wall seen from inside the city: bricks, the walk on top, and battlements on the far side. */
export function paintCityWall(
  pen: CanvasRenderingContext2D,
  strip: Strip,
  height: number,
  season: Season,
): void {
  const { half, turned } = strip;
  // Joints and battlements take their colours from this one, so they darken along with a turned
  // wall.
  const brick = turned ? shaded(BRICK, 0.3) : BRICK;
  fill(pen, strip.band(0, 0, 0, height), brick);
  const joints = new Path2D();
  // Height 36 gives four courses. With 40 a fifth starts at 36, and its upright joints are cut off
  // at 40.
  for (let z = 0, course = 0; z < height; z += COURSE, course++) {
    joints.addPath(strip.line(0, z));
    const top = Math.min(height, z + COURSE);
    for (const mark of strip.marks(24)) {
      // Every second course moves by 12, half the spacing, so that upright joints do not line up.
      const at = mark + (course % 2) * 12;
      joints.addPath(ground.line([strip.spot(at, 0, z), strip.spot(at, 0, top)]));
    }
  }
  line(pen, joints, 0.8, faint(darker(brick, 0.4), 0.5));

  // The face stands at 0 and the whole thickness lies behind it: half 6 puts the far edge at -12.
  const outer = -2 * half;
  fill(pen, strip.band(0, outer, height), SEASON_LOOKS[season].snow ? '#f1f2ec' : '#dccfab');
  line(pen, strip.line(-5, height), 0.9, faint(EARTH, 0.6));
  line(pen, strip.line(-0.5, height), 2.6, RIM);
  const merlons = new Path2D();
  // Battlements are 12 wide at a spacing of 21, which leaves gaps of 9.
  for (const mark of strip.marks(21)) {
    const corner = (along: number, z: number) => strip.spot(mark + along, outer, height + z);
    merlons.addPath(ground.face(corner(0, 0), corner(12, 0), corner(12, 11), corner(0, 11)));
  }
  fill(pen, merlons, mix(brick, '#a89a7c', 0.5));
  line(pen, merlons, 1, faint(INK, 0.45));
}

/** The arch in a wall along x through which a river enters the city. */
export const waterGate = (half: number): Piece => ({
  box: box(-half - 6, -half / 2 - 36, half + 6, half / 2 + 6),
  paint(pen) {
    // Max keeps a rounding error at the ends from making the root NaN.
    const arch = steps(-1, 1, 16).map(
      (part): Spot => [part * half, 0, 30 * Math.sqrt(Math.max(0, 1 - part * part))],
    );
    const opening = ground.line(arch);
    line(pen, opening, 9, RIM);
    line(pen, opening, 6.6, faint('#5c4c38', 0.8));
    line(pen, opening, 5, RIM);
    // Comes last to cover the inner half of the rim's strokes, leaving 4.5 of stone outside the
    // opening.
    fill(pen, ground.face(...arch), '#173f4b');
  },
});

/** A path that feet have trodden into the grass; its points are places on the sheet. */
export function paintTrail(
  pen: CanvasRenderingContext2D,
  points: readonly (readonly [number, number])[],
  width: number,
  season: Season,
): void {
  const path = new Path2D();
  // Needs at least one point; an empty list throws here.
  path.moveTo(...points[0]!);
  points.slice(1).forEach(([x, y], index) => {
    // Index counts from the second point, so index + 2 is the one after it. Each curve ends
    // halfway to that next point, which rounds the corners; the last point has none and stands in
    // for it, so the trail ends exactly there.
    const [nextX, nextY] = points[index + 2] ?? [x, y];
    path.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
  });
  const { paving } = SEASON_LOOKS[season];
  pen.lineCap = 'round';
  pen.lineJoin = 'round';
  line(pen, path, width * 1.5, faint(paving, 0.3));
  line(pen, path, width, faint(paving, 0.55));
  pen.lineCap = 'butt';
}
