import { CHILD_AUTO_AWAKE_TYPE } from '@/core/enum/ChildEnum';

/** How an awakening goes on by itself. */
export class ChildAwakeAutoData {
  /** Events still to be taken; 0 means that nothing goes by itself. */
  num = 0;
  /** Which normal events are good enough. */
  effectValue = CHILD_AUTO_AWAKE_TYPE.ALL;
  /** Takes special events ... */
  isSpeEvent = false;
  /** ... and skills. */
  isSpeSkill = false;
  /** The last event is on its way, and its outcome is to be shown without a talk. */
  lastSpeEvent = false;
}
