export type Weather = 'rain' | 'petals' | 'leaves' | 'snow' | 'light';

/** What falls on the bridge, by the place: back garden, library, house of rain, pavilion in the lake, sparrow terrace. */
export const FALLING: Readonly<Record<number, Weather>> = {
  1: 'petals',
  2: 'leaves',
  3: 'rain',
  4: 'light',
  5: 'snow',
};

/** A field of what falls; it repeats in both directions. */
export const FIELD = [640, 480] as const;

/** The middle of the bridge, and what its picture covers. */
export const MIDDLE = 800;
export const BRIDGE = { top: 444, height: 296 } as const;

/** The handrail rises towards the middle of the bridge: its height at x, in pixels of the design. */
export const railAt = (x: number): number => 494 + 40 * ((x - MIDDLE) / 500) ** 2;

/** A scroll on which a lady of the terrace is painted, with the cord from which it hangs. */
export const SCROLL = [180, 460] as const;
