import type { BrowserPlayer } from '@test/BrowserPlayer';

/** The processor of a common phone is so much slower than this one. */
const SLOWER = 4;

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

/** Milliseconds that a phone works on something, and on the longest piece of it, during which nothing moves. */
export interface Work {
  readonly total: number;
  readonly longest: number;
}

const [BEGUN, DONE] = ['begun', 'done'];
/** Ordinary frames that are looked at before and after. */
const FRAMES = 8;

/** From now on, what shares out its work by the clock finds as little time in a frame as on the phone. */
export function slowDown({ page }: BrowserPlayer): Promise<unknown> {
  return page.addInitScript((factor) => {
    const now = performance.now.bind(performance);
    performance.now = () => now() * factor;
  }, SLOWER);
}

/**
 * What a phone has to do for something, besides its ordinary frames: its main thread, and beside that the decoding of
 * pictures, of which the largest takes longest. Only the time counts in which a thread was really at work, whatever else
 * this machine does.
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

/** Runs in the page. */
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
  // Frames pass meanwhile, the more the busier the machine is: only what takes much longer counts.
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
