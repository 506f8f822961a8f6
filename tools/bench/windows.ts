import type { CDPSession } from 'playwright-core';
import { startPractice } from '../../practice/startPractice';
import { BrowserPlayer } from '../../test/BrowserPlayer';
import { findChromium } from '../../test/chromium';
import { TOUR } from '../../test/tour';

/** A common phone: its processor is so much slower than this one, and it has so many pixels a point. */
const SLOWER = 4;
const DENSITY = 2;

/** Milliseconds on that phone, and megabytes, that a player still finds quick. */
const CITY = 3000;
const FIRST = 400;
const AGAIN = 150;
const STRETCH = 100;
const TRANSFER = 6;

/** What a browser's trace tells, in microseconds: pieces of work, names of threads, marks of the page. */
interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** How long the thread was really at work. */
  tdur?: number;
  args: { name?: string };
}

/**
 * How long a player with a slow phone waits for the city and its windows. Only the time counts in which the page's
 * main thread was at work, so that the figures hold on a busy machine, too.
 */
export async function bench(): Promise<string[]> {
  if (!findChromium()) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const practice = await startPractice();
  const player = await BrowserPlayer.open('about:blank', 1280, 720, DENSITY);
  try {
    const megabytes = await countTransfer(await player.page.context().newCDPSession(player.page));
    await player.page.goto(practice.address);
    await player.logIn('old');
    const city = await watch(player, 'MENU_VIEW', () => player.tap('MAIN_VIEW', 'start'));
    const lines = [
      describe('from the start button to the city', city, CITY),
      `${mark(megabytes(), TRANSFER)} transferred up to the city: ${megabytes().toFixed(1)} MB (at most ${TRANSFER})`,
    ];
    for (const [view, ...params] of TOUR) {
      const name = [view, ...params].join(' ');
      const open = () => player.show(view, params);
      lines.push(describe(`${name}, the first time`, await watch(player, view, open), FIRST));
      await player.close(view, params);
      lines.push(describe(`${name}, again`, await watch(player, view, open), AGAIN));
      await player.close(view, params);
    }
    return lines;
  } finally {
    await player.leave();
    await practice.close();
  }
}

async function countTransfer(session: CDPSession): Promise<() => number> {
  let bytes = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await session.send('Network.enable');
  return () => bytes / 2 ** 20;
}

interface Work {
  total: number;
  /** The longest piece, during which nothing moves. */
  longest: number;
}

const OPENED = 'opened';

/** Milliseconds of work on the phone until a screen stands with all its pictures. */
async function watch(
  player: BrowserPlayer,
  view: string,
  open: () => Promise<void>,
): Promise<Work> {
  const browser = player.page.context().browser();
  await browser?.startTracing(player.page, {
    categories: ['__metadata', 'disabled-by-default-devtools.timeline', 'blink.user_timing'],
  });
  await Promise.all([player.page.evaluate(markOpening, [view, OPENED] as const), open()]);
  const trace = await browser?.stopTracing();
  const { traceEvents } = JSON.parse(String(trace)) as { traceEvents: TraceEvent[] };
  return workOf(traceEvents);
}

/** Runs in the page. */
async function markOpening([view, mark]: readonly [string, string]): Promise<void> {
  const { assets, screen, UIManager, ViewModule } = globalThis.game;
  const nextFrame = () => new Promise(requestAnimationFrame);
  do {
    await nextFrame();
  } while (
    !UIManager.instance.getView(ViewModule[view as 'MAIN_VIEW'])?.isRunning ||
    assets.isLoading ||
    !screen.isComplete
  );
  await nextFrame();
  performance.mark(mark);
}

function workOf(events: readonly TraceEvent[]): Work {
  const end = events.find(({ name }) => name === OPENED)?.ts ?? Number.POSITIVE_INFINITY;
  const threads = events.filter(({ args }) => args.name === 'CrRendererMain');
  const pieces = events
    .filter(({ name, ts, pid, tid }) => {
      const isMain = threads.some((thread) => thread.pid === pid && thread.tid === tid);
      return name === 'RunTask' && ts < end && isMain;
    })
    .map(({ tdur = 0 }) => (tdur / 1000) * SLOWER);
  // Ordinary frames pass meanwhile, the more the busier the machine is: only what takes longer counts.
  const frame = medianOf(pieces.filter((piece) => piece > SLOWER));
  const extra = pieces.map((piece) => Math.max(0, piece - frame));
  return {
    total: extra.reduce((sum, piece) => sum + piece, 0),
    longest: Math.max(0, ...pieces),
  };
}

function medianOf(numbers: readonly number[]): number {
  return [...numbers].sort((a, b) => a - b)[numbers.length >> 1] ?? 0;
}

function describe(what: string, { total, longest }: Work, limit: number): string {
  return (
    `${mark(total, limit)} ${what}: ${total.toFixed(0)} ms (at most ${limit}); ` +
    `${mark(longest, STRETCH)} at a stretch ${longest.toFixed(0)} ms (at most ${STRETCH})`
  );
}

function mark(measured: number, limit: number): string {
  return measured <= limit ? 'ok  ' : 'SLOW';
}
