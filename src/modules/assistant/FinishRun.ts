import type { AssistantFinishData } from '@/cache/assistant/AssistantFinishData';
import { Listening } from '@/core/common/Listening';
import { EventEnum } from '@/core/enum/EventEnum';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';

/** Seconds between an answer and the next chore, and those after which no answer will come any more. */
const PAUSE = 0.35;
const ANSWER_TIMEOUT = 10;

export type RunEnd = 'done' | 'stopped' | 'lost' | 'silent';

/** Sends the assistant from chore to chore: each begins only when the one before it has been answered. */
export class FinishRun extends Listening {
  private _chores: number[] = [];
  private _current: number | null = null;
  /** Time of the last request or answer. */
  private _since = 0;
  private _ended: ((end: RunEnd) => void) | null = null;

  override onLoad(): void {
    this.on(EventEnum.ASSISTANT_FINISH, this._onFinish);
  }

  override update(): void {
    if (!this._ended) {
      return;
    }
    const waited = (clock.awake - this._since) / 1000;
    if (!Connection.get().connected) {
      this._end('lost');
    } else if (this._current === null) {
      if (waited >= PAUSE) {
        this._next();
      }
    } else if (waited >= ANSWER_TIMEOUT) {
      this._end('silent');
    }
  }

  get isBusy(): boolean {
    return this._ended !== null;
  }

  begin(chores: readonly number[], ended: (end: RunEnd) => void): void {
    this._chores = [...chores];
    this._ended = ended;
    this._next();
  }

  /** Stops the run; requests that are on their way may still be answered. */
  stop(): void {
    this._end('stopped');
  }

  private _next(): void {
    const ident = this._chores.shift();
    this._since = clock.awake;
    if (ident === undefined) {
      this._end('done');
      return;
    }
    this._current = ident;
    Connection.get().send(Protocol.C_2_S_ASSISTANT_FINISH, { ident });
  }

  private _onFinish({ type }: AssistantFinishData): void {
    if (type === this._current) {
      this._current = null;
      this._since = clock.awake;
    }
  }

  private _end(end: RunEnd): void {
    const ended = this._ended;
    this._ended = null;
    this._current = null;
    this._chores = [];
    ended?.(end);
  }
}
