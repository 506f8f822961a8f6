/** Confidant at each place of the formation; 0 for none. */
export type Placement = ReadonlyMap<number, number>;

const NOBODY = 0;

/** The places of a formation and the confidants on them, as they are now. */
export function placementOf(places: readonly number[], beauties: Placement): Placement {
  return new Map(places.map((place) => [place, beauties.get(place) ?? NOBODY]));
}

const placeOf = (now: Placement, beauty: number): number | undefined =>
  beauty === NOBODY ? undefined : [...now].find(([, id]) => id === beauty)?.[0];

/** Moves a confidant to a place, and swaps her with the one already there. */
function moveTo(now: Placement, beauty: number, place: number): Placement {
  const old = placeOf(now, beauty);
  const next = new Map(now);
  if (old !== undefined) {
    next.set(old, now.get(place) ?? NOBODY);
  }
  return next.set(place, beauty);
}

export function takeFrom(now: Placement, place: number): Placement {
  return new Map(now).set(place, NOBODY);
}

/** Placement after a tap on the button: the confidant leaves her place, or takes it. */
export function pressOn(now: Placement, beauty: number, place: number): Placement {
  return now.get(place) === beauty ? takeFrom(now, place) : moveTo(now, beauty, place);
}

/**
 * Placement after a drop. Outside of all places a confidant who was dragged from her place leaves
 * the formation; otherwise nothing changes.
 */
export function dropOn(
  now: Placement,
  beauty: number,
  place: number | undefined,
  isFromPlace: boolean,
): Placement | null {
  if (place !== undefined) {
    return moveTo(now, beauty, place);
  }
  const old = placeOf(now, beauty);
  return old !== undefined && isFromPlace ? takeFrom(now, old) : null;
}
