import { BrowserPlayer } from '@test/BrowserPlayer';
import { findChromium } from '@test/chromium';
import { startPractice } from '../../practice/startPractice';
import { phoneWork, slowDown } from './phoneWork';

/** Limits up to the city, in milliseconds and megabytes. */
const [TIME, TRANSFER] = [3000, 5];
/** Number of tries; the best one counts, as other programs can only slow the phone down. */
const TRIES = 3;

/** Costs of the way from the open page to the main city. */
interface Way {
  /** Milliseconds until the page shows a button, and from the start button to the city. */
  page: number;
  city: number;
  megabytes: number;
  requests: number;
}

/** Measures the way from the open page to the main city on a slow phone with the built client. */
export async function bench(): Promise<string[]> {
  if (!findChromium()) {
    return ['skipped: there is no Chromium on the PATH or in the setting CHROMIUM'];
  }
  const ways: Way[] = [];
  for (let time = 0; time < TRIES; time++) ways.push(await goToCity());
  const least = (kind: keyof Way) => Math.min(...ways.map((way) => way[kind]));
  const [page, city] = [least('page'), least('city')];
  return [
    `a phone works ${(page + city).toFixed(0)} ms up to the city (at most ${TIME}): ${page.toFixed(0)} until the page can be tapped, ${city.toFixed(0)} after the start button`,
    `${least('megabytes').toFixed(2)} MB come up to then (at most ${TRANSFER}), in ${least('requests')} requests`,
  ];
}

async function goToCity(): Promise<Way> {
  const practice = await startPractice();
  const player = await BrowserPlayer.open('about:blank');
  try {
    await slowDown(player);
    let [bytes, requests] = [0, 0];
    const session = await player.page.context().newCDPSession(player.page);
    const sounds = new Set<string>();
    session.on('Network.requestWillBeSent', ({ requestId, request }) => {
      if (request.url.includes('/sound/')) sounds.add(requestId);
    });
    session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      // Music is not counted, as it is loaded after the pictures.
      if (encodedDataLength === 0 || sounds.has(requestId)) return;
      bytes += encodedDataLength;
      requests++;
    });
    await session.send('Network.enable');
    const page = await phoneWork(player, async () => {
      await player.page.goto(practice.address);
      await player.see('NOTICE_UI');
    });
    await player.logIn('old');
    const city = await phoneWork(player, async () => {
      await player.tap('MAIN_VIEW', 'start');
      await player.see('MENU_VIEW');
    });
    return { page: page.total, city: city.total, megabytes: bytes / 2 ** 20, requests };
  } finally {
    await player.leave();
    await practice.close();
  }
}
