import { leftOf } from '@/rules/jars';
import { roll } from '../dice';

/** Jars of a level with their prizes. */
export class Shelf {
  /** Broken jars and won prizes, as bits. */
  jars = 0;
  prizes = 0;

  get whole(): number[] {
    return leftOf(this.jars);
  }

  /** Breaks a jar, and returns its prize, a random one of the remaining. */
  strike(jar: number): number {
    const left = leftOf(this.prizes);
    const prize = left[roll(left.length)];
    this.jars |= 1 << jar;
    this.prizes |= 1 << prize;
    return prize;
  }

  renew(): void {
    this.jars = 0;
    this.prizes = 0;
  }
}
