import type { Node } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';

/** Milliseconds. */
const GAP = 5000;

/** Keeps a button from asking a web service twice. */
export class TouchGap {
  /** When a tap on a button last counted, by its name and what it has sent. */
  private readonly _taps = new Map<string, number>();

  /**
   * Whether a tap counts: a button that has just been tapped sleeps for a while, but not for a player who has
   * corrected what he had `typed`.
   */
  accepts({ name }: Node, ...typed: string[]): boolean {
    const now = DateTimeUtil.getNowTime();
    const question = [name, ...typed].join('\n');
    if (now - (this._taps.get(question) ?? -Infinity) < GAP) {
      return false;
    }
    this._taps.set(question, now);
    return true;
  }
}
