import type { RawData, WebSocket } from 'ws';
import { limits } from '@/config/settings';
import { type AnswerId, PROTOCOL_STRUCTS, type RequestId } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import { pack, unpack } from './codec';
import { closeFrame, openFrame } from './frames';

const SHORTEST_FRAME = 36;
const LONGEST_FRAME = limits.NETWORK_MAX_PACKET_BYTES;

type Handler = { run(request: object): void }['run'];

/**
 * Server's end of a player's link. It hands requests to the features and sends their answers, and
 * closes a link with invalid frames.
 */
export class PracticeLink {
  private _received = Buffer.alloc(0);
  private _tick = 0;
  private readonly _handlers = new Map<number, Handler[]>();

  constructor(private readonly _socket: WebSocket) {
    _socket.on('message', this._onMessage);
    _socket.on('error', (error) => console.warn('link broken:', error));
  }

  /** Calls `handler` with each request of that id, after the handlers that are there already. */
  on<Message extends object>(id: RequestId<Message>, handler: (request: Message) => void): void {
    this._handlers.set(id, [...(this._handlers.get(id) ?? []), handler]);
  }

  /** Sends a message, and behind it `rest`: packed records that the client reads by hand. */
  send<Message extends object>(
    id: AnswerId<Message>,
    values: Draft<NoInfer<Message>>,
    ...rest: Buffer[]
  ): void {
    const clazz = PROTOCOL_STRUCTS.get(id);
    if (!clazz) throw new Error(`no message has the number ${id}`);
    this._socket.send(closeFrame(id, pack(clazz, values), ...rest));
  }

  /** Closes the link; the code tells the client the reason. */
  close(code?: number): void {
    this._socket.off('message', this._onMessage);
    this._socket.close(code);
  }

  private readonly _onMessage = (data: RawData): void => {
    this._received = Buffer.concat([this._received, ...[data].flat().map(toBuffer)]);
    try {
      for (let frame = this._cutFrame(); frame; frame = this._cutFrame()) this._open(frame);
    } catch (error) {
      console.warn('link closed:', error);
      this.close();
    }
  };

  private _cutFrame(): Buffer | undefined {
    if (this._received.length < 4) return undefined;
    const length = this._received.readInt32LE();
    if (length < SHORTEST_FRAME || length > LONGEST_FRAME) throw new Error(`a frame of ${length}`);
    if (this._received.length < length) return undefined;
    const frame = this._received.subarray(0, length);
    this._received = this._received.subarray(length);
    return frame;
  }

  private _open(frame: Buffer): void {
    const { tick, id, body } = openFrame(frame);
    // A client that reconnects continues the numbering of its last link.
    if (this._tick && tick !== this._tick + 1) throw new Error(`${tick} after ${this._tick}`);
    this._tick = tick;
    this._handOut(id, body);
  }

  private _handOut(id: number, body: Buffer): void {
    const clazz = PROTOCOL_STRUCTS.get(id);
    const handlers = this._handlers.get(id);
    if (!clazz || !handlers) {
      console.warn('nobody answers', clazz?.type ?? id);
      return;
    }
    for (const handler of handlers) {
      try {
        handler(unpack(clazz, body));
      } catch (error) {
        console.error(clazz.type, error);
      }
    }
  }
}

function toBuffer(data: Buffer | ArrayBuffer): Buffer {
  return Buffer.isBuffer(data) ? data : Buffer.from(data);
}
