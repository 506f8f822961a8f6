import { availableParallelism } from 'node:os';
import { findWalks } from '@test/tour/findWalks';
import type { Stop } from '@test/tour/Stop';
import { nameOf } from '@test/tour/visit';
import { PhoneVisitor } from './PhoneVisitor';

const VISITORS = Math.max(1, availableParallelism() >> 1);

/** Findings by the screen's name in the tour, or the error that blocked the way. */
export type Found<T> = Map<string, T | Error>;

/**
 * Sends several visitors to the screens of the tour, or only to those that the command line names.
 */
export async function lookRound<T>(
  look: (visitor: PhoneVisitor, stop: Stop, stops: readonly Stop[]) => Promise<T>,
  isWanted: (name: string) => boolean = () => true,
): Promise<Found<T>> {
  // Windows of closed activities could not be opened otherwise.
  process.env.PRACTICE_ACTIVITIES = 'all';
  const walks = (await findWalks()).map((walk) => walk.stops);
  const stops = walks.flat();
  const named = new Set(stops.map(nameOf).filter((name) => process.argv.includes(name)));
  const isMeant = (name: string) => isWanted(name) && (named.size === 0 || named.has(name));
  const left = walks.map((walk) => walk.filter((stop) => isMeant(nameOf(stop))));

  const found: Found<T> = new Map();
  const goRound = async () => {
    let visitor: PhoneVisitor | undefined;
    const replace = async () => {
      await visitor?.leave();
      visitor = undefined;
    };
    for (let walk = left.pop(); walk; walk = left.pop()) {
      for (const stop of walk) {
        visitor ??= await PhoneVisitor.arrive();
        const seen = await look(visitor, stop, stops).catch((error: Error) => error);
        found.set(nameOf(stop), seen);
        if (seen instanceof Error) await replace();
      }
      // The new world has no way back to the screens of the old one.
      if (visitor?.lord.isAbroad) await replace();
    }
    await replace();
  };
  await Promise.all(Array.from({ length: VISITORS }, goRound));
  return found;
}
