import type { Point } from '@/engine';

/** Common frame of the pictures for a demon's parts, which puts them into their places. */
export const DEMON = { width: 860, height: 680, x: 293, y: 120, scale: 1.37 } as const;

/** The necks of 九婴 grow from the root of their picture to the throat, where their heads hang. */
export const SERPENT = { root: { x: 100, y: 230 }, throat: { x: 104, y: 39 } } as const;

/** A place on a demon, from the middle of his frame: his painters measure from the axis of his body, x 100. */
export const onDemon = (x: number, y: number): Point => ({
  x: DEMON.x + DEMON.scale * x - DEMON.width / 2,
  y: DEMON.height / 2 - DEMON.y - DEMON.scale * y,
});
