import type { Stop } from '@test/tour/Stop';
import type { Dice } from '../../practice/battle/Dice';
import { builtPage } from '../../practice/page';
import type { Walker } from './Walker';

/** So many files come until the player has seen his city and a first screen. */
const MOST_FILES = 400;

/** One of the files on the way to a screen gets lost once. The player has nothing on his device yet. */
export async function withholdFile(walker: Walker, stop: Stop, dice: Dice): Promise<void> {
  const { show } = builtPage;
  let left = Math.floor(dice.between(0, MOST_FILES));
  let file = '';
  let since = 0;
  builtPage.show = (request, response) => {
    const { url = '/' } = request;
    // Without the page itself there is nothing that could ask again.
    if (url === '/' || left-- !== 0) {
      show(request, response);
      return;
    }
    file = url;
    since = Date.now();
  };
  const browser = await walker.page.context().newCDPSession(walker.page);
  await browser.send('Network.clearBrowserCache');
  await walker.turnPage();
  // The screen counts when the file was lost on the way there.
  const arrival = file ? Date.now() : undefined;
  await walker.visit(stop).catch(() => walker.visit(stop));
  builtPage.show = show;
  if (file) await walker.tellReturn(`without ${file}`, (arrival ?? Date.now()) - since);
}
