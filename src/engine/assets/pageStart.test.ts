/*
 * Runs the start script of a built page against faked browser globals, and checks that the program
 * starts only after a lost request for one of its scripts has been repeated.
 */
import { expect, test, vi } from 'vitest';
import { fetchScriptsFirst } from './pageStart';

test('a built page runs its program once all scripts are there, also one that got lost at first', async () => {
  const tags = `
    <script type="module" crossorigin src="./program.js"></script>
    <link rel="modulepreload" crossorigin href="./part.js">`;
  const page = fetchScriptsFirst(`<head>${tags}</head>`, ['program.js', 'part.js']);
  const [start = '', ...others] = page.match(/<script.*?<\/script>|<link/gs) ?? [];
  expect(others).toEqual([]);

  vi.useFakeTimers();
  const asked: string[] = [];
  const run = vi.fn();
  vi.stubGlobal('run', run);
  vi.stubGlobal('fetch', (address: string) => {
    asked.push(address);
    // The second request, for part.js, never settles; the third one, its repetition, is answered.
    return asked.length === 2 ? new Promise(() => {}) : Promise.resolve(new Response(''));
  });
  vi.stubGlobal('history', { state: null, replaceState() {} });
  vi.stubGlobal('document', {
    createElement: () => ({}),
    head: { append() {} },
    querySelector: () => ({}),
  });
  // The test replaces `import`, which cannot load a text here.
  const code = start.replace(/<\/?script.*?>/g, '').replace('import(', 'run(');
  new Function(code)();
  // After 4.9 seconds nothing is repeated yet and nothing runs; by 5.1 the lost script alone is
  // asked for again, and the program starts.
  await vi.advanceTimersByTimeAsync(4900);
  expect([asked, run.mock.calls]).toEqual([['./program.js', './part.js'], []]);
  await vi.advanceTimersByTimeAsync(200);
  expect(asked.slice(2)).toEqual(['./part.js']);
  expect(run.mock.calls).toEqual([['./program.js']]);
});
