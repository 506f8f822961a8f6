/*
 * Gathers the four numbers of one kind of drill under common names, so that callers need not know
 * the child's separate fields.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_PURPLE_TRAIN_TYPE as Drill } from '@/core/enum/ChildEnum';

/** Value and limit of an attribute and of its growth. */
interface Talent {
  readonly value: number;
  readonly most: number;
  readonly growth: number;
  readonly mostGrowth: number;
}

/** Attribute and growth that a kind of drill raises. */
export function talentOf(child: ChildData, kind: Drill): Talent {
  // The numbers are copied at the call, so ask again after a drill.
  switch (kind) {
    case Drill.STRENGTH:
      return {
        value: child.purpleCurAttack,
        most: child.purpleMaxAttack,
        growth: child.purpleCurAttackInc,
        mostGrowth: child.purpleMaxAttackInc,
      };
    case Drill.INTELLECT:
      return {
        value: child.purpleCurMental,
        most: child.purpleMaxMental,
        growth: child.purpleCurMentalInc,
        mostGrowth: child.purpleMaxMentalInc,
      };
    // Leadership, and also a kind without a case of its own.
    default:
      return {
        value: child.purpleCurLeader,
        most: child.purpleMaxLeader,
        growth: child.purpleCurLeaderInc,
        mostGrowth: child.purpleMaxLeaderInc,
      };
  }
}
