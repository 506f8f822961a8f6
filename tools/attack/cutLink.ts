import type { Stop } from '@test/tour/Stop';
import type { Dice } from '../../practice/battle/Dice';
import { compareKnowledge } from './compare';
import { tell } from './notes';
import type { Walker } from './Walker';

/**
 * Ways in which the player's answers are lost. After a cut the server or the whole network may be
 * unreachable for a while.
 */
const WAYS = ['link cut', 'answer lost', 'server away', 'network away', 'page anew'] as const;

/** Possible delays of the server in milliseconds. */
const ANSWER_TIMES = [0, 40, 150, 400];

// Milliseconds
const LONGEST_PLAY = 5000;
const LONGEST_ABSENCE = 9000;
const LONGEST_PAUSE = 400;
/** Longest allowed time for a return. */
const LONGEST = 15_000;

/** Number of cuts before a comparison, since loading a page takes longer than a return. */
const CUTS = 5;

/**
 * Taps about on a screen until the link is cut, several times, and then compares what the client
 * knows.
 */
export const cutLink = (walker: Walker, stops: readonly Stop[], dice: Dice): Promise<void> =>
  walker.attackEach([dice.choose(stops)], async (stop) => {
    await walker.visit(stop);
    walker.ledger.turn();
    for (let cut = 0; cut < CUTS; cut++) {
      const way = dice.choose(WAYS);
      await playUntilCut(walker, way, dice);
      const time = await walker.findBack();
      await walker.tellReturn(way, time, LONGEST);
      if (time === undefined) {
        await walker.begin();
        return;
      }
    }
    await compareKnowledge(walker, stop);
  });

/** Plays until the link is cut; afterwards everything is restored. */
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

  tell({ about: 'target', target: (await walker.views()).at(-1) ?? '' });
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
