import { CHILD_AUTO_AWAKE_TYPE } from '@/core/enum/ChildEnum';

/** Settings of an automatic awakening. */
export class ChildAwakeAutoData {
  /** Number of events still to be taken; 0 while it is off. */
  num = 0;
  /** Ranks of normal events to take. */
  effectValue = CHILD_AUTO_AWAKE_TYPE.ALL;
  /** Whether special events are taken. */
  isSpeEvent = false;
  /** Whether skills are taken. */
  isSpeSkill = false;
  /** Whether the last event is being handled; its result is then shown without a dialogue. */
  lastSpeEvent = false;
}
