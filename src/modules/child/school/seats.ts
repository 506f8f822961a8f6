import type { ChildData } from '@/cache/child/ChildData';
import { onScreen } from '@/core/common/onScreen';
import { favouriteOf, isSeated } from '../kidLook';

/** A place in the courtyard: where somebody's feet are, and how large he is there. */
export interface Seat {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
  /** How far up he may reach: there stands the name of whoever is behind him. */
  readonly room: number;
}

const seat = (x: number, y: number, scale: number, room: number): Seat => ({
  ...onScreen(x, y),
  scale,
  room,
});

/** On the ring of light, before all others. */
export const FIRST = seat(485, 666, 0.84, 236);
/** The two in front suit those who sit. */
const OTHERS = [
  seat(226, 668, 0.74, 184),
  seat(744, 668, 0.74, 184),
  seat(218, 450, 0.66, 210),
  seat(752, 450, 0.6, 210),
];
export const SEATS = 1 + OTHERS.length;

/** Who is in the courtyard, and where: the chosen child and those who follow it among its siblings. */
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
