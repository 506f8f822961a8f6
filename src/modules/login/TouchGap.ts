import type { Node } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';

/** Milliseconds. */
const GAP = 5000;

/** Keeps a button from asking a web service twice. */
export class TouchGap {
  /** When a tap on a button last counted, by its name. */
  private readonly _taps = new Map<string, number>();

  /** Whether a tap counts: a button that has just been tapped sleeps for a while. */
  accepts({ name }: Node): boolean {
    const now = DateTimeUtil.getNowTime();
    if (now - (this._taps.get(name) ?? -Infinity) < GAP) {
      return false;
    }
    this._taps.set(name, now);
    return true;
  }
}
