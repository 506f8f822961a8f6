import { onScreen } from '@/core/common/onScreen';
import type { Point } from '@/engine';
import type { Doing, Mood } from '../kidLook';

interface Greeter {
  /** Where its feet are. */
  readonly place: Point;
  /** It stands behind the cradle. */
  readonly isBehind?: boolean;
  /** Turns to the other side. */
  readonly isTurned?: boolean;
  readonly doing: Doing;
  readonly mood: Mood;
  /** Where its words begin, and to which side they are written. */
  readonly mouth: Point;
  readonly side: 1 | -1;
  /** How wide they may be. */
  readonly room: number;
}

/** Who greets a newborn, from the eldest to the youngest so far, who is not amused. */
export const GREETERS: readonly Greeter[] = [
  {
    place: onScreen(452, 576),
    isBehind: true,
    doing: 'greet',
    mood: 'glad',
    mouth: onScreen(400, 252),
    side: -1,
    room: 270,
  },
  {
    place: onScreen(842, 572),
    isBehind: true,
    doing: 'sword',
    mood: 'smile',
    mouth: onScreen(880, 218),
    side: 1,
    room: 270,
  },
  {
    place: onScreen(214, 616),
    isTurned: true,
    doing: 'rattle',
    mood: 'laugh',
    mouth: onScreen(110, 316),
    side: 1,
    room: 220,
  },
  {
    place: onScreen(1058, 666),
    doing: 'stand',
    mood: 'firm',
    mouth: onScreen(1016, 376),
    side: 1,
    room: 206,
  },
];

/** Who has something to say where there are no siblings. */
export const DOG = { mouth: onScreen(172, 624), side: 1, room: 270 } as const;
