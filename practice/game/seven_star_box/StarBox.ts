import { drawByWeight } from '../dice';
import { CHESTS, PLACES } from './offer';

const POINTS = 10;

/** What a player has in the box or at the dial, from one run of the activity to the next. */
export class StarBox {
  keys = 0;
  /** Keys that he has bought, and the gold that he has spent on them. */
  bought = 0;
  spent = 0;
  points = 0;
  /** Which prize lies at each place. */
  choices: readonly number[] = PLACES.map(() => 0);
  private readonly _opened = new Set<number>();

  /** Takes a key, and gives the place that it wins. */
  draw(): number {
    this.keys--;
    this.points += POINTS;
    return PLACES.indexOf(drawByWeight(PLACES)[0]);
  }

  /** Lays other prizes out; says whether there are such. */
  choose(choices: readonly number[]): boolean {
    const areThere = PLACES.every(({ prizes }, slot) => prizes[choices[slot]]);
    if (areThere) this.choices = choices.slice(0, PLACES.length);
    return areThere;
  }

  /** Bit n is set while chest n is reached and still shut. */
  get waiting(): number {
    return CHESTS.reduce((bits, _, chest) => bits | (this._canOpen(chest) ? 1 << chest : 0), 0);
  }

  /** The gold in a chest that can be opened, else 0. */
  open(chest: number): number {
    if (!this._canOpen(chest)) return 0;
    this._opened.add(chest);
    return CHESTS[chest][0];
  }

  private _canOpen(chest: number): boolean {
    return this.spent >= (CHESTS[chest]?.[1] ?? Infinity) && !this._opened.has(chest);
  }
}
