import type { Note } from './notes';

/** Gathers what the attacks tell, and prints it on one page. */
export class Report {
  private _taps = 0;
  private readonly _times: number[] = [];
  /** What went wrong, with the examples. */
  private readonly _faults = new Map<string, string[]>();

  take(note: Note): void {
    if (note.about === 'taps') this._taps++;
    if (note.about === 'return') this._times.push(note.time);
    if (note.about === 'fault') {
      const { fault, example } = note;
      const examples = this._faults.get(fault) ?? [];
      this._faults.set(fault, [...examples, example]);
      if (examples.length === 0) process.stderr.write(`${fault} (${example})\n`);
    }
  }

  print(): void {
    const times = this._times.sort((one, other) => one - other);
    const seconds = (time = 0) => `${(time / 1000).toFixed(1)} s`;
    if (this._taps > 0) console.log(`${this._taps} pairs of quick taps`);
    if (times.length > 0) {
      console.log(`${times.length} times back in the game, half of them within`);
      console.log(
        `${seconds(times[times.length >> 1])}, the last one after ${seconds(times.at(-1))}`,
      );
    }
    for (const [fault, examples] of [...this._faults].sort()) {
      console.log(`${fault} (${examples.length}×, ${examples[0]})`);
    }
  }
}
