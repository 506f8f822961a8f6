import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { lockTimeOf } from './lockTimeOf';

/** The souls' lock: shut, open, or on its way to open. */
export class SoulLock extends UIItem {
  private _lockNode = ref(Node, 'lockNode');
  private _unlockNode = ref(Node, 'unlockNode');
  private _timeLb = ref(Label, 'lockNode/timeLb');

  private _astrology = 0;

  /** Shows how the lock stands by the souls' record. */
  show(astrology: number): void {
    this._astrology = astrology;
    this._upLockNodeStatus();
  }

  private get _lockTime(): number {
    return lockTimeOf(this._astrology);
  }

  private _upLockNodeStatus(): void {
    const isLocked = this._lockTime !== 0;
    this.unschedule(this._countDown);
    this._lockNode.active = isLocked;
    this._unlockNode.active = !isLocked;
    this._timeLb.text = '';
    if (this._lockTime > 0) {
      this._countDown();
      this.schedule(this._countDown, 1);
    }
  }

  /** Once the time is over, the server is asked until it tells how the lock stands. */
  private readonly _countDown = (): void => {
    this._timeLb.text = DateTimeUtil.downTime(this._lockTime);
    if (this._lockTime === 0) {
      Connection.get().send(Protocol.C_2_S_GENERAL_SOUL_INFO);
    }
  };

  onLock(): void {
    turnAfter(this._lockTime > 0 ? 'generalsoul.text18' : 'generalsoul.text14');
  }

  onUnlock(): void {
    turnAfter('generalsoul.text13');
  }
}

/** Sends the request that changes the lock from any state. */
function turnAfter(question: string): void {
  MessageBox.Show(getText(question), '', () => {
    ask(Protocol.C_2_S_GENERAL_SOUL_LOCK, {}, Protocol.S_2_C_GENERAL_SOUL_INFO);
  });
}
