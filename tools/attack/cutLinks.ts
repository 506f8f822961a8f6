// Cuts the link to the game server at random moments between the page and a played city, and looks whether the
// player always gets back. Needs a build: npx tsx tools/attack/cutLinks.ts [rounds]
import type { WebSocket } from 'ws';
import { startPractice } from '../../practice/startPractice';
import { Score } from './Score';
import { Walker } from './Walker';

const WALKERS = 4;
const rounds = Number(process.argv[2] ?? 200) / WALKERS;

// Milliseconds
const LONGEST_PLAY = 15_000;
const LONGEST_ABSENCE = 9000;

/** After a cut the server may end new links at once for a while, or the whole network may be gone. */
const WAYS = ['cut', 'server away', 'cut', 'network away'] as const;

const score = new Score();

async function attack(name: string): Promise<void> {
  const practice = await startPractice();
  const links = new Set<WebSocket>();
  let isServerAway = false;
  const receive = practice.game.receive.bind(practice.game);
  practice.game.receive = (link, host) => {
    links.add(link);
    if (isServerAway) link.terminate();
    else receive(link, host);
  };

  const walker = await Walker.send(practice, name);
  const network = walker.player.page.context();
  for (let round = 0; round < rounds; round++) {
    const way = WAYS[round % WAYS.length];
    const moment = Math.random() * LONGEST_PLAY;
    await walker.openPage();
    await walker.play(moment);
    isServerAway = way === 'server away';
    await network.setOffline(way === 'network away');
    for (const link of links) link.terminate();
    links.clear();
    await walker.play(way === 'cut' ? 0 : Math.random() * LONGEST_ABSENCE);
    isServerAway = false;
    await network.setOffline(false);
    await score.count(walker, `${way}, ${(moment / 1000).toFixed(1)} s from the page`);
  }
  await walker.player.leave();
  await practice.close();
}

await Promise.all(Array.from({ length: WALKERS }, (_, place) => attack(`walker${place}`)));
score.print();
