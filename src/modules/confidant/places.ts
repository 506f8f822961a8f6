export type Weather = 'rain' | 'petals' | 'leaves' | 'snow' | 'light';

/** Weather on the bridge, by place: garden, library, rain house, lake pavilion, sparrow terrace. */
export const FALLING: Readonly<Record<number, Weather>> = {
  1: 'petals',
  2: 'leaves',
  3: 'rain',
  4: 'light',
  5: 'snow',
};

/** Size of the weather's pattern, which repeats in both directions. */
export const FIELD = [640, 480] as const;

/** Middle of the bridge. */
export const MIDDLE = 800;
export const BRIDGE = { top: 444, height: 296 } as const;

/** Height of the handrail at x, in design pixels. */
export const railAt = (x: number): number => 494 + 40 * ((x - MIDDLE) / 500) ** 2;

/** Size of a lady's scroll, including its cord. */
export const SCROLL = [180, 460] as const;
