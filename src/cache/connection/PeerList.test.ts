/*
 * Checks how report addresses are built from the servers a faked connection announces. The fakes
 * catch the handlers that the peer list registers when it is first fetched, and the setup then
 * calls them by tag. All tests share that one list, so the announcements are made once, before the
 * first test.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { PeerList } from './PeerList';

/**
 * Hoisted because the mock factories below run before ordinary constants of this module are set.
 */
const game = vi.hoisted(() => ({
  server: { host: '10.0.0.1', isSsl: false },
  handlers: new Map<string, (record: object) => void>(),
}));
vi.mock('@/cache/account/Account', () => ({ Account: { get: () => game } }));
vi.mock('@/core/config/UrlConfig', () => ({
  UrlConfig: {
    getBattleSecureAddr: () => 'https://r/BattleReport/',
    getShareBattleReportAddr: () => 'https://r/h5/',
  },
}));
vi.mock('@/network/Connection', () => ({
  Connection: {
    get: () => ({
      on: (_: number, handler: (record: object) => void, tag: string) =>
        game.handlers.set(tag, handler),
    }),
  },
}));

const peers = PeerList.get();
const announce = (id: string, report_address: string) =>
  game.handlers.get('PeerList_onPeerState')?.({ id, name: `server ${id}`, report_address });

beforeAll(() => {
  announce('7', 'old:1');
  announce('8', '10.0.0.8:900');
  // The second announcement of 7 replaces the first, so "old:1" must no longer be found.
  announce('7', '10.0.0.7:900');
  game.handlers.get('PeerList_onLocalPeer')?.({ id: '3', name: 'home', peer_name: 'peer' });
});
beforeEach(() => {
  // The address table switches this on, and it would otherwise leak into later tests.
  game.server.isSsl = false;
});

it('knows the local server as one of the peers', () => {
  expect([peers.serverId, peers.serverName, peers.peerName]).toEqual(['3', 'home', 'peer']);
  expect(peers.getPeerByReportAddress('10.0.0.1')?.serverId).toBe('3');
  // No peer has this exact address, so the match comes from comparing hosts without ports.
  expect(peers.getPeerByReportAddress('10.0.0.1:5280')?.serverId).toBe('3');
  expect(peers.getPeerByReportAddress('old:1')).toBeNull();
  expect(['3', '7', '9'].map((id) => peers.nameOf(id))).toEqual(['home', 'server 7', '9']);
  expect([peers.getPeerServerUrl(), peers.getPeerServerUrl('8')]).toEqual(['', '10.0.0.8:900']);
});

/**
 * The first six characters, "240b02", name the folder in plain addresses.
 */
const ID = '240b02030405123';

// "" and "0" both mean the local server, 3. A chat address ignores the secure flag and drops the
// port; the unknown server 9 gives "".
it.each([
  ['', false, false, `http://10.0.0.1:5280/BattleReport/240b02/${ID}.bat`],
  ['0', false, false, `http://10.0.0.1:5280/BattleReport/240b02/${ID}.bat`],
  ['7', false, false, `http://10.0.0.7:5280/BattleReport/240b02/${ID}.bat`],
  ['7', false, true, `https://r/BattleReport/${ID}?host=10.0.0.7:900`],
  ['7', true, true, `http://10.0.0.7/BattleReport/${ID}`],
  ['9', false, false, ''],
])('finds the reports of server "%s" (chat %s, secure %s)', (server, isChat, isSsl, address) => {
  game.server.isSsl = isSsl;
  expect(peers.reportAddress(ID, server, isChat)).toBe(address);
});

it('refuses ids from a chat that lead elsewhere', () => {
  // Server 7 is known, so the empty result can only come from the id check.
  for (const id of ['../x', 'a?b', 'a#b', 'a\\b', 'a\nb']) {
    expect(peers.reportAddress(id, '7', true)).toBe('');
  }
});

it('gives the whole address of the report service to the share page', () => {
  expect(peers.reportShareAddress(ID, '7')).toMatch(
    new RegExp(`^https://r/h5/\\?bid=${ID}&version=[\\d.]+&host=10.0.0.7:900$`),
  );
});
