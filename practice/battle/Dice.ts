/** Random numbers from a seed; equal seeds give equal fights. */
export class Dice {
  private _state: number;

  constructor(seed: number) {
    this._state = seed | 0;
  }

  /** Number from 0 up to, but not including, 1. */
  next(): number {
    this._state = (this._state + 0x6d2b79f5) | 0;
    let mix = Math.imul(this._state ^ (this._state >>> 15), 1 | this._state);
    mix = (mix + Math.imul(mix ^ (mix >>> 7), 61 | mix)) ^ mix;
    return ((mix ^ (mix >>> 14)) >>> 0) / 2 ** 32;
  }

  between(low: number, high: number): number {
    return low + (high - low) * this.next();
  }

  chance(rate: number): boolean {
    return this.next() < rate;
  }

  choose<Choice>(choices: readonly Choice[]): Choice {
    return choices[Math.floor(this.next() * choices.length)];
  }
}
