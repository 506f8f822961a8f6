/*
 * Supplies the seven pairs of value and limit that `GrownFacts` passes to its bars on each
 * refresh. `StateBars` matches them to rows by index, so their order must follow `STATES` in
 * `GrownBoard`.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { GrownFacts } from './GrownFacts';
import type { State } from './StateBars';

/** Values of a child with the limits of the purple line. */
export class ChildStudyInfoPanel extends GrownFacts {
  protected _statesOf(child: ChildData): readonly State[] {
    return [
      [child.leader, child.purpleMaxLeader],
      [child.leaderInc, child.purpleMaxLeaderInc],
      [child.strength, child.purpleMaxAttack],
      [child.strengthInc, child.purpleMaxAttackInc],
      [child.intellect, child.purpleMaxMental],
      [child.intellInc, child.purpleMaxMentalInc],
      [child.purpleCurSolider, child.purpleMaxSolider],
    ];
  }
}
