/*
 * Drives the login from the first screen to the entry into the game, with faked timers and a
 * practice socket in place of the network. No screen is really shown: a spy on the view manager
 * collects their names in `shown`, and many tests compare that whole list, order included. Login
 * and account are shared by all tests, so the steps before each test must undo what the last one
 * left. The second group opens a link before each test and then speaks as the server.
 */
import '@/cache/role/roleModels';
import './channels/ChannelFactory';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { APPSTORE_LOGIN_TYPE, LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { ResManager } from '@/core/manager/ResManager';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, type HostSystem, host, NativeStandIn, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_C2S_Login } from '@/network/protocol/ProtocolAccount';
import { StaticData } from '@/static_data/StaticData';
import { readTable } from '../../practice/tables';
import { Login } from './Login';
import { md5Text } from './md5Text';
import { PracticeSocket } from './PracticeSocket';
import { StorageMgr } from './StorageMgr';

const { DASK, DASK_APPSTORE, TW, VEXA, VEXAOPPO } = ChannelEnum;
const login = Login.instance;
const account = Account.get();
/** The screens shown, the newest last. */
let shown: ViewModule[] = [];

function playOn(system: HostSystem, edition: ChannelEnum): void {
  host.native = system === 'Browser' ? null : new NativeStandIn(system);
  account.server.platform = edition;
  // In the browser the reported platform is DASK whatever the edition, while the account's server
  // still gets the edition.
  vi.spyOn(SDKMgr.instance, 'getPlatform').mockReturnValue(system === 'Browser' ? DASK : edition);
}

/** Lets promises settle. */
const settle = () => vi.advanceTimersByTimeAsync(0);

beforeAll(() => {
  // `settle` depends on this, since it advances the faked time by nothing just to let promises
  // run.
  vi.useFakeTimers();
  // This must stand before the first link is opened. Restoring the mocks before each test does not
  // undo it.
  vi.stubGlobal('WebSocket', PracticeSocket);
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  screen.root.addComponent(UpdateManager);
});

beforeEach(() => {
  // Restoring comes first; after the lines below it would take away the new spies as well.
  vi.restoreAllMocks();
  for (const level of ['debug', 'log', 'error', 'warn'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  vi.spyOn(ResManager.instance, 'preLoadAsset').mockImplementation(() => {});
  vi.spyOn(UIManager.instance, 'showByLoadingInfo').mockImplementation(({ viewModule }) => {
    shown.push(viewModule);
  });
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(() => {});
  vi.spyOn(account.server, 'isFirstLogin').mockResolvedValue(true);
  // An account remembered by one test would lead the next to the list of accounts instead of a
  // login screen.
  for (const { uid } of account.getLoginAccountList()) {
    account.removeAccountData(uid);
  }
  for (const key of ['cg', 'agreement_key2', 'notice_key2']) {
    StorageMgr.instance.rm(key);
  }
  account.needAutoLogin = true;
  shown = [];
  // Each test starts in the browser. Those for a phone call `playOn` again, and the later values
  // hold.
  playOn('Browser', DASK);
});

describe('the way to the start screen', () => {
  const { MAIN_VIEW, LOGIN_FIRST_VIEW, LOGIN_ACCOUNT_LIST_VIEW, NOTICE_UI } = ViewModule;
  const { LOGIN_AGREEMENT_VIEW, LOGIN_BY_ACCOUNT_VIEW, LOGIN_BY_SDK_VIEW } = ViewModule;

  // The order within a row counts. Of these four cases, only iOS with DASK_APPSTORE shows no
  // notice.
  it.each([
    ['Browser', DASK, [LOGIN_FIRST_VIEW, NOTICE_UI]],
    ['Android', DASK, [LOGIN_AGREEMENT_VIEW, NOTICE_UI]],
    ['iOS', DASK_APPSTORE, [LOGIN_AGREEMENT_VIEW]],
    ['Android', TW, [LOGIN_FIRST_VIEW, NOTICE_UI]],
  ] as const)('begins on %s for %s with the right screens', (system, edition, screens) => {
    playOn(system, edition);
    login.showGameLogin();
    expect(shown).toEqual(screens);
  });

  // The system is iOS in each row and no account is saved, so the edition alone makes the
  // difference.
  it.each([
    ['the login of the app', VEXAOPPO, LOGIN_BY_SDK_VIEW],
    ['registration with one tap', VEXA, LOGIN_BY_ACCOUNT_VIEW],
    ['the choice of a login', DASK_APPSTORE, LOGIN_FIRST_VIEW],
  ])('leads phones without a saved account to %s', (_, edition, view) => {
    playOn('iOS', edition);
    login.gotoLogin();
    expect(shown).toEqual([view]);
  });

  it('remembers an account, and logs it in again, but not right after it was left', async () => {
    const res = { code: 0, loginName: 'zhao', accountUniqueId: 7 };
    login.loginResult(res, LOGIN_TYPE.PHONE);
    // The same result a second time must neither add an entry nor show the start screen again. The
    // id 7 is kept as the text "7".
    login.loginResult(res, LOGIN_TYPE.PHONE);
    await settle();
    expect(shown).toEqual([MAIN_VIEW]);
    expect(account.getLoginAccountList()).toEqual([
      expect.objectContaining({ uid: '7', loginName: 'zhao', userName: 'zhao' }),
    ]);

    // The account saved above is still there. With false the list appears alone; with true the
    // start screen follows it.
    for (const [needAutoLogin, screens] of [
      [false, [LOGIN_ACCOUNT_LIST_VIEW]],
      [true, [LOGIN_ACCOUNT_LIST_VIEW, MAIN_VIEW]],
    ] as const) {
      shown = [];
      account.needAutoLogin = needAutoLogin;
      login.gotoLogin();
      await settle();
      expect(shown).toEqual(screens);
    }
  });

  it('logs an account of the App Store in by its name at the web service', async () => {
    playOn('iOS', DASK_APPSTORE);
    account.loginType = APPSTORE_LOGIN_TYPE.DASK;
    login.loginResult({ code: 0, loginName: 'a@ios@ios', accountUniqueId: 7 }, LOGIN_TYPE.ACCOUNT);
    const channelLogin = vi
      .spyOn(account.server.channelHandler, 'login')
      .mockResolvedValue({ code: 5, msg: 'no' });
    vi.spyOn(SDKMgr.instance, 'needPrivacy').mockReturnValue(false);
    login.showGameLogin();
    // Checked before any promise settles, so the call must happen within `showGameLogin` itself.
    // The refusal with code 5 arrives only afterwards, and its `msg` is what the player must read.
    expect(channelLogin).toHaveBeenCalledWith('a@ios', '');
    await settle();
    expect(UIManager.instance.showHyperText).toHaveBeenCalledWith('no', expect.anything());
  });

  it.each([
    ['the start screen, where the login screen has no button', VEXAOPPO, [MAIN_VIEW]],
    ['another try', DASK, []],
  ])('leads without a list of servers to %s', async (_, edition, screens) => {
    playOn('Android', edition);
    // Only the next call is rejected; later ones resolve to true again, as set before each test.
    vi.spyOn(account.server, 'isFirstLogin').mockRejectedValueOnce([]);
    await login.showStartScreen();
    expect(shown).toEqual(screens);
  });

  it('takes an account again with the publisher and the password that are its own', () => {
    playOn('iOS', DASK_APPSTORE);
    const kinds = [APPSTORE_LOGIN_TYPE.VEXA, APPSTORE_LOGIN_TYPE.DASK];
    // Both accounts have the same name and differ in id and publisher. There is one "userPassword"
    // in the storage, so the second round overwrites the first, and `useSavedAccount` has to bring
    // the right one back.
    for (const kind of kinds) {
      account.loginType = kind;
      StorageMgr.instance.set('userPassword', `password ${kind}`);
      login.loginResult({ code: 0, loginName: 'a', accountUniqueId: kind }, LOGIN_TYPE.PHONE);
    }
    // The newest account stands first in the list. Reversed, the kinds match it: place 0 is DASK,
    // place 1 is VEXA.
    for (const [place, kind] of kinds.reverse().entries()) {
      login.useSavedAccount(account.getLoginAccountList()[place]);
      expect(account.loginType).toBe(kind);
      expect(StorageMgr.instance.get('userPassword')).toBe(`password ${kind}`);
    }
  });
});

describe('the login to a game server', () => {
  let received: Protocol_C2S_Login | null = null;
  let requests: string[] = [];

  beforeEach(() => {
    requests = [];
    login.start('zhao', '1', 0, { server: 'game', port: 9000 });
    // `start` has to run before this, as it creates the socket that `last` gives. The handlers are
    // set before `open`, so that nothing sent on opening is missed.
    const { link } = PracticeSocket.last;
    link.on(Protocol.C_2_S_LOGIN, (message) => {
      received = message;
    });
    // Taken and ignored, so that `requests` holds nothing but loading and entering.
    link.on(Protocol.C_2_S_KEEP_ALIVE, () => {});
    link.on(Protocol.C_2_S_LOAD_CHAR_INFO, () => requests.push('load'));
    link.on(Protocol.C_2_S_ENTER_GAME, ({ name }) => requests.push(`enter as ${name}`));
    PracticeSocket.last.open();
    // Screens from the connecting do not count for the tests.
    shown = [];
  });

  it.each([
    ['Browser', DASK, 'zhao', '', 'zhao'],
    ['Android', TW, '子龙', 'id-7', 'id-7'],
  ] as const)('sends its ticket from %s for %s', (system, edition, name, uniqueId, sentId) => {
    playOn(system, edition);
    // Differs from the "zhao" given to `start`, so the rows show which name is sent: the browser
    // sends "zhao" as name and id, Android for TW sends this name and the account's own id.
    account.username = '子龙';
    account.accountUniqueId = uniqueId;
    login.loginServer();
    const { timestamp = 0, ticket = [], ...message } = received ?? {};
    expect(message).toMatchObject({ loginname: name, unique_id: sentId, server_id: '0', fcm: 1 });
    // The ticket is worked out again from the time that was sent, so the clock need not be known.
    // In the first row the source is "0zhao0", the time, "1" and the salt.
    const source = `0${name}0${timestamp}1${keys.ticketSalt}`;
    expect(String.fromCharCode(...ticket)).toBe(md5Text(source));
  });

  const { NEW_ROLE_VIEW, CHOOSE_ACCOUNT_VIEW, MESSAGE_BOX_VIEW } = ViewModule;

  /** After a lost link, the role that was played, if its name is known. */
  it.each([
    ['enters a role', { is_new: 1 }, null, [], [], true],
    ['creates the first role', { is_new: 0 }, null, [NEW_ROLE_VIEW], [], false],
    ['chooses a role', { is_new: 2 }, null, [CHOOSE_ACCOUNT_VIEW], [], false],
    ['is refused', { result: 1 }, null, [MESSAGE_BOX_VIEW], [], false],
    ['loads the role again', { is_new: 1 }, '', [], ['load'], false],
    ['enters the role again', { is_new: 2 }, '云', [], ['enter as 云'], false],
    ['chooses again', { is_new: 2 }, '', [CHOOSE_ACCOUNT_VIEW], [], false],
  ])('%s', async (_, result, lostRole, screens, sent, isAccepted) => {
    // In the table null means that no link was lost, and an empty text that one was lost but the
    // role's name is unknown.
    account.role.isRelogin = lostRole !== null;
    account.lastLoginRoleName = lostRole ?? '';
    // The row comes last and overrides the defaults: `{ result: 1 }` leaves `is_new` at 0.
    PracticeSocket.last.link.send(Protocol.S_2_C_LOGIN_RESULT, {
      result: 0,
      is_new: 0,
      name: '',
      ...result,
    });
    await settle();
    // Promises settle first, then the clock gets one turn, so that work waiting for either is done
    // before the lists are compared.
    clock.tick();
    expect(shown).toEqual(screens);
    expect(requests).toEqual(sent);
    expect(login.loginSuc).toBe(isAccepted);
    // The mark of a lost link must be gone after each outcome, a refusal included; otherwise the
    // next login would count as a return.
    expect(account.role.isRelogin).toBe(false);
  });

  it('loads one role of several again after a lost link', async () => {
    const { link } = PracticeSocket.last;
    account.role.isRelogin = true;
    account.lastLoginRoleName = '云';
    link.send(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: 2, name: '' });
    await settle();
    // Only this consent may bring on the loading, which is why "load" stands second in the
    // expected list.
    link.send(Protocol.S_2_C_ENTER_GAME, { ret: 0 });
    await settle();
    expect(requests).toEqual(['enter as 云', 'load']);
  });

  it.each([
    ['counts for none when the role is in the game already', [0, 1], []],
    ['is told when it is not', [1], [MESSAGE_BOX_VIEW]],
  ])('a refusal to enter a role %s', async (_, answers, screens) => {
    // In the first row 0 lets the role in before 1 refuses it, so no message appears. In the
    // second the refusal comes alone and is shown.
    for (const ret of answers) {
      PracticeSocket.last.link.send(Protocol.S_2_C_ENTER_GAME, { ret });
    }
    await settle();
    clock.tick();
    expect(shown).toEqual(screens);
  });

  it('leaves the server before the next step, and ends on the start screen when the next is gone', () => {
    const next = vi.fn(() => login.start('zhao', '2', 0, { server: 'gone', port: 9000 }));
    // The practice server ends the link on the logout. All of this happens within `leaveServer`,
    // as `next` is checked right after it without waiting.
    PracticeSocket.last.link.on(Protocol.C_2_S_LOGOUT, () => PracticeSocket.last.end());
    login.leaveServer(next);
    expect(next).toHaveBeenCalledOnce();
    // `last` is by now the socket that `next` opened to "gone". Its refusal must not run `next` a
    // second time.
    PracticeSocket.last.refuse();
    expect(next).toHaveBeenCalledOnce();
    expect(shown).toEqual([ViewModule.MAIN_VIEW]);
  });
});
