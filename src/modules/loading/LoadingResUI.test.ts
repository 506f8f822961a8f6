/*
 * Drives the loading screen from the bundle to the main city with mocked loads and a practice
 * server. Bundle and asset loads hold their answers until a test gives them, and the requests that
 * reach the server land in a shared list. Two clocks move the screen: clock.run drives its
 * scheduled polls in seconds, the fake timers its promises and timeouts in milliseconds. A test
 * has to open the screen before it calls openBundle, and to settle the promise before it looks at
 * stage 1.
 */
import '@/cache/role/roleModels';
import loadingScreen from '@assets/prefabs/modules/loading/loading_res_ui';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { MainCity } from '@/cache/main_city/MainCity';
import { ViewModule } from '@/core/enum/ViewModule';
import { BundleMgr } from '@/core/manager/BundleMgr';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { UIPoolMgr } from '@/core/manager/UIPoolMgr';
import { UpdateManager } from '@/core/manager/UpdateManager';
import {
  type Asset,
  type AssetType,
  clock,
  instantiate,
  JsonAsset,
  Label,
  Sprite,
  screen,
  TextAsset,
} from '@/engine';
import { Login } from '@/login/Login';
import { PracticeSocket } from '@/login/PracticeSocket';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_CharLoadResult } from '@/network/protocol/ProtocolChar';
import { StaticData } from '@/static_data/StaticData';
import type { MessageBoxOption } from '@/utils/MessageBoxOption';
import { readTable } from '../../../practice/tables';
import { LoadingResUI } from './LoadingResUI';

/**
 * Calling answer() delivers the asset, answer(false) an error and no asset.
 */
type Load = { path: string; type: AssetType; answer: (isThere?: boolean) => void };

/** Loads that nobody has answered yet. */
let loads: Load[];
/** Whether everything is there already, so that loads answer at once. */
let isCached: boolean;
let requests: string[];
/**
 * Set anew when a screen asks for the bundle, so it belongs to the screen opened last.
 */
let openBundle: () => void;
/** 0 until the server has told of the city. */
let cityLevel: number;

function openLoadingScreen(callback?: () => void) {
  const node = instantiate(loadingScreen);
  node.getComponent(LoadingResUI)?.init(callback);
  screen.root.addChild(node);
  const bar = node.find('loadingBar/bar');
  return {
    node,
    // A getter, so that one view can be read again after each step. The rounding hides float
    // noise: 0.6 + 0.3 gives 0.8999999999999999, which reads as 0.900.
    get progress() {
      return [
        bar?.getComponent(Sprite)?.fill.toFixed(3),
        bar?.find('sploadingspot')?.x.toFixed(0),
        node.find('loadingBar/percentLb')?.getComponent(Label)?.text,
      ];
    },
  };
}

function answerAll(): void {
  // The list is emptied before the first answer, so loads that an answer sets off wait for the
  // next round.
  for (const load of loads.splice(0)) {
    load.answer();
  }
}

/** Lets the bundle's promise settle. */
const settle = () => vi.advanceTimersByTimeAsync(0);

beforeAll(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', PracticeSocket);
  for (const level of ['debug', 'log', 'warn'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  // The screen takes its tips from these texts as soon as it opens.
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  screen.root.addComponent(UpdateManager);
  // The tables delivered below are empty, so the real init would have nothing to build from.
  vi.spyOn(StaticData.instance, 'init').mockImplementation(() => {});
  vi.spyOn(UIPoolMgr.instance, 'initPool').mockImplementation(() => {});
  vi.spyOn(UIManager.instance, 'show').mockImplementation(() => {});
  vi.spyOn(UIManager.instance, 'showByLoadingInfo').mockImplementation(() => {});
  vi.spyOn(BundleMgr.instance, 'loadOtherBundle').mockImplementation(
    () => new Promise((resolve) => (openBundle = () => resolve(true))),
  );
  vi.spyOn(ResManager.instance, 'loadAsset').mockImplementation(
    (path: unknown, type: AssetType, _progress: unknown, onLoaded: unknown) => {
      // Whatever is not a table arrives as a TextAsset, even prefabs and pictures. In stage 1 the
      // screen therefore treats them as a word list with the single word "ab".
      const answer = (isThere = true) => {
        const asset = type === JsonAsset ? new JsonAsset('', {}) : new TextAsset('', 'ab');
        const call = onLoaded as (error: Error | null, asset: Asset | null) => void;
        call(isThere ? null : new Error('gone'), isThere ? asset : null);
      };
      // A cached asset answers inside the call, while the screen is still going through its list
      // of files.
      if (isCached) {
        answer();
      } else {
        loads.push({ path: String(path), type, answer });
      }
    },
  );
});

beforeEach(() => {
  screen.root.destroyChildren();
  // Clears the recorded calls but keeps the implementations set in beforeAll.
  vi.clearAllMocks();
  loads = [];
  requests = [];
  isCached = false;
  // Creates the socket that PracticeSocket.last returns below, so it has to come first.
  Connection.get().connect('ws://game');
  // The test needs only the city among the player's models.
  const mainCity = new MainCity();
  const charInfo = new Protocol_S2C_CharLoadResult();
  Object.assign(Account.get().role, { mainCity, charInfo });
  // The getter reads the variable at each access, so a test can let the city arrive late by
  // changing cityLevel.
  vi.spyOn(mainCity, 'level', 'get').mockImplementation(() => cityLevel);
  cityLevel = 1;
  // Removes the listener of this name; the screen adds its own for the same message when it opens.
  Connection.get().off(Protocol.S_2_C_CHAR_LOAD_END, 'Role_onLoadCharEnd');
  const { link } = PracticeSocket.last;
  link.on(Protocol.C_2_S_LOGIN, () => requests.push('login'));
  link.on(Protocol.C_2_S_LOAD_CHAR_INFO, () => requests.push('load'));
  PracticeSocket.last.open();
});

it('waits at 60% for the bundle, at 90% for the server, and opens the main city at 100%', async () => {
  const onEntered = vi.fn();
  const view = openLoadingScreen(onEntered);
  // At the slowest rate, 0.001 per 0.1 s, the bar needs 60 s to reach 0.6, where it is capped.
  clock.run(120);
  // The spot stands at the bar's width times the share: 1048 * 0.6 = 628.8, rounded to 629.
  expect(view.progress).toEqual(['0.600', '629', '60%']);
  expect(requests).toEqual([]);

  openBundle();
  await settle();
  expect(requests).toEqual(['login']);
  // Stage 1 blanks the percentage until its first file has answered.
  expect(view.progress).toEqual(['0.600', '629', '']);
  answerAll();
  expect(view.progress).toEqual(['0.900', '943', '90%']);

  // The tables are complete, so the screen polls once a second, but it must not ask for the
  // character before the login has succeeded.
  clock.run(3);
  expect(requests).toEqual(['login']);
  Login.instance.loginSuc = true;
  clock.run(3);
  expect(requests).toEqual(['login', 'load']);

  PracticeSocket.last.link.send(Protocol.S_2_C_CHAR_LOAD_END, {});
  await settle();
  expect(UIPoolMgr.instance.initPool).toHaveBeenCalledOnce();
  // These are the seven map tiles of stage 2. Pictures of buildings go through preLoadAsset and do
  // not count.
  expect(loads).toHaveLength(7);
  answerAll();
  expect(view.progress).toEqual(['1.000', '1048', '100%']);
  vi.advanceTimersByTime(100);
  expect(vi.mocked(UIManager.instance.show).mock.calls[0][0]).toBe(ViewModule.MAIN_CITY_VIEW);
  // The callback is due 1000 ms after the last load: 100 ms until the city opens and 900 ms more,
  // of which 899 pass here.
  vi.advanceTimersByTime(899);
  expect(onEntered).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onEntered).toHaveBeenCalledOnce();
});

it('asks for the character once when everything is there already', async () => {
  isCached = true;
  openLoadingScreen();
  openBundle();
  await settle();
  Login.instance.loginSuc = true;
  // Five polls could send five requests; the first successful one has to end the polling.
  clock.run(5);
  expect(requests).toEqual(['login', 'load']);
});

it('tells the player when the server owes an answer for 20 s, and goes on when it comes after all', async () => {
  const { lostLink } = KeepAlive.instance;
  isCached = true;
  cityLevel = 0;
  const { node } = openLoadingScreen();
  openBundle();
  await settle();
  // Silence grows by 1 with each look, once a second, and counts as trouble from 20 on.
  clock.run(19);
  expect(lostLink.trouble).toBe('');
  clock.run(1);
  expect(lostLink.trouble).toBe('server.login.silent');
  Login.instance.loginSuc = true;
  // The successful login ends the wait for the first answer, and the request for the character
  // starts a new count from 0.
  clock.run(2);
  expect(lostLink.trouble).toBe('');

  PracticeSocket.last.link.send(Protocol.S_2_C_CHAR_LOAD_END, {});
  await settle();
  // The end of the character load has come, but with the city at level 0 the request still counts
  // as unanswered.
  clock.run(20);
  expect(lostLink.trouble).toBe('server.login.silent');
  cityLevel = 1;
  // No further message comes; the look once a second has to notice the city by itself.
  clock.run(1);
  expect([lostLink.trouble, vi.mocked(UIPoolMgr.instance.initPool).mock.calls.length]).toEqual([
    '',
    1,
  ]);
  // The timer that opens the main city is still pending. It finds the screen gone and shows
  // nothing when a later test advances the time.
  node.destroy();
});

it('leaves the main city closed when the player has gone back meanwhile', async () => {
  isCached = true;
  const view = openLoadingScreen();
  openBundle();
  await settle();
  // Stage 2 needs no successful login here, just a request under way, the files of stage 1 and the
  // player's records. With cached tiles it ends at once and leaves the 100 ms timer pending.
  PracticeSocket.last.link.send(Protocol.S_2_C_CHAR_LOAD_END, {});
  await settle();
  view.node.destroy();
  vi.advanceTimersByTime(5000);
  expect(UIManager.instance.show).not.toHaveBeenCalled();
});

it('asks for a table again that could not be loaded', async () => {
  openLoadingScreen();
  openBundle();
  await settle();
  // Tables are requested first, so the first load is one of them.
  const [missing, ...others] = loads.splice(0);
  missing.answer(false);
  for (const load of others) {
    load.answer();
  }
  // The failed load counts as answered, which makes the question due, but the set of tables is
  // incomplete.
  expect(StaticData.instance.init).not.toHaveBeenCalled();
  const [[{ params }]] = vi.mocked(UIManager.instance.showByLoadingInfo).mock.calls;
  const { content, success } = params[0] as MessageBoxOption;
  expect(content).toContain(missing.path);
  // Confirming takes the failed table out of the count and requests that one alone.
  success?.();
  expect(loads.map(({ path }) => path)).toEqual([missing.path]);
  answerAll();
  expect(StaticData.instance.init).toHaveBeenCalledOnce();
});
