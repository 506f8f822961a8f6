import { fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Note } from './notes';

/** Rounds after which a player's process ends, since ended servers still fill its memory. */
const ROUNDS_EACH = 6;
/** Milliseconds without a note after which a round is given up. */
const ROUND_TIMEOUT = 180_000;

export interface Orders {
  readonly attack: string;
  /** Text that the folder or name of an attacked screen contains. */
  readonly only: string;
  readonly seed: string;
  readonly from: number;
  /** Number of the round before which the attack ends. */
  readonly end: number;
  readonly players: number;
  /** Time after which no round begins. */
  readonly deadline: number;
}

/** Starts the players' rounds, and passes their notes on at once. */
export async function runAttack(orders: Orders, take: (note: Note) => void): Promise<void> {
  const { attack, only, seed, end, players, deadline } = orders;
  const program = fileURLToPath(new URL('player.ts', import.meta.url));
  let next = orders.from;
  const isOver = () => next >= end || Date.now() > deadline;

  /** Runs one player's process until it ends. */
  const play = () =>
    new Promise<void>((resolve) => {
      const player = fork(program, [attack, only, seed]);
      let round: number | undefined;
      let played = 0;
      const goOn = () => {
        if (isOver() || played++ === ROUNDS_EACH) {
          round = undefined;
          player.disconnect();
          return;
        }
        round = next++;
        process.stderr.write(`${attack}: round ${round} of ${end}\n`);
        player.send(round);
      };

      const timeout = setTimeout(() => player.kill(), ROUND_TIMEOUT);
      player.on('message', (note: Note) => {
        timeout.refresh();
        take(note);
        if (note.about === 'end of round') goOn();
      });
      player.on('exit', () => {
        clearTimeout(timeout);
        if (round !== undefined) {
          take({ about: 'fault', fault: 'never ended', example: `--from ${round}` });
        }
        resolve();
      });
      goOn();
    });

  const work = async () => {
    while (!isOver()) await play();
  };
  await Promise.all(Array.from({ length: players }, work));
}
