import type { Deed } from '@/static_data/TaskGoal';
import { secondsSince } from './time';

const DAY = 86_400;
const today = () => Math.floor(secondsSince(0) / DAY);

/** Counters for everything that tasks ask for. Features add a deed after it has succeeded. */
export class Deeds {
  private readonly _ever = new Map<Deed, number>();
  /** Counts by day and deed. */
  private readonly _days = new Map<number, Map<Deed, number>>();
  private readonly _hearers: (() => void)[] = [];
  private _isTold = true;

  add(deed: Deed, count = 1): void {
    if (count <= 0) return;
    this._ever.set(deed, this.ever(deed) + count);
    const done = this._days.get(today()) ?? new Map<Deed, number>();
    this._days.set(today(), done.set(deed, (done.get(deed) ?? 0) + count));
    this.review();
  }

  /** Calls the listeners after another change that tasks depend on. */
  review(): void {
    if (this._isTold) queueMicrotask(this._tell);
    this._isTold = false;
  }

  ever(deed: Deed): number {
    return this._ever.get(deed) ?? 0;
  }

  today(deed: Deed): number {
    return this.lately(deed, 1);
  }

  /** Count over the last days, including today. */
  lately(deed: Deed, days: number): number {
    const last = today();
    const counts = Array.from({ length: days }, (_, ago) => this._days.get(last - ago)?.get(deed));
    return counts.reduce<number>((sum, count = 0) => sum + count, 0);
  }

  /** Adds a listener, called once for all deeds of a request, after its answer. */
  onAdd(hear: () => void): void {
    this._hearers.push(hear);
  }

  private readonly _tell = (): void => {
    this._isTold = true;
    for (const hear of this._hearers) hear();
  };
}
