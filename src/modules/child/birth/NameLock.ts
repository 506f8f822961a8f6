/*
 * Lets the player type a child's name or ask the server for one, and sends the confirmed name.
 * `show` sets the child, and a nameless one gets a first proposal at once. Answers are matched by
 * the child's `pos`, as they may concern another child. A proposal goes into the field and on to
 * `onProposal`, so that callback should be set before `show`.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { UIItem } from '@/core/common/UIItem';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Button, EditBox, Node, ref, tween } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { nameFault } from '@/utils/nameFault';
import { warn } from '@/utils/warn';

/**
 * Distance by which the lock moves to either side when a name is refused.
 */
const SHAKE = 4;

/** Lock with a field for the child's name; the server proposes names. */
export class NameLock extends UIItem {
  private _lock = ref(Node, 'lock');
  private _field = ref(EditBox, 'lock/field');
  private _dice = ref(Node, 'btnRandom/icon');
  private _confirm = ref(Button, 'confirm');

  /** Called for each proposal. */
  onProposal: (name: string) => void = () => {};

  private _child: ChildData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_NAME, this._onProposal);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, this._onAnswer);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_RENAME, this._onAnswer);
  }

  show(child: ChildData): void {
    this._child = child;
    this._write(child.name);
    if (!child.name) {
      this._ask();
    }
  }

  /**
   * Turns the dice once around while the request is under way; the name changes when the answer
   * arrives.
   */
  onRandom(): void {
    tween(this._dice)
      .to(0.3, { angle: this._dice.angle - 360 })
      .start();
    this._ask();
  }

  onChanged(): void {
    // A name of nothing but spaces counts as empty and cannot be confirmed.
    this._confirm.interactable = this._field.text.trim() !== '';
  }

  onConfirm(): void {
    const name = this._field.text.trim();
    // A faulty name is reported here and never sent; a refusal by the server comes back later
    // through `_onAnswer`. Both shake the lock.
    const fault = nameFault(name);
    if (fault) {
      warn(fault);
      this._shake();
    } else if (this._child) {
      Account.get().role.child.sendChangeName(this._child.pos, name);
    }
  }

  private _ask(): void {
    if (this._child) {
      const { pos } = this._child;
      Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_NAME, { pos });
    }
  }

  private _onProposal({ pos, name }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_NAME']): void {
    // Without a child `pos` is compared with undefined, so the answer is dropped.
    if (pos === this._child?.pos) {
      this._write(name);
      this.onProposal(name);
    }
  }

  /**
   * Refreshes the field after an answer. The model reports a refusal, and closes the window over an
   * accepted name.
   */
  private _onAnswer({ ret, pos }: { ret: number; pos: number }): void {
    if (pos === this._child?.pos && ret !== ServerRetEnum.SUCCESS) {
      this._shake();
    }
  }

  private _write(name: string): void {
    this._field.text = name;
    // Called directly, so that the confirm button follows a text set by code too.
    this.onChanged();
  }

  private _shake(): void {
    const { x } = this._lock;
    let moves = tween(this._lock);
    // Ends with 0 to bring the lock back to its starting place: from x = 0 it goes to 4, -4, 4, -4
    // and 0.
    for (const side of [1, -1, 1, -1, 0]) {
      moves = moves.to(0.05, { x: x + side * SHAKE });
    }
    moves.start();
  }
}
