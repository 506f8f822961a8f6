import type { Stop } from '@test/tour/Stop';
import { nameOf } from '@test/tour/visit';
import type { Dice } from '../../practice/battle/Dice';
import { compareKnowledge } from './compare';
import { tell } from './notes';
import type { Walker } from './Walker';

/** What takes the player's answers away. After a cut the server or the whole network may be gone for a while. */
const WAYS = ['link cut', 'answer lost', 'server away', 'network away', 'page anew'] as const;

/** Milliseconds that the server takes. */
const ANSWER_TIMES = [0, 40, 150, 400];

// Milliseconds
const LONGEST_PLAY = 5000;
const LONGEST_ABSENCE = 9000;
const LONGEST_PAUSE = 400;
/** ... within which everybody should be back. */
const LONGEST = 15_000;

/** So often he is cut off before it is looked what he knows: a page takes longer to load than he to come back. */
const CUTS = 5;

/** Lets the player tap about on screens until he is cut off, and looks how he comes back and what he knows at last. */
export async function cutLink(walker: Walker, stops: readonly Stop[], dice: Dice): Promise<void> {
  const chosen = Array.from({ length: CUTS }, () => dice.choose(stops));
  await walker.attackEach(chosen, async (stop) => {
    const way = dice.choose(WAYS);
    await walker.visit(stop);
    await playUntilCut(walker, way, dice);
    tell({ about: 'target', target: nameOf(stop) });
    const time = await walker.findBack();
    await walker.tellReturn(way, time, LONGEST);
    if (time === undefined) await walker.begin();
  });
  await walker.attackEach(chosen.slice(-1), (stop) => compareKnowledge(walker, stop));
}

/** Afterwards everything is there again. */
async function playUntilCut(walker: Walker, way: (typeof WAYS)[number], dice: Dice): Promise<void> {
  const { wire, ledger, page } = walker;
  const network = page.context();
  wire.answerTime = dice.choose(ANSWER_TIMES);
  ledger.open();
  const hasLost = new Promise<void>((resolve) => {
    ledger.onDeed = way === 'answer lost' ? resolve : null;
  });
  const play = walker.tapAbout(dice, LONGEST_PAUSE);
  await Promise.race([hasLost, page.waitForTimeout(dice.between(0, LONGEST_PLAY))]);
  ledger.onDeed = null;

  wire.isServerAway = way === 'server away';
  await network.setOffline(way === 'network away');
  wire.cut();
  play.end();
  if (way === 'page anew') await page.reload();
  if (way.endsWith('away')) await page.waitForTimeout(dice.between(0, LONGEST_ABSENCE));
  wire.isServerAway = false;
  await network.setOffline(false);
  wire.answerTime = 0;
  await play.ended;
}
