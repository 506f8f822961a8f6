import { md5 } from '@noble/hashes/legacy.js';
import { keys } from '@/config/settings';
import { CryptUtil } from '@/utils/CryptUtil';
import { Turns } from '@/utils/Turns';
import { buildPacket } from './buildPacket';
import { DataBuffer } from './DataBuffer';
import { type AnswerId, PROTOCOL_STRUCTS, type RequestId } from './protocol/Protocol';
import { type Draft, parseRecord, type RecordClass } from './protocol/ProtocolBase';

/** Argument of a handler: the message's record, and in `pp` the rest of the message. */
export type Answer<Message> = Message & { readonly pp: DataBuffer };

/** The id that a handler is registered for vouches for the kind of its record. */
type Handler = { run(answer: Answer<object>): void }['run'];

type Callback = () => void;

/** The values of a message: `{}` for one without any. */
export type ValuesOf<Message> = keyof Message extends never
  ? Record<string, never>
  : Draft<Message>;

/** The values of a message as a parameter that is left out where there are none. */
export type Values<Message> =
  [values: ValuesOf<Message>] | (keyof Message extends never ? [] : never);

const LENGTH_BYTES = 4;
const ID_BYTES = 4;
const TICK_BYTES = 4;
const DIGEST_BYTES = 16;
const RECEIVE_BYTES = 1024 * 1024;

/** The client's one link to the game server: sends requests and hands answers to their handlers. */
export class Connection {
  private static _instance?: Connection;

  static get(): Connection {
    Connection._instance ??= new Connection();
    return Connection._instance;
  }

  address = '';
  /** Whether the server has accepted a login on this socket. The login flow sets it. */
  loginSuc = false;
  openCB?: Callback;
  errorCB?: Callback;
  closeCB?: Callback;
  /** Code with which the last link ended: the browser's, or one of `closeCodes`. */
  closeCode = 0;

  private _socket?: WebSocket;
  private _connected = false;
  private _secure = false;
  private _sessionKey = '';
  private _key = new Uint8Array();
  /** Counts the frames sent since the start, over all sockets. */
  private _tick = 0;
  private _received = new DataBuffer();
  /** Kept for all frames: a new block of memory costs more than the record in it. */
  private readonly _plain = new DataBuffer();
  /** Screens and the start of the game ask for much at once. */
  private readonly _turns = new Turns();
  private readonly _handlers = new Map<number, Map<string, Handler>>();

  get connected(): boolean {
    return this._connected;
  }

  get readyState(): number {
    return this._socket?.readyState ?? WebSocket.CLOSED;
  }

  /** A server is being called and has not taken the link yet. */
  get isConnecting(): boolean {
    return this._socket !== undefined && this.readyState === WebSocket.CONNECTING;
  }

  get secure(): boolean {
    return this._secure && this.sessionKey !== '';
  }

  set secure(secure: boolean) {
    this._secure = secure;
  }

  get sessionKey(): string {
    return this._sessionKey;
  }

  set sessionKey(key: string) {
    this._sessionKey = key;
    this._key = new TextEncoder().encode(key);
  }

  /** Opens a socket in place of the present one, whose events no longer count. */
  connect(address: string): void {
    if (this.readyState !== WebSocket.CLOSED) {
      this.closeSocket();
    }
    this._received = new DataBuffer();
    this._received.initSize = RECEIVE_BYTES;
    this.address = address;
    this._connected = false;
    this.loginSuc = false;
    this.closeCode = 0;

    const socket = tryToOpen(address);
    this._socket = socket;
    if (!socket) {
      setTimeout(() => this._onForbidden(), 0);
      return;
    }
    socket.binaryType = 'arraybuffer';
    const current =
      <Happening>(handle: (happening: Happening) => void) =>
      (happening: Happening) => {
        if (socket === this._socket) {
          handle.call(this, happening);
        }
      };
    socket.onopen = current(this._onOpen);
    socket.onmessage = current(this._onMessage);
    socket.onerror = current(this._onError);
    socket.onclose = current(this._onClose);
  }

  /** Gives the link up at once; its end may take a while on a dead line. */
  closeSocket(): void {
    this._turns.finish();
    this._connected = false;
    this._socket?.close();
  }

  /** Sends a request; it is dropped while the socket is not open. */
  send<Message extends object>(
    id: RequestId<Message>,
    ...[values]: Values<NoInfer<Message>>
  ): void {
    const clazz = PROTOCOL_STRUCTS.get(id);
    if (clazz) {
      this.socketSend(id, clazz, values ?? {});
    } else {
      console.error(`No such protocol defined ${id}`);
    }
  }

  socketSend<Message extends object>(
    id: number,
    clazz: RecordClass<Message>,
    values: Draft<NoInfer<Message>>,
  ): void {
    if (!this.secure || this.readyState !== WebSocket.OPEN) {
      return;
    }
    const plain = this._plain;
    plain.clear();
    plain.append(TICK_BYTES + DIGEST_BYTES);
    plain.writeInt(id);
    buildPacket(clazz, values, plain);
    const { _socket: socket, _turns: turns } = this;
    const message = turns.isFree ? plain : new DataBuffer(plain.unread.slice());
    turns.add(() => {
      if (socket === this._socket && this.readyState === WebSocket.OPEN) {
        this._seal(id, message);
      }
    });
  }

  /**
   * Calls `handler` with each message of that id from now on. The tag, the owner's name and the
   * handler's, lets an owner made anew take the place of the former one.
   */
  on<Message extends object>(
    id: AnswerId<Message>,
    handler: (answer: Answer<Message>) => void,
    tag: string,
  ): void {
    const handlers = this._handlers.get(id) ?? new Map<string, Handler>();
    this._handlers.set(id, handlers.set(tag, handler));
  }

  off(id: AnswerId, tag: string): void {
    this._handlers.get(id)?.delete(tag);
  }

  /** Reads a record by hand, as the rest of some messages needs it. */
  parsePacket<Message extends object>(clazz: RecordClass<Message>, buffer: DataBuffer): Message {
    return parseRecord(clazz, buffer);
  }

  /** Enciphers a message and sends it. */
  private _seal(id: number, plain: DataBuffer): void {
    const bytes = plain.unread;
    new DataView(bytes.buffer, bytes.byteOffset).setInt32(0, ++this._tick, true);
    bytes.set(md5(bytes.subarray(TICK_BYTES + DIGEST_BYTES)), TICK_BYTES);

    const length = LENGTH_BYTES + CryptUtil.cipherLength(bytes.length);
    const frame = new DataBuffer(new Uint8Array(length));
    frame.clear();
    frame.writeInt(length);
    CryptUtil.encryptAES(plain, this._key, frame);
    console.debug('connection  send ---->', id);
    this._socket?.send(frame.unread);
  }

  private _onOpen(): void {
    this._connected = true;
    this.sessionKey = keys.session;
    this.secure = true;
    this.openCB?.();
  }

  private _onError(event: Event): void {
    this._connected = false;
    console.error('websocket error :', event);
    this.errorCB?.();
  }

  private _onClose(event: CloseEvent): void {
    this._connected = false;
    console.log('websocket close : ', event.code, event.reason, event.wasClean);
    this.closeCode = event.code;
    this.loginSuc = false;
    this.closeCB?.();
  }

  /**
   * Handles a connection that the browser has refused to open; for the player this equals an
   * unreachable server.
   */
  private _onForbidden(): void {
    if (!this._socket) {
      this.errorCB?.();
      this.closeCB?.();
    }
  }

  private _onMessage(event: MessageEvent<ArrayBuffer>): void {
    if (this._received.readAvailable === 0) {
      this._received.clear();
    }
    this._received.writeBinary(new Uint8Array(event.data));
    for (let frame = this._cutFrame(); frame; frame = this._cutFrame()) {
      const message = this._decipher(frame);
      if (!message) {
        continue;
      }
      // An empty frame ends the work on what has come in; the next message takes it up again.
      if (message.readAvailable < ID_BYTES) {
        return;
      }
      this._dispatch(message);
    }
  }

  /** The next frame's ciphertext, once all of it is there. */
  private _cutFrame(): DataBuffer | undefined {
    if (this._received.readAvailable < LENGTH_BYTES) {
      return undefined;
    }
    const length = this._received.readInt() - LENGTH_BYTES;
    if (this._received.readAvailable < length) {
      this._received.seekRead(-LENGTH_BYTES);
      return undefined;
    }
    const frame = new DataBuffer(this._received.unread.subarray(0, Math.max(0, length)));
    this._received.seekRead(frame.readAvailable);
    return frame;
  }

  private _decipher(frame: DataBuffer): DataBuffer | undefined {
    if (frame.readAvailable === 0) {
      return frame;
    }
    try {
      return CryptUtil.decryptAES(frame, this._key);
    } catch {
      console.error('damaged frame dropped');
      return undefined;
    }
  }

  /** Schedules the handlers of a message, after everything that came with it has been read. */
  private _dispatch(message: DataBuffer): void {
    const id = message.readInt();
    console.debug('connect receive ----->', id);
    const clazz = PROTOCOL_STRUCTS.get(id);
    if (!clazz) {
      console.error(`No such protocol defined ${id}`);
      return;
    }
    const answer = Object.assign(parseRecord(clazz, message), { pp: message });
    for (const handler of this._handlers.get(id)?.values() ?? []) {
      setTimeout(handler, 0, answer);
    }
  }
}

/** Gives nothing for an address that is none, or that the page may not call. */
function tryToOpen(address: string): WebSocket | undefined {
  try {
    return new WebSocket(address);
  } catch (error) {
    console.error('websocket refused :', error);
    return undefined;
  }
}
