/*
 * Plays against one practice server through the client's own connection, protocol and login code.
 * Setup starts the server, sends every web request to it by replacing `fetch`, and notes each
 * answer that comes over the socket. A test calls `logIn`, then `load`, and waits for single
 * messages with `next`. The server, the connection and the list of heard messages are shared by
 * all tests, and only the socket is closed after each one, so tests must not expect a fresh game.
 */
import '@/cache/role/roleModels';
import { once } from 'node:events';
import { connect } from 'node:net';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { Campaign } from '@/cache/campaign/Campaign';
import { sendFirstRequests } from '@/cache/role/firstRequests';
import { keys } from '@/config/settings';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Dask } from '@/login/channels/Dask';
import { writeSegments } from '@/login/channels/payAddress';
import { seniorPass } from '@/login/channels/settings';
import { Connection } from '@/network/Connection';
import { type AnswerId, PROTOCOL_STRUCTS, Protocol } from '@/network/protocol/Protocol';
import { md5 } from './Accounts';
import { type Practice, startPractice } from './startPractice';

/**
 * Set in `beforeAll`, so only the bodies of tests may read it; the tables of `it.each` are
 * evaluated earlier.
 */
let practice: Practice;
const connection = Connection.get();
/** Names of all messages since the last login. */
let heard: string[] = [];

/**
 * An id without an entry in the table counts as no answer.
 */
const isAnswer = (id: number): id is AnswerId<object> =>
  PROTOCOL_STRUCTS.get(id)?.type.startsWith('S_2_C_') ?? false;

beforeAll(async () => {
  // Errors stay visible. The spy on `log` is also what the login test reads to find requests
  // without an answer.
  for (const level of ['debug', 'log', 'warn'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  // Ends all countdowns at once.
  vi.stubEnv('PRACTICE_SPEED', '1e9');
  practice = await startPractice();
  // The real `fetch` is taken before it is replaced; otherwise the replacement would call itself
  // without end.
  const { fetch } = globalThis;
  // Takes only a `Request`, since it reads `url`; a plain string would fail here.
  vi.stubGlobal('fetch', (request: Request) => {
    const { pathname, search } = new URL(request.url);
    // Path and query are kept and the host is exchanged. The old request as second argument
    // carries over method, headers and body.
    return fetch(new Request(practice.address + pathname + search, request));
  });
  for (const [id, { type }] of PROTOCOL_STRUCTS) {
    // The listener looks up `heard` at each message, so it goes on working after `logIn` has put a
    // new array there.
    if (isAnswer(id)) connection.on(id, () => heard.push(type), 'log');
  }
});
afterEach(() => connection.closeSocket());
afterAll(async () => {
  await practice.close();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

/**
 * Call this before sending the request, or an early answer is missed. Without an answer the
 * promise stays open, and the test ends by its timeout. Only the first message counts, as a
 * promise resolves once.
 */
function next<Message extends object>(id: AnswerId<Message>): Promise<Message> {
  return new Promise((resolve) => connection.on(id, resolve, 'next'));
}

async function logIn(loginname: string, salt = keys.ticketSalt) {
  // Emptied before the connection opens, so that whatever the server sends on its own during the
  // login is included.
  heard = [];
  await new Promise<void>((resolve) => {
    // The callback has to be in place before `connect`, which may then report the open socket.
    connection.openCB = resolve;
    connection.connect(practice.address.replace('http', 'ws'));
  });
  const timestamp = 1_700_000_000;
  const answer = next(Protocol.S_2_C_LOGIN_RESULT);
  // The ticket is the digest of values that are also sent as fields, followed by the salt: for
  // "old" the text begins with 0old017000000001. Whoever changes one of these fields must change
  // the digest with it. The digest travels as the bytes of its text.
  connection.send(Protocol.C_2_S_LOGIN, {
    acc_id: 0,
    loginname,
    server_id: '0',
    source: '',
    timestamp,
    unique_id: loginname,
    fcm: 1,
    ticket: [...Buffer.from(md5(`0${loginname}0${timestamp}1${salt}`))],
    version: 0,
  });
  return answer;
}

/** Loads the role as the client does before its main city opens. */
async function load() {
  const character = next(Protocol.S_2_C_LOAD_CHAR_INFO);
  // Awaited only at the end, but listened for from the start, because the buildings may come at
  // any time during loading.
  const city = next(Protocol.S_2_C_CITY_INFOS);
  connection.send(Protocol.C_2_S_LOAD_CHAR_INFO);
  // The first requests go out only once the character is there.
  await character;
  // Listens before the requests are sent, since the end of loading may follow them at once.
  const end = next(Protocol.S_2_C_CHAR_LOAD_END);
  sendFirstRequests(new Campaign());
  await end;
  return { character: await character, buildings: (await city).build_list };
}

it.each([
  ['new', 2],
  ['old', 320],
])('answers all that the client of "%s" asks at login', async (name, level) => {
  // `is_new` is 1 for an account that already has a role; the guest without one gets 0 in a later
  // test.
  expect(await logIn(name)).toMatchObject({ result: 0, is_new: 1 });
  const { buildings } = await load();
  expect(buildings).toContainEqual({ id: 0, build_type: BuildEnum.MAIN_CITY, cur_level: level });
  expect(heard.at(-1)).toBe('S_2_C_CHAR_LOAD_END');
  expect(console.log).not.toHaveBeenCalledWith('nobody answers', expect.anything());
  // The client waits for these messages without requesting them.
  expect(heard).toEqual(
    expect.arrayContaining([
      'S_2_C_ACCOUNT_INFO',
      'S_2_C_UPDATE_GAMETIME',
      'S_2_C_BATTLE_PROTECT_PRESTIGE_INFO',
      'S_2_C_RANK_POWER_ATTRI_INFO',
      'S_2_C_NEWWORLD_PLAYER_STATUS',
    ]),
  );
});

it('builds as long as there is money', async () => {
  await logIn('new');
  await load();
  // Holds the latest sum that the server has reported, not one computed here.
  let money = 0;
  const note = (goods: { money: number }) => {
    money = goods.money;
  };
  connection.on(Protocol.S_2_C_UPDATE_BENEFIT, note, 'money');
  // Returns the money known when the level answer arrives, so the expected sums also require that
  // the new sum is reported no later than the answer.
  const build = async (build_id: BuildEnum) => {
    const answer = next(Protocol.S_2_C_CITY_LVLUP);
    connection.send(Protocol.C_2_S_CITY_LVLUP, { build_id });
    const { result, level } = await answer;
    return { result, level, money };
  };
  // The three orders depend on each other: the main city leaves 1200, the field takes 600 of it,
  // and the haven is refused, which leaves both its level and the remaining 600 as they were.
  expect(await build(BuildEnum.MAIN_CITY)).toEqual({ result: 0, level: 3, money: 1200 });
  expect(await build(BuildEnum.FIELD)).toEqual({ result: 0, level: 2, money: 600 });
  expect(await build(BuildEnum.HAVEN)).toEqual({ result: 1, level: 1, money: 600 });
});

it('sells a gift on the pay page for its own price, and no gold with it', async () => {
  await logIn('old');
  // Gold before the purchase, to be compared with a second load afterwards.
  const { golden_coins } = (await load()).character;
  const visit = async (choice: string) => {
    const order = writeSegments({ lbid: seniorPass.id, ext: 'passport', price: 68 });
    const page = `${practice.address}/pay/index/game/9/s/1/loginname/old${order}${choice}`;
    const answer = await fetch(new Request(page));
    // Collects prices and the note of payment in the order of the page, where the note stands
    // above the links.
    return (await answer.text()).match(/￥\d+|已到账/g);
  };
  // The only offer for this gift costs 68, so an amount of 6 is not among the offers: nothing is
  // booked, and the page just shows the price again.
  expect(await visit('?amount=6')).toEqual(['￥68']);
  // Listens before the visit, because the purchase itself sets off this message on the open
  // socket.
  const pass = next(Protocol.S_2_C_PASSPORT_RECHARGE);
  expect(await visit('?amount=68')).toEqual(['已到账', '￥68']);
  await pass;
  expect((await load()).character.golden_coins).toBe(golden_coins);
});

it('makes a role for whoever has none', async () => {
  // A guest account starts without a role, which the prepared accounts cannot show.
  const { name: account } = practice.game.accounts.addGuest();
  const { is_new, name } = await logIn(account);
  expect(is_new).toBe(0);
  const create = async (role: string) => {
    const answer = next(Protocol.S_2_C_ACCOUNT_CREATE);
    const look = { country_id: COUNTRY_TYPE.WEI, appearance_id: 1 };
    connection.send(Protocol.C_2_S_ACCOUNT_CREATE, { name: role, ...look });
    return (await answer).ret;
  };
  // 1 means that the name was refused. The second attempt takes the name that came with the login
  // result and is accepted.
  expect(await create('百战老将')).toBe(1);
  expect(await create(name)).toBe(0);
  // A new role has to enter the game before it can be loaded.
  const entry = next(Protocol.S_2_C_ENTER_GAME);
  connection.send(Protocol.C_2_S_ENTER_GAME, { name });
  expect(await entry).toEqual(expect.objectContaining({ ret: 0 }));
  expect((await load()).character.country_id).toBe(COUNTRY_TYPE.WEI);
});

it('goes on with whoever played before it was started', async () => {
  expect(await logIn('somebody')).toMatchObject({ result: 0, is_new: 1 });
});

it.each([
  ['a frame with wrong bits', 'localhost', [0xf2, 0x80, 0, 0, 0, 0]],
  ['a host that is none', '[', []],
])('stays open for the others after %s', async (_, host, frame) => {
  // A bare socket, because a proper WebSocket client would send neither of these.
  const socket = connect(Number(new URL(practice.address).port), '127.0.0.1');
  const greeting = {
    Host: host,
    Upgrade: 'websocket',
    Connection: 'Upgrade',
    'Sec-WebSocket-Key': 'dGhlIHNhbXBsZSBub25jZQ==',
    'Sec-WebSocket-Version': '13',
  };
  const lines = Object.entries(greeting).map(([name, value]) => `${name}: ${value}\r\n`);
  // The empty line after the last header ends the request.
  socket.write(`GET / HTTP/1.1\r\n${lines.join('')}\r\n`);
  if (frame.length > 0) {
    // The frame may follow only after the server has answered the handshake.
    await once(socket, 'data');
    socket.write(Buffer.from(frame));
  }
  // Unread data would hold back the close, so the rest is read and thrown away.
  await once(socket.resume(), 'close');
  expect(await logIn('old')).toMatchObject({ result: 0 });
});

it('turns away whoever has no genuine ticket', async () => {
  // All fields are the same as in a good login; only the salt in the digest differs.
  expect(await logIn('old', 'guess')).toMatchObject({ result: 1 });
});

it("answers the client's web requests", async () => {
  const channel = Dask.Instance(Dask);
  expect(await channel.login('old', 'wrong')).toMatchObject({ msg: '账号或密码错误' });
  expect(await channel.login('old', '123456')).toMatchObject({ code: 0, loginName: 'old' });
  Account.get().loginname = 'old';
  const { servers, last_servers } = await channel.getServerList();
  // The last servers and the role's level come from the account that the request names. An unknown
  // name would get an empty list and level 0.
  expect(last_servers).toEqual(['1']);
  // The port is the one in the request's Host header, so it shows that the list leads back to this
  // server.
  expect(servers?.[0]).toMatchObject({
    port: Number(new URL(practice.address).port),
    role_level: 320,
  });
});
