/*
 * Slides a board in and out beside a lady and runs the controls that lock her. A subclass stores
 * the record, opens the board and refreshes the lock; the buttons then work on that record and do
 * nothing without one. The seconds left, read anew from the account each time, decide the texts,
 * the countdown and the question asked before a request is sent.
 */
import { Account } from '@/cache/account/Account';
import { refusedByLady } from '@/cache/confidant/refusedByLady';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { CONFIDANT_RELATE_TYPE } from '@/core/enum/ConfidantEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, stopTweens, tween } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';

const { NPC, WIFE } = CONFIDANT_RELATE_TYPE;

/** Part of the open board that stays right of its place. */
const OPEN = 100;
const SLIDE = 0.3;

/** Board beside a lady that can slide out of view, with the controls of her lock. */
export abstract class LockedBar extends UIView {
  protected _bg = ref(Node, 'bg');
  protected _btn = ref(Node, 'btn');
  private _arrow = ref(Node, 'btn/arrow');
  private _lockNode = ref(Node, 'lockNode');
  private _lockBtn = ref(Button, 'lockNode/lockBtn');
  private _lockWord = ref(Label, 'lockNode/lockBtn/label');
  private _lockLb = ref(Label, 'lockNode/state/lockLb');
  private _lockTime = ref(Label, 'lockNode/lockTime');
  protected _showBtn = ref(Node, 'lockNode/showBtn');

  protected _record: ConfidantData | null = null;
  private _isSliding = false;

  override onLoad(): void {
    super.onLoad();
    this._btn.on('click', this._slide, this);
    this._lockBtn.node.on('click', this._onLock, this);
    this._showBtn.on('click', this._share, this);
  }

  // Sliding

  protected _open(): void {
    stopTweens(this.node);
    // A stopped slide never reaches its final callback, so the flag has to be cleared here or the
    // button would stay dead.
    this._isSliding = false;
    this._arrow.scaleX = 1;
    // With a background 336 wide the open board lies at -236, and sliding it away adds 336, which
    // leaves it at 100.
    this.node.x = OPEN - this._bg.width;
  }

  private _slide(): void {
    if (this._isSliding) {
      return;
    }
    this._isSliding = true;
    // The direction of the arrow is the only record of the state: 1 means open, -1 means slid
    // away. It turns when the slide ends.
    const isOpen = this._arrow.scaleX > 0;
    stopTweens(this.node);
    // The movement is relative, so a second slide begun midway would leave the board off its
    // place; the flag above prevents that.
    tween(this.node)
      .by(SLIDE, { x: isOpen ? this._bg.width : -this._bg.width })
      .call(() => {
        this._arrow.scaleX = isOpen ? -1 : 1;
        this._isSliding = false;
      })
      .start();
  }

  private _share(): void {
    if (this._record) {
      UIManager.instance.share(this._record.id, this._showBtn, SHOW_TYPE.CONFIDANT);
    }
  }

  // Lock

  checkShowLock(): void {
    this._lockNode.active = this._isLockable;
  }

  /** Whether a lady can be locked; strangers cannot. */
  protected get _isLockable(): boolean {
    return this._record !== null && this._record.relateType !== NPC;
  }

  /** Shows the state of the lock, and updates it every second during a countdown. */
  updateLockTime(): void {
    // The sign carries the state: below zero the button offers to unlock, at zero to lock, and
    // above zero a countdown runs.
    const left = this._secondsLeft;
    this._lockLb.text = getText(`confidant.hint.text${left < 0 ? 6 : left === 0 ? 7 : 8}`);
    this._lockTime.text = left > 0 ? DateTimeUtil.downTime(left) : '';
    this._lockWord.text = getText(left < 0 ? 'confidant.unlock' : 'confidant.lock');
    // Events and ticks both lead here, so the waiting tick is dropped first to keep a single
    // countdown going.
    this.unschedule(this._tick);
    if (left > 0) {
      this.scheduleOnce(this._tick, 1);
    }
  }

  /**
   * Kept as a field so that scheduling and unscheduling receive the same function, already bound
   * to this board.
   */
  private readonly _tick = (): void => this.updateLockTime();

  private get _secondsLeft(): number {
    return this._record ? Account.get().role.confidant.getExpireTime(this._record.id) : 0;
  }

  private _onLock(): void {
    if (!this._record) {
      return;
    }
    const { id: npcId, relateType } = this._record;
    const left = this._secondsLeft;
    const forWhom = Number(relateType === WIFE);
    // A running countdown has one question, 24, for everyone. Otherwise a wife's text follows the
    // general one: 20 or 21 at zero, 22 or 23 below zero.
    const question = left > 0 ? 24 : (left === 0 ? 20 : 22) + forWhom;
    MessageBox.Show(getText(`confidant.hint.text${question}`), '', () =>
      ask(Protocol.C_2_S_CONFIDANT_BIND, { npcId }, Protocol.S_2_C_CONFIDANT_BIND, refusedByLady),
    );
  }
}
