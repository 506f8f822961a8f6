import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { assetFiles } from './src/engine/assets/vitePlugin.ts';
import { LongestFirst } from './test/LongestFirst.ts';
import { TestWorker } from './test/TestWorker.ts';
import { leanFonts } from './tools/leanFonts.ts';
import { scriptGroups } from './tools/scriptGroups.ts';

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig(({ mode }) => ({
  base: './',
  envPrefix: ['VITE_', 'VEXA_'],
  plugins: [assetFiles(), leanFonts()],
  resolve: {
    alias: { '@/': folder('./src/'), '@assets/': folder('./assets/'), '@test/': folder('./test/') },
  },
  oxc: { jsx: { runtime: 'automatic', importSource: '@/engine' } },
  build: {
    // Many an older iPhone stays at iOS 15.
    target: ['es2022', 'safari15'],
    chunkSizeWarningLimit: 2000,
    // The event bus, message tags and the asset cache compare classes and methods by name.
    rolldownOptions: {
      output: { keepNames: true, codeSplitting: { groups: scriptGroups } },
      checks: { pluginTimings: false },
      // What players run keeps its warnings and errors only.
      treeshake: {
        manualPureFunctions: mode === 'release' ? ['console.log', 'console.debug'] : [],
      },
    },
  },
  test: {
    include: ['{src,art,assets,practice,tools,test}/**/*.test.{ts,tsx}'],
    reporters: ['default', './tools/closingLine.ts'],
    setupFiles: ['./test/setup.ts'],
    // All files of a worker share one load of the client; test/setup.ts gives each a fresh state.
    isolate: false,
    pool: { name: 'shared', createPoolWorker: (options) => new TestWorker(options) },
    sequence: { sequencer: LongestFirst },
    // Where the clock stands still in every test.
    fakeTimers: { now: Date.UTC(2024, 4, 15, 4) },
    silent: 'passed-only',
    // Also for a machine that does much else.
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
}));
