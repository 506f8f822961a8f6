/*
 * Tests how `fetchFile` repeats requests and how `fetchScripts` recovers from a failure. A stubbed
 * `fetch` plays a script of answers, one for each request, while fake timers run through the
 * waits.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fetchFile } from './fetchFile';
import { fetchScripts } from './fetchScripts';

type Answer = (signal: AbortSignal) => Promise<Response>;

const comes: Answer = async () => new Response('file');
/**
 * A status of 500 or more counts as a failure, like a network error.
 */
const breaks: Answer = async () => new Response('', { status: 503 });
const fails: Answer = async () => {
  throw new Error('no network');
};
/**
 * Never answers, and rejects only when aborted, as a real request does.
 */
const hangs: Answer = (signal) =>
  new Promise((_, reject) => {
    signal.addEventListener('abort', reject);
  });

let signals: AbortSignal[];
let answers: Answer[];

beforeEach(() => {
  vi.useFakeTimers();
  signals = [];
  vi.stubGlobal('fetch', (_address: string, { signal }: { signal: AbortSignal }) => {
    signals.push(signal);
    return answers[signals.length - 1](signal);
  });
});
afterEach(() => vi.useRealTimers());

// The seconds follow from the waits: 5 for each request without an answer, 1 after each failure.
test.each([
  ['comes', [comes], 0],
  ['is lost on its way', [hangs, comes], 5],
  ['is lost twice', [hangs, hangs, comes], 10],
  ['fails at first', [fails, breaks, comes], 2],
])('a file that %s is there at last', async (_, script, seconds) => {
  answers = script;
  const file = fetchFile('picture.webp');
  await vi.advanceTimersByTimeAsync(seconds * 1000);
  expect(await (await file).text()).toBe('file');
  // A minute more shows that no timer is left to ask again.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(signals).toHaveLength(script.length);
  expect(signals.at(-1)?.aborted).toBe(false);
});

test('a file that cannot be had is given up', async () => {
  answers = [fails, fails, fails];
  const file = fetchFile('picture.webp').catch((error: Error) => error.message);
  // Three failures with two pauses of one second between them.
  await vi.advanceTimersByTimeAsync(2000);
  expect(await file).toBe('no network');
});

test('scripts that did not come are asked for anew when their screen is opened again', async () => {
  // Outside production `fetchScripts` returns without fetching.
  vi.stubEnv('PROD', true);
  const list = { scripts: ['stable.js'], prefabs: { stable: [0] } };
  answers = [async () => Response.json(list), fails, fails, fails, comes];
  const opening = fetchScripts('stable').catch((error: Error) => error.message);
  await vi.advanceTimersByTimeAsync(2000);
  expect(await opening).toBe('no network');
  await fetchScripts('stable');
  // One for the list, three that failed and one that came; the list is not fetched again.
  expect(signals).toHaveLength(5);
});
