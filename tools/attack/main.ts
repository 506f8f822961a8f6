// Takes answers and files away from players of the built client, taps twice, and prints on one page what they lose by it.
// Without a name all attacks follow one another and end by themselves; needs a build, as `npm run attack` makes it:
// npx tsx tools/attack/main.ts [cuts | files | taps | goods] [--only arena] [--from 17] [--players 3] [--minutes 480]
//   cuts and files also take [--rounds 500] [--seed 1]
import { parseArgs } from 'node:util';
import { chooseStops, isRandom } from './chooseStops';
import { Report } from './Report';
import { runAttack } from './runAttack';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    rounds: { type: 'string', default: '500' },
    only: { type: 'string', default: '' },
    seed: { type: 'string', default: '1' },
    from: { type: 'string', default: '0' },
    players: { type: 'string', default: '3' },
    minutes: { type: 'string', default: '480' },
  },
});
const { only, seed } = values;
const [from, rounds, players, minutes] = [
  values.from,
  values.rounds,
  values.players,
  values.minutes,
].map(Number);
const attacks = positionals.length > 0 ? positionals : ['cuts', 'files', 'goods', 'taps'];
const deadline = Date.now() + minutes * 60_000;
const { chosen } = await chooseStops(only);

const reports = attacks.map((attack) => new Report(attack));
const print = () => {
  for (const report of reports) report.print();
};
process.on('SIGINT', () => {
  print();
  process.exit();
});
for (const [index, attack] of attacks.entries()) {
  const end = isRandom(attack) ? from + rounds : chosen.length;
  const orders = { attack, only, seed, from, end, players, deadline };
  await runAttack(orders, (note) => reports[index].take(note));
}
print();
