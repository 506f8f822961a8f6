/*
 * Paints the two visible walls of one storey onto a canvas. Each wall is given as a function from
 * a place along it, -1 to 1, and a height, 0 to 1, to a spot in space, so one painter serves both.
 * It gathers panels, windows, lattice and posts bay by bay and then lays them down colour by
 * colour, later layers covering earlier ones.
 */
import { faint } from '../ramp';
import type { Space, Spot } from './Space';

export interface Storey {
  halfLength: number;
  halfDepth: number;
  /** Height of the floor above the ground, and of the walls above the floor. */
  floor: number;
  height: number;
  /** Whether the long side has a door. */
  door?: boolean;
}

const PLASTER = '#e6d3a6';
const PANEL = '#8a6a48';
const WINDOW = '#5b3220';
const LATTICE = '#d8a95c';
const DOOR = '#7a2a1d';
const BEAM = '#27474a';
const POST = '#a5392a';
const POST_LIGHT = '#cf6a50';

/** The two walls that are seen: vermilion posts, between them panels and lattice windows under a beam. */
export function paintWalls(pen: CanvasRenderingContext2D, space: Space, storey: Storey): void {
  const { halfLength: a, halfDepth: b, floor, height, door } = storey;
  // The walls share the near corner: this one begins there at -1, and the front ends there at 1.
  const side = (along: number, up: number): Spot => [a, -along * b, floor + up * height];
  const front = (along: number, up: number): Spot => [along * a, b, floor + up * height];
  const bays = door ? oddBays(a) : Math.max(2, Math.round(a / 12));
  paintWall(pen, space, side, Math.max(2, Math.round(b / 11)), (colour) => space.side(colour));
  paintWall(pen, space, front, bays, (colour) => space.front(colour), door);
}

/** An odd number, so that the door has the middle. */
const oddBays = (halfLength: number) => Math.max(3, 2 * Math.round((halfLength / 9.5 - 1) / 2) + 1);

function paintWall(
  pen: CanvasRenderingContext2D,
  space: Space,
  wall: (along: number, up: number) => Spot,
  bays: number,
  tone: (colour: string) => string,
  hasDoor = false,
): void {
  const piece = (from: number, to: number, low: number, high: number) =>
    space.face(wall(from, low), wall(to, low), wall(to, high), wall(from, high));
  const fill = (path: Path2D, colour: string) => {
    pen.fillStyle = colour;
    pen.fill(path);
  };
  const line = (path: Path2D, width: number, colour: string) => {
    pen.lineWidth = width;
    pen.strokeStyle = colour;
    pen.stroke(path);
  };
  fill(piece(-1, 1, 0, 1), tone(PLASTER));

  const [panels, windows, lattice, posts] = [
    new Path2D(),
    new Path2D(),
    new Path2D(),
    new Path2D(),
  ];
  // Runs once more than there are bays, because the last bay needs a post at its far end too.
  for (let bay = 0; bay <= bays; bay++) {
    // Turns a part of this bay into a place along the wall: in the middle one of 3 bays, 0 and 1
    // become -1/3 and 1/3.
    const at = (part: number) => (2 * (bay + part)) / bays - 1;
    posts.addPath(space.line([wall(at(0), 0), wall(at(0), 1)]));
    if (bay === bays) break;
    // An even number of bays has no middle, so this would never match and no door would appear.
    if (hasDoor && bay === (bays - 1) / 2) {
      fill(piece(at(0.1), at(0.9), 0, 0.8), tone(DOOR));
      const leaves = [0.14, 0.5, 0.86].map((part) => [wall(at(part), 0), wall(at(part), 0.8)]);
      for (const leaf of leaves) lattice.addPath(space.line(leaf));
      continue;
    }
    panels.addPath(piece(at(0.14), at(0.86), 0, 0.32));
    windows.addPath(piece(at(0.14), at(0.86), 0.36, 0.78));
    for (const part of [0.32, 0.5, 0.68]) {
      lattice.addPath(space.line([wall(at(part), 0.36), wall(at(part), 0.78)]));
    }
    lattice.addPath(space.line([wall(at(0.14), 0.62), wall(at(0.86), 0.62)]));
  }
  fill(panels, tone(PANEL));
  fill(windows, tone(WINDOW));
  line(lattice, 0.9, tone(LATTICE));
  fill(piece(-1, 1, 0.84, 1), tone(BEAM));
  line(space.line([wall(-1, 0.84), wall(1, 0.84)]), 1, tone('#e2b45e'));
  // A shadow over the upper part, beam and window tops included. The posts come after it and stay
  // bright.
  fill(piece(-1, 1, 0.62, 1), faint('#1a1520', 0.3));
  line(posts, 3.4, tone(POST));
  pen.save();
  // The light line is 1.2 wide within a post of 3.4, so this shift keeps it inside, on the left.
  pen.translate(-0.9, 0);
  line(posts, 1.2, tone(POST_LIGHT));
  pen.restore();
}
