import type { Stop } from '@test/tour/Stop';
import { screenOf } from '@test/tour/visit';
import type { Facts } from './eyes';
import type { Walker } from './Walker';

/** News that come and go by themselves, other lords' doings, and what only this device knows. */
const FLEETING = new RegExp(
  [
    /^role\.(chatMgr|patFace|tipSetting|confidant\._greeting|assistant|mail|crossBattle|currentInstanceId)\b/,
    /^role\.(campaign\._curPassNpcAry|appoint\.weaponLogs|challenge\._cups|sacrifice\._countryRankMap)\b/,
    /\._(text|name)$/,
  ]
    .map(({ source }) => source)
    .join('|'),
);

/** Compares what a player knows with what the same server tells a new page. */
export async function compareKnowledge(walker: Walker, stop: Stop): Promise<void> {
  const { player, page, ignorance } = walker;
  const knowledge = () => page.evaluate(() => globalThis.eyes.knowledge());
  await player.settle();
  const held = await knowledge();
  await walker.turnPage();
  await walker.visit(stop);
  const told = await knowledge();
  const isTold = (place: string) => told[place] !== ignorance[place] && !FLEETING.test(place);
  const known = Object.entries(held).filter(([place]) => isTold(place));
  complain(walker, 'stale', Object.fromEntries(known), told);
}

/** Compares what a screen shows with what it shows when it is opened again. */
export async function compareTexts(walker: Walker, stop: Stop): Promise<void> {
  const { player, page } = walker;
  const texts = () => page.evaluate((name) => globalThis.eyes.texts(name), screenOf(stop));
  await player.settle();
  const shown = await texts();
  await player.goHome();
  await walker.visit(stop);
  complain(walker, 'old text', shown, await texts());
}

/** What only one of them has was asked for by chance. */
function complain(walker: Walker, fault: string, held: Facts, told: Facts): void {
  for (const [place, value] of Object.entries(held)) {
    if (place in told && !Object.is(told[place], value)) {
      const example = `${value}, not ${told[place]} after ${walker.ledger.deeds}`;
      walker.complain(`${fault}: ${place.replace(/\d+/g, '#')}`, example);
    }
  }
}
