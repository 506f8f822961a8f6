import type { Stop } from '@test/tour/Stop';
import { screenOf } from '@test/tour/visit';
import type { Facts } from './eyes';
import type { Walker } from './Walker';

/** News that come and go by themselves, other lords' doings, and what the player has chosen on this device or asks for bit by bit. */
const FLEETING = new RegExp(
  [
    /^role\.(material\.resource\.2|crops\.cropsIdNameAry|hunting\._allAnimalIds)\b/,
    /^role\.(charInfo|equipment\._isInOrder|knightTower\._(isFirstInConnect|teamInfoMap))\b/,
    /^role\.(chatMgr|patFace|tipSetting|confidant\._greeting|assistant|mail|crossBattle|currentInstanceId)\b/,
    /^role\.(campaign\._curPassNpcAry|appoint\.weaponLogs|challenge\._cups|sacrifice\._countryRankMap)\b/,
    /^role\.(general\.switchGeneralId|child\.curChildPos|ancientCity\.curCityId|formation\.selectId)\b/,
    /^role\.(tavern\._npcInfoMap\..*talkDesc|activity\.sevenStarBox\._told)$/,
    /^role\.(confidant\._npcInfoMap\..*dearExp|legion\.legionDetailInfo\.(member|sign_in)_num)$/,
    /^role\.(world\._areas|newWorld\.marches|knightTower\._(countedFrom|teamNumInfo)|ancientCity\.(treasure|found|sceneData))\b/,
    /\._(text|name)$/,
  ]
    .map(({ source }) => source)
    .join('|'),
);

/** Readings after which a player has heard all that he will hear. */
const MOST_READINGS = 40;

/** Compares what a player knows with what the same server tells a new page. */
export async function compareKnowledge(walker: Walker, stop: Stop): Promise<void> {
  const { ledger, ignorance } = walker;
  const { deeds } = ledger;
  const held = await learn(walker);
  await walker.turnPage();
  const toldAtOnce = await learn(walker);
  // Some ways are open once a day, and some cost something.
  await walker.visit(stop).catch(() => {});
  const told = await learn(walker);
  const known = Object.entries(held).filter(([place, value]) => {
    // Without a deed no news can be lost, so he has not asked yet.
    const isUnasked = !value && deeds.length === 0;
    const isFormer = value === toldAtOnce[place];
    return told[place] !== ignorance[place] && !FLEETING.test(place) && !isUnasked && !isFormer;
  });
  complain(walker, 'stale', Object.fromEntries(known), told, deeds);
}

/**
 * Compares the numbers on a screen with what it shows when it is opened again. Of all goods there are so many more by
 * now; other numbers may be luck.
 */
export async function compareNumbers(walker: Walker, stop: Stop, gain: number): Promise<void> {
  const { player, page } = walker;
  const numbers = () => page.evaluate((name) => globalThis.eyes.numbers(name), screenOf(stop));
  await player.settle();
  const shown = await numbers();
  await player.goHome();
  // The city's bars glide in.
  await player.settle();
  await walker.visit(stop);
  const told = await numbers();
  const old = Object.entries(shown).filter(([place, text]) => {
    const [before, after] = [text, told[place]].map(readNumbers);
    return after.some((number, index) => number - before[index] === gain);
  });
  complain(walker, 'old number', Object.fromEntries(old), told);
}

const readNumbers = (text: Facts[string] = ''): number[] =>
  (String(text).replaceAll(',', '').match(/\d+/g) ?? []).map(Number);

/** What the player knows as soon as nothing is added any more: some things are asked for bit by bit. */
async function learn({ player, page }: Walker): Promise<Facts> {
  let facts: Facts = {};
  let isComplete = false;
  for (let reading = 0; !isComplete && reading < MOST_READINGS; reading++) {
    const former = JSON.stringify(facts);
    await player.settle();
    facts = await page.evaluate(() => globalThis.eyes.knowledge());
    isComplete = JSON.stringify(facts) === former;
  }
  return facts;
}

/** One example for each kind. What only one of them has was asked for by chance. */
function complain(
  walker: Walker,
  fault: string,
  held: Facts,
  told: Facts,
  deeds: readonly string[] = [],
): void {
  const examples = new Map<string, string>();
  for (const [place, value] of Object.entries(held)) {
    if (place in told && !Object.is(told[place], value)) {
      examples.set(place.replace(/\d+/g, '#'), `${value}, not ${told[place]} after ${deeds}`);
    }
  }
  for (const [place, example] of examples) walker.complain(`${fault}: ${place}`, example);
}
