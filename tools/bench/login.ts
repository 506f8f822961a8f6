import { BrowserPlayer } from '@test/BrowserPlayer';
import { findChromium } from '@test/chromium';
import { startPractice } from '../../practice/startPractice';

/** Measures the way from the open page to the main city, as a player of the built client takes it. */
export async function bench(): Promise<string[]> {
  if (!findChromium()) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const practice = await startPractice();
  const player = await BrowserPlayer.open(practice.address);
  try {
    await player.see('NOTICE_UI');
    const script = await player.page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .filter(({ name }) => name.endsWith('.js'))
        .reduce((sum, entry) => sum + (entry as PerformanceResourceTiming).encodedBodySize, 0),
    );
    await player.logIn('old');
    await enter(player);
    // The next time he is signed in by himself.
    await player.page.reload();
    const time = await enter(player);
    return [
      `script up to the start screen: ${(script / 1024).toFixed(0)} KB (at most 1024)`,
      `from the start button to the main city, with a warm cache, drawn without a graphics card: ${time.toFixed(0)} ms (at most 2000)`,
    ];
  } finally {
    await player.leave();
    await practice.close();
  }
}

async function enter(player: BrowserPlayer): Promise<number> {
  await player.see('MAIN_VIEW');
  const start = performance.now();
  await player.tap('MAIN_VIEW', 'start');
  await player.see('MENU_VIEW');
  return performance.now() - start;
}
