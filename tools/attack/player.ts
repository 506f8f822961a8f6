// Plays rounds of an attack, each on one feature; started by main.ts.
import { Dice } from '../../practice/battle/Dice';
import { attacks } from './attacks';
import { chooseWalks } from './chooseWalks';
import { tell } from './notes';
import { Walker } from './Walker';

const [attack, text, seed] = process.argv.slice(2);

process.env.PRACTICE_ACTIVITIES = 'all';
// The tables' time is nearly stopped, so that changes by time are not taken for faults.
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
    // The player may have signed out before, so the round is repeated with another one.
    await play(round).catch(() => rest().then(() => play(round)));
  } catch (error) {
    const [line] = String(error).split('\n');
    tell({ about: 'fault', fault: `not attacked: ${line}`, example: `--from ${round}, ${place}` });
    await rest();
  }
  tell({ about: 'end of round' });
});
