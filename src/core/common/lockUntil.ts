import { UITouchHelper } from '@/core/manager/UITouchHelper';
import type { Component, PointerInput } from '@/engine';
import { Connection } from '@/network/Connection';
import type { AnswerId } from '@/network/protocol/Protocol';
import { Listening } from './Listening';

/** Seconds until a locked button shows that it waits. */
const DIM_AFTER = 0.3;
const DIM = 0.6;
/** Seconds after which a server that says nothing has refused. */
const PATIENCE = 5;

/** An answer frees one button: the one that has waited longest. */
const taken = new WeakSet<object>();

/**
 * Keeps the button whose tap is being handled from further taps, until one of these messages comes. It is free again
 * as well when the link is lost or the server says nothing. For whatever spends, claims or fights, beside its `send`.
 * Gives the lock, which is valid as long as it waits.
 */
export function lockUntil(...answers: AnswerId<object>[]): Component | undefined {
  return UITouchHelper.instance.touched?.addComponent(ButtonLock).waitFor(answers);
}

class ButtonLock extends Listening {
  private _waited = 0;
  private _isDim = false;
  /** Fingers that came down on the locked button; the one that locked it may still be there. */
  private readonly _kept = new Set<number>();

  waitFor(answers: readonly AnswerId<object>[]): this {
    for (const id of answers) {
      this.hear(id, this._onAnswer);
    }
    return this;
  }

  override onEnable(): void {
    this.node.on('touch-start', this._keepStart, this, true);
    this.node.on('touch-end', this._keepEnd, this, true);
  }

  override onDisable(): void {
    this.node.off('touch-start', this._keepStart, this);
    this.node.off('touch-end', this._keepEnd, this);
  }

  override update(seconds: number): void {
    this._waited += seconds;
    if (this._waited > PATIENCE || !Connection.get().connected) {
      this.destroy();
    } else if (this._waited > DIM_AFTER && !this._isDim) {
      this._isDim = true;
      this.node.opacity *= DIM;
    }
  }

  override onDestroy(): void {
    if (this._isDim) {
      this.node.opacity /= DIM;
    }
  }

  private _onAnswer(answer: object): void {
    if (!taken.has(answer)) {
      taken.add(answer);
      this.destroy();
    }
  }

  private _keepStart(event: PointerInput): void {
    this._kept.add(event.touch.id);
    event.stopPropagationImmediate();
  }

  private _keepEnd(event: PointerInput): void {
    if (this._kept.delete(event.touch.id)) {
      event.stopPropagationImmediate();
    }
  }
}
