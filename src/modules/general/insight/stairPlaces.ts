import type { Point } from '@/engine';

/** Present and next place of the general: middles of the pillars' front edges. */
export const START: Point = { x: -410, y: -212 };
export const SUMMIT: Point = { x: 168, y: -38 };

/** The stairs lie between these two. */
const [LEFT, RIGHT] = [-328, 78];
const [LOW, HIGH] = [-174, -78];

export interface StairPlace extends Point {
  readonly width: number;
}

/** The middle of a stair's front edge, and how wide it is. */
export function stairPlace(index: number, count: number): StairPlace {
  const width = (RIGHT - LEFT) / count;
  return {
    x: LEFT + width * (index + 0.5),
    y: LOW + ((HIGH - LOW) * index) / Math.max(1, count - 1),
    width,
  };
}
