import type { BrowserPlayer } from '@test/BrowserPlayer';

/** Factor by which the processor of a common phone is slower than this one. */
const SLOWER = 4;

/**
 * Entry of a browser's trace, with times in microseconds: work, thread names and marks of the page.
 */
interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** Working time of the thread. */
  tdur?: number;
  args: { name?: string };
}

/**
 * Milliseconds of a phone's work, and of its longest piece, during which the screen stands still.
 */
export interface Work {
  readonly total: number;
  readonly longest: number;
}

const [BEGUN, DONE] = ['begun', 'done'];
/** Number of ordinary frames that are measured before and after. */
const FRAMES = 8;

/**
 * Slows the page's clock, so that work that is spread over frames gets as little time as on a
 * phone.
 */
export function slowDown({ page }: BrowserPlayer): Promise<unknown> {
  return page.addInitScript((factor) => {
    const now = performance.now.bind(performance);
    performance.now = () => now() * factor;
  }, SLOWER);
}

/**
 * Work of a phone for an action, without its ordinary frames: that of the main thread, and beside
 * it the decoding of pictures, of which the longest counts. Only the working time of threads
 * counts, so the load of this machine does not matter.
 */
export async function phoneWork(
  { page }: BrowserPlayer,
  act: () => Promise<unknown>,
): Promise<Work> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, {
    categories: ['__metadata', 'disabled-by-default-devtools.timeline', 'blink.user_timing'],
  });
  let trace: Buffer;
  try {
    await page.evaluate(markAfter, [FRAMES, BEGUN] as const);
    await act();
    await page.evaluate(markAfter, [1, DONE] as const);
    await page.evaluate(markAfter, [FRAMES, ''] as const);
  } finally {
    trace = await browser.stopTracing();
  }
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  return workOf(traceEvents);
}

/** Sets a mark after some frames. Runs in the page. */
async function markAfter([frames, mark]: readonly [number, string]): Promise<void> {
  for (let frame = 0; frame < frames; frame++) {
    await new Promise(requestAnimationFrame);
  }
  if (mark) performance.mark(mark);
}

function workOf(events: readonly TraceEvent[]): Work {
  const timeOf = (mark: string) => events.find(({ name }) => name === mark)?.ts ?? Number.NaN;
  const [begun, done] = [timeOf(BEGUN), timeOf(DONE)];
  const threads = events.filter(({ args }) => args.name === 'CrRendererMain');
  const tasks = events.filter(
    ({ name, pid, tid }) =>
      name === 'RunTask' && threads.some((thread) => thread.pid === pid && thread.tid === tid),
  );
  const onPhone = ({ tdur = 0 }: TraceEvent) => (tdur / 1000) * SLOWER;
  const pieces = tasks.filter(({ ts }) => ts >= begun && ts < done).map(onPhone);
  const [before, after] = [
    tasks.filter(({ ts }) => ts < begun),
    tasks.filter(({ ts }) => ts >= done),
  ].map((rest) => medianOf(rest.map(onPhone).filter((piece) => piece > SLOWER)));
  // A busy machine draws more frames meanwhile, so only longer tasks than a frame count.
  const frame = Math.max(before, after);
  const extra = pieces.filter((piece) => piece > 2 * frame).map((piece) => piece - frame);
  const decoding = events.filter(({ name }) => name === 'Decode Image').map(onPhone);
  return {
    total: extra.reduce((sum, piece) => sum + piece, Math.max(0, ...decoding)),
    longest: Math.max(0, ...pieces),
  };
}

function medianOf(numbers: readonly number[]): number {
  return [...numbers].sort((a, b) => a - b)[numbers.length >> 1] ?? 0;
}
