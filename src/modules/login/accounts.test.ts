/*
 * Drives the login screens by taps and text, with the channel's web calls replaced by spies, and
 * checks the toasts, the calls and what is stored. The tests share one account, one channel and
 * one list of toasts, so the platform and the toasts are set back before each of them. Tests about
 * pauses open their screen in real time first and then move a stopped clock by hand.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { CdItem } from '@/core/common/CdItem';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { APPSTORE_LOGIN_TYPE, LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { assets, Button, clock, EditBox, Label, type Node, Toggle } from '@/engine';
import { DiskFolder } from '@/engine/assets/DiskFolder';
import type { ChannelLoginRet } from '@/login/channels/ChannelTypes';
import { Login } from '@/login/Login';
import { LoginAccountType } from '@/login/LoginAccountType';
import { md5Text } from '@/login/md5Text';
import { StorageMgr } from '@/login/StorageMgr';

const { server } = Account.get();
const channel = server.getChannel;
const { toasts } = await openTestStage();
assets.folder = new DiskFolder();
// Resolves at once and shows nothing, so no test is carried on to the start screen.
vi.spyOn(Login.instance, 'showStartScreen').mockResolvedValue();
const OFFLINE = '网络异常，请稍后再试。';

beforeEach(() => {
  server.platform = ChannelEnum.DASK;
  toasts.length = 0;
  // An account stored by one test would otherwise turn up in the next; the test that counts guest
  // logins has to begin without one.
  for (const key of ['randAccountRet', 'useRandAccount']) {
    StorageMgr.instance.rm(key);
  }
});
afterEach(() => {
  // A request that gets no answer could leave its ring over the next test's screen.
  UIManager.instance.hideLoadingRing();
  vi.useRealTimers();
});

/**
 * The mark behind the call only quiets the type checker; a wrong name fails where the result is
 * used.
 */
const find = (panel: Node, name: string) => panel.find(name)!;
const write = (panel: Node, name: string, text: string) => {
  panel.getComponentsInChildren(EditBox).find(({ node }) => node.name === name)!.text = text;
};

/** Stops the clock; until then screens need real time to load. */
const holdTime = () => vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });

/** Opens a panel of the account login screen, with the agreement ticked. */
async function openPanel(mode: LoginAccountType, name: string): Promise<Node> {
  const { node } = await openView(ViewModule.LOGIN_BY_ACCOUNT_VIEW, mode);
  node
    .getComponentsInChildren(Toggle)
    .find((one) => one.node.name === 'toggle_choose')!.isChecked = true;
  return node.find(`container/${name}`)!;
}

describe('a login with name and password', () => {
  // Settles at no time, so only a time limit in the tested code can end the wait.
  const never = new Promise<ChannelLoginRet>(() => {});

  test.each([
    ['refuses', () => Promise.resolve({ code: 7, msg: '账号已被冻结' }), '账号已被冻结'],
    ['refuses without a word', () => Promise.resolve({ code: -1 }), OFFLINE],
    ['fails', () => Promise.reject([]), OFFLINE],
    ['is silent', () => never, OFFLINE],
  ])(
    'says what is wrong when the web service %s, and can be tried again',
    async (_, answer, toast) => {
      const login = vi.spyOn(channel, 'login').mockImplementation(answer);
      // Spying again on the same method gives the same spy, so the calls of the case before must
      // be wiped.
      login.mockClear();
      const panel = await openPanel(LoginAccountType.PWD, 'nodePSWLogin');
      write(panel, 'editboxAccount', 'old');
      write(panel, 'editboxPassword', 'secret');
      holdTime();
      tap(find(panel, 'btnLogin'));
      // The second tap comes 3000 after the first with the same text and must send nothing.
      // Another 2000 complete the 5000 after which the silent service, too, counts as failed.
      await vi.advanceTimersByTimeAsync(3000);
      tap(find(panel, 'btnLogin'));
      expect(login.mock.calls).toEqual([['old', 'secret']]);
      await vi.advanceTimersByTimeAsync(2000);
      expect(toasts).toEqual([toast]);
      clock.run(0.5);
      tap(find(panel, 'btnLogin'));
      // At 5000 after the first tap the same name and password are accepted again, which makes the
      // second call.
      expect(login).toHaveBeenCalledTimes(2);
    },
  );

  test('a corrected password is sent at once', async () => {
    const login = vi.spyOn(channel, 'login').mockResolvedValue({ code: 7, msg: '密码错误' });
    login.mockClear();
    const panel = await openPanel(LoginAccountType.PWD, 'nodePSWLogin');
    write(panel, 'editboxAccount', 'old');
    // Three taps make two calls: the second password is new and goes out at once, while the third
    // repeats it within the pause and is held back.
    for (const password of ['wrnog', 'wrong', 'wrong']) {
      write(panel, 'editboxPassword', password);
      tap(find(panel, 'btnLogin'));
      await settle();
      clock.run(0.5);
    }
    expect(login.mock.calls.map(([, password]) => password)).toEqual(['wrnog', 'wrong']);
  });

  test("on the testers' screen, an empty name blocks the button, too", async () => {
    const login = vi.spyOn(channel, 'login').mockResolvedValue({ code: 0, loginName: 'old' });
    login.mockClear();
    const { node } = await openView(ViewModule.LOGIN_BY_ONE_KEY_VIEW);
    const panel = node.find('container')!;
    holdTime();
    // This refused tap already starts the pause. At 4900 the completed form is still turned down,
    // and at 5000 it goes through, so on this screen corrected text does not lift the block.
    tap(find(panel, 'btnLogin'));
    expect(toasts.at(-1)).toBe('请输入账号');
    write(find(panel, 'account'), 'account_text', 'old');
    write(panel, 'password_text', 'secret');
    await vi.advanceTimersByTimeAsync(4900);
    tap(find(panel, 'btnLogin'));
    expect(login).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(100);
    // Stands in for the real entry, so the test can look at the server that would be entered
    // without connecting to it.
    const enter = vi.spyOn(server, 'entryServer').mockImplementation(() => {});
    write(find(panel, 'address'), 'account_text', 'test.example');
    tap(find(panel, 'btnLogin'));
    await settle();
    expect(enter.mock.lastCall?.[0]).toMatchObject({
      id: '2005',
      address: 'test.example',
      port: 9890,
    });
  });
});

test("the App Store's editions log in with the kind of account that is ticked", async () => {
  const isAppStore = vi.spyOn(SDKMgr.instance, 'isAppStore').mockReturnValue(true);
  const account = Account.get();
  account.loginType = APPSTORE_LOGIN_TYPE.VEXA;
  const { node } = await openView(ViewModule.LOGIN_BY_ACCOUNT_VIEW, LoginAccountType.PWD);
  const kinds = node.find('container/layoutLoginType')!.getComponentsInChildren(Toggle);
  // The third toggle belongs to the type set above; the tap on the second one then changes the
  // account's type.
  expect(kinds.map(({ isChecked }) => isChecked)).toEqual([false, false, true]);
  tap(kinds[1].node);
  expect(account.loginType).toBe(APPSTORE_LOGIN_TYPE.DASK);
  UIManager.instance.hideAll();
  tap((await openView(ViewModule.LOGIN_FIRST_VIEW)).node.find('container/layout/btnGuest')!);
  // The guest button clears the type, so what was ticked earlier does not carry over into a guest
  // login.
  expect(account.loginType).toBeUndefined();
  // Nothing after a test takes spies back, so without this line the tests below would run as an
  // App Store edition.
  isAppStore.mockRestore();
});

test('the regional edition offers no login by phone and no registration', async () => {
  server.platform = ChannelEnum.TW;
  const { node } = await openView(ViewModule.LOGIN_FIRST_VIEW);
  const button = node.find('container/btnLoginByPhone')!;
  expect(button.getComponentInChildren(Label)?.text).toBe('账号登录');
  tap(button);
  await settle();
  const view = UIManager.instance.getView(ViewModule.LOGIN_BY_ACCOUNT_VIEW)!;
  clock.tick();
  const panel = view.node.find('container/nodePSWLogin')!;
  // The panel for name and password is the one on show, and its button for registering is hidden.
  expect([panel.active, find(panel, 'btnRegister').active]).toEqual([true, false]);
});

test('a code is sent only to a number that can be one', async () => {
  const send = vi.spyOn(channel, 'getSmsCode').mockResolvedValue({ status: 0, info: '' });
  const panel = await openPanel(LoginAccountType.SMS, 'nodeSMSLogin');
  const button = panel.getComponentInChildren(CdItem)!.node;
  // The order counts, because the spy is not cleared between the rounds: the short number must
  // leave the calls at zero and the button usable, then the full one sends a code and puts the
  // button to rest.
  for (const [number, isSent] of [
    ['12345', false],
    ['13812345678', true],
  ] as const) {
    write(panel, 'editboxAccount', number);
    tap(button);
    expect([send.mock.calls.length > 0, button.getComponent(Button)?.interactable]).toEqual([
      isSent,
      !isSent,
    ]);
  }
  expect(toasts[0]).toBe('手机号有误，请输入11位手机号');
});

test('an account made on the spot is made once, shown again, and not used without the agreement', async () => {
  const made = {
    code: 0,
    loginName: 'guest1',
    accountUniqueId: 5,
    data: { username: 'guest1', uid: 5, password: 'pw' },
  };
  const make = vi.spyOn(channel, 'guestLogin').mockResolvedValue(made);
  // Ends the login here, so that its arguments can be compared and no server is entered.
  const done = vi.spyOn(Login.instance, 'loginResult').mockImplementation(() => {});
  // The first round makes the account. The second opens the panel anew and must show the same name
  // and password without another call of guestLogin.
  for (let start = 0; start < 2; start++) {
    const panel = await openPanel(LoginAccountType.ONEKEYREGISTER, 'nodeOnekeyRegister');
    await settle();
    const texts = ['labelAccount', 'labelPwd'].map(
      (name) => find(panel, name).getComponent(Label)?.text,
    );
    expect(texts).toEqual(['guest1', 'pw']);
    const tick = panel.parent!.find('layout3/NodeAgreement/toggle_choose')!;
    // openPanel has ticked the agreement, so this tap takes the tick away and the next one on it,
    // further down, puts it back.
    tap(tick);
    tap(find(panel, 'btnOnekeyRegister'));
    expect(toasts.at(-1)).toBe('请先阅读并同意用户协议与隐私政策');
    // The refused try adds no login: the count is still 0 in the first round and 1 in the second.
    expect(done).toHaveBeenCalledTimes(start);
    tap(tick);
    // A foreign value is put in place first, to show that the login overwrites it with the hash of
    // the password it has made.
    StorageMgr.instance.set('userPassword', 'of another account');
    tap(find(panel, 'btnOnekeyRegister'));
    expect(done).toHaveBeenLastCalledWith(expect.objectContaining(made), LOGIN_TYPE.GUEST);
    expect(StorageMgr.instance.get('userPassword')).toBe(md5Text('pw'));
    UIManager.instance.hideAll();
  }
  expect(make).toHaveBeenCalledTimes(1);
  done.mockRestore();
});

test('a new password is checked from the top down, and ends in a new login', async () => {
  Account.get().loginname = '13812345678';
  const change = vi.spyOn(channel, 'updatepassword').mockResolvedValue({ status: 1, info: '' });
  // Runs the callback at once, so the steps that follow on leaving the server take place within
  // the test.
  const leave = vi.spyOn(Login.instance, 'leaveServer').mockImplementation((next) => next());
  // Stored only so that its removal can be seen at the end.
  StorageMgr.instance.set('loginName', 'old');
  const { node } = await openView(ViewModule.ROLE_ATTR_ACCOUNT_VIEW);
  const panel = node.find('container/nodeChangePwd')!;
  holdTime();
  // Each round mends one fault and expects the next: no password, no repetition, two that differ,
  // and then no code. The first round has no field and writes nothing.
  for (const [field, text, toast] of [
    ['', '', '请输入新密码'],
    ['editboxNewPwd', 'one', '请再次输入新密码'],
    ['editboxNewPwdRe', 'two', '两次输入的密码不一致'],
    ['editboxNewPwdRe', 'one', '请输入验证码'],
  ]) {
    if (field) {
      write(panel, field, text);
    }
    tap(find(panel, 'btnSure'));
    expect(toasts.at(-1)).toBe(toast);
    // Waits out the pause between taps, so that each tap is judged by its fields alone.
    await vi.advanceTimersByTimeAsync(5000);
  }
  write(panel, 'editboxSMS', '123456');
  tap(find(panel, 'btnSure'));
  // The change ends by opening the login screen, which needs real time to load.
  vi.useRealTimers();
  await settle();
  await settle();
  expect(change.mock.calls).toEqual([['one', '123456']]);
  expect(leave).toHaveBeenCalled();
  expect(StorageMgr.instance.get('loginName')).toBeNull();
  expect(UIManager.instance.getView(ViewModule.LOGIN_BY_ACCOUNT_VIEW)).not.toBeNull();
});
