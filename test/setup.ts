// Runs before each test file. The files of a worker share one load of the client, and nothing else.
import { format } from 'node:util';
import { createCanvas, Image } from '@napi-rs/canvas';
import { afterAll, afterEach, beforeEach, expect, vi } from 'vitest';
import { WebSocket } from 'ws';

/** The machine's clock stands still: only a test moves it. */
function holdTime(): void {
  if (!vi.isFakeTimers()) {
    vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  }
}
holdTime();
beforeEach(holdTime);

// A machine that does much else may take longer for a file than a player waits.
vi.mock('@/core/manager/helpers/loadPatience', () => ({ LOAD_PATIENCE: 60_000 }));

/** An error in the log fails a test, unless the test takes over `console.error` to look at it. */
const errors: string[] = [];
console.error = (...words) => {
  errors.push(format(...words));
};
afterEach(() => expect(errors.splice(0), 'errors in the log').toEqual([]));

// The next file evaluates the client anew, which takes a moment, where loading it would take seconds.
afterAll(async () => {
  await vi.dynamicImportSettled();
  vi.resetModules();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

// Browser objects that Node.js lacks, for tests of screens.
Object.assign(globalThis, { WebSocket });
const navigator = { userAgent: 'node' };
Object.defineProperty(globalThis, 'navigator', { value: navigator, configurable: true });
const { DOMAdapter } = await import('pixi.js');
const context = createCanvas(1, 1).getContext('2d').constructor;
DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
  getCanvasRenderingContext2D: () => context as never,
  getNavigator: () => ({ ...navigator, gpu: null }),
  getBaseUrl: () => 'http://localhost/',
});

// Pictures are blank, yet as large as their files.
const { assets } = await import('../src/engine/assets/Assets');
const { DiskFolder } = await import('../src/engine/assets/DiskFolder');
assets.folder = new DiskFolder();
