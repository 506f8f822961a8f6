import { secondsSince } from './time';

const DAY = 86_400;

/** Counters of a player that start anew each day. */
export class DailyCounts {
  private _day = 0;
  private readonly _counts = new Map<string, number>();

  get(key: string): number {
    this._turn();
    return this._counts.get(key) ?? 0;
  }

  add(key: string, count = 1): void {
    this._counts.set(key, this.get(key) + count);
  }

  /** Clears the counters on a new day. */
  private _turn(): void {
    const day = Math.floor(secondsSince(0) / DAY);
    if (day !== this._day) {
      this._day = day;
      this._counts.clear();
    }
  }
}
