import { BrowserPlayer } from '@test/BrowserPlayer';
import { findChromium } from '@test/chromium';
import { findWalks } from '@test/tour/findWalks';
import type { Stop, Visitor } from '@test/tour/Stop';
import { approach, enter, nameOf, screenOf } from '@test/tour/visit';
import type { CDPSession } from 'playwright-core';
import { type Practice, startPractice } from '../../practice/startPractice';

/** A common phone: its processor is so much slower than this one, and it has so many pixels a point. */
const SLOWER = 4;
const DENSITY = 2;

/** The account whose gates are all open. */
const ACCOUNT = 'old';

/** Milliseconds on that phone, and megabytes, that a player still finds quick. */
const CITY = 3000;
const FIRST = 400;
const AGAIN = 150;
const STRETCH = 100;
const TRANSFER = 6;

/** How often something is measured that seems slow. */
const TRIES = 3;

/** Keeps the browser from copying each picture for want of a graphics card: no phone does. */
const WITH_CARD = ['--use-angle=swiftshader', '--ignore-gpu-blocklist'];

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

/** How long the phone works on something until it stands, and on the longest piece, during which nothing moves. */
interface Work {
  total: number;
  longest: number;
}

interface Measured extends Work {
  limit: number;
  stop?: Stop;
}

/**
 * How long a player with a slow phone waits for the city and its windows; names of windows or tabs behind `windows`
 * measure only those. Only the time counts in which the page's main thread was at work. Since the others on a busy
 * machine slow even that, what seems slow is measured again.
 */
export async function bench(): Promise<string[]> {
  if (!findChromium()) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const stops = (await findWalks()).flatMap((walk) => walk.stops);
  const named = stops.filter((stop) => process.argv.includes(nameOf(stop)));
  const best = new Map<string, Measured>();
  // Otherwise the windows of activities that are not on would never open.
  process.env.PRACTICE_ACTIVITIES = 'all';
  const practice = await startPractice();
  try {
    const megabytes = await play(practice, named.length > 0 ? named : stops, stops, best);
    for (let again = 1; again < TRIES && [...best.values()].some(isSlow); again++) {
      const slow = [...best.values()].filter(isSlow).map(({ stop }) => stop);
      const left = stops.filter((stop) => slow.includes(stop));
      await play(practice, left, stops, best);
    }
    return [
      `${mark(megabytes, TRANSFER)} transferred up to the city: ${megabytes.toFixed(1)} MB (at most ${TRANSFER})`,
      ...[...best].map(([what, measured]) => describe(what, measured)),
    ];
  } finally {
    await practice.close();
  }
}

/** Enters the city and opens some screens, each twice. Gives the megabytes that came up to the city. */
async function play(
  { address, game }: Practice,
  chosen: readonly Stop[],
  stops: readonly Stop[],
  best: Map<string, Measured>,
): Promise<number> {
  const player = await BrowserPlayer.open('about:blank', 1280, 720, DENSITY, WITH_CARD);
  const [{ player: lord }] = game.accounts.find(ACCOUNT)!.seats;
  const visitor: Visitor = { player, lord, trail: [] };
  const measure = async (
    what: string,
    limit: number,
    view: string,
    open: () => Promise<void>,
    stop?: Stop,
  ) => {
    const { total, longest } = await watch(player, view, open);
    const former = best.get(what) ?? { total, longest };
    best.set(what, {
      total: Math.min(total, former.total),
      longest: Math.min(longest, former.longest),
      limit,
      stop,
    });
  };
  try {
    await player.page.addInitScript(slowDown, SLOWER);
    const megabytes = await countTransfer(await player.page.context().newCDPSession(player.page));
    await player.page.goto(address);
    await player.logIn(ACCOUNT);
    const start = () => player.tap('MAIN_VIEW', 'start');
    await measure('from the start button to the city', CITY, 'MENU_VIEW', start);
    const transferred = megabytes();
    for (const stop of chosen) {
      for (const [time, limit] of [
        ['the first time', FIRST],
        ['again', AGAIN],
      ] as const) {
        await approach(visitor, stop, stops);
        const open = () => enter(player, stop);
        await measure(`${nameOf(stop)}, ${time}`, limit, screenOf(stop), open, stop);
        await player.settle();
        await player.goHome();
      }
    }
    return transferred;
  } finally {
    await player.leave();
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

const [ASKED, OPENED, DONE] = ['asked', 'opened', 'done'];
/** Ordinary frames that are looked at before and after a screen opens. */
const FRAMES = 15;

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
  await player.page.evaluate(markRest, [FRAMES, ASKED] as const);
  await Promise.all([player.page.evaluate(markOpening, [view, OPENED] as const), open()]);
  await player.page.evaluate(markRest, [FRAMES, DONE] as const);
  const trace = await browser?.stopTracing();
  const { traceEvents } = JSON.parse(String(trace)) as { traceEvents: TraceEvent[] };
  return workOf(traceEvents);
}

/** Runs in the page. What shares out its work by the clock finds as little time in a frame as on the phone. */
function slowDown(factor: number): void {
  const now = performance.now.bind(performance);
  performance.now = () => now() * factor;
}

/** Runs in the page. */
async function markRest([frames, mark]: readonly [number, string]): Promise<void> {
  for (let frame = 0; frame < frames; frame++) {
    await new Promise(requestAnimationFrame);
  }
  performance.mark(mark);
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
  const timeOf = (mark: string) => events.find(({ name }) => name === mark)?.ts ?? Number.NaN;
  const [asked, opened] = [timeOf(ASKED), timeOf(OPENED)];
  const threads = events.filter(({ args }) => args.name === 'CrRendererMain');
  const tasks = events.filter(
    ({ name, pid, tid }) =>
      name === 'RunTask' && threads.some((thread) => thread.pid === pid && thread.tid === tid),
  );
  const onPhone = ({ tdur = 0 }: TraceEvent) => (tdur / 1000) * SLOWER;
  const pieces = tasks.filter(({ ts }) => ts >= asked && ts < opened).map(onPhone);
  // Frames of the screen below and of the new one pass meanwhile, the more the busier the machine is:
  // only what takes longer counts.
  const [before, after] = [
    tasks.filter(({ ts }) => ts < asked),
    tasks.filter(({ ts }) => ts >= opened),
  ].map((rest) => medianOf(rest.map(onPhone).filter((piece) => piece > SLOWER)));
  const frame = Math.max(before, after);
  const extra = pieces.map((piece) => Math.max(0, piece - frame));
  return {
    total: extra.reduce((sum, piece) => sum + piece, 0),
    longest: Math.max(0, ...pieces),
  };
}

function medianOf(numbers: readonly number[]): number {
  return [...numbers].sort((a, b) => a - b)[numbers.length >> 1] ?? 0;
}

function isSlow({ total, longest, limit }: Measured): boolean {
  return total > limit || longest > STRETCH;
}

function describe(what: string, { total, longest, limit }: Measured): string {
  return (
    `${mark(total, limit)} ${what}: ${total.toFixed(0)} ms (at most ${limit}); ` +
    `${mark(longest, STRETCH)} at a stretch ${longest.toFixed(0)} ms (at most ${STRETCH})`
  );
}

function mark(measured: number, limit: number): string {
  return measured <= limit ? 'ok  ' : 'SLOW';
}
