// Takes answers and files away from players of the built client, taps twice, and prints on one page what they lose by it.
// Without a name all attacks follow one another and end by themselves; needs a build, as `npm run attack` makes it:
// npx tsx tools/attack/main.ts [cuts | files | taps | goods] [--only arena] [--from 17] [--rounds 100] [--seed 1]
//   [--players 3] [--minutes 480]
// Each round attacks the next feature; Ctrl+C ends early and prints the page.
import { parseArgs } from 'node:util';
import { chooseWalks } from './chooseWalks';
import { Report } from './Report';
import { runAttack } from './runAttack';

/** Links and files get lost anywhere; the other attacks go to each screen once. */
const ROUNDS: Readonly<Record<string, number>> = { cuts: 100, files: 100 };

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    rounds: { type: 'string' },
    only: { type: 'string', default: '' },
    seed: { type: 'string', default: '1' },
    from: { type: 'string', default: '0' },
    players: { type: 'string', default: '3' },
    minutes: { type: 'string', default: '480' },
  },
});
const { only, seed } = values;
const [from, players, minutes] = [values.from, values.players, values.minutes].map(Number);
const attacks = positionals.length > 0 ? positionals : ['cuts', 'files', 'goods', 'taps'];
const deadline = Date.now() + minutes * 60_000;
const { chosen } = await chooseWalks(only);

const reports = attacks.map((attack) => new Report(attack));
const print = () => {
  for (const report of reports) report.print();
};
process.on('SIGINT', () => {
  print();
  process.exit();
});
for (const [index, attack] of attacks.entries()) {
  const rounds = Number(values.rounds ?? ROUNDS[attack] ?? chosen.length - from);
  const orders = { attack, only, seed, from, end: from + rounds, players, deadline };
  await runAttack(orders, (note) => reports[index].take(note));
}
print();
