// Plays some rounds of an attack; main.ts starts it.
import { nameOf } from '@test/tour/visit';
import { Dice } from '../../practice/battle/Dice';
import { changeGoods } from './changeGoods';
import { chooseStops, isRandom } from './chooseStops';
import { cutLink } from './cutLink';
import { tell } from './notes';
import { tapTwice } from './tapTwice';
import { Walker } from './Walker';
import { withholdFile } from './withholdFile';

const [attack, text, ...numbers] = process.argv.slice(2);
const [seed, first, last] = numbers.map(Number);

process.env.PRACTICE_ACTIVITIES = 'all';
// What changes by itself is no fault: the tables' time stands nearly still.
process.env.PRACTICE_SPEED = '0.001';
for (const way of ['log', 'warn', 'error', 'debug'] as const) console[way] = () => {};

const { stops, chosen } = await chooseStops(text);
let walker: Walker | undefined;
for (let round = first; round < last; round++) {
  tell({ about: 'round', round });
  const dice = new Dice(seed * 100_000 + round);
  Math.random = () => dice.next();
  const stop = isRandom(attack) ? dice.choose(chosen) : chosen[round];
  try {
    walker ??= await Walker.send(stops);
    walker.task = `--from ${round}, ${nameOf(stop)}`;
    if (attack === 'taps') await tapTwice(walker, stop);
    else if (attack === 'goods') await changeGoods(walker, stop);
    else if (attack === 'files') await withholdFile(walker, stop, dice);
    else await cutLink(walker, stop, dice);
  } catch (error) {
    const [line] = String(error).split('\n');
    tell({ about: 'fault', fault: `not attacked: ${line}`, example: `${round}, ${nameOf(stop)}` });
    await walker?.leave();
    walker = undefined;
  }
}
await walker?.leave();
process.exit();
