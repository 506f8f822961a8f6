import { FAVOURS_FOR_HAPPINESS, growDear } from '@/rules/confidants';
import { WomanLevelJson } from '@/static_data/WomanLevelJson';
import type { WomanRow } from '@/static_data/WomenJson';
import { table } from '../table';
import { secondsUntil } from '../time';

const levels = table(WomanLevelJson);
const FOR_EVER = -1;

/** A lady, and her relationship with the player. */
export class Lady {
  dearLv = 0;
  dearExp = 0;
  happyLv = 0;
  /** End of her lock in milliseconds since 1970; below 0 for a lock without end. */
  lockedUntil = 0;
  /** Points towards the next level of happiness. */
  private _favours = 0;

  constructor(readonly row: WomanRow) {}

  /** Remaining lock in the client's form: -1 without end, otherwise seconds. */
  get lockTime(): number {
    return this.lockedUntil < 0 ? FOR_EVER : secondsUntil(this.lockedUntil);
  }

  lock(): void {
    this.lockedUntil = FOR_EVER;
  }

  grow(gain: number): void {
    growDear(this, gain, levels.getWomanMaxLv(), (level) =>
      levels.getExpLimit(level, this.row.iconType),
    );
  }

  /** Adds points for happiness, whose level cannot exceed that of the friendship. */
  favour(count = 1): void {
    this._favours += count;
    const gain = Math.floor(this._favours / FAVOURS_FOR_HAPPINESS);
    this._favours %= FAVOURS_FOR_HAPPINESS;
    this.happyLv = Math.min(this.happyLv + gain, this.dearLv);
  }

  /** Lowers the friendship to a level, unless it is lower already. */
  fallTo(level: number): void {
    if (level !== this.dearLv) this.dearExp = 0;
    this.dearLv = level;
    this.happyLv = Math.min(this.happyLv, level);
  }
}
