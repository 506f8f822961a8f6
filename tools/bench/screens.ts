import { findChromium } from '@test/chromium';
import { type Found, lookRound } from './lookRound';

/** Milliseconds on a phone that a player still finds quick. */
const LIMITS = { first: 400, again: 150, stretch: 100 };
/** How often something is measured that seems slow, since the others on a busy machine slow it. */
const TRIES = 3;
/** How many screens are told at least. */
const LINES = 20;

/** How long a phone works on a screen until it stands, the first time and the next, and how long nothing moves. */
type Opening = Record<keyof typeof LIMITS, number>;
const KINDS = ['first', 'again', 'stretch'] as const;

/** How long a player with a slow phone waits for each screen of the tour, the worst first. */
export async function bench(): Promise<string[]> {
  if (!findChromium()) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const best: Found<Opening> = new Map();
  const isSlow = (name: string) => slowness(best.get(name)) > 1;
  for (let round = 0; round < TRIES; round++) {
    const seen = await lookRound<Opening>(async (visitor, stop, stops) => {
      const first = await visitor.open(stop, stops);
      const again = await visitor.openAgain(stop);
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

/** How many times as long as it may take. */
function slowness(opening: Measured): number {
  if (!opening || opening instanceof Error) return Number.POSITIVE_INFINITY;
  return Math.max(...KINDS.map((kind) => opening[kind] / LIMITS[kind]));
}

function describe(found: Found<Opening>): string[] {
  const screens = [...found].sort(([, one], [, other]) => slowness(other) - slowness(one));
  const slow = screens.filter(([, opening]) => slowness(opening) > 1).length;
  const cell = (opening: Opening, kind: keyof Opening) =>
    `${opening[kind].toFixed(0)}${opening[kind] > LIMITS[kind] ? '!' : ' '}`.padStart(8);
  return [
    `${screens.length} screens on a phone, ${slow} of them slow: milliseconds until one stands, and in which nothing moves`,
    KINDS.map((kind) => kind.padStart(7)).join(' '),
    KINDS.map((kind) => `${LIMITS[kind]} `.padStart(8)).join(''),
    ...screens
      .slice(0, Math.max(slow, LINES))
      .map(([name, opening]) =>
        opening instanceof Error
          ? `${opening.message.split('\n')[0]}: ${name}`
          : `${KINDS.map((kind) => cell(opening, kind)).join('')}  ${name}`,
      ),
  ];
}
