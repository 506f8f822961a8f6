import { type BrowserPlayer, CITY, type ScreenName } from '../BrowserPlayer';
import type { Stop, Visitor } from './Stop';

export const screenOf = ({ see = 'COMMON_VIEW' }: Stop): ScreenName => see;
const idOf = ({ see, tab, as }: Stop): string => [see ?? tab, as ?? []].flat().join(' ');

/** The name of a stop's picture. */
export function nameOf(stop: Stop): string {
  const params = Array.isArray(stop.with) ? stop.with : [];
  const plain = params.filter((param) => typeof param !== 'object');
  return [...idOf(stop).split(' '), ...plain].join('_');
}

/** Seconds. */
const PATIENCE = 25;

/** Brings a player to a screen as he would come there himself. Among the stops are those on his way. */
export async function visit(visitor: Visitor, stop: Stop, stops: readonly Stop[]): Promise<void> {
  const { player } = visitor;
  await approach(visitor, stop, stops);
  await enter(player, stop);
  await player.see(screenOf(stop), PATIENCE);
  await player.settle();
}

/** Up to the last step. */
export async function approach(
  visitor: Visitor,
  stop: Stop,
  stops: readonly Stop[],
): Promise<void> {
  const { player } = visitor;
  const { from = 'MAIN_CITY_VIEW' } = stop;
  if (CITY.some((view) => view === from)) {
    await player.goHome();
  } else if (!(await player.goBackTo(from))) {
    const before = stops.find((other) => idOf(other) === from);
    if (!before) throw new Error(`no row leads to ${from}`);
    await visit(visitor, before, stops);
  }
  await stop.first?.(visitor);
  for (const way of [stop.tap ?? []].flat().slice(0, -1)) {
    await player.tapInFront(way);
    await player.settle();
  }
}

/** The last step: a tap, or the code behind it. */
export async function enter(player: BrowserPlayer, stop: Stop): Promise<void> {
  if (stop.tap) {
    await player.tapInFront([stop.tap].flat().at(-1) ?? '');
  } else {
    await player.request(screenOf(stop), stop.tab ? [stop.tab] : (stop.with ?? []));
  }
}
