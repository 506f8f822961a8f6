/*
 * Builds the small pictures that stand for places on maps and lists them by name in a table.
 * Simple pieces are put at places on the ground, grouped, and grouped again into walls, cities,
 * camps and fields, so painting a mark runs down through its parts, the far ones first. The table
 * is filled when the module loads, so the helpers and shared pieces it uses must be declared above
 * it. Some pieces move or scale the pen without putting it back: a group saves and restores it
 * round its parts, but such a piece used alone as a mark needs its caller to do so.
 */
import { paintShape } from '../paintShape';
import { house, housePiece } from './buildings';
import { clothOf } from './cloth';
import { box, group, type Piece, type Placed, put, scaled } from './Piece';
import { bush, pine, tree } from './plants';
import * as props from './props';
import { ground, paintBlock } from './Space';
import type { Season } from './seasons';

// Small places for maps: cities by size and country, resource points, camps.

const COUNTRY_COLOURS = ['#7d7466', '#3e7152', '#b5402c', '#35607a', '#6a5a4c'] as const;
/**
 * Only the first four colours get a name here; the fifth is taken by its index in the table.
 */
const [NEUTRAL, SHU, WU, WEI] = COUNTRY_COLOURS;

/**
 * Taken from the third parameter of house, so the roofs allowed here follow that function.
 */
type Roof = Parameters<typeof house>[2];

/** A flag without a letter, for marks. */
const pennant = (colour: string): Piece => ({
  box: box(-6, -68, 26, 6),
  paint: (pen) => paintShape(pen, 'banner', { c: clothOf(colour) }),
});

const cottage = (tiles: Roof, turned = false) =>
  housePiece(house('gable', [13, 9, 11, 13, 5, 0, 1], tiles, { turned }));
const hall = (tiles: Roof, storeys: number) =>
  housePiece(house('hall', [20, 12, 14, 18, 7, 3, storeys], tiles));
const turret = (tiles: Roof) => housePiece(house('peak', [6, 6, 10, 11, 5, 0, 1], tiles));

/**
 * Both the walls and the lift of what stands on them use this height, so the two stay together
 * when it changes.
 */
const RAMPART = 15;

/** Ground raised by walls of stone, with small battlements and a gate to the lower left. */
function rampart(halfLength: number, halfDepth: number): Piece {
  // The ground runs aslant, so the far corners lie at the sum of both halves to the left and
  // right, and at half of that up and down. With 40 and 32.8 the box goes from -72.8 to 72.8
  // across and from -55.4 to 36.4 down, the wall and its battlements included.
  const reach = halfLength + halfDepth;
  return {
    box: box(-reach, -reach / 2 - RAMPART - 4, reach, reach / 2),
    paint(pen) {
      paintBlock(pen, ground, { halfLength, halfDepth, height: RAMPART }, '#b9ab8b');
      // Only the upper edges of the two walls in view, from the left corner over the near one to
      // the right. They run 1.5 above the top, and the dashes turn the thick line into
      // battlements.
      const edge = [
        [-halfLength, halfDepth, RAMPART + 1.5],
        [halfLength, halfDepth, RAMPART + 1.5],
        [halfLength, -halfDepth, RAMPART + 1.5],
      ] as const;
      pen.setLineDash([4, 3]);
      pen.lineWidth = 4;
      pen.strokeStyle = '#a39470';
      pen.stroke(ground.line(edge));
      pen.setLineDash([]);
      pen.fillStyle = '#4a2a1c';
      // The outline of the gate as places along the wall and heights. All points get the depth of
      // the lower left wall, and the highest, 11, stays below the top of the wall at 15.
      const gate = [
        [-6, 0],
        [6, 0],
        [6, 7],
        [3, 11],
        [-3, 11],
        [-6, 7],
      ] as const;
      pen.fill(ground.face(...gate.map(([x, z]) => [x, halfDepth, z] as const)));
    },
  };
}

/**
 * Lifts a piece onto the walls. Only the top of the box moves; the bottom stays, so the box is a
 * little larger than the piece but still holds it.
 */
const raised = (piece: Piece): Piece => ({
  box: { ...piece.box, top: piece.box.top - RAMPART },
  paint(pen, season) {
    pen.translate(0, -RAMPART);
    piece.paint(pen, season);
  },
});

/** Walls, and on top of them what they guard. */
const fortified = (halfLength: number, halfDepth: number, ...above: Placed[]): Piece =>
  group([put(rampart(halfLength, halfDepth), 0, 0), put(raised(group(above)), 0, 0)]);

/**
 * For a half of 40 the depth is 32.8, and the turrets stand at -35, 27.8 and 35, -27.8, which are
 * the left and right corners, each 5 inside the walls. The middle piece at -5, -5 lies farther
 * back than both, so it is painted before them.
 */
function city(half: number, tiles: Roof, colour: string, middle: Piece): Piece {
  const depth = half * 0.82;
  const corner = turret(tiles);
  const walls = fortified(
    half,
    depth,
    put(middle, -5, -5),
    put(corner, 5 - half, depth - 5),
    put(corner, half - 5, 5 - depth),
  );
  // The flag stands outside the walls, 7 beyond the lower right one, and nearer than their middle,
  // so it is painted over them.
  return group([put(walls, 0, 0), put(pennant(colour), half + 7, half * 0.4)]);
}

/** A piece that keeps its season. */
const always = (season: Season, piece: Piece): Piece => ({
  box: piece.box,
  // The season handed in is ignored, and the fixed one goes down to all parts of the piece.
  paint: (pen) => piece.paint(pen, season),
});

/**
 * The hall in the middle may wear another roof than the turrets; without one it takes theirs.
 */
const capital = (colour: string, tiles: Roof, roof: Roof = tiles): Piece =>
  city(40, tiles, colour, hall(roof, 2));
const town = (colour: string, tiles: Roof): Piece => city(34, tiles, colour, hall(tiles, 1));
const village = (colour: string, tiles: Roof): Piece =>
  group([
    put(cottage(tiles), -20, -14),
    put(cottage(tiles, true), 18, -18),
    put(cottage(tiles), 12, 16),
    put(tree('round', 0.3, 0.6), -26, 20),
    put(pennant(colour), 34, 20),
  ]);

const gatehouse = housePiece(house('hall', [18, 9, 13, 16, 6, 0, 1], 'slate'));

/** A gate that closes a valley. */
const pass = (colour: string): Piece =>
  group([
    put(fortified(46, 11, put(gatehouse, 0, 0)), 0, 0),
    put(pine(0.8), -54, -4),
    put(pine(0.7), 54, -14),
    put(pennant(colour), 26, 14),
  ]);

/**
 * Size 1 has two fields and a cottage. Size 2 adds a third field of grain and makes the second one
 * rice, whatever the kind; size 3 adds two haystacks.
 */
const fields = (size: number, kind: 'rice' | 'grain'): Piece =>
  group([
    put(props.field(20, kind), -21, 21),
    put(props.field(20, size > 1 ? 'rice' : kind), 21, 21),
    ...(size > 1 ? [put(props.field(20, 'grain'), 21, -21)] : []),
    put(cottage('thatch'), -22, -18),
    ...(size > 2 ? [put(props.haystack, -46, 0), put(props.haystack, 48, 8)] : []),
  ]);

/** A mine in the rock; richer ones show more silver. */
const mine = (grade: number): Piece => ({
  box: box(-58, -74, 58, 30),
  paint(pen, season) {
    const rock = new Path2D(
      'M-54 16L-44-18L-30-30L-20-58L2-70L16-44L34-38L42-12L54 16Q0 30-54 16Z',
    );
    pen.lineJoin = 'round';
    // Winter changes only the upper colour of the rock; the foot stays the same.
    const stone = pen.createLinearGradient(0, -70, 0, 20);
    stone.addColorStop(0, season === 'winter' ? '#e6ecea' : '#8fa39a');
    stone.addColorStop(1, '#5f6f68');
    pen.fillStyle = stone;
    pen.fill(rock);
    pen.lineWidth = 1.8;
    pen.strokeStyle = '#22130f';
    pen.stroke(rock);
    pen.lineWidth = 1.3;
    pen.strokeStyle = 'rgba(240,246,236,0.55)';
    pen.stroke(new Path2D('M-42-14L-34 6M-18-52L-10-26M4-62L10-40M32-32L36-8M-28-26L-24-10'));
    pen.fillStyle = '#2a1712';
    pen.fill(new Path2D('M-15 20V-2C-15-16 13-16 13-2V21Z'));
    pen.lineWidth = 4;
    pen.strokeStyle = '#8a5b36';
    pen.stroke(new Path2D('M-16 21V-4M14 21V-4M-20-6H18'));
    // The order counts, because lower grades take only the first of these.
    const ingots = [
      [26, 8],
      [40, 12],
      [33, 0],
      [-42, 10],
      [-29, 12],
    ] as const;
    // Grades 1, 2 and 3 show 1, 3 and 5 ingots. The grade must be at least 1: with 0 the end would
    // be -1, which slice counts from the back, and four would show.
    for (const [x, y] of ingots.slice(0, grade * 2 - 1)) {
      const i = clothOf('#d5dfe0');
      paintShape(pen, 'ingot', { i, K: '#34434b' }, { x: x - 10, y: y - 8, scale: 0.34 });
    }
  },
});

/**
 * The rack and the flag are there for any count; above 3 no more tents are added.
 */
const tents = (count: number, colour: string): Piece =>
  group([
    put(props.tent(), -20, 0),
    ...(count > 1 ? [put(props.tent('#c9b58a'), 24, -20)] : []),
    ...(count > 2 ? [put(props.tent(), 26, 26)] : []),
    put(props.weaponRack, -6, 32),
    put(pennant(colour), 8, 8),
  ]);

const towerMark = scaled(housePiece(house('peak', [20, 20, 24, 28, 10, 8, 4], 'azure')), 0.72);
const cave: Piece = group([put(mine(1), 0, 0), put(pine(0.8), -40, 24), put(pennant(WU), 36, 26)]);
const stage = housePiece(house('peak', [20, 20, 22, 24, 10, 26, 1], 'gold'));

/** Marks by the name of their picture. */
export const MARKS: Readonly<Record<string, Piece>> = {
  // Cities of the world map
  country_0: town(NEUTRAL, 'slate'),
  country_1: town(SHU, 'teal'),
  country_2: town(WU, 'red'),
  country_3: town(WEI, 'azure'),
  country_4: town(COUNTRY_COLOURS[4], 'thatch'),
  city: town(NEUTRAL, 'slate'),
  farm: fields(2, 'grain'),
  mine: mine(2),
  tower: towerMark,
  instance: tents(2, NEUTRAL),
  raid: tents(3, WU),
  a1225: tents(3, WU),
  // Resource points
  farm_1: fields(1, 'grain'),
  farm_2: fields(2, 'grain'),
  farm_3: fields(3, 'grain'),
  silver_1: mine(1),
  silver_2: mine(2),
  silver_3: mine(3),
  wood: group([
    put(pine(0.9), -22, -14),
    put(pine(1), 14, -22),
    put(pine(0.8), 30, 6),
    put(props.logs, 0, 22),
  ]),
  // Cities of the new world
  ducheng: capital('#b9812f', 'gold'),
  yiji: town(NEUTRAL, 'teal'),
  erji: village(NEUTRAL, 'slate'),
  guan1: pass(NEUTRAL),
  guan2: pass(WU),
  lingtian: fields(3, 'rice'),
  wukui: stage,
  shanyue: cave,
  land_small: fields(1, 'rice'),
  land_big: fields(2, 'rice'),
  land_huge: fields(3, 'rice'),
  // What a player's city wears on the area map
  facade_tile: town(NEUTRAL, 'slate'),
  facade_bronze: capital('#b9812f', 'teal', 'gold'),
  facade_white: capital('#c9bd9f', 'azure'),
  facade_palace: capital(WU, 'red', 'gold'),
  facade_peach: group([
    { piece: town(WU, 'red'), x: 0, y: 0 },
    ...[-70, -52, 56, 74].map(
      (x): Placed => ({ piece: bush(0.7, 0.7), x, y: 26 - Math.abs(x) / 6 }),
    ),
  ]),
  facade_festival: group([
    { piece: capital(WU, 'red'), x: 0, y: 0 },
    { piece: props.lanterns(5, 22, 13), x: -58, y: 30 },
  ]),
  facade_snow: always('winter', town(WEI, 'azure')),
  facade_camp: tents(3, '#b9812f'),
  // Cities that children govern
  baicheng: village(NEUTRAL, 'slate'),
  lancheng: town(WEI, 'azure'),
  yecheng: capital(WEI, 'azure'),
  changan: capital(WU, 'red'),
  luoyang: capital('#b9812f', 'gold'),
  // Enemies on campaign maps
  npc_soldier: tents(1, WU),
  npc_elite: tents(2, WU),
  npc_general: tents(3, '#8d2419'),
  npc_corps: town(WU, 'slate'),
  npc_team: tents(3, WEI),
  elite_camp: tents(3, WU),
  elite_fort: pass(WU),
};
