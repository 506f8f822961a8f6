/*
 * Drives the whole chat on one test stage with a played server. `hear` delivers lines, `pass` runs
 * frames, and `at`, `rows` and `words` read the result out of the node tree. `open` has to come
 * before those readers, because it sets the `chat` they search. The stage and its role outlive
 * each test, so whatever `beforeEach` does not reset must be set or put back by the test itself.
 */
import { say } from '@test/say';
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { ChatMgr } from '@/cache/chat/ChatMgr';
import { Competition } from '@/cache/competition/Competition';
import { PeerList } from '@/cache/connection/PeerList';
import { ChatMsgType, ChatShowType, SHOW_TYPE } from '@/core/enum/ChatEnum';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, type Node, RichText, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { ChatLineList } from './ChatLineList';
import type { ChatView } from './ChatView';

const { CHAT_ALL, CHAT_COUNTRY, CHAT_PRIVATE } = ChatMsgType;

let chat: ChatView;
/**
 * The spied getter below reads this at each access, so a test changes the player's level by
 * assigning here, even after the chat is open.
 */
let level = 50;

const stage = await openTestStage();
// The login makes it.
PeerList.get();
// Differs from the default speaker in `hear`, and is the name in the line that the sharing test
// receives.
stage.role.accName = '我';
vi.spyOn(stage.role, 'level', 'get').mockImplementation(() => level);

// A new `ChatMgr` drops the lines heard and the channels hidden by the test before. The two lists
// are emptied in place, so references to them stay valid.
beforeEach(() => {
  UIManager.instance.hide(ViewModule.CHAT_VIEW);
  Object.assign(Account.get().role, { chatMgr: new ChatMgr() });
  level = 50;
  stage.toasts.length = 0;
  stage.server.requests.length = 0;
});

/**
 * `header` is spread last, so a test can replace the speaker as well as add a channel.
 */
const hear = (text: string, header = {}, type?: ChatShowType) =>
  say(stage.server, text, { playerName: '甲', ...header }, type);

/** Opens the chat and lets it come to rest. */
async function open(): Promise<ChatLineList> {
  chat = await openView(ViewModule.CHAT_VIEW);
  await pass(1);
  return at('svg').getComponent(ChatLineList)!;
}

/** Lines come from pools one after the other, all of them before the next frame. */
async function pass(seconds: number): Promise<void> {
  // Frames last 0.05 s. Before each one, up to 1000 turns of the microtask queue let chains of
  // promises run out, since a single `await` would advance them by just one step. The subtraction
  // is not exact in floating point, so a test should not rely on an exact number of frames.
  for (let left = seconds; left > 0; left -= 0.05) {
    for (let step = 0; step < 1000; step++) {
      await null;
    }
    clock.run(0.05);
  }
}

const at = (path: string): Node => chat.node.find(path)!;
/**
 * Sorted from the top down, as y grows upwards; the order of the children need not be the order on
 * screen. The copy keeps `sort` from rearranging the node's own array.
 */
const rows = () => [...at('svg/view/content').children].sort((a, b) => b.y - a.y);
/**
 * The speaker's name is a RichText too and stands before the words in `Speech`, hence the last
 * one.
 */
const words = (row: Node) => row.getComponentsInChildren(RichText).at(-1)!.text;
const count = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => `${from + index}`);

/** Gaps between the lines, which have to be 0. */
const gaps = () =>
  rows()
    .slice(1)
    .map((row, index) => Math.round(rows()[index].y - rows()[index].height - row.y));

// With 10 rows showing 21 to 30, the four older ones are 27 - 10 = 17 to 30 - 10 = 20. The row
// that was first is then at index 4 and must still be at the same height on screen.
test('fills one screen, and brings four older lines without moving what is read', async () => {
  for (const text of count(1, 30)) {
    hear(text);
  }
  const list = await open();
  const shown = rows().map(words);
  expect(shown.at(-1)).toBe('30');
  expect(shown.length).toBeLessThan(12);
  list.scrollToTop();
  const top = middleOf(rows()[0]);
  await pass(0.5);
  expect(rows().map(words).slice(0, 4)).toEqual(count(27 - shown.length, 30 - shown.length));
  expect(middleOf(rows()[4]).y).toBeCloseTo(top.y, 0);
});

// The first batch repeats its number 60 times, so "21" becomes 120 characters and wraps. Rows of
// differing height have to be followed down to the real end of the list. Afterwards 100 lines
// arrive while the offset is 300, which must not change.
test('follows new lines at the foot, and leaves who reads further up alone', async () => {
  for (const text of count(1, 20)) {
    hear(text);
  }
  const list = await open();
  for (const text of count(21, 40)) {
    hear(text.repeat(60));
    await pass(0.05);
  }
  await pass(0.5);
  expect(list.offset.y).toBeCloseTo(list.maxOffset.y, 0);
  list.scrollToOffset({ y: 300 });
  for (const text of count(41, 140)) {
    hear(text);
  }
  await pass(0.3);
  expect(list.offset.y).toBe(300);
  // The set leaves the distinct gaps, and stores the -0 that `Math.round` can give as 0.
  expect(new Set(gaps())).toEqual(new Set([0]));
  list.scrollToBottom();
  hear('最新');
  await pass(0.5);
  // By now 141 lines have been heard; the list may keep at most 80 rows of them.
  expect([words(rows().at(-1)!), rows().length <= 80]).toEqual(['最新', true]);
});

test('shows only the channel chosen last, however quickly the player changes', async () => {
  for (const text of count(1, 9)) {
    hear(text, { msg_type: CHAT_COUNTRY });
    hear(`私${text}`, { msg_type: CHAT_PRIVATE });
  }
  await open();
  for (const text of ['闲话', '闲话']) {
    hear(text);
  }
  // No frame runs between the taps, so each choice comes while the one before is still loading.
  // The line after them arrives during the last load and belongs to another channel, so it must
  // not appear.
  for (const channel of [2, 5, 1, 5, 2]) {
    tap(at(`bg/bg/channel/toggle_${channel}`));
  }
  hear('别处');
  hear('10', { msg_type: CHAT_COUNTRY });
  await pass(0.8);
  // With 8 rows this expects 3 to 10. An empty list fails, because `slice(-0)` returns all ten.
  expect(rows().map(words)).toEqual(count(1, 10).slice(-rows().length));
  expect(new Set(gaps())).toEqual(new Set([0]));
});

test('keeps the order of lines that come while the list is being filled', async () => {
  await open();
  // Starts a new fill. The 40 lines follow without a frame in between, so they meet a list that is
  // not ready yet.
  chat.loadMsgByChannel(CHAT_ALL);
  for (const text of count(1, 40)) {
    hear(text);
  }
  await pass(1);
  const shown = rows().map(words);
  expect(shown).toEqual(count(41 - shown.length, 40));
});

test('hides what the player has switched off, from the next line on', async () => {
  await open();
  chat.onFilter();
  const box = at('filterNode/filter_layer/got_nodes/tog_2');
  tap(box);
  hear('国事', { msg_type: CHAT_COUNTRY });
  hear('闲话');
  await pass(0.2);
  expect(rows().map(words)).toEqual(['闲话']);
  // Hiding does not discard: the line heard while its channel was off is still in the history, and
  // reloading shows it in its old place.
  tap(box);
  chat.loadMsgByChannel(CHAT_ALL);
  await pass(0.2);
  expect(rows().map(words)).toEqual(['国事', '闲话']);
});

const said = () => stage.server.sent(Protocol.C_2_S_CHAT_MSG);

// Columns are channel, level, changed fields of the role, and the key of the refusal, "" if the
// line goes out. Levels 39 and 40 lie on either side of the limit for the world.
test.each([
  ['in the world below level 40', 1, 39, {}, 'chat.allTypeDisable'],
  ['in the world as an instructor', 1, 39, { isInstrctor: 1 }, ''],
  ['in the world', 1, 40, {}, ''],
  ['without a country', 2, 50, { countryId: 0 }, 'notice.fighting.text8'],
  ['in a country below level 20', 2, 19, {}, 'chat.allTypeDisable1'],
  ['without a corps', 3, 50, {}, 'chat.notin.crops'],
  ['in the area', 4, 1, {}, ''],
])('lets the player speak %s, or says why not', async (_, channel, ownLevel, player, fault) => {
  level = ownLevel;
  // The defaults come first, so a case without a field gets it back: after `countryId: 0` the next
  // case has country 1 again.
  Object.assign(stage.role, { countryId: 1, isInstrctor: 0 }, player);
  await open();
  tap(at(`bg/bg/channel/toggle_${channel}`));
  expect(at('btn_corps').active).toBe(fault === 'chat.notin.crops');
  const input = at('input_bg/input_content').getComponent(EditBox)!;
  input.text = '好';
  tap(at('btn_send'));
  // A refusal leaves the typed text for another try; a sent line empties the field.
  expect([said().length, input.text, stage.toasts]).toEqual(
    fault ? [0, '好', [getText(fault)]] : [1, '', []],
  );
});

test('sends faces by number, nothing that could pass for a link, and one line a second', async () => {
  await open();
  tap(at('btn_emoji'));
  // The faces are added once their atlas has loaded, so the layer has no children to tap before
  // that.
  await pass(0.1);
  const input = at('input_bg/input_content').getComponent(EditBox)!;
  input.text = '*&<b>';
  // Face numbers start at 10, so index 3 is face 13. On sending, `*`, `&` and the brackets are
  // removed first, and then the name becomes `&13`. That order gives `<b>&13` and keeps a typed
  // `&` from posing as a face.
  tap(at('emojiNode/faces').children[3]);
  expect(input.text).toMatch(/^\*&<b>\[.+\]$/);
  chat.onSend();
  expect(at('emojiNode').active).toBe(false);
  input.text = '再说';
  chat.onSend();
  expect(stage.toasts).toEqual([getText('chat.time.limit', 1)]);
  // Until the clock moves on a second, sending is refused, which is why "再说" is missing below. The
  // long text is cut to 900 bytes, 300 characters of 3 bytes each.
  vi.setSystemTime(Date.now() + 1000);
  input.text = '长'.repeat(400);
  chat.onSend();
  expect(said().map(({ content }) => content)).toEqual(['<b>&13', '长'.repeat(300)]);
});

test('called back while it closes, it speaks where its tab says', async () => {
  await open();
  tap(at(`bg/bg/channel/toggle_${CHAT_PRIVATE}`));
  chat.onExit();
  // Short enough that the chat is still closing when it is called back. Tab and input field must
  // then agree: the first tab, with the public field instead of the private one.
  await pass(0.2);
  chat.ShowUiEff();
  const tabs = at('bg/bg/channel').getComponentsInChildren(Toggle);
  expect(tabs.filter(({ isChecked }) => isChecked).map(({ node }) => node.name)).toEqual([
    'toggle_1',
  ]);
  expect(at('input_bg').active).toBe(true);
});

test('turns to whose head is tapped, in private', async () => {
  hear('在吗', { playerName: '关山月' });
  await open();
  tap(rows()[0].find('headBg')!);
  at('input_bg_private/input_content').getComponent(EditBox)!.text = '在';
  tap(at('btn_send'));
  expect(said()).toMatchObject([
    { msg_type: CHAT_PRIVATE, content: '在', contactPlayerName: '关山月' },
  ]);
});

test('answers in private whoever has written last, and says how to turn to somebody else', async () => {
  await open();
  tap(at(`bg/bg/channel/toggle_${CHAT_PRIVATE}`));
  at('input_bg_private/input_content').getComponent(EditBox)!.text = '战';
  tap(at('btn_send'));
  // Nobody has written yet, so there is no receiver. The text stays in its field, and the second
  // tap below sends it without typing it again.
  expect([said(), stage.toasts]).toEqual([[], [getText('chat.silence.private')]]);
  hear('可愿一战？', { playerName: '关山月', msg_type: CHAT_PRIVATE });
  await pass(0.5);
  tap(at('btn_send'));
  expect(said()).toMatchObject([{ content: '战', contactPlayerName: '关山月' }]);

  const receiver = at('input_bg_private/private_receive').getComponent(EditBox)!;
  receiver.focus();
  // The player has just cleared the receiver and still has the focus. A private line arriving now
  // must not fill the field in under his hands.
  receiver.type('');
  hear('怎么不说话？', { playerName: '关山月', msg_type: CHAT_PRIVATE });
  expect(receiver.text).toBe('');
});

test('shows a thing in a channel where the player is heard, and says when it stands there', async () => {
  const { server, toasts } = stage;
  const share = async (channel: string) => {
    // The panel has to settle before its buttons can be tapped.
    UIManager.instance.share(5, UIManager.instance.ui, SHOW_TYPE.GENERAL);
    await settle();
    tap(UIManager.instance.tips.find(`share_panel/${channel}`)!);
  };
  await share('btnCorps');
  await share('btnServer');
  // The whole list is compared, so the refused corps must not have sent a request either.
  expect(server.requests).toEqual([[Protocol.C_2_S_SHOW_GENERAL, { type1: 1, generalId: 5 }]]);
  say(server, "<font color='#20EF4C'>我</font>展示了");
  expect(toasts).toEqual([getText('chat.notin.crops'), getText('chat.shown')]);
});

test('the floating button leaves the tabs free, also in the world that has most of them', async () => {
  const { newWorld } = Account.get().role;
  const button = UIManager.instance.getTypeNode(ViewEnum.CHAT).find('chatBtn')!;
  button.active = true;
  newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.NEW_WORLD;
  await open();
  const tabs = at('bg/bg/channel').children.filter(({ active }) => active);
  const gaps = tabs.map((tab) => Math.abs(middleOf(tab).y - middleOf(button).y));
  // Centres at least half the summed heights apart mean no overlap: a tab of 60 and a button of 80
  // need 70.
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual((tabs[0].height + button.height) / 2);
  // The role is shared with the tests that follow, and `beforeEach` replaces nothing of it but
  // `chatMgr`.
  newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.OLD_WORLD;
  button.active = false;
});

test('the floating button opens the chat at a tap, closes it at the next, and follows a finger', async () => {
  const button = UIManager.instance.getTypeNode(ViewEnum.CHAT).find('chatBtn')!;
  button.active = true;
  await pass(0.1);
  const start = middleOf(button);
  const moveBy = async (x: number) => {
    drag(start, { x: start.x + x, y: start.y })();
    await pass(0.1);
    return [
      UIManager.instance.getView(ViewModule.CHAT_VIEW) !== null,
      middleOf(button).x - start.x,
    ];
  };
  // The awaits run in order, and each step needs the state left by the one before. A movement of 9
  // still counts as a tap and leaves the button in place; 10 moves the button and does not open
  // the chat.
  expect([await moveBy(9), await moveBy(0), await moveBy(10)]).toEqual([
    [true, 0],
    [false, 0],
    [false, 10],
  ]);
  button.active = false;
});

/**
 * 15 digits, the longest id that the pattern in `followLink` accepts. Its first six also serve as
 * the folder in the address of a file.
 */
const ID = '270101090807123';
const { PERSONAL_REPORT, MATCH_REPORT, TEXT } = ChatShowType;

// The last column holds the arguments expected by the battle, or null for a warning. Both `far`
// and `far:5280` become `far:9`, because the known server's own address replaces the one in the
// link. The hosts of arena and competition are passed on as written, and a link without a host
// gives "".
test.each([
  ['a report of this server', PERSONAL_REPORT, `/BattleReport/${ID},甲,乙`, [ID, '']],
  [
    'a report of a known one',
    PERSONAL_REPORT,
    `http://far/BattleReport/${ID},甲,乙`,
    [ID, 'far:9'],
  ],
  [
    'a duel of the arena',
    MATCH_REPORT,
    `http://arena:8/BattleReport/${ID},甲,乙`,
    [ID, null, '', 'arena:8'],
  ],
  [
    'a report of the competition',
    PERSONAL_REPORT,
    `http://cup:8/BattleReport/${ID},甲,乙`,
    [ID, 'cup:8'],
  ],
  [
    'a report by the address of its file',
    PERSONAL_REPORT,
    `http://far:5280/BattleReport/${ID.slice(0, 6)}/${ID}.bat,甲,乙`,
    [ID, 'far:9'],
  ],
  ['a report of a stranger', PERSONAL_REPORT, `http://evil/BattleReport/${ID},甲,乙`, null],
  ['no id at all', PERSONAL_REPORT, '/BattleReport/../../x,甲,乙', null],
  ['a duel', MATCH_REPORT, `/BattleReport/${ID},甲,乙`, [ID, null, '', '']],
])('a tapped link plays %s, or says that it cannot', async (_, type, text, call) => {
  stage.server.answer(Protocol.S_2_C_PEER_STATE, { id: '7', name: '', report_address: 'far:9' });
  const { arena, battle } = stage.role;
  arena.reportAddress = 'arena:8';
  Competition.instance.masterAddress = 'cup:8';
  // Spying again on the same method returns the same spy, so the reset drops the calls of the case
  // before. The empty return value keeps a real battle from starting.
  const fights = vi.spyOn(battle, 'showBattle').mockReset().mockReturnValue();
  const duels = vi.spyOn(battle, 'showBattleChallenge').mockReset().mockReturnValue();
  hear(text, {}, type);
  await open();
  tapLink();
  // Both lists of calls are joined, yet a call to the wrong method shows: one takes two arguments,
  // the other four.
  expect([...fights.mock.calls, ...duels.mock.calls]).toEqual(call ? [call] : []);
  expect(stage.toasts).toEqual(call ? [] : [getText('battle.download.error')]);
});

test('a tapped invitation asks for the team, and tells why it takes nobody', async () => {
  // Of the numbers after the label, 3 is the place, 12 the server, 77 the team and 5 the opponent.
  // The server stays a string in the request.
  hear('同去multibattle.label.attackLink18,3,12,77,5,0,0,0,', {}, TEXT);
  await open();
  tapLink();
  expect(stage.server.requests).toContainEqual([
    Protocol.C_2_S_MUTI_NPC_BATTLE_QUERY,
    { npc_id: 5, instance_id: 3, create_id: 77, server_id: '12' },
  ]);
  // Each answer has its own text, in the order of this list: 2 gives text4, 0 gives text5 and 3
  // gives text9.
  for (const team_exists of [2, 0, 3]) {
    stage.server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_QUERY, { team_exists, count: 1 });
  }
  expect(stage.toasts).toEqual([4, 5, 9].map((key) => getText(`lk.campass.text${key}`)));
});

/** The link stands at the end of the line's words. */
function tapLink(): void {
  const { node } = rows()[0].getComponentsInChildren(RichText).at(-1)!;
  tap(node.toWorld({ x: (1 - node.anchorX) * node.width - 8, y: 15 - node.height * node.anchorY }));
}
