import type { Deed } from '@/static_data/TaskGoal';
import { DailyCounts } from './DailyCounts';

/** How often a player has done what tasks may ask for. A feature adds each deed once it has succeeded. */
export class Deeds {
  private readonly _ever = new Map<Deed, number>();
  private readonly _today = new DailyCounts();
  private readonly _hearers: (() => void)[] = [];
  private _isTold = true;

  add(deed: Deed, count = 1): void {
    if (count <= 0) return;
    this._ever.set(deed, this.ever(deed) + count);
    this._today.add(deed, count);
    this.review();
  }

  /** Lets the hearers look again when something has changed that they also reckon with. */
  review(): void {
    if (this._isTold) queueMicrotask(this._tell);
    this._isTold = false;
  }

  ever(deed: Deed): number {
    return this._ever.get(deed) ?? 0;
  }

  today(deed: Deed): number {
    return this._today.get(deed);
  }

  /** Hears of all that a request has brought at once, behind its answer. */
  onAdd(hear: () => void): void {
    this._hearers.push(hear);
  }

  private readonly _tell = (): void => {
    this._isTold = true;
    for (const hear of this._hearers) hear();
  };
}
