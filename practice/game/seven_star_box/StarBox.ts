import { drawByWeight } from '../dice';
import { CHESTS, PLACES } from './offer';

const POINTS = 10;

/** A player's state at the box or the dial; it outlasts a run of the activity. */
export class StarBox {
  keys = 0;
  /** Number of keys bought, and the gold spent on them. */
  bought = 0;
  spent = 0;
  points = 0;
  /** Index of the chosen prize at each of the ten places. */
  choices: readonly number[] = PLACES.map(() => 0);
  private readonly _opened = new Set<number>();

  /** Uses a key, and returns the place that it wins. */
  draw(): number {
    this.keys--;
    this.points += POINTS;
    return PLACES.indexOf(drawByWeight(PLACES)[0]);
  }

  /** Chooses other prizes, and returns whether all of them exist. */
  choose(choices: readonly number[]): boolean {
    const areThere = PLACES.every(({ prizes }, slot) => prizes[choices[slot]]);
    if (areThere) this.choices = choices.slice(0, PLACES.length);
    return areThere;
  }

  /** Bit n is set while chest n is reached and not opened. */
  get waiting(): number {
    return CHESTS.reduce((bits, _, chest) => bits | (this._canOpen(chest) ? 1 << chest : 0), 0);
  }

  /** Opens a chest and returns its gold, 0 if it cannot be opened. */
  open(chest: number): number {
    if (!this._canOpen(chest)) return 0;
    this._opened.add(chest);
    return CHESTS[chest][0];
  }

  private _canOpen(chest: number): boolean {
    return this.spent >= (CHESTS[chest]?.[1] ?? Infinity) && !this._opened.has(chest);
  }
}
