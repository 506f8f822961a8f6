import type { ChildData } from '@/cache/child/ChildData';
import { onScreen } from '@/core/common/onScreen';
import { favouriteOf, isSeated } from '../kidLook';

/** Seat in the courtyard: place of the feet, and size of the figure. */
export interface Seat {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
  /** Largest height of the figure, which keeps the name of the next child behind it free. */
  readonly room: number;
}

const seat = (x: number, y: number, scale: number, room: number): Seat => ({
  ...onScreen(x, y),
  scale,
  room,
});

/** Seat of the selected child, in front. */
export const FIRST = seat(485, 666, 0.84, 236);
/** Other seats; the two front ones suit sitting figures. */
const OTHERS = [
  seat(226, 668, 0.74, 184),
  seat(744, 668, 0.74, 184),
  seat(218, 450, 0.66, 210),
  seat(752, 450, 0.6, 210),
];
export const SEATS = 1 + OTHERS.length;

/** Seats of the children: the selected one first, followed by the next ones of the list. */
export function seatChildren(
  children: readonly ChildData[],
  chosen: ChildData,
): ReadonlyMap<ChildData, Seat> {
  const place = children.indexOf(chosen);
  const next = [...children.slice(place + 1), ...children.slice(0, Math.max(0, place))];
  const sits = (child: ChildData) => Number(isSeated(favouriteOf(child)));
  const others = next.slice(0, OTHERS.length).sort((one, other) => sits(other) - sits(one));
  return new Map([
    [chosen, FIRST],
    ...others.map((child, index): [ChildData, Seat] => [child, OTHERS[index]]),
  ]);
}
