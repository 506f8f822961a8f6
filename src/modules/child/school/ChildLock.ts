import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';

/** Lock that protects a grown child from an accidental re-education. */
export class ChildLock extends UIItem {
  private _state = ref(Label, 'label');

  private _child: ChildData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._turn, this);
  }

  show(child: ChildData): void {
    this._child = child;
    this._tell();
  }

  /** Shows the remaining seconds while the child is being unlocked. */
  private readonly _tell = (): void => {
    const left = this._child?.lockTime ?? 0;
    this._state.text = left > 0 ? DateTimeUtil.downTime(left) : getText(STATES[Math.sign(left)]);
    this.unschedule(this._tell);
    if (left > 0) {
      this.scheduleOnce(this._tell, 1);
    }
  };

  private _turn(): void {
    if (!this._child) {
      return;
    }
    const { pos, lockTime } = this._child;
    MessageBox.Show(getText(QUESTIONS[Math.sign(lockTime)]), '', () => {
      ask(
        Protocol.C_2_S_GENERAL_SCHOOL_CHILD_BIND,
        { pos },
        Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
      );
      // Some servers do not send the new state by themselves.
      Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
    });
  }
}

/** Texts by the sign of the lock's time: locked, unlocked, being unlocked. */
const STATES: Record<number, string> = {
  [-1]: 'confidant.hint.text6',
  0: 'confidant.hint.text7',
};
const QUESTIONS: Record<number, string> = {
  [-1]: 'child.lock.hint2',
  0: 'child.lock.hint1',
  1: 'confidant.hint.text24',
};
