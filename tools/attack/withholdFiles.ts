import type { Stop } from '@test/tour/Stop';
import type { Dice } from '../../practice/battle/Dice';
import { builtPage } from '../../practice/page';
import { tell } from './notes';
import type { Walker } from './Walker';

/** Number of files up to the city, and the smallest number for a new screen. */
const FILES_OF_CITY = 340;
const FILES_OF_SCREEN = 10;
const SCREENS = 3;

/** Longest allowed time until the player can go on, in milliseconds. */
const LONGEST = 20_000;

/**
 * Starts a player with an empty cache. One file is lost on the way to his city, and another one on
 * the way to each of some screens.
 */
export async function withholdFiles(
  walker: Walker,
  stops: readonly Stop[],
  dice: Dice,
): Promise<void> {
  const { page, player } = walker;
  const browser = await page.context().newCDPSession(page);
  await browser.send('Network.clearBrowserCache');
  await loseFile(walker, dice.between(0, FILES_OF_CITY), async () => {
    await page.reload({ waitUntil: 'commit' });
    await walker.reachCity();
  });
  await player.settle();
  const chosen = new Set(Array.from({ length: SCREENS }, () => dice.choose(stops)));
  await walker.attackEach([...chosen], async (stop) => {
    const goOn = await walker.approach(stop);
    await loseFile(walker, dice.between(0, FILES_OF_SCREEN), goOn);
    await player.settle();
  });
}

/** Lets some files pass and loses the next one; nothing happens if there is none. */
async function loseFile(walker: Walker, first: number, go: () => Promise<void>): Promise<void> {
  const { show } = builtPage;
  let left = Math.floor(first);
  let file = '';
  let since = 0;
  builtPage.show = (request, response) => {
    const { url = '/' } = request;
    // The page itself is always delivered, as nothing could repeat its request.
    if (url === '/' || left-- !== 0) {
      show(request, response);
      return;
    }
    file = url;
    since = Date.now();
    tell({ about: 'target', target: file });
  };
  try {
    const isThere = await go().then(
      () => true,
      (error) => {
        if (!file) throw error;
        return false;
      },
    );
    const time = isThere ? Date.now() - since : undefined;
    if (file) await walker.tellReturn(`without ${file}`, time, LONGEST);
  } finally {
    builtPage.show = show;
  }
}
