import { fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Note } from './notes';

/** After so many rounds a player rests for good: servers that have ended still fill the memory. */
const ROUNDS_EACH = 12;
/** Milliseconds after which a round will never end. */
const PATIENCE = 600_000;

export interface Orders {
  readonly attack: string;
  /** Only screens whose folder or name holds this text. */
  readonly only: string;
  readonly seed: string;
  readonly from: number;
  /** The round before which it ends. */
  readonly end: number;
  readonly players: number;
  /** A moment after which nobody begins anew. */
  readonly deadline: number;
}

/** Sends players out round after round. What they tell is taken in at once. */
export async function runAttack(orders: Orders, take: (note: Note) => void): Promise<void> {
  const { attack, only, seed, end, players, deadline } = orders;
  let next = orders.from;

  /** Sends out a player, and gives the round after his last one. */
  const play = (first: number, last: number): Promise<number> => {
    const program = fileURLToPath(new URL('player.ts', import.meta.url));
    const player = fork(program, [attack, only, seed, first, last].map(String));
    return new Promise((resolve) => {
      let round = first;
      let impatience = setTimeout(() => player.kill(), PATIENCE);
      player.on('message', (note: Note) => {
        take(note);
        if (note.about !== 'round') return;
        round = note.round;
        process.stderr.write(`${attack}: round ${round} of ${end}\n`);
        clearTimeout(impatience);
        impatience = setTimeout(() => player.kill(), PATIENCE);
      });
      player.on('exit', (code) => {
        clearTimeout(impatience);
        if (code === 0) resolve(last);
        else {
          take({ about: 'fault', fault: 'never ended', example: `--from ${round}` });
          resolve(round + 1);
        }
      });
    });
  };

  const work = async () => {
    while (next < end && Date.now() < deadline) {
      let round = next;
      next = Math.min(end, next + ROUNDS_EACH);
      for (const last = next; round < last; ) round = await play(round, last);
    }
  };
  await Promise.all(Array.from({ length: players }, work));
}
