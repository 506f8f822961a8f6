import { EventEnum } from '@/core/enum/EventEnum';
import type { Component } from '@/engine';
import { Connection } from '@/network/Connection';
import type { AnswerId, RequestId } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';
import { lockUntil } from './lockUntil';
import { UIView } from './UIView';

/**
 * A screen of what changes without the player. It asks the server how things are whenever its tab is shown, after a lost
 * link, and with the game's calendar, since a new day brings new counts and prices. A server that cannot do what the
 * player wants tells how things are instead of an answer; then the player reads so.
 */
export abstract class LiveView extends UIView {
  /** The question, the news that answer it, and the key of what the player reads when he is refused. */
  protected abstract readonly _question: RequestId<Record<never, never>>;
  protected abstract readonly _news: AnswerId<object>;
  protected abstract readonly _refusal: string;

  /** Questions on their way, and the lock of the button for which something has been asked last. */
  private _questions = 0;
  private _wish: Component | undefined;

  override onLoad(): void {
    super.onLoad();
    this.hear(this._news, this._onNews);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this.on(EventEnum.UPDATE_GAMETIME, this._ask);
  }

  override onTabShown(): void {
    this._ask();
  }

  protected _ask(): void {
    this._questions++;
    Connection.get().send(this._question);
  }

  /** Locks the tapped button until the server does what is asked for, or cannot. */
  protected _want(...answers: AnswerId<object>[]): void {
    this._wish = lockUntil(...answers);
  }

  /** What the player wanted cannot be. */
  protected _onRefused(): void {
    warn(this._refusal);
  }

  /** Answers come in the order of what was asked. */
  private _onNews(): void {
    if (this._questions > 0) {
      this._questions--;
    } else if (this._wish?.isValid) {
      this._wish.destroy();
      this._onRefused();
    }
  }

  /** Answers of the lost link do not come any more. */
  private _onRelogin(): void {
    this._questions = 0;
    this._ask();
  }
}
