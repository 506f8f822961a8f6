import { findChromium } from '@test/chromium';
import { chromium, type Page } from 'playwright-core';
import { createServer } from 'vite';

/** Measures on a page of the client, which runs from its sources in a headless browser. */
export async function inPage(
  path: string,
  measure: (page: Page) => Promise<string[]>,
): Promise<string[]> {
  const executablePath = findChromium();
  if (!executablePath) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const server = await createServer({
    server: { port: 0, hmr: false },
    // With a shared cache, a build at the same time would reload the page.
    cacheDir: 'node_modules/.vite/bench',
    logLevel: 'error',
  });
  await server.listen();
  const browser = await chromium.launch({ executablePath });
  try {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    page.on('pageerror', (error) => console.error(error));
    await page.goto(`${server.resolvedUrls?.local[0]}${path}`);
    return await measure(page);
  } finally {
    await browser.close();
    await server.close();
  }
}

/** Measures on the stage for single screens, where a script of this folder gives the window its functions. */
export function onStage(
  script: string,
  measure: (page: Page) => Promise<string[]>,
): Promise<string[]> {
  return inPage('dev.html', async (page) => {
    await page.waitForFunction(() => 'game' in window);
    await page.evaluate(`import('/tools/bench/${script}').then(() => {})`);
    return measure(page);
  });
}
