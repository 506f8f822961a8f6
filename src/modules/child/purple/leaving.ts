import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_REBUILD_TYPE as Anew, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { Connection, type ValuesOf } from '@/network/Connection';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { purpleRefusal } from '../refusals';

const STATES = [
  Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
  Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
];

/** Action of the button that ends something on the purple line. */
export enum OUT_BTN_STATE {
  /** None, before the first drill. */
  FIRST = 0,
  /** Finish the line, with everything learnt. */
  OUT = 1,
  /** Reset a finished child. */
  RESET = 2,
  /** Finish the line early. */
  STOP = 3,
}

export function outStateOf(child: ChildData): OUT_BTN_STATE {
  const { section, purpleData, isPurpleState } = child;
  const drills = purpleData?.trainTotalNum ?? 0;
  if (drills === CommonConfig.MAX_PURPLE_TRAIN_TIMES && section !== Section.FOURTEEN) {
    return OUT_BTN_STATE.OUT;
  }
  if (section === Section.FOURTEEN) {
    return OUT_BTN_STATE.RESET;
  }
  return isPurpleState ? OUT_BTN_STATE.STOP : OUT_BTN_STATE.FIRST;
}

/** Requests the skills that the child can choose, or the weapons after the purple line. */
export function askForSkills({ pos }: ChildData): void {
  ask(
    Protocol.C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS,
    { pos },
    Protocol.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS,
    purpleRefusal(pos),
  );
}

/** Resets a purple child to a red one. */
export function reset(child: ChildData): void {
  const { pos } = child;
  if (child.lockTime !== 0) {
    warn('wifeandson.advance.text26');
    return;
  }
  MessageBox.Show(getText('child.purple.text18'), '', () => {
    if (child.section === Section.FOURTEEN) {
      const values = { pos, bAttri: Anew.LEADERSHIP };
      leave(child, Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, values);
    }
  });
}

export function stop(child: ChildData): void {
  const values = { pos: child.pos };
  MessageBox.Show(getText('child.purple.text19'), '', () =>
    leave(child, Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, values),
  );
}

/** Sends a request that ends the purple line. Some servers send the new stage only on request. */
function leave<Message extends object>(
  child: ChildData,
  request: RequestId<Message>,
  values: ValuesOf<NoInfer<Message>>,
): void {
  const { pos, section } = child;
  const { refusal, onRefusal } = purpleRefusal(pos);
  ask(request, values, STATES, {
    refusal,
    onRefusal,
    onAnswer: () => child.section === section && onRefusal(true),
  });
  Connection.get().send(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos });
}
