import type { ChildData } from '@/cache/child/ChildData';
import { GrownFacts } from '../GrownFacts';
import type { State } from '../StateBars';

/** How far a child has come on the purple line. */
export class PurpleFacts extends GrownFacts {
  protected _statesOf(child: ChildData): readonly State[] {
    return [
      [child.purpleCurLeader, child.purpleMaxLeader],
      [child.purpleCurLeaderInc, child.purpleMaxLeaderInc],
      [child.purpleCurAttack, child.purpleMaxAttack],
      [child.purpleCurAttackInc, child.purpleMaxAttackInc],
      [child.purpleCurMental, child.purpleMaxMental],
      [child.purpleCurMentalInc, child.purpleMaxMentalInc],
      [child.purpleCurSolider, child.purpleMaxSolider],
    ];
  }
}
