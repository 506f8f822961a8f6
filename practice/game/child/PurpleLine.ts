import { PURPLE_SOLDIERS, SOLDIERS_OF_DRILL } from '@/rules/purpleChild';

/** A child's progress on the purple line. */
export class PurpleLine {
  drills = 0;
  digs = 0;
  /** Number of digs since the last great find. */
  digsInVain = 0;
  /** Skills that the child has found. */
  readonly skills: number[] = [];
  /** End of the waiting time for another weapon, in milliseconds since 1970. */
  restsUntil = 0;
  /** Skill before the end of the line, which a restart gives back. */
  redSkill = 0;

  /** Soldiers gained from drills. */
  get soldiers(): number {
    return Math.min(this.drills * SOLDIERS_OF_DRILL, PURPLE_SOLDIERS);
  }
}
