/** Record of a day's play: the silver by its sources, and the times of all successes. */
export class Diary {
  /** Seconds of play so far. */
  time = 0;
  private readonly _joys: { readonly minute: number; readonly what: string }[] = [];
  private readonly _silver: { readonly minute: number; readonly why: string; amount: number }[] =
    [];

  get minute(): number {
    return Math.floor(this.time / 60);
  }

  rejoice(what: string): void {
    this._joys.push({ minute: this.minute, what });
  }

  /** Books received silver, or spent silver as an amount below 0. */
  book(why: string, amount: number): void {
    if (amount !== 0) this._silver.push({ minute: this.minute, why, amount });
  }

  joysOf(minute: number): string[] {
    return this._joys.filter((joy) => joy.minute === minute).map(({ what }) => what);
  }

  /** Received and spent silver, in one minute or in total. */
  silverOf(minute?: number): readonly [earned: number, spent: number] {
    const booked = this._silver.filter((one) => minute === undefined || one.minute === minute);
    const sum = (sign: number) =>
      booked.reduce((total, { amount }) => total + Math.max(0, sign * amount), 0);
    return [sum(1), sum(-1)];
  }

  /** Total amounts of silver by reason. */
  get account(): ReadonlyMap<string, number> {
    const sums = new Map<string, number>();
    for (const { why, amount } of this._silver) sums.set(why, (sums.get(why) ?? 0) + amount);
    return sums;
  }

  /** Largest number of successive minutes without a success. */
  get longestLull(): number {
    const minutes = Array.from({ length: this.minute }, (_, minute) => this.joysOf(minute).length);
    const lulls = minutes
      .map((count) => (count === 0 ? '-' : ' '))
      .join('')
      .split(' ');
    return Math.max(...lulls.map(({ length }) => length));
  }
}
