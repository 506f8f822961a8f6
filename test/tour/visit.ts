import { type BrowserPlayer, CITY, type ScreenName } from '../BrowserPlayer';
import type { Stop, Visitor } from './Stop';

export const screenOf = ({ see = 'COMMON_VIEW' }: Stop): ScreenName => see;
/** Name by which other rows refer to a stop. */
export const idOf = ({ see, tab, as }: Stop): string => [see ?? tab, as ?? []].flat().join(' ');

/** The name of a stop's picture. */
export function nameOf(stop: Stop): string {
  const params = Array.isArray(stop.with) ? stop.with : [];
  const plain = params.filter((param) => typeof param !== 'object');
  return [...idOf(stop).split(' '), ...plain].join('_');
}

/** Seconds after which a screen that is not complete counts as failed. */
const SCREEN_TIMEOUT = 25;

/** Brings a player to a screen as he would come there himself. Among the stops are those on his way. */
export async function visit(visitor: Visitor, stop: Stop, stops: readonly Stop[]): Promise<void> {
  const { player, trail } = visitor;
  await approach(visitor, stop, stops);
  trail.push(stop);
  await enter(player, stop);
  await player.see(screenOf(stop), SCREEN_TIMEOUT);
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
  if (!(await goBack(visitor, from))) {
    await player.goHome();
    if (!CITY.some((view) => view === from)) {
      const before = stops.find((other) => idOf(other) === from);
      if (!before) throw new Error(`no row leads to ${from}`);
      await visit(visitor, before, stops);
    }
  }
  await stop.first?.(visitor);
  for (const way of [stop.tap ?? []].flat().slice(0, -1)) {
    await player.tapInFront(way);
    await player.settle();
  }
}

/** Goes back to a stop on the trail, if its screen still is as it was then. */
async function goBack({ player, trail }: Visitor, from: string): Promise<boolean> {
  const place = trail.findIndex((stop) => idOf(stop) === from);
  const [there, ...later] = trail.splice(Math.max(0, place));
  const isAsItWas = place >= 0 && !later.some((stop) => screenOf(stop) === screenOf(there));
  if (!isAsItWas || !(await player.goBackTo(screenOf(there)))) {
    trail.length = 0;
    return false;
  }
  trail.push(there);
  return true;
}

/** The last step: a tap, or the code behind it. */
export async function enter(player: BrowserPlayer, stop: Stop): Promise<void> {
  const [last] = [stop.tap ?? []].flat().slice(-1);
  if (last) {
    await player.tapInFront(last);
  } else if (!stop.tap && !CITY.includes(screenOf(stop))) {
    await player.request(screenOf(stop), stop.tab ? [stop.tab] : (stop.with ?? []));
  }
}
