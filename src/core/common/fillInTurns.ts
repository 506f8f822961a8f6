import { type Component, clock } from '@/engine';

/** The milliseconds of a frame that may go into the rows of all lists together. */
const SHARE = 6;

/** Time spent on rows in the present frame. */
const spent = { frame: 0, time: 0 };

/** Newest filling of each component. */
const newest = new WeakMap<Component, object>();

/**
 * Makes the rows of a list that are seen first at once, as far as a slow phone can, and the others bit by bit in the
 * next frames: all in one would halt everything that moves. The component may begin anew at any time, and goes on only
 * with the newest list.
 */
export function fillInTurns<T>(
  owner: Component,
  rows: readonly T[],
  atOnce: number,
  add: (row: T) => void,
  onEnd?: () => void,
): void {
  const filling = {};
  newest.set(owner, filling);
  const isNewest = () => newest.get(owner) === filling;
  let made = 0;
  const goOn = (end = rows.length) => {
    while (isNewest() && made < end && hasTime()) {
      const start = performance.now();
      add(rows[made++]);
      spent.time += performance.now() - start;
    }
    if (isNewest() && made === rows.length) {
      onEnd?.();
    }
    return !isNewest() || made === rows.length;
  };
  const nextTurn = () => {
    if (goOn()) {
      owner.unschedule(nextTurn);
    }
  };
  if (!goOn(Math.min(atOnce, rows.length))) {
    owner.schedule(nextTurn);
  }
}

function hasTime(): boolean {
  if (spent.frame !== clock.frame) {
    spent.frame = clock.frame;
    spent.time = 0;
  }
  return spent.time < SHARE;
}
