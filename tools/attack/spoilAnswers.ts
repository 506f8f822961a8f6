// Lets answers of the game server come late, get lost or turn into refusals while a player goes from the page to his
// city and plays, and looks whether he always gets back. Needs a build: npx tsx tools/attack/spoilAnswers.ts [rounds]
import { PracticeLink } from '../../practice/link/PracticeLink';
import { startPractice } from '../../practice/startPractice';
import { Score } from './Score';
import { Walker } from './Walker';

const WALKERS = 4;
const rounds = Number(process.argv[2] ?? 60) / WALKERS;

// Milliseconds
const PLAY = 20_000;
const LONGEST_DELAY = 5000;

const WAYS = ['late', 'lost', 'refused'] as const;
/** How many answers in a hundred it hits. */
const SHARE = { late: 10, lost: 3, refused: 20 };
/** Where answers say whether they grant what was asked. */
const VERDICTS = ['result', 'ret', 'res'];

let way: (typeof WAYS)[number] | undefined;
/** When the last answer of each link is due: none overtakes another. */
const dues = new WeakMap<PracticeLink, number>();

const { send } = PracticeLink.prototype;
PracticeLink.prototype.send = function (id, values, ...rest) {
  const isHit = way !== undefined && Math.random() * 100 < SHARE[way];
  if (isHit && way === 'lost') return;
  const verdict = VERDICTS.find((name) => name in values);
  const answer = isHit && way === 'refused' && verdict ? { ...values, [verdict]: 1 } : values;
  const delay = isHit && way === 'late' ? Math.random() * LONGEST_DELAY : 0;
  const due = Math.max(dues.get(this) ?? 0, Date.now() + delay);
  dues.set(this, due);
  setTimeout(() => send.call(this, id, answer, ...rest), due - Date.now());
};

const score = new Score();
const walkers = await Promise.all(
  Array.from({ length: WALKERS }, async (_, place) => {
    const practice = await startPractice();
    return { practice, walker: await Walker.send(practice, `walker${place}`) };
  }),
);
for (let round = 0; round < rounds; round++) {
  way = WAYS[round % WAYS.length];
  await Promise.all(
    walkers.map(async ({ walker }) => {
      await walker.openPage();
      await walker.play(PLAY);
    }),
  );
  const attack = `answers ${way}`;
  way = undefined;
  await Promise.all(walkers.map(({ walker }) => score.count(walker, attack)));
}
for (const { practice, walker } of walkers) {
  await walker.player.leave();
  await practice.close();
}
score.print();
