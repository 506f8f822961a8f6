import { appendFileSync, mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Note } from './notes';

/** Every fault, with all examples. */
const LIST = 'shots/attack.txt';
/** So many kinds of faults have room on the page. */
const ROOM = 12;

/** Gathers what an attack tells, and prints it in a few lines. */
export class Report {
  private _rounds = 0;
  private _taps = 0;
  private readonly _times: number[] = [];
  /** What went wrong, with the examples. */
  private readonly _faults = new Map<string, string[]>();

  constructor(private readonly _attack: string) {
    mkdirSync(dirname(LIST), { recursive: true });
  }

  take(note: Note): void {
    if (note.about === 'round') this._rounds++;
    if (note.about === 'taps') this._taps++;
    if (note.about === 'return') this._times.push(note.time);
    if (note.about === 'fault') {
      const { fault, example } = note;
      const examples = this._faults.get(fault) ?? [];
      this._faults.set(fault, [...examples, example]);
      appendFileSync(LIST, `${this._attack}: ${fault} (${example})\n`);
    }
  }

  print(): void {
    const times = this._times.sort((one, other) => one - other);
    const seconds = (time = 0) => `${(time / 1000).toFixed(1)} s`;
    console.log(`\n${this._attack}: ${this._rounds} rounds`);
    if (this._taps > 0) console.log(`  ${this._taps} pairs of quick taps`);
    if (times.length > 0) {
      const [half, last] = [times[times.length >> 1], times.at(-1)].map(seconds);
      console.log(
        `  ${times.length} times back in the game, half within ${half}, all within ${last}`,
      );
    }
    const faults = [...this._faults].sort(([, one], [, other]) => other.length - one.length);
    for (const [fault, examples] of faults.slice(0, ROOM)) {
      console.log(`  ${examples.length}× ${fault} (${examples[0]})`);
    }
    if (faults.length > ROOM) console.log(`  ${faults.length - ROOM} other kinds: see ${LIST}`);
  }
}
