/*
 * Checks the start screen, the server list, the login name for each server and the notices against
 * faked web answers. A test usually chooses an edition with playOn, opens a view and lets pending
 * promises settle before it looks. Entering a server is replaced by the mock enter, so the start
 * button only leaves a record of the server it was given. The account and its server object are
 * shared, so a test sets what it needs there before it opens a view.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node } from '@/engine';
import type { AccountRole, ServerEntry, ServerListData } from '@/login/channels/ChannelTypes';

const { server } = Account.get();
const { toasts } = await openTestStage();
const enter = vi.fn();

const serverOf = (id: string, name: string, more: Partial<ServerEntry> = {}) =>
  ({ id, name, state: 0, is_new: 0, role_level: 0, ...more }) as ServerEntry;
/**
 * Server 9 is both the last one entered and the one with the highest role, 55, so it is suggested
 * on either ground; the test that must tell the two apart replaces last_servers. Its state 3 means
 * maintenance.
 */
const LIST: ServerListData = {
  servers: [
    serverOf('7', '[7区]官渡', { role_level: 30 }),
    serverOf('9', '[9区]赤壁', { state: 3, role_level: 55 }),
    serverOf('12', '[12区]夷陵'),
  ],
  last_servers: ['9'],
};
const roleOn = (server_id: string, login_name: string): AccountRole => {
  const role = { role_name: login_name, level: 1, vip: 0, country_id: 1 };
  return { ...role, server_id, login_name, user_name: 'me' };
};

beforeAll(() => {
  vi.spyOn(server, 'entryServer').mockImplementation(enter);
});

beforeEach(() => {
  server.clearServers();
  toasts.length = 0;
});

/** Lets the edition's web service answer with the list of servers. */
function playOn(edition: ChannelEnum) {
  server.platform = edition;
  // A copy, so that whatever a view changes in the entries does not reach LIST and the tests after
  // it. Further requests in the same test get the same copy again.
  return vi.spyOn(server.channelHandler, 'getServerList').mockResolvedValue(structuredClone(LIST));
}

const textAt = (node: Node | null, path: string) => node?.find(path)?.getComponent(Label)?.text;

/** A tab or a row of the server list, once that is there. */
async function rowOf(name: string): Promise<Node> {
  await settle();
  await settle();
  const view = UIManager.instance.getView(ViewModule.SERVER_VIEW);
  // Labels in hidden parts are passed over, even with the same text. The row is the label's direct
  // parent.
  const label = view?.node
    .getComponentsInChildren(Label)
    .find(({ text, node }) => text === name && node.activeInScene);
  const row = label?.node.parent;
  if (!row) {
    throw new Error(`No row "${name}"`);
  }
  return row;
}

test('a server that the player picks stays, although the suggestion comes later', async () => {
  let suggest = (_list: ServerListData) => {};
  // Only the start screen's request hangs; the server list asks again and gets its answer at once.
  // The late list would then suggest 9, and the pick of 7 has to survive it.
  playOn(ChannelEnum.DASK).mockReturnValueOnce(
    new Promise((resolve) => {
      suggest = resolve;
    }),
  );
  const { node } = await openView(ViewModule.MAIN_VIEW);
  tap(node.find('server')!);
  tap(await rowOf('[7区]官渡'));
  await settle();
  expect(textAt(node, 'server/server_name')).toBe('[7区]官渡');
  suggest(structuredClone(LIST));
  await settle();
  tap(node.find('start')!);
  expect(enter.mock.lastCall?.[0].id).toBe('7');
});

test('the start button asks again for a list that has not come', async () => {
  playOn(ChannelEnum.DASK).mockRejectedValueOnce([]);
  const { node } = await openView(ViewModule.MAIN_VIEW);
  await settle();
  // The mock still holds the calls of earlier tests, which would break the check below.
  enter.mockClear();
  tap(node.find('start')!);
  await settle();
  expect(enter).not.toHaveBeenCalled();
  expect(textAt(node, 'server/server_name')).toBe('[9区]赤壁');
});

// Server 3 is not in the list. In the first case 7 is the next one that exists and wins, though
// its role of level 30 is below the 55 on 9. In the second no last server is left, so the highest
// role decides.
test.each([
  ['entered last', ['3', '7', '9'], '[7区]官渡'],
  ['with the highest role, if the last one is gone', ['3'], '[9区]赤壁'],
])('the server %s stands on top of the own ones', async (_, last_servers, name) => {
  playOn(ChannelEnum.DASK).mockResolvedValue({ ...structuredClone(LIST), last_servers });
  await openView(ViewModule.SERVER_VIEW);
  expect((await rowOf(name)).name).toBe('last_server');
});

test('a server under maintenance refuses whoever picks it, until it has opened, but can be entered when it was suggested', async () => {
  const getServerList = playOn(ChannelEnum.DASK);
  const { node } = await openView(ViewModule.MAIN_VIEW);
  await settle();
  tap(node.find('start')!);
  expect(enter.mock.lastCall?.[0].id).toBe('9');

  await openView(ViewModule.SERVER_VIEW, node.getComponent('MainView'));
  const row = await rowOf('[9区]赤壁');
  expect(row.getComponent(Button)?.interactable).toBe(false);
  // The button is disabled, yet the tap must still have an effect: a question opens and the list
  // stays.
  tap(row);
  await settle();
  expect(question()).not.toBeNull();
  expect(UIManager.instance.getView(ViewModule.SERVER_VIEW)).not.toBeNull();

  UIManager.instance.hideAll();
  getServerList.mockResolvedValueOnce({ servers: [serverOf('9', '[9区]赤壁')] });
  await openView(ViewModule.SERVER_VIEW);
  expect((await rowOf('[9区]赤壁')).getComponent(Button)?.interactable).toBe(true);
});

test('tabs change at most every half second', async () => {
  playOn(ChannelEnum.DASK);
  const view = await openView(ViewModule.SERVER_VIEW);
  const shown = () => view.node.find('container/common_use_server')!.active;
  tap(await rowOf('1-10服'));
  expect([shown(), toasts.at(-1)]).toEqual([true, '操作过于频繁，请稍后再试']);
  // Moves the time on by half a second for a single read. The inner Date.now() runs before the
  // value is queued, so it gives the real time. Another read before the tap would use the value
  // up.
  vi.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 500);
  tap(await rowOf('1-10服'));
  expect(shown()).toBe(false);
});

test('a role that the player has picked is proposed again after he was refused', async () => {
  playOn(ChannelEnum.VEXA);
  const account = Account.get();
  Object.assign(account, { loginname: 'second', username: 'me' });
  // Both roles are on 9 and belong to the user me. Without the picked name, takeLoginName would
  // fall back to the first of them.
  const data = [roleOn('9', 'first'), roleOn('9', 'second')];
  vi.spyOn(server.channelHandler, 'getServerRoles').mockResolvedValueOnce({ data });
  await openView(ViewModule.MAIN_VIEW);
  await settle();
  expect(account.loginname).toBe('second');
});

test('each server knows the account by the login name of its role there', async () => {
  playOn(ChannelEnum.VEXA);
  const account = Account.get();
  Object.assign(account, { loginname: 'me', username: 'me' });
  let answerLate = (_roles: { data: AccountRole[] }) => {};
  const roles = vi.spyOn(server.channelHandler, 'getServerRoles').mockReturnValueOnce(
    new Promise((resolve) => {
      answerLate = resolve;
    }),
  );
  const view = await openView(ViewModule.MAIN_VIEW);
  await settle();
  const canStart = () => {
    clock.tick();
    return view.node.find('start')?.getComponent(Button)?.interactable;
  };
  expect(canStart()).toBe(false);
  await openView(ViewModule.SERVER_VIEW, view);
  roles.mockResolvedValueOnce({ data: [roleOn('7', 'me7')] });
  tap(await rowOf('[7区]官渡'));
  await settle();
  expect([account.loginname, canStart()]).toEqual(['me7', true]);
  // The answer for the suggested server 9 arrives after 7 was picked, so me9 must not replace me7.
  answerLate({ data: [roleOn('9', 'me9')] });
  await settle();
  expect(account.loginname).toBe('me7');
});

test("the App Store's start screen tells of the copyright, and has no notices", async () => {
  const isAppStore = vi.spyOn(SDKMgr.instance, 'isAppStore').mockReturnValue(true);
  playOn(ChannelEnum.DASK_APPSTORE);
  const { node } = await openView(ViewModule.MAIN_VIEW);
  const lines = node.find('notices/second/layout2')!.getComponentsInChildren(Label);
  expect(lines.map(({ text }) => text)).toEqual([
    '本作品受著作权法保护',
    '未经许可请勿转载',
    '购买由应用商店办理',
  ]);
  expect(node.find('layout/btnNotice')!.active).toBe(false);
  // The SDK object is shared, so the tests that follow would run as the App Store, too.
  isAppStore.mockRestore();
});

test('a notice without a label has its title on the tab', async () => {
  // The first title has to lose its colour tags; the second notice has no title, which must not
  // appear as the word undefined.
  const notices = [{ title: '<color=#ffe9a8>新区</color>', content: '开服' }, { content: '维护' }];
  vi.spyOn(server.getChannel, 'getNotice').mockResolvedValue(notices);
  const { node } = await openView(ViewModule.NOTICE_UI);
  await settle();
  const texts = node.getComponentsInChildren(Label).map(({ text }) => text);
  expect(texts).toContain('新区');
  expect(texts).not.toContain('undefined');
});
