import { FAVOURS_FOR_HAPPINESS, growDear } from '@/rules/confidants';
import { WomanLevelJson } from '@/static_data/WomanLevelJson';
import type { WomanRow } from '@/static_data/WomenJson';
import { table } from '../table';
import { secondsUntil } from '../time';

const levels = table(WomanLevelJson);
const FOR_EVER = -1;

/** A beauty, and how close she and the player are. */
export class Lady {
  dearLv = 0;
  dearExp = 0;
  happyLv = 0;
  /** Below 0 she is locked for ever, else until a moment in milliseconds since 1970. */
  lockedUntil = 0;
  /** Towards her next level of happiness. */
  private _favours = 0;

  constructor(readonly row: WomanRow) {}

  /** As the client reads it: -1 for ever, else seconds. */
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

  /** So many favours make her happier, but never happier than she is close. */
  favour(count = 1): void {
    this._favours += count;
    const gain = Math.floor(this._favours / FAVOURS_FOR_HAPPINESS);
    this._favours %= FAVOURS_FOR_HAPPINESS;
    this.happyLv = Math.min(this.happyLv + gain, this.dearLv);
  }

  /** Their friendship falls back to a level, or stays as it is. */
  fallTo(level: number): void {
    if (level !== this.dearLv) this.dearExp = 0;
    this.dearLv = level;
    this.happyLv = Math.min(this.happyLv, level);
  }
}
