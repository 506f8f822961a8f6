/*
 * Makes trees, bushes and pines as pieces that stand on their foot at 0, 0. The crowns of leafy
 * trees are grown once as paths without colour and kept; the season gives the colours only when a
 * piece is painted, so one crown serves all seasons. Painting scales the pen and leaves it so,
 * which means the caller must save and restore it, as a group of pieces does.
 */
import { dice } from '../dice';
import { paintShape } from '../paintShape';
import { GROUND_SHADOW } from '../palette';
import { faint } from '../ramp';
import { box, type Piece } from './Piece';
import { type Leaves, SEASON_LOOKS } from './seasons';

export type TreeKind = 'round' | 'tall';

/** The crown of a tree: its outline, its leaves, their shade, and dabs of light and dark. */
interface Crown {
  rim: Path2D;
  leaves: Path2D;
  shade: Path2D;
  light: Path2D;
  dark: Path2D;
}

const SHADOW = 'M-10 1C-10-6 24-6 24 1C24 8-10 8-10 1Z';
const TRUNK = 'M-2.6 1C0-8-2-14-1-26L3-26C2-14 3-8 3.6 1Z';
/** How many crowns are grown of each kind; every tree wears one of them. */
const CROWNS = 6;
/**
 * Filled on first use and shared by all trees and bushes, so a crown must not be changed once it
 * is in here.
 */
const crowns = new Map<string, Crown>();

function crownOf(kind: TreeKind, chance: number): Crown {
  // The key is also the seed of the crown. A chance of 0.3 gives 29, and 29 % 6 is 5, so a round
  // tree wears "round 5".
  const key = `${kind} ${Math.floor(chance * 97) % CROWNS}`;
  const crown = crowns.get(key) ?? grow(kind, key);
  crowns.set(key, crown);
  return crown;
}

function grow(kind: TreeKind, seed: string): Crown {
  const { between } = dice(seed);
  const isTall = kind === 'tall';
  const [middle, halfWidth, halfHeight] = isTall ? [-38, 8.5, 14] : [-31, 11, 7.5];
  const [rim, leaves, shade] = [new Path2D(), new Path2D(), new Path2D()];
  const ball = (path: Path2D, x: number, y: number, radius: number) => {
    // Without this move a line would run from the ball before to the start of this one.
    path.moveTo(x + radius, y);
    path.arc(x, y, radius, 0, Math.PI * 2);
  };
  const balls = isTall ? 9 : 8;
  // The balls lie in a ring round the middle, each a little off its even place; the larger one
  // added after the loop fills the centre.
  for (let one = 0; one < balls; one++) {
    const angle = (one / balls) * Math.PI * 2 + between(-0.25, 0.25);
    const [x, y] = [Math.cos(angle) * halfWidth, middle + Math.sin(angle) * halfHeight];
    const radius = between(6.8, 9.6);
    // The rim is 1.5 wider than the leaves and lies under them, so only a thin contour remains.
    ball(rim, x, y, radius + 1.5);
    ball(leaves, x, y - 0.6, radius);
    // Heights grow downwards, so this picks the balls at the sides and below.
    if (Math.sin(angle) > -0.15) ball(shade, x + 1, y + 1.4, radius - 2.2);
  }
  ball(leaves, 0, middle, 11);
  ball(shade, 2, middle + halfHeight * 0.5, 9);

  const [light, dark] = [new Path2D(), new Path2D()];
  const dab = (path: Path2D, x: number, y: number) => {
    path.moveTo(x, y);
    path.quadraticCurveTo(x + 2, y - 2, x + 3.4, y - 0.8);
  };
  for (let one = 0; one < 18; one++) {
    // Dabs higher up are drawn closer to the middle, as the crown narrows there.
    const [x, up] = [between(-11, 5), between(0.1, 0.95)];
    dab(light, x * (1.25 - up / 2), middle - up * halfHeight - 1 + between(-3, 3));
  }
  for (let one = 0; one < 7; one++) {
    dab(dark, between(-1, 9), middle + between(0.4, 1) * halfHeight + between(0, 4));
  }
  return { rim, leaves, shade, light, dark };
}

/** A leafy tree; without leaves of its own it wears those of the season that `chance` picks. */
export function tree(kind: TreeKind, chance: number, scale = 1, own?: Leaves): Piece {
  return {
    box: box(-22 * scale, -64 * scale, 26 * scale, 8 * scale),
    paint(pen, season) {
      const { trees } = SEASON_LOOKS[season];
      pen.scale(scale, scale);
      fill(pen, new Path2D(SHADOW), GROUND_SHADOW);
      fill(pen, new Path2D(TRUNK), '#5b3d2b');
      // The same chance picks crown and colours. It must stay below 1, or the index would run past
      // the end of the list.
      paintCrown(pen, crownOf(kind, chance), own ?? trees[Math.floor(chance * trees.length)]!);
    },
  };
}

function fill(pen: CanvasRenderingContext2D, path: Path2D, colour: string): void {
  pen.fillStyle = colour;
  pen.fill(path);
}

function paintCrown(pen: CanvasRenderingContext2D, crown: Crown, { C, L, D, E }: Leaves): void {
  fill(pen, crown.rim, D);
  fill(pen, crown.leaves, C);
  fill(pen, crown.shade, E);
  pen.lineCap = 'round';
  pen.lineWidth = 2;
  pen.strokeStyle = L;
  pen.stroke(crown.light);
  pen.lineWidth = 1.6;
  pen.strokeStyle = faint(D, 0.7);
  pen.stroke(crown.dark);
}

/** A low bush: the crown of a small tree that sits on the ground. */
export function bush(chance: number, scale = 0.42): Piece {
  return {
    box: box(-22 * scale, -26 * scale, 26 * scale, 12 * scale),
    paint(pen, season) {
      const { trees, pines } = SEASON_LOOKS[season];
      pen.scale(scale, scale * 0.86);
      pen.translate(0, 6);
      fill(pen, new Path2D(SHADOW), GROUND_SHADOW);
      // Together the shifts lower the crown by 26, so that its middle, at -31 for a round tree,
      // comes to -5 and hides the missing trunk.
      pen.translate(0, 20);
      // Below 0.5 the bush takes the colours of pines, so only the later half of the tree colours
      // is ever used here.
      const leaves = chance < 0.5 ? pines : trees[Math.floor(chance * trees.length)]!;
      paintCrown(pen, crownOf('round', chance), leaves);
    },
  };
}

/** The layers of needles of a pine: x, y and size. */
const PADS = [
  [-10, -24, 0.28],
  [11, -30, 0.25],
  [-6, -38, 0.28],
  [6, -47, 0.22],
  [-1, -56, 0.17],
] as const;

export function pine(scale = 1): Piece {
  return {
    box: box(-28 * scale, -64 * scale, 28 * scale, 8 * scale),
    paint(pen, season) {
      pen.scale(scale, scale);
      paintShape(pen, 'pine.trunk');
      const { pines } = SEASON_LOOKS[season];
      // Painted from the lowest layer to the top, so each overlaps the one below it.
      for (const [x, y, size] of PADS) paintShape(pen, 'pad', { ...pines }, { x, y, scale: size });
    },
  };
}
