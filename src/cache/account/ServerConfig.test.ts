/*
 * Exercises `ServerConfig` from the list of servers to entering one, with spies giving the
 * channel's answers. The first two imports count for their side effects: they hand in `channelOf`
 * and the makers of role and server, which `channelHandler` and `Account.get()` call. The spies
 * take hold because `channelHandler` returns the same object each time for an edition. Account and
 * storage are shared by the tests, so what a test leaves there has to be reset.
 */
import '@/login/channels/ChannelFactory';
import '@/cache/role/roleModels';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import type { ServerEntry, ServerListData } from '@/login/channels/ChannelTypes';
import { Login } from '@/login/Login';
import { StorageMgr } from '@/login/StorageMgr';
import { StaticData } from '@/static_data/StaticData';
import { readTable } from '../../../practice/tables';
import { Account } from './Account';
import { ServerConfig } from './ServerConfig';

let server: ServerConfig;

const entry = (id: string | number, fields: Partial<ServerEntry> = {}): ServerEntry => ({
  ...new ServerConfig().config,
  id,
  ...fields,
});

beforeAll(() => {
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  screen.root.addComponent(UpdateManager);
});

beforeEach(() => {
  server = new ServerConfig();
  // The remembered server lies in the shared storage and would outlive the new `ServerConfig`,
  // giving the next test a player with a past.
  StorageMgr.instance.rm('last_login_server');
});

describe('the suggested server', () => {
  // Sorting by `is_new` and then by `id`, both downwards, gives 9, 7, 3. In the last case below,
  // server 5 is not in this list, so the first of that order is suggested.
  const servers = [entry('3'), entry(7, { is_new: 1 }), entry('9', { is_new: 1 })];

  it.each([
    ['the newest', [], null, '9'],
    ['one that the channel knows from the account', [3], ['9'], '3'],
    ['one that this device remembers', [], [7], '7'],
    ['the newest when the last one is closed', ['5'], null, '9'],
  ])('is %s', async (_, last_servers, remembered, id) => {
    // `getFirstServer` sorts the list in place, so each case gets its own copy.
    server.servers = { servers: [...servers], last_servers };
    if (remembered) {
      StorageMgr.instance.set('last_login_server', remembered);
    }
    const first = await server.getFirstServer();
    expect(first && String(first.id)).toBe(id);
  });

  it('is asked for again when the channel had no answer', async () => {
    const getServerList = vi
      .spyOn(server.channelHandler, 'getServerList')
      .mockResolvedValueOnce({})
      .mockResolvedValue({ servers: [entry(1)] });
    // An empty answer does not count as known, so the second call asks again. `isFirstLogin` then
    // finds the stored list, which keeps the count at two.
    expect(await server.getFirstServer()).toBe(false);
    expect(await server.getFirstServer()).toMatchObject({ id: 1 });
    await server.isFirstLogin();
    expect(getServerList).toHaveBeenCalledTimes(2);
  });
});

it.each([
  ['an entry that is none', [null, { id: 8 }, { id: 9, name: 5 }, entry(1)], ['1'], true],
  ['nothing for servers entered before', [entry(1)], null, false],
])('lets players in although the list has %s', async (_, servers, last_servers, isKnown) => {
  // A default such as `last_servers = []` stands in for undefined but not for null, so null must
  // be gone before the list is stored.
  const list = { servers, last_servers } as ServerListData;
  vi.spyOn(server.channelHandler, 'getServerList').mockResolvedValueOnce(list);
  expect(await server.isFirstLogin()).toBe(isKnown);
  expect(await server.getFirstServer()).toMatchObject({ id: 1 });
});

it('gives each account its own servers, also when those of the former one come late', async () => {
  const account = Account.get();
  let answerLate = (_list: ServerListData) => {};
  vi.spyOn(server.channelHandler, 'getServerList')
    .mockReturnValueOnce(
      new Promise((resolve) => {
        answerLate = resolve;
      }),
    )
    .mockResolvedValueOnce({ servers: [entry(2)] })
    .mockResolvedValueOnce({ servers: [entry(3)] });
  const lists = [];
  for (const uid of ['former', 'next', 'next', 'last']) {
    account.accountUniqueId = uid;
    const list = server.getServers(server.platform);
    if (uid === 'former') {
      lists.push(list);
    } else {
      lists.push(await list);
      // The former account's request goes on here, sees that `next` is signed in, and starts over
      // with the stored list of `next`; hence the first 2 in the result. Later calls do nothing,
      // since a promise settles once.
      answerLate({ servers: [entry(1)] });
    }
  }
  const ids = (await Promise.all(lists)).map(({ servers = [] }) => servers[0].id);
  expect(ids).toEqual([2, 2, 2, 3]);
  account.accountUniqueId = '';
});

it('lays the servers out in tabs', () => {
  const names = ['双线1服', '三国10服', '三国11服', '三国2服[3]', '体验服'];
  const servers = names.map((name, i) =>
    entry(i, { name, role_level: name === '三国11服' ? 9 : 0 }),
  );
  server.servers = { servers, last_servers: ['0'] };
  server.sortServers();
  const tabs = [...server._groups.values()].map(({ list, prefix, start, end }) => [
    prefix,
    start,
    end,
    ...list.map(({ name }) => name),
  ]);
  // The first tab repeats the servers entered before: server 0 by `last_servers`, 三国11服 by its
  // role level. The others go by tens, so 10 falls into 1-10 and 11 into 11-20.
  expect(tabs).toEqual([
    ['', 0, 0, '双线1服', '三国11服'],
    ['三国{0}-{1}服', 11, 20, '三国11服'],
    ['三国{0}-{1}服', 1, 10, '三国10服', '三国2服[3]'],
    ['双线{0}-{1}服', 1, 10, '双线1服'],
    ['', 1, 10, '体验服'],
  ]);
});

it('remembers the server that the player enters, and all that the channel said of it', () => {
  const account = Account.get();
  const start = vi.spyOn(Login.instance, 'start').mockImplementation(() => {});
  const enterServer = vi
    .spyOn(account.server.channelHandler, 'enterServer')
    .mockImplementation(() => {});
  account.loginname = 'zhao';
  account.server.servers = { servers: [], last_servers: ['1'] };
  const target = { id: 4, address: 'game', port: 9000, flag: 'h5' };
  account.server.entryServer(target);
  expect(enterServer).toHaveBeenCalledWith(target);
  expect(start).toHaveBeenCalledWith('zhao', '4', 0, { server: 'game', port: 9000 }, undefined);
  expect(account.server.servers?.last_servers).toEqual([4, '1']);
  expect(StorageMgr.instance.get('last_login_server')).toEqual([4]);
  expect(account.server.getConfigByField('flag')).toBe('h5');
  // Every object inherits `constructor`; null shows that the lookup stays with the config's own
  // fields.
  expect(account.server.getConfigByField('constructor')).toBeNull();
});
