// Plays rounds of an attack, each on one feature; main.ts starts it and says which.
import { Dice } from '../../practice/battle/Dice';
import { attacks } from './attacks';
import { chooseWalks } from './chooseWalks';
import { tell } from './notes';
import { Walker } from './Walker';

const [attack, text, seed] = process.argv.slice(2);

process.env.PRACTICE_ACTIVITIES = 'all';
// What changes by itself is no fault: the tables' time stands nearly still.
process.env.PRACTICE_SPEED = '0.001';
for (const way of ['log', 'warn', 'error', 'debug'] as const) console[way] = () => {};

const { all, chosen } = await chooseWalks(text);
let walker: Walker | undefined;

async function play(round: number): Promise<void> {
  const dice = new Dice(Number(seed) * 100_000 + round);
  Math.random = () => dice.next();
  walker ??= await Walker.send(all);
  walker.round = round;
  await attacks[attack](walker, chosen[round % chosen.length].stops, dice);
}

async function rest(): Promise<void> {
  await walker?.leave();
  walker = undefined;
}

process.on('disconnect', () => process.exit());
process.on('message', async (round: number) => {
  const { place } = chosen[round % chosen.length];
  tell({ about: 'round', feature: place });
  try {
    // He may have signed out before, so another one gets a try.
    await play(round).catch(() => rest().then(() => play(round)));
  } catch (error) {
    const [line] = String(error).split('\n');
    tell({ about: 'fault', fault: `not attacked: ${line}`, example: `--from ${round}, ${place}` });
    await rest();
  }
  tell({ about: 'end of round' });
});
