/** What a day of play has brought, and when: the silver by its sources, and whatever makes a player glad. */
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

  /** Books silver that has come or, with an amount below 0, gone. */
  book(why: string, amount: number): void {
    if (amount !== 0) this._silver.push({ minute: this.minute, why, amount });
  }

  joysOf(minute: number): string[] {
    return this._joys.filter((joy) => joy.minute === minute).map(({ what }) => what);
  }

  /** The silver that has come, and that has gone: in one minute, or all in all. */
  silverOf(minute?: number): readonly [earned: number, spent: number] {
    const booked = this._silver.filter((one) => minute === undefined || one.minute === minute);
    const sum = (sign: number) =>
      booked.reduce((total, { amount }) => total + Math.max(0, sign * amount), 0);
    return [sum(1), sum(-1)];
  }

  /** What the silver has come from and gone into, all in all. */
  get account(): ReadonlyMap<string, number> {
    const sums = new Map<string, number>();
    for (const { why, amount } of this._silver) sums.set(why, (sums.get(why) ?? 0) + amount);
    return sums;
  }

  /** The most minutes in a row that have brought nothing. */
  get longestLull(): number {
    const minutes = Array.from({ length: this.minute }, (_, minute) => this.joysOf(minute).length);
    const lulls = minutes
      .map((count) => (count === 0 ? '-' : ' '))
      .join('')
      .split(' ');
    return Math.max(...lulls.map(({ length }) => length));
  }
}
