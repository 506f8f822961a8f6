import type { Stop } from '@test/tour/Stop';
import { screenOf } from '@test/tour/visit';
import type { Facts } from './eyes';
import type { Walker } from './Walker';

/** News that come and go by themselves, and what only this device knows. */
const FLEETING = /^role\.(chatMgr|patFace|tipSetting|assistant)\b/;

/** Compares what a player knows and sees with what the same server tells a new page. */
export async function compare(walker: Walker, stop: Stop): Promise<void> {
  const { player, page, ignorance } = walker;
  await player.settle();
  const texts = () => page.evaluate((name) => globalThis.eyes.texts(name), screenOf(stop));
  const knowledge = () => page.evaluate(() => globalThis.eyes.knowledge());

  const held = await knowledge();
  const shown = await texts();
  await walker.turnPage();
  await walker.visit(stop);
  const told = await knowledge();
  const isTold = (place: string) => told[place] !== ignorance[place] && !FLEETING.test(place);
  complain(walker, 'stale', held, told, isTold);
  complain(walker, 'old text', shown, await texts());
}

/** What only one of them knows has been asked for by chance. */
function complain(
  walker: Walker,
  fault: string,
  held: Facts,
  told: Facts,
  counts = (_place: string) => true,
): void {
  for (const [place, value] of Object.entries(held)) {
    if (place in told && !Object.is(told[place], value) && counts(place)) {
      walker.complain(`${fault}: ${place.replace(/\d+/g, '#')}`, `${value}, not ${told[place]}`);
    }
  }
}
