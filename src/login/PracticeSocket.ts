import { EventEmitter } from 'node:events';
import type { WebSocket as ServerSocket } from 'ws';
import { PracticeLink } from '../../practice/link/PracticeLink';

/** For tests, in place of the browser's socket: its other end is a practice server in the same process. */
export class PracticeSocket {
  static readonly CONNECTING = 0;
  static readonly OPEN = 1;
  static readonly CLOSING = 2;
  static readonly CLOSED = 3;
  /** Every socket that the client has made, the newest last. */
  static readonly all: PracticeSocket[] = [];

  static get last(): PracticeSocket {
    return PracticeSocket.all[PracticeSocket.all.length - 1];
  }

  readyState = PracticeSocket.CONNECTING;
  onopen?: (event: object) => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onerror?: (event: object) => void;
  onclose?: (event: object) => void;

  private readonly _serverEnd = Object.assign(new EventEmitter(), {
    send: (frame: Buffer) => this.onmessage?.({ data: new Uint8Array(frame).buffer }),
    close: (code?: number) => this.end(code),
  });
  readonly link = new PracticeLink(this._serverEnd as unknown as ServerSocket);

  constructor(readonly address: string) {
    PracticeSocket.all.push(this);
  }

  /** The server takes the link. */
  open(): void {
    this.readyState = PracticeSocket.OPEN;
    this.onopen?.({});
  }

  /** No server answers. */
  refuse(): void {
    this.onerror?.({});
    this.end();
  }

  /** The link breaks, or the server ends it. */
  end(code = 1006): void {
    this.readyState = PracticeSocket.CLOSED;
    this.onclose?.({ code });
  }

  send(frame: Uint8Array): void {
    this._serverEnd.emit('message', Buffer.from(frame));
  }

  close(): void {
    this.readyState = PracticeSocket.CLOSING;
  }
}
