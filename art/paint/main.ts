// Paints the pictures of the game into `assets`: npm run paint [the beginnings of their paths…]
import { existsSync } from 'node:fs';
import { mkdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { dirname } from 'node:path';
import { findChromium } from '@test/chromium';
import { chromium, type Page } from 'playwright-core';
import { createServer } from 'vite';
import type { AtlasFile } from '../../src/engine/assets/AtlasLayout';

const MAX_PAGES = 4;
/** The first page waits until all painters are compiled. */
const START = 120_000;
const names = process.argv.slice(2);

const server = await createServer({
  server: { port: 0, hmr: false, watch: null },
  // The painters need no packages, and others may be busy in the usual cache.
  optimizeDeps: { noDiscovery: true, include: [] },
  cacheDir: 'node_modules/.vite/paint',
  logLevel: 'error',
});
await server.listen();
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const first = await openPage();
  const albums = (await first.evaluate(() => [...window.painter.albumPaths])).filter(isWanted);
  const pages = Math.min(MAX_PAGES, availableParallelism(), albums.length);
  const others = await Promise.all(Array.from({ length: pages - 1 }, openPage));
  await Promise.all([first, ...others].map((page) => paintAll(page, albums)));
} finally {
  await browser.close();
  await server.close();
}

async function openPage(): Promise<Page> {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
  await page.goto(`${server.resolvedUrls?.local[0]}art/paint/page.html`, {
    timeout: START,
  });
  await page.waitForFunction(() => 'painter' in window, null, { timeout: START });
  return page;
}

/** A name may be the beginning of an album's path, or lie in the album. */
function isWanted(album: string): boolean {
  return (
    names.length === 0 ||
    names.some((name) => album.startsWith(name) || name.startsWith(`${album}/`))
  );
}

/** Paints albums from the common list until it is empty. */
async function paintAll(page: Page, albums: string[]): Promise<void> {
  for (let album = albums.shift(); album; album = albums.shift()) {
    try {
      const files = await page.evaluate((path) => window.painter.paint(path), album);
      for (const { path, content } of files) {
        await write(`assets/${path}`, Buffer.from(content, 'base64'));
      }
      await dropSpareFiles(`assets/${album}`);
    } catch (error) {
      console.error(`${album}: ${(error as Error).message}`);
      process.exitCode = 1;
    }
  }
}

/** Writes a file at once, so that other programs never read a part of it. */
async function write(path: string, content: Buffer): Promise<void> {
  await mkdir(dirname(path), { recursive: true });
  await writeFile(`${path}.new`, content);
  await rename(`${path}.new`, path);
  console.log(`${path}  ${(content.length / 1024).toFixed(0)} KB`);
}

/** An atlas that needs fewer pages than before leaves none behind, nor files of pictures that now lie in another. */
async function dropSpareFiles(atlas: string): Promise<void> {
  const { frames } = JSON.parse(await readFile(`${atlas}.atlas.json`, 'utf8')) as AtlasFile;
  const entries = Object.entries(frames);
  const pages = Math.max(0, ...entries.map(([, { frame, page = 1 }]) => (frame ? page : 0)));
  for (const [name, { like }] of entries) {
    if (like) {
      await rm(`${atlas}/${name}.webp`, { force: true });
    }
  }
  const pageFile = (page: number) => (page === 1 ? `${atlas}.webp` : `${atlas}.${page}.webp`);
  for (let page = pages + 1; existsSync(pageFile(page)); page++) {
    await rm(pageFile(page));
  }
}
