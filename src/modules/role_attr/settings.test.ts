/*
 * Tests the settings window through its tabs: questions before spending, the city's lock, the
 * music volume and the change of account. A fresh window is opened before each test, while role
 * and server are shared by all of them. Where a tap would lead out of the window, the call is
 * replaced by a spy that records it.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, storage, Toggle } from '@/engine';
import { Login } from '@/login/Login';
import { Protocol } from '@/network/protocol/Protocol';
import { MessageBox } from '@/utils/MessageBox';

const { role, server } = await openTestStage();
let window: Node;

// Fixes the level at 10, which decides the rows that the list of questions shows.
Object.defineProperty(role, 'level', { value: 10 });
beforeEach(async () => {
  window = (await openView(ViewModule.SETTING_VIEW)).node;
});

/** Chooses a group and gives its panel. */
async function choose(name: string): Promise<Node> {
  const tabs = window.find('container/left')!.children;
  // Tabs are found by the text they show, so the callers pass the translated name rather than its
  // key.
  tap(tabs.find((tab) => tab.getComponentInChildren(Label)!.text === name)!);
  await settle();
  return window.find('container/right')!.children.find((panel) => panel.active)!;
}

test('a question that is switched off is answered by itself, until all are switched on again', async () => {
  const panel = await choose('消费提示');
  const row = (name: string) =>
    panel
      .find('list/view/content')!
      .children.find((item) => item.find('label')!.getComponent(Label)!.text === name);
  expect(row('扩充背包')).toBeDefined();
  // This question has a level limit above 10 and is therefore filtered out.
  expect(row('征战扫荡')).toBeUndefined();

  // Nothing really opens: calls of show count the questions asked, and calls of buy the purchases
  // made.
  const show = vi.spyOn(UIManager.instance, 'show').mockImplementation(() => {});
  const buy = vi.fn();
  const ask = () => MessageBox.Show('', '', buy, null, '', '', ConsumeTipEnum.BUY_WAREHOUSE);
  ask();
  expect([show.mock.calls.length, buy.mock.calls.length]).toEqual([1, 0]);
  tap(row('扩充背包')!.find('toggle')!);
  ask();
  // A checked row means that the question is skipped: buy runs at once, and show is not called
  // again.
  expect([show.mock.calls.length, buy.mock.calls.length]).toEqual([1, 1]);

  const all = panel.find('all')!;
  const isAll = () => all.getComponent(Toggle)!.isChecked;
  tap(all);
  const before = isAll();
  // Unchecking a single row must clear the common toggle as well.
  tap(row('扩充背包')!.find('toggle')!);
  expect([before, isAll()]).toEqual([true, false]);
  // The common toggle is off at this point, so the first tap checks every row and the second
  // unchecks them all.
  tap(all);
  tap(all);
  expect(row('扩充背包')!.find('toggle')!.getComponent(Toggle)!.isChecked).toBe(false);
  ask();
  // The question is asked again, and nothing is bought without an answer.
  expect([show.mock.calls.length, buy.mock.calls.length]).toEqual([2, 1]);
  show.mockRestore();
});

test('the lock of the city says how long it still takes', async () => {
  server.answer(Protocol.S_2_C_MAIN_CITY_LOCK, { lock_type: 0, lock_time: 600 });
  const note = (await choose('其他')).find('list/LOCK_MAIN_CITY/note')!.getComponent(Label)!;
  const before = note.text;
  // Of the 600 seconds 360 pass, which leaves 240, or 4 minutes. No new answer arrives, so the
  // text has to follow the clock.
  clock.run(360, 1);
  expect([before, note.text]).toEqual(['正在锁定，约10分钟后生效', '正在锁定，约4分钟后生效']);
});

test('silence outlives the page', async () => {
  const panel = await choose('声音');
  const line = panel.find('music/line')!;
  // Five units beyond the left end of the line, where the volume must stop at zero instead of
  // going below it.
  tap(line.toWorld({ x: -line.width / 2 - 5, y: 0 }));
  expect([AudioMgr.instance.bgmVolume, storage.getItem('bg_volume')]).toEqual([0, '0']);
  expect(line.find('bg')!.width).toBe(0);
});

test('a player who changes his account logs in anew once the server has let him go', async () => {
  Account.get().server.isSmallEndpoint = false;
  const leave = vi.spyOn(Login.instance, 'leaveServer').mockImplementation(() => {});
  const login = vi.spyOn(Login.instance, 'gotoLogin').mockImplementation(() => {});
  const panel = await choose('账号');
  const entry = panel.find('body/account_change')!;
  expect(entry.active).toBe(false);
  // The entry is hidden in this setting, so the test shows it by hand to be able to tap it.
  entry.active = true;
  await settle();
  tap(entry);
  expect(login).not.toHaveBeenCalled();
  // Runs the callback given to leaveServer, which stands for the server letting him go. Only then
  // may the login open.
  leave.mock.calls[0][0]();
  expect(login).toHaveBeenCalledOnce();
  expect(Account.get().needAutoLogin).toBe(false);
});
