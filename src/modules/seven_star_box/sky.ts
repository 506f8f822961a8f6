/*
 * Positions in the sky over the box, in pixels of the screen from its upper left corner. The
 * painter uses them, too.
 */

type Place = readonly [x: number, y: number];

/** Arch of the ten prizes over the box, from left to right. */
export const ARCH = { x: 812, y: 536, halfWidth: 362, height: 326 } as const;

export const archPlace = (slot: number): Place => {
  const angle = Math.PI - (slot * Math.PI) / 9;
  return [ARCH.x + ARCH.halfWidth * Math.cos(angle), ARCH.y - ARCH.height * Math.sin(angle)];
};

/** Circle of the ten prizes on the dial, clockwise from the top. */
export const DIAL = { x: 800, y: 366, reach: 232 } as const;

export const dialPlace = (slot: number): Place => {
  const angle = (slot * Math.PI) / 5;
  return [DIAL.x + DIAL.reach * Math.sin(angle), DIAL.y - DIAL.reach * Math.cos(angle)];
};

/**
 * Stars of the Dipper from its handle to its bowl, relative to its middle, with their brightness.
 */
export const DIPPER = {
  x: 822,
  y: 314,
  scale: 0.9,
  stars: [
    [-186, 26, 1],
    [-118, -20, 0.92],
    [-50, -8, 1],
    [12, 20, 0.72],
    [32, 84, 0.86],
    [136, 92, 0.94],
    [158, 14, 1.1],
  ],
} as const;
