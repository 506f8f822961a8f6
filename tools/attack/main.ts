// Takes answers and files away from players of the built client, and prints what they lose by it. Needs a build:
// npx tsx tools/attack/main.ts [cuts | files] [--rounds 500] [--seed 1] [--from 17] [--only arena] [--players 3]
// npx tsx tools/attack/main.ts (taps | goods) [--from 17] [--only arena] [--players 3]
import { fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { chooseStops, isRandom } from './chooseStops';
import type { Note } from './notes';
import { Report } from './Report';

/** After so many rounds a player rests for good: servers that have ended still fill the memory. */
const ROUNDS_EACH = 12;
/** Milliseconds after which a round will never end. */
const PATIENCE = 600_000;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    rounds: { type: 'string', default: '60' },
    only: { type: 'string', default: '' },
    seed: { type: 'string', default: '1' },
    from: { type: 'string', default: '0' },
    players: { type: 'string', default: '3' },
  },
});
const [attack = 'cuts'] = positionals;
const { chosen } = await chooseStops(values.only);
const report = new Report();

let next = Number(values.from);
const end = isRandom(attack) ? next + Number(values.rounds) : chosen.length;

/** Sends out a player, and gives the round after his last one. */
function play(first: number, last: number): Promise<number> {
  const program = fileURLToPath(new URL('player.ts', import.meta.url));
  const player = fork(program, [attack, values.only, values.seed, first, last].map(String));
  return new Promise((resolve) => {
    let round = first;
    let impatience = setTimeout(() => player.kill(), PATIENCE);
    player.on('message', (note: Note) => {
      report.take(note);
      if (note.about !== 'round') return;
      round = note.round;
      process.stderr.write(`round ${round} of ${end}\n`);
      clearTimeout(impatience);
      impatience = setTimeout(() => player.kill(), PATIENCE);
    });
    player.on('exit', (code) => {
      clearTimeout(impatience);
      if (code === 0) resolve(last);
      else {
        report.take({ about: 'fault', fault: 'never ended', example: `--from ${round}` });
        resolve(round + 1);
      }
    });
  });
}

async function work(): Promise<void> {
  while (next < end) {
    let round = next;
    next = Math.min(end, next + ROUNDS_EACH);
    for (const last = next; round < last; ) round = await play(round, last);
  }
}

await Promise.all(Array.from({ length: Number(values.players) }, work));
report.print();
