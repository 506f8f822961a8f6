import type { Dice } from '../dice';
import type { Point } from '../world/Space';
import type { Stream } from '../world/scenes/stream';
import type { Chapter } from './chapters';
import { walk } from './ways';

/** End of the road by the kind of its goal. */
const GOALS: Readonly<Record<string, Point>> = {
  gate: [2254, 371],
  city: [2040, 480],
  harbour: [2030, 500],
  camp: [2040, 470],
  fort: [2060, 480],
  hall: [2030, 500],
  peak: [2130, 480],
  stones: [1280, 450],
};
const START = -40;
/** Number of points on a ring. */
const STEPS = 48;

/** The last step ends at the goal, wherever that lies. */
export function roadOf({ road, goal }: Pick<Chapter, 'road' | 'goal'>): Point[] {
  const [endX, endY] = GOALS[goal.split(' ')[0]!]!;
  const step = (endX - START) / (road.length - 1);
  return road.map(
    (y, index): Point => (index === road.length - 1 ? [endX, endY] : [START + index * step, y]),
  );
}

/** Closed roads round the goal of the chapter. */
export function ringsOf({ rings = [], goal }: Pick<Chapter, 'rings' | 'goal'>): Point[][] {
  const [x, y] = GOALS[goal.split(' ')[0]!]!;
  return rings.map(([aside, down]) =>
    Array.from({ length: STEPS + 1 }, (_, step): Point => {
      const angle = (step / STEPS) * 2 * Math.PI;
      return [x + aside * Math.cos(angle), y + 18 + down * Math.sin(angle)];
    }),
  );
}

/** Place of the team's camp, beside the end of the road on the side with more space. */
export function campOf(chapter: Pick<Chapter, 'road' | 'goal'>): Point {
  const road = roadOf(chapter);
  const x = road.at(-1)![0] - 330;
  const { y } = walk(road, 8).find((step) => step.x >= x)!;
  return [x, y >= 470 ? y - 140 : 585];
}

const WATERS: Readonly<Record<NonNullable<Chapter['water']>, Stream>> = {
  river: {
    width: 40,
    points: [
      [-60, 690],
      [320, 676],
      [640, 704],
      [960, 680],
      [1300, 700],
      [1640, 678],
      [2000, 704],
      [2320, 690],
      [2640, 720],
    ],
  },
  stream: {
    width: 210,
    points: [
      [1500, 880],
      [1900, 720],
      [2160, 600],
      [2330, 460],
      [2480, 350],
      [2720, 280],
    ],
  },
  sea: {
    width: 260,
    points: [
      [-200, 780],
      [500, 770],
      [1200, 784],
      [1800, 760],
      [2160, 660],
      [2360, 480],
      [2540, 350],
      [2760, 280],
    ],
  },
};

/** Brooks come out of the mist below the hills, and wind across the road. */
export function streamsOf({ brooks = [], water }: Chapter, { between }: Dice): Stream[] {
  const crossing = brooks.map((x): Stream => {
    const sway = () => x + between(-56, 56);
    const points: Point[] = [
      [x - 40, 236],
      [sway(), 300],
      [sway(), 370],
      [x, 450],
      [x + 20, 540],
      [sway(), 640],
      [sway(), 770],
    ];
    return { width: 28, points };
  });
  return water ? [...crossing, WATERS[water]] : crossing;
}
