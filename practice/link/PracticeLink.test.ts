/*
 * Tests the server's end of a link over real sockets on this machine. The first test speaks
 * through the client's own `Connection`; the others send bytes made by hand, mostly with `frame`,
 * which can spoil one part of a frame at a time. Each connection gets a new `PracticeLink`, whose
 * logout handler closes it, so a closed socket can also tell that a logout got through.
 */
import { createCipheriv, createHash } from 'node:crypto';
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { keys, limits } from '@/config/settings';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { PracticeLink } from './PracticeLink';

let server: WebSocketServer;
let address: string;
let link: PracticeLink;

beforeEach(async () => {
  // Silenced, but still recorded: the tests below read the calls of `console.warn`.
  for (const level of ['debug', 'log', 'warn'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  server.on('connection', (socket) => {
    link = new PracticeLink(socket);
    link.on(Protocol.C_2_S_LOGIN, ({ loginname, ticket }) =>
      link.send(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: ticket.length, name: loginname }),
    );
    link.on(Protocol.C_2_S_LOGOUT, () => link.close());
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await once(server, 'listening');
  address = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterEach(() => {
  server.close();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('speaks with the client', async () => {
  const connection = new Connection();
  const name = await new Promise((resolve) => {
    connection.on(Protocol.S_2_C_LOGIN_RESULT, (answer) => resolve(answer), 'test');
    connection.openCB = () =>
      connection.send(Protocol.C_2_S_LOGIN, {
        acc_id: 0,
        loginname: '关羽😀',
        server_id: '0',
        source: '',
        timestamp: 1_700_000_000,
        unique_id: '',
        fcm: 1,
        ticket: Array(32).fill(97),
        version: 0,
      });
    connection.connect(address);
  });
  // The name takes 12 bytes: three for each of the two Chinese characters, and three for each
  // surrogate half of the emoji.
  expect(name).toMatchObject({ result: 0, is_new: 32, name: '关羽😀', name_len: 12 });
  await new Promise<void>((resolve) => {
    connection.closeCB = resolve;
    connection.send(Protocol.C_2_S_LOGOUT);
  });
  expect(connection.connected).toBe(false);
});

/** Frame with a single error. */
function frame({ tick = 1, id = Number(Protocol.C_2_S_LOGOUT), digest = '', length = 0 }) {
  const message = Buffer.alloc(8);
  message.writeInt32LE(id);
  // Tick, digest and message take 4 + 16 + 8 = 28 bytes; padding brings them to 32, and the length
  // in front makes 36, the shortest frame that the link takes.
  const plain = Buffer.concat([
    Buffer.alloc(4),
    createHash('md5').update(message).update(digest).digest(),
    message,
  ]);
  plain.writeInt32LE(tick);
  const cipher = createCipheriv('aes-256-cbc', keys.session, Buffer.alloc(16));
  const bytes = Buffer.concat([Buffer.alloc(4), cipher.update(plain), cipher.final()]);
  bytes.writeInt32LE(length || bytes.length);
  return bytes;
}

// The repeated frame has an id without a handler, which alone closes nothing; its second tick of 1
// does, where 2 is due.
it.each([
  ['a wrong digest', [frame({ digest: 'x' })]],
  ['a frame sent twice', [frame({ id: 7 }), frame({ id: 7 })]],
  ['a frame without end', [frame({ length: limits.NETWORK_MAX_PACKET_BYTES + 1 })]],
  ['a negative length', [frame({ length: -1 })]],
  ['other bytes', [Buffer.alloc(100, 1)]],
])('closes the link on %s', async (_, frames) => {
  const socket = new WebSocket(address);
  await once(socket, 'open');
  for (const bytes of frames) socket.send(bytes);
  await once(socket, 'close');
  expect(console.warn).toHaveBeenCalledWith('link closed:', expect.anything());
});

it('passes over requests that nobody answers', async () => {
  const socket = new WebSocket(address);
  await once(socket, 'open');
  // A link takes its first tick as it comes, so 5 may start; the logout then has to carry 6.
  socket.send(frame({ id: 7, tick: 5 }));
  socket.send(frame({ tick: 6 }));
  await once(socket, 'close');
  expect(console.warn).toHaveBeenCalledExactlyOnceWith('nobody answers', 7);
});
