// Keeps a picture of a page: npx tsx tools/screenshot.ts ADDRESS FILE [seconds to wait] [width] [height]

import { findChromium } from '@test/chromium';
import { chromium } from 'playwright-core';

const [address, path, seconds = '2', width = '1280', height = '720'] = process.argv.slice(2);
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: Number(width), height: Number(height) } });
page.on('pageerror', (error) => console.error(error));
page.on('console', (message) => {
  if (message.type() === 'error' || message.type() === 'warning') {
    console.log(message.text());
  }
});
await page.goto(address);
await page.waitForTimeout(Number(seconds) * 1000);
await page.screenshot({ path });
await browser.close();
