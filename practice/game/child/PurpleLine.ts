import { PURPLE_SOLDIERS, SOLDIERS_OF_DRILL } from '@/rules/purpleChild';

/** A child's way on the purple line. */
export class PurpleLine {
  drills = 0;
  digs = 0;
  /** Digs since the last great find. */
  digsInVain = 0;
  /** The skills that it has found. */
  readonly skills: number[] = [];
  /** When it may change its weapon again, in milliseconds since 1970. */
  restsUntil = 0;

  /** @param redSkill the skill that it has come with, and has again when it begins anew */
  constructor(readonly redSkill: number) {}

  /** The soldiers that its drills have brought. */
  get soldiers(): number {
    return Math.min(this.drills * SOLDIERS_OF_DRILL, PURPLE_SOLDIERS);
  }
}
