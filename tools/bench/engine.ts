import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { findChromium } from '../../test/chromium';

/** Runs the engine's bench in a headless browser. */
export async function bench(): Promise<string[]> {
  const executablePath = findChromium();
  if (!executablePath) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const server = await createServer({ server: { port: 5390 }, logLevel: 'error' });
  await server.listen();
  const browser = await chromium.launch({ executablePath });
  try {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    page.on('pageerror', (error) => console.error(error));
    await page.goto('http://localhost:5390/tools/bench/engine.html');
    await page.waitForFunction(() => 'bench' in window);
    return await page.evaluate(() => window.bench());
  } finally {
    await browser.close();
    await server.close();
  }
}
