import { findChromium } from '@test/chromium';
import { type Found, lookRound } from './lookRound';

/** Milliseconds on a phone that players still find quick. */
const LIMITS = { first: 400, again: 150, stretch: 100 };
/** Places of the game; they are large, and may take longer the first time. */
const PLACES = /^(CAMPAIGN|WORLD_MAP|AREA_MAP|AREA_RESOURCE|NEW_WORLD(_AREA|_RESOURCE)?)_VIEW/;
const FIRST_AT_PLACE = 600;
/**
 * Number of measurements for a slow screen, since other visitors on a busy machine slow it down.
 */
const TRIES = 3;
/** Smallest number of listed screens. */
const LINES = 20;

/**
 * Milliseconds of a phone's work for a screen, the first time and the next, and the longest
 * standstill.
 */
type Opening = Record<keyof typeof LIMITS, number>;
const KINDS = ['first', 'again', 'stretch'] as const;

/**
 * Measures how long a player with a slow phone waits for each screen of the tour, the slowest
 * first.
 */
export async function bench(): Promise<string[]> {
  if (!findChromium()) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const best: Found<Opening> = new Map();
  const isSlow = (name: string) => slowness(name, best.get(name)) > 1;
  for (let round = 0; round < TRIES; round++) {
    const seen = await lookRound<Opening>(async (visitor, stop, stops) => {
      const first = await visitor.open(stop, stops);
      // Some screens belong to a moment, and close at once when they are opened later.
      const again = await visitor.openAgain(stop).catch(() => ({ total: 0, longest: 0 }));
      const stretch = Math.max(first.longest, again.longest);
      return { first: first.total, again: again.total, stretch };
    }, isSlow);
    for (const [name, opening] of seen) best.set(name, better(best.get(name), opening));
  }
  return describe(best);
}

type Measured = Opening | Error | undefined;

function better(one: Measured, other: Opening | Error): Opening | Error {
  if (!one || one instanceof Error) return other;
  if (other instanceof Error) return one;
  const pick = (kind: keyof Opening) => Math.min(one[kind], other[kind]);
  return { first: pick('first'), again: pick('again'), stretch: pick('stretch') };
}

/** Ratio of the measured time to the allowed one. */
function slowness(name: string, opening: Measured): number {
  if (!opening || opening instanceof Error) return Number.POSITIVE_INFINITY;
  return Math.max(...KINDS.map((kind) => opening[kind] / limitOf(name, kind)));
}

function limitOf(name: string, kind: keyof Opening): number {
  return kind === 'first' && PLACES.test(name) ? FIRST_AT_PLACE : LIMITS[kind];
}

function describe(found: Found<Opening>): string[] {
  const screens = [...found]
    .map(([name, opening]) => ({ name, opening, slowness: slowness(name, opening) }))
    .sort((one, other) => other.slowness - one.slowness);
  const slow = screens.filter((screen) => screen.slowness > 1).length;
  const cell = (name: string, opening: Opening, kind: keyof Opening) =>
    `${opening[kind].toFixed(0)}${opening[kind] > limitOf(name, kind) ? '!' : ' '}`.padStart(8);
  return [
    `${screens.length} screens on a phone, ${slow} of them slow: milliseconds until one stands, and in which nothing moves`,
    KINDS.map((kind) => kind.padStart(7)).join(' '),
    `${KINDS.map((kind) => `${LIMITS[kind]} `.padStart(8)).join('')}  at most; places ${FIRST_AT_PLACE} the first time`,
    ...screens
      .slice(0, Math.max(slow, LINES))
      .map(({ name, opening }) =>
        opening instanceof Error
          ? `${name}: ${opening.message.split('\n')[0]}`
          : `${KINDS.map((kind) => cell(name, opening, kind)).join('')}  ${name}`,
      ),
  ];
}
