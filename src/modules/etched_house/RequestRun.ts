import { CommonConfig } from '@/core/config/CommonConfig';
import { Component, clock } from '@/engine';
import { Connection } from '@/network/Connection';

const DELAY = CommonConfig.DELAY_LOAD_TIME / 1000;
/** Milliseconds without an answer after which a request counts as refused. */
const ANSWER_TIMEOUT = 5000;

/**
 * Repeats a request, each time after the answer to the last one. It ends when it is stopped, when nobody looks any
 * more, when the link is lost, and when the server says nothing; then nothing but a tap begins it again.
 */
export class RequestRun extends Component {
  /** Runs whenever it has ended. */
  onEnd: (() => void) | null = null;

  private _request: (() => void) | null = null;
  private _askedAt = 0;

  get isGoing(): boolean {
    return this._request !== null;
  }

  begin(request: () => void): void {
    this._request = request;
    this._ask();
  }

  /** The answer has come, and there is more to do. */
  goOn(): void {
    if (this.isGoing) {
      this.scheduleOnce(this._ask, DELAY);
    }
  }

  stop(): void {
    if (this.isGoing) {
      this.unschedule(this._ask);
      this._request = null;
      this.onEnd?.();
    }
  }

  override update(): void {
    if (clock.awake - this._askedAt > ANSWER_TIMEOUT || !Connection.get().connected) {
      this.stop();
    }
  }

  override onDisable(): void {
    this.stop();
  }

  private readonly _ask = (): void => {
    this._askedAt = clock.awake;
    this._request?.();
  };
}
