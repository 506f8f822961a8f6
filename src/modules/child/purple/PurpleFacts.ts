/*
 * Supplies GrownFacts with a child's values as pairs of the current value and its maximum.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { GrownFacts } from '../GrownFacts';
import type { State } from '../StateBars';

/** Values of a child on the purple line: whole attributes, and growths with two decimals. */
export class PurpleFacts extends GrownFacts {
  /**
   * Each attribute is rounded down, so 57.9 becomes 57, and is followed by its growth, which stays
   * unrounded like the last pair. The order of the pairs matters, as they carry no names.
   */
  protected _statesOf(child: ChildData): readonly State[] {
    return [
      [Math.floor(child.purpleCurLeader), Math.floor(child.purpleMaxLeader)],
      [child.purpleCurLeaderInc, child.purpleMaxLeaderInc],
      [Math.floor(child.purpleCurAttack), Math.floor(child.purpleMaxAttack)],
      [child.purpleCurAttackInc, child.purpleMaxAttackInc],
      [Math.floor(child.purpleCurMental), Math.floor(child.purpleMaxMental)],
      [child.purpleCurMentalInc, child.purpleMaxMentalInc],
      [child.purpleCurSolider, child.purpleMaxSolider],
    ];
  }
}
