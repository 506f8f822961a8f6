import { onScreen } from '@/core/common/onScreen';
import type { Point } from '@/engine';
import type { Doing, Mood } from '../kidLook';

interface Greeter {
  /** Position of the feet. */
  readonly place: Point;
  /** Whether the child stands behind the cradle. */
  readonly isBehind?: boolean;
  /** Whether the child is mirrored. */
  readonly isTurned?: boolean;
  readonly doing: Doing;
  readonly mood: Mood;
  /** Start of its speech, and the side of the text. */
  readonly mouth: Point;
  readonly side: 1 | -1;
  /** Largest width of the text. */
  readonly room: number;
}

/** Places of the siblings who greet a newborn, the eldest first. */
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

/** Speech of the dog, for a child without siblings. */
export const DOG = { mouth: onScreen(172, 624), side: 1, room: 270 } as const;
