import { fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Note } from './notes';

/** After so many rounds a player rests for good: servers that have ended still fill the memory. */
const ROUNDS_EACH = 6;
/** Milliseconds without a word after which a round will never end. */
const PATIENCE = 180_000;

export interface Orders {
  readonly attack: string;
  /** Only screens whose folder or name holds this text. */
  readonly only: string;
  readonly seed: string;
  readonly from: number;
  /** The round before which it ends. */
  readonly end: number;
  readonly players: number;
  /** A moment after which no round begins. */
  readonly deadline: number;
}

/** Sends players out round after round. What they tell is taken in at once. */
export async function runAttack(orders: Orders, take: (note: Note) => void): Promise<void> {
  const { attack, only, seed, end, players, deadline } = orders;
  const program = fileURLToPath(new URL('player.ts', import.meta.url));
  let next = orders.from;
  const isOver = () => next >= end || Date.now() > deadline;

  /** One player, until he rests. */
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

      const impatience = setTimeout(() => player.kill(), PATIENCE);
      player.on('message', (note: Note) => {
        impatience.refresh();
        take(note);
        if (note.about === 'end of round') goOn();
      });
      player.on('exit', () => {
        clearTimeout(impatience);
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
