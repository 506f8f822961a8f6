/** A place of the drill field: its middle, and how large whatever stands there is. */
export interface FieldPlace {
  readonly x: number;
  readonly y: number;
  readonly size: number;
  /** The room from one place to the next. */
  readonly step: number;
}

/** Largest number of places in a single row. */
const ONE_ROW = 3;
const MIDDLE = -138;
const WIDTH = 690;
const FAR = { y: 74, size: 0.375, aside: 0 } as const;
/** Near row, shifted to the right so that weapons fit between the plates behind it. */
const NEAR = { y: -204, size: 0.52, aside: 25 } as const;

/** Number of places in the far row. */
const farCount = (count: number): number => (count > ONE_ROW ? Math.ceil(count / 2) : 0);

export function placeOf(index: number, count: number): FieldPlace {
  const far = farCount(count);
  const columns = far || count;
  const { y, size, aside } = index < far ? FAR : NEAR;
  const step = WIDTH / columns;
  const column = (index < far ? index : index - far) - (columns - 1) / 2;
  return { x: MIDDLE + aside + column * step, y, size: (size * 3) / Math.max(3, columns), step };
}

/** The place that is looked at first: the middle of the near row. */
export function bestPlace(count: number): number {
  const far = farCount(count);
  return far + Math.floor((count - far) / 2);
}
