import { leftOf } from '@/rules/jars';
import { roll } from '../dice';

/** The jars of a level, each with one of its prizes. */
export class Shelf {
  /** The broken jars, and the prizes that have been won. */
  jars = 0;
  prizes = 0;

  get whole(): number[] {
    return leftOf(this.jars);
  }

  /** Breaks a jar, and gives the prize that was in it: any of those that are left. */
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
