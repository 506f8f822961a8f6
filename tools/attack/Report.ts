/*
 * Sorts incoming notes by their `about` into sets, lists and a map, and turns these into a few
 * console lines at the end. `take` runs once per note and only stores it, except that a fault is
 * also written to the list file at once. `print` reads what has gathered, so it belongs after the
 * last note.
 */
import { appendFileSync, mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Note } from './notes';

/** File with all faults and their examples. */
const LIST = 'shots/attack.txt';
/** Largest number of kinds of faults on the printed page. */
const MOST_FAULTS = 12;

/** Words for the action and the targets of each attack. */
const WORDS: Readonly<Record<string, readonly [deed: string, targets: string]>> = {
  cuts: ['cuts', 'screens'],
  files: ['files withheld', 'different ones'],
  goods: ['changes of goods', 'screens'],
  taps: ['pairs of quick taps', 'buttons'],
};

/** Collects the notes of an attack, and prints a short summary. */
export class Report {
  private readonly _features = new Set<string>();
  /** Names of the attacked targets, with repetitions. */
  private readonly _targets: string[] = [];
  private readonly _deeds: string[] = [];
  /** Questions that were repeated although the answer was known or on its way. */
  private readonly _questions = new Set<string>();
  private readonly _times: number[] = [];
  /** Examples by fault. */
  private readonly _faults = new Map<string, string[]>();

  constructor(private readonly _attack: string) {
    // Appending creates a missing file but not its folder, so the folder must exist before the
    // first fault.
    mkdirSync(dirname(LIST), { recursive: true });
  }

  take(note: Note): void {
    if (note.about === 'round') this._features.add(note.feature);
    if (note.about === 'target') this._targets.push(note.target);
    if (note.about === 'deed') this._deeds.push(note.deed);
    if (note.about === 'question') this._questions.add(note.question);
    if (note.about === 'return') this._times.push(note.time);
    if (note.about === 'fault') {
      const { fault, example } = note;
      // Examples stay in order of arrival, so the first one found is the one printed.
      this._faults.set(fault, [...(this._faults.get(fault) ?? []), example]);
      appendFileSync(LIST, `${this._attack}: ${fault} (${example})\n`);
    }
  }

  print(): void {
    // The attack's name must be a key of `WORDS`; with another one this line throws before
    // anything is printed.
    const [deed, targets] = WORDS[this._attack];
    const different = new Set(this._targets).size;
    console.log(
      `\n${this._attack}: ${this._targets.length} ${deed}, ${different} ${targets}, in ${this._features.size} features`,
    );
    this._printDeeds();
    this._printTimes();
    this._printFaults();
  }

  private _printDeeds(): void {
    if (this._deeds.length === 0) return;
    const different = new Set(this._deeds).size;
    console.log(`  ${this._deeds.length} deeds asked for, by ${different} different requests`);
    const questions = [...this._questions].map((name) => name.replace('C_2_S_', '')).join(', ');
    if (questions) console.log(`  asked twice how things are: ${questions}`);
  }

  private _printTimes(): void {
    const times = this._times.sort((one, other) => one - other);
    if (times.length === 0) return;
    // Relies on the ascending order. Of 900, 1200 and 3000 ms, index 1 gives "1.2 s" and the last
    // "3.0 s"; an even count takes the upper of the two middle times.
    const [half, last] = [times[times.length >> 1], times[times.length - 1]].map(
      (time) => `${(time / 1000).toFixed(1)} s`,
    );
    console.log(
      `  ${times.length} times back in the game, half within ${half}, all within ${last}`,
    );
  }

  private _printFaults(): void {
    // Most frequent faults come first; equally frequent ones keep the order in which they first
    // appeared.
    const faults = [...this._faults].sort(([, one], [, other]) => other.length - one.length);
    for (const [fault, examples] of faults.slice(0, MOST_FAULTS)) {
      console.log(`  ${examples.length}× ${fault} (${examples[0]})`);
    }
    // With 15 kinds, 12 are printed and this line counts the other 3.
    if (faults.length > MOST_FAULTS)
      console.log(`  ${faults.length - MOST_FAULTS} other kinds: see ${LIST}`);
    if (faults.length === 0) console.log('  no fault');
  }
}
