import type { Component } from '@/engine';

/** The milliseconds of a frame that may go into the rows of a list. */
const SHARE = 6;

/** Which filling of a component is the newest. */
const newest = new WeakMap<Component, object>();

/**
 * Makes the rows of a list that are seen first at once, and the others bit by bit in the next frames: all in one would
 * halt everything that moves. The component may begin anew at any time, and goes on only with the newest list.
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
  const addUntil = (isEnough: () => boolean) => {
    while (isNewest() && made < rows.length && !isEnough()) {
      add(rows[made++]);
    }
    if (isNewest() && made === rows.length) {
      onEnd?.();
    }
    return !isNewest() || made === rows.length;
  };
  const goOn = () => {
    const start = performance.now();
    if (addUntil(() => performance.now() - start > SHARE)) {
      owner.unschedule(goOn);
    }
  };
  if (!addUntil(() => made >= atOnce)) {
    owner.schedule(goOn);
  }
}
