import { clock } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';

/** Milliseconds without an answer after which a request counts as refused. */
const ANSWER_TIMEOUT = 5000;

/** Draws items that wait outside into the bag, the next one when the last has arrived. */
export class DrawQueue {
  private _waiting: number[] = [];
  /** Time up to which the answer to the last request is awaited. */
  private _waitsUntil = 0;

  /** Does nothing while others are on their way. */
  begin(ids: readonly number[]): void {
    if (clock.now >= this._waitsUntil) {
      this._waiting = [...ids];
      this.goOn();
    }
  }

  /** Asks for the next one; false when there is none left. */
  goOn(): boolean {
    const ep_db_id = this._waiting.shift();
    if (ep_db_id === undefined) {
      this._waitsUntil = 0;
      return false;
    }
    this._waitsUntil = clock.now + ANSWER_TIMEOUT;
    Connection.get().send(Protocol.C_2_S_DRAW_EQUIPMENT, { ep_db_id });
    return true;
  }

  end(): void {
    this._waiting = [];
    this._waitsUntil = 0;
  }
}
