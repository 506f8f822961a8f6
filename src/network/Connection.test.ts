import { createCipheriv, createDecipheriv } from 'node:crypto';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { keys } from '@/config/settings';
import { Connection } from './Connection';
import { PROTOCOL_STRUCTS, Protocol } from './protocol/Protocol';

// Settings as a deployment would change them.
vi.mock('@/config/settings', async (original) => {
  const settings = await original<typeof import('@/config/settings')>();
  return {
    ...settings,
    keys: { ...settings.keys, session: '0123456789abcdefghijklmnopqrstuv' },
    messageIds: { C_2_S_UPDATE_DEFAULT_ACCOUNT: 0x01020304, S_2_C_KEEP_ALIVE: 0x01020305 },
  };
});

// Made with openssl: `enc -aes-256-cbc` under that key and a vector of zeros, the digest by `md5`.
const REQUEST =
  '44000000dc6e4569a6c7b521eb5b43f2d94320c706897a592b04e96855e00c0e05cdc377cb3581267332b9ba2b0ef230c29f6c05d77b596f9dfaf609dc2085bed4b9ffd0';
const ANSWER = '14000000f4b07562fb251d50d42281934c1aa773';

class Socket {
  static readonly OPEN = 1;
  static readonly CLOSED = 3;
  readyState = Socket.OPEN;
  readonly sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: (event: object) => void;

  constructor() {
    socket = this;
  }

  send(frame: Uint8Array): void {
    this.sent.push(Buffer.from(frame).toString('hex'));
  }

  close(): void {
    this.readyState = 2;
  }

  receive(...frames: (string | Buffer)[]): void {
    const bytes = frames.map((f) => (typeof f === 'string' ? Buffer.from(f, 'hex') : f));
    this.onmessage?.({ data: new Uint8Array(Buffer.concat(bytes)).buffer });
  }
}

let socket: Socket;

let connection: Connection;

const frameOf = (message: Buffer) => {
  const cipher = createCipheriv('aes-256-cbc', keys.session, Buffer.alloc(16));
  const frame = Buffer.concat([Buffer.alloc(4), cipher.update(message), cipher.final()]);
  frame.writeInt32LE(frame.length);
  return frame;
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', Socket);
  for (const level of ['debug', 'log', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  connection = new Connection();
  connection.connect('ws://game');
  socket.onopen?.();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('Connection', () => {
  it('seals a request', () => {
    connection.send(Protocol.C_2_S_UPDATE_DEFAULT_ACCOUNT, { name: '关羽a' });
    expect(socket.sent).toEqual([REQUEST]);
  });

  it('counts its frames over all sockets, but not those that it drops', () => {
    const tick = () => {
      connection.send(Protocol.C_2_S_KEEP_ALIVE);
      const frame = Buffer.from(socket.sent.at(-1) ?? '', 'hex');
      expect(frame.readInt32LE()).toBe(36);
      const cipher = createDecipheriv('aes-256-cbc', keys.session, Buffer.alloc(16));
      return cipher.update(frame.subarray(4)).readInt32LE();
    };
    expect(tick()).toBe(1);
    socket.close();
    connection.send(Protocol.C_2_S_KEEP_ALIVE);
    connection.connect('ws://game');
    socket.onopen?.();
    expect(tick()).toBe(2);
  });

  it('sends many requests a few at a time, in their order, and all before it closes', () => {
    let now = 0;
    vi.spyOn(performance, 'now').mockImplementation(() => (now += 4));
    const sent = () =>
      socket.sent.map((hex) => {
        const cipher = createDecipheriv('aes-256-cbc', keys.session, Buffer.alloc(16));
        const frame = Buffer.from(hex, 'hex').subarray(4);
        const message = Buffer.concat([cipher.update(frame), cipher.final()]);
        return `${message.readInt32LE()}${/[a-g]/.exec(message.toString('latin1', 24))}`;
      });
    for (const name of 'abcdefg') {
      connection.send(Protocol.C_2_S_UPDATE_DEFAULT_ACCOUNT, { name });
    }
    expect(sent()).toEqual(['1a', '2b']);
    vi.advanceTimersToNextTimer();
    expect(sent()).toEqual(['1a', '2b', '3c', '4d']);
    connection.closeSocket();
    expect(sent()).toEqual(['1a', '2b', '3c', '4d', '5e', '6f', '7g']);
  });

  it('waits for the rest of a frame, even of its length', () => {
    const answers: object[] = [];
    connection.on(Protocol.S_2_C_KEEP_ALIVE, (answer) => answers.push(answer), 'test');
    socket.receive(ANSWER.slice(0, 4));
    vi.runAllTimers();
    expect(answers).toEqual([]);
    socket.receive(ANSWER.slice(4));
    vi.runAllTimers();
    expect(answers).toMatchObject([{ cur_time: 1_700_000_000, time_diff: -2 }]);
  });

  it('runs the handlers message by message, in the order of their tags', () => {
    const calls: string[] = [];
    const on = (tag: string, name = tag) =>
      connection.on(
        Protocol.S_2_C_KEEP_ALIVE,
        (answer) => calls.push(`${name} ${answer.pp.readPos}`),
        tag,
      );
    on('a', 'former a');
    on('b');
    on('c');
    on('a');
    connection.off(Protocol.S_2_C_KEEP_ALIVE, 'b');
    on('b');
    socket.receive(ANSWER, ANSWER);
    on('late');
    expect(calls).toEqual([]);
    vi.runAllTimers();
    expect(calls).toEqual(['a 12', 'c 12', 'b 12', 'a 12', 'c 12', 'b 12']);
  });

  it('no longer listens to a socket that it replaced', () => {
    const closed = vi.fn();
    connection.closeCB = closed;
    const former = socket;
    connection.connect('ws://other');
    former.onclose?.({});
    expect(closed).not.toHaveBeenCalled();
    socket.onclose?.({});
    expect(closed).toHaveBeenCalledOnce();
  });

  it('takes an address that the browser refuses for a server that nobody finds', () => {
    const calls: string[] = [];
    connection.errorCB = () => calls.push('error');
    connection.closeCB = () => calls.push('close');
    class Refusal {
      static readonly CLOSED = 3;
      constructor() {
        throw new SyntaxError('no address');
      }
    }
    vi.stubGlobal('WebSocket', Refusal);
    connection.connect('ws://:');
    expect([connection.readyState, calls]).toEqual([3, []]);
    vi.runAllTimers();
    expect(calls).toEqual(['error', 'close']);
  });

  describe('goes on after', () => {
    const id = Buffer.from('05030201', 'hex');
    it.each([
      ['a damaged frame', `14000000${'00'.repeat(16)}`],
      ['a frame of broken blocks', '0a000000ffffffffffff'],
      ['an unknown message', frameOf(Buffer.from('ffffff7f', 'hex'))],
      ['a message cut short', frameOf(id)],
    ])('%s', (_, frame) => {
      const handler = vi.fn();
      connection.on(Protocol.S_2_C_KEEP_ALIVE, handler, 'test');
      socket.receive(frame, ANSWER);
      vi.runAllTimers();
      expect(handler).toHaveBeenLastCalledWith(expect.objectContaining({ time_diff: -2 }));
    });

    it.each([4, 0, -1, -(2 ** 31)])('a length of %i, with the next message', (length) => {
      const handler = vi.fn();
      connection.on(Protocol.S_2_C_KEEP_ALIVE, handler, 'test');
      const head = Buffer.alloc(4);
      head.writeInt32LE(length);
      socket.receive(head, ANSWER);
      vi.runAllTimers();
      expect(handler).not.toHaveBeenCalled();
      socket.receive(ANSWER);
      vi.runAllTimers();
      expect(handler).toHaveBeenCalledTimes(2);
    });
  });

  it('survives a hundred thousand messages of random bytes', () => {
    const ids = [...PROTOCOL_STRUCTS.keys()];
    let seed = 1;
    const random = (end: number) => {
      seed = (seed * 48271) % 0x7fffffff;
      return seed % end;
    };
    for (let i = 0; i < 100_000; i++) {
      const message = Buffer.alloc(4 + random(40));
      for (let at = 4; at < message.length; at++) {
        message[at] = random(256);
      }
      message.writeInt32LE(ids[i % ids.length] ?? 0);
      socket.receive(frameOf(message));
    }
    expect(console.error).not.toHaveBeenCalled();
  });
});
