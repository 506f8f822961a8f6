/*
 * Checks how the client watches over its link: signs of life, giving up a silent server, new
 * attempts and the questions put to the player. `PracticeSocket` replaces the browser's socket,
 * and `open` plays the server that accepts it. Instead of showing windows, the mocked `UIManager`
 * fills `question` and `openScreen`, which `asked`, `answer` and the tests use. `KeepAlive`,
 * `openScreen` and the list of sockets live on from test to test, so each test sets the screen it
 * needs and counts attempts from a starting value.
 */
import '@/cache/role/roleModels';
import '@/login/channels/ChannelFactory';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { closeCodes } from '@/config/settings';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, Node, screen, visibility } from '@/engine';
import { Login } from '@/login/Login';
import { PracticeSocket } from '@/login/PracticeSocket';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { MessageBoxOption } from '@/utils/MessageBoxOption';
import { readTable } from '../../../practice/tables';
import { KeepAlive } from './KeepAlive';

const SERVER_TIME = 1_700_000_000;

const ui = UIManager.instance;
/**
 * Stands for whichever window `getView` finds open; disposing of it takes the question away.
 */
class AnyView extends View {
  override disposeSelf(): void {
    question = null;
  }
}
const anyView = new Node('view').addComponent(AnyView);

let question: MessageBoxOption | null = null;
let openScreen: ViewModule | null = null;
/** Requests of the client. */
let requests: string[] = [];

/** Frames and timers go on together. */
function pass(seconds: number): void {
  // One round is a tenth of a second, given to the frames in seconds and to the timers in
  // milliseconds; `pass(3)` makes 30 rounds.
  for (let tick = 0; tick < seconds * 10; tick++) {
    clock.tick(0.1);
    vi.advanceTimersByTime(100);
  }
}

/** Lets time pass until the next keep-alive message. */
function passUntilHeard(): void {
  // Returns at once if `requests` already has an entry. Otherwise it stops right after a sign of
  // life, which gives the tests a fixed point to count seconds from.
  while (requests.length === 0) {
    pass(0.1);
  }
}

/** The server takes the link; a lively one answers the signs of life. */
function open({ isSilent = false } = {}): void {
  const { link } = PracticeSocket.last;
  // The listeners are in place before the link opens, because the client may send its login the
  // moment it does. A silent server still records the signs of life but leaves them unanswered.
  link.on(Protocol.C_2_S_KEEP_ALIVE, () => {
    requests.push('keep alive');
    if (!isSilent) {
      link.send(Protocol.S_2_C_KEEP_ALIVE, { cur_time: SERVER_TIME, time_diff: 0 });
    }
  });
  link.on(Protocol.C_2_S_LOGIN, () => requests.push('login'));
  link.on(Protocol.C_2_S_LOAD_CHAR_INFO, () => requests.push('load'));
  link.on(Protocol.C_2_S_LOGOUT, () => requests.push('logout'));
  PracticeSocket.last.open();
}

/** The text of the question on the next frame, and then the player's answer to it. */
function asked(): string | undefined {
  pass(0.1);
  return question?.content;
}
function answer(choice: 'success' | 'fail'): void {
  const given = question;
  // Cleared before the callback runs, because the callback may ask a new question, which would be
  // wiped out otherwise.
  question = null;
  given?.[choice]?.();
}

/** Replaces all screens, including the question. */
function replaceAll(view: ViewModule): void {
  openScreen = view;
  question = null;
}

const attempts = () => PracticeSocket.all.length;
const textOf = (key: string) => StaticData.instance.preLoaded.getLangByKey(key);

beforeAll(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', PracticeSocket);
  for (const level of ['debug', 'log', 'error', 'warn'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  screen.root.addComponent(UpdateManager);
  vi.spyOn(ui, 'showByLoadingInfo').mockImplementation(({ viewModule, params }) => {
    if (viewModule === ViewModule.MESSAGE_BOX_VIEW) {
      question = params[0] as MessageBoxOption;
    } else {
      replaceAll(viewModule);
    }
  });
  // A message box counts as open only if it shows the very text that is asked about; a screen
  // counts if it is the current one.
  vi.spyOn(ui, 'getView').mockImplementation((view, text) => {
    const isOpen =
      view === ViewModule.MESSAGE_BOX_VIEW ? question?.content === text : view === openScreen;
    return isOpen ? anyView : null;
  });
  vi.spyOn(ui, 'showReconnectView').mockImplementation(() => {});
  vi.spyOn(ui, 'showHyperText').mockImplementation(() => {});
});

/** The player is in his main city. */
beforeEach(() => {
  // Creates a link that is still waiting; each test decides with `open` when the server takes it.
  Login.instance.start('player', '1', 0, { server: 'game', port: 9000 });
  question = null;
  requests = [];
});

afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// Has to be the first: it is about the very first link.
it('shows that it is there even when the page was opened behind another one', () => {
  visibility.set(false);
  open();
  // Only timers advance here, not frames, so the signs of life have to come without the game's
  // clock. At one every 5 s, 30 s leave room above the four required.
  vi.advanceTimersByTime(30_000);
  expect(requests.length).toBeGreaterThan(4);
  visibility.set(true);
});

it('shows every 5 s that it is there, and takes over the clock of the server', () => {
  open();
  openScreen = ViewModule.MAIN_CITY_VIEW;
  passUntilHeard();
  pass(0.1);
  // With 0 digits the times may differ by less than half a second, which leaves room for the tenth
  // that has just passed.
  expect(KeepAlive.instance.serverUTCTime).toBeCloseTo(SERVER_TIME, 0);
  pass(42);
  // One message ended the wait, and the 42.1 s since then bring eight more at 5 s each.
  expect(requests).toHaveLength(9);
  expect(asked()).toBeUndefined();
});

it('gives a silent server up after 20 s, tries for 75 s to get it back, and leads to the start', () => {
  open({ isSilent: true });
  openScreen = ViewModule.MAIN_CITY_VIEW;
  passUntilHeard();
  // `asked` lets a tenth pass as well: 19.7 and 0.1 make 19.8 s, still within the limit, and the
  // next 0.3 lead to 20.1.
  pass(19.7);
  expect(asked()).toBeUndefined();
  pass(0.3);
  expect(PracticeSocket.last.readyState).toBe(PracticeSocket.CLOSING);
  expect(asked()).toBe(textOf('notice.socket.error'));

  const before = attempts();
  answer('success');
  expect(attempts()).toBe(before + 1);
  // Each refusal is followed by a new attempt after about 3 s: none at 2.9, one at 3.1. The 19
  // rounds take 58.9 s, and the 9 and 11 s below bring the total to 78.9, past the limit of 75.
  for (let attempt = 2; attempt <= 20; attempt++) {
    PracticeSocket.last.refuse();
    pass(2.9);
    expect(attempts()).toBe(before + attempt - 1);
    pass(0.2);
    expect(attempts()).toBe(before + attempt);
  }
  // This attempt and the next one hang; then the player gives up.
  pass(9);
  expect(attempts()).toBe(before + 20);
  pass(11);
  expect(asked()).toBe(textOf('notice.socket.error1'));
  answer('success');
  expect(openScreen).toBe(ViewModule.MAIN_VIEW);
  // The server takes the last attempt only now, when the player is back at the start. The client
  // must neither log in on it nor try again.
  open();
  pass(10);
  expect(requests).not.toContain('login');
  expect(attempts()).toBe(before + 21);
});

it('logs in again on the new link, also when the role is only just created', () => {
  open();
  openScreen = ViewModule.MAIN_CITY_VIEW;
  // The player has to be logged in before the link breaks, so that there is a login to repeat on
  // the new one.
  Login.instance.loginServer();
  PracticeSocket.last.link.send(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: 0, name: '' });
  pass(1);
  openScreen = ViewModule.MAIN_CITY_VIEW;
  PracticeSocket.last.end();
  // Called only for its frame, in which the question appears; without it there would be nothing to
  // answer.
  asked();
  answer('success');
  requests = [];
  // Spied on only from here, so the list below holds just the events of the return. As it is
  // flattened, an event with extra arguments would fail the comparison too.
  const emit = vi.spyOn(EventCenter.instance, 'emit');
  open();
  expect(requests).toContain('login');
  pass(1);
  expect(ui.showReconnectView).toHaveBeenLastCalledWith(true);
  PracticeSocket.last.link.send(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: 1, name: '' });
  pass(1);
  expect(requests).toContain('load');
  expect(emit.mock.calls.flat()).toEqual([EventEnum.RELOGIN_SUCCESS, EventEnum.RECONNECT_SUCCESS]);
  expect(ui.showHyperText).toHaveBeenCalledWith(textOf('reconnect.hint1'));
  // The notice takes all taps while it is shown.
  expect(ui.showReconnectView).toHaveBeenLastCalledWith(false);
});

it('offers what the screen allows when the link breaks, and offers it again on the next screen', () => {
  open();
  openScreen = ViewModule.MAIN_VIEW;
  PracticeSocket.last.end();
  expect(asked()).toBeUndefined();
  // Replacing the screen discards the question, so the client has to notice that it is gone and
  // ask again, with the text that suits the new screen.
  replaceAll(ViewModule.LOADING_RES_UI);
  expect(asked()).toBe(textOf('connect.error.hint1'));
  replaceAll(ViewModule.MAIN_CITY_VIEW);
  expect(asked()).toBe(textOf('notice.socket.error'));
  answer('fail');
  expect(openScreen).toBe(ViewModule.MAIN_VIEW);
});

it('tells a player who has entered the game elsewhere', () => {
  open();
  openScreen = ViewModule.MAIN_CITY_VIEW;
  PracticeSocket.last.end(closeCodes.takenOver);
  expect(asked()).toBe(textOf('notice.socket.error'));
  // The question is the same as for any broken link; only the tips tell the reason.
  expect(question?.tips).toBe(textOf('connect.taken.over'));
  answer('fail');
});

/** The link is lost in the city, and the server takes a new one. */
function openAgain(): void {
  open();
  openScreen = ViewModule.MAIN_CITY_VIEW;
  PracticeSocket.last.end();
  asked();
  answer('success');
  open();
}

it('asks again when the server takes the new link but does not answer the login', () => {
  openAgain();
  // This server does answer the signs of life, so only the missing login result can bring up the
  // question. It comes after 20 s: not at 19.1, but at 20.2.
  pass(19);
  expect(asked()).toBeUndefined();
  pass(1);
  expect(asked()).toBe(textOf('notice.socket.error'));
  answer('fail');
});

it('speaks of no success when the server takes the new link and refuses the login', () => {
  openAgain();
  // The spy still holds the calls of earlier tests, among them the notice of a successful return.
  vi.mocked(ui.showHyperText).mockClear();
  PracticeSocket.last.link.send(Protocol.S_2_C_LOGIN_RESULT, { result: 1, is_new: 0, name: '' });
  pass(1);
  expect(ui.showHyperText).not.toHaveBeenCalled();
  expect(asked()).toBe(textOf('server.login.fail'));
  answer('success');
});

it('keeps a new link although the server has not answered on the old one', () => {
  open({ isSilent: true });
  openScreen = ViewModule.MAIN_CITY_VIEW;
  passUntilHeard();
  PracticeSocket.last.end();
  asked();
  // With the 4 s below, more than 20 s pass since the unanswered sign of life. The wait on the old
  // link must therefore not count against the new one.
  pass(17);
  answer('success');
  open();
  pass(4);
  expect(PracticeSocket.last.readyState).toBe(PracticeSocket.OPEN);
  expect(asked()).toBeUndefined();
});

it('takes the late end of a link that the player has given up for no news', () => {
  open({ isSilent: true });
  openScreen = ViewModule.MAIN_CITY_VIEW;
  passUntilHeard();
  pass(20.2);
  answer('fail');
  // The start screen is still being loaded.
  openScreen = ViewModule.MAIN_CITY_VIEW;
  // The client closed this link itself when it gave up, and its end arrives only now. Although the
  // city is still on screen, that must not raise a question.
  PracticeSocket.last.end();
  expect(asked()).toBeUndefined();
});

it('offers to get a link back that broke in the background, however long ago', () => {
  open();
  openScreen = ViewModule.MAIN_CITY_VIEW;
  visibility.set(false);
  vi.advanceTimersByTime(30_000);
  expect(requests.length).toBeGreaterThan(4);
  PracticeSocket.last.end();
  // Ten minutes are far more than the 75 s allowed for attempts, yet the offer still has to come.
  // While the page is hidden nothing is asked; the question waits until it is visible again.
  vi.advanceTimersByTime(600_000);
  expect(asked()).toBeUndefined();
  visibility.set(true);
  pass(0.1);
  expect(asked()).toBe(textOf('notice.socket.error'));
  answer('fail');
});
