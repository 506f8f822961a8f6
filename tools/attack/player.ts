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

process.on('disconnect', () => process.exit());
process.on('message', async (round: number) => {
  const { place, stops } = chosen[round % chosen.length];
  const dice = new Dice(Number(seed) * 100_000 + round);
  Math.random = () => dice.next();
  tell({ about: 'round', feature: place });
  try {
    walker ??= await Walker.send(all);
    walker.round = round;
    await attacks[attack](walker, stops, dice);
  } catch (error) {
    const [line] = String(error).split('\n');
    tell({ about: 'fault', fault: `not attacked: ${line}`, example: `--from ${round}, ${place}` });
    await walker?.leave();
    walker = undefined;
  }
  tell({ about: 'end of round' });
});
