/*
 * Plays the confidant screen against a test server and a clock moved by hand, and checks what is
 * shown and what is sent. The stage with role, server and toasts is shared by the tests, while
 * beforeEach opens the view for each of them. Most scenes begin with tell, which sends the list of
 * confidants and waits until the heads are built; then heads or buttons are tapped and further
 * answers arrive. The path helpers read the variable view at each call, so they follow when a test
 * opens the screen again.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import {
  CONFIDANT_BREAK_TYPE,
  CONFIDANT_SHOW_TYPE,
  CONFIDANT_TALK_TYPE,
  CONFIDANT_WOMEN_TYPE,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { ConfidantCharacterPanel } from '../info/ConfidantCharacterPanel';

const [DIAO, DA_QIAO, CAI, HUANG] = [1, 2, 4, 5];
const CLOSE = 40;
/**
 * Any value but 0 makes the screen refuse a parting.
 */
const LOCKED = -1;

const { role, server, toasts } = await openTestStage();
// Answers yes for each function asked about, so that no test depends on what the player of the
// stage has unlocked.
vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
let view: Node;

beforeEach(async () => {
  // The outer brackets are needed, since a statement that begins with a brace would be read as a
  // block.
  ({ node: view } = await openView(ViewModule.CONFIDANT_VIEW));
});

const at = (path: string) => view.find(path)!;
const textAt = (path: string) => at(path).getComponent(Label)!.text;
const info = (path: string) => `bg/rightView/confidant_info_panel/bg/${path}`;

/** Sends the player's confidants with their happiness. */
async function tell(ids: readonly number[], level = CLOSE, happyLv = 3): Promise<void> {
  const confidants = ids.map((ident) => ({ ident, level, happyLv }));
  // The fresh instance supplies the fields of the message that the tests do not care about.
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, { ...new Protocol_S2C_ConfidantInfo(), confidants });
  // Long enough for the heads, which follow each other by 0.06 seconds, and for the sums after
  // 0.18.
  clock.run(0.5);
  await settle();
}
/**
 * A function instead of a stored array, because a rebuild destroys the old heads.
 */
const heads = () => at('bg/lists/confidantNode/leftList/scrollview/view/content').children;
const names = () => heads().map((head) => head.find('name')!.getComponent(Label)!.text);
const levels = () => heads().map((head) => head.find('head/levelLb')!.getComponent(Label)!.text);
/**
 * Tags and no-break spaces are removed, so that the plain words and numbers are compared. The lazy
 * pattern takes each tag by itself and keeps the text between two of them.
 */
const sums = () =>
  at('bg/lists/confidantNode/leftList/stateNode').children.map((line) =>
    line
      .find('text')!
      .getComponent(RichText)!
      .text.replace(/<.*?>|\u00a0/g, ''),
  );

test('the list follows who comes and goes, and how close they are, and adds up what they give', async () => {
  await tell([DIAO, CAI, HUANG]);
  expect(names()).toEqual(['貂蝉', '蔡文姬', '黄月英']);
  // One lady has replaced another, so the number of heads is unchanged.
  await tell([DIAO, DA_QIAO, HUANG]);
  expect([names(), levels()]).toEqual([
    ['貂蝉', '大乔', '黄月英'],
    ['40级', '40级', '40级'],
  ]);
  const before = sums();

  const { womanLevelJson } = StaticData.instance;
  // Experience that leads from level 40 to 41.
  const gain = womanLevelJson.getExpLimit(CLOSE + 1, role.confidant.npcInfoMap.get(DIAO)!.iconType);
  // The message carries twice the experience gained, hence the shift by one bit.
  server.answer(Protocol.S_2_C_CONFIDANT_TALK, {
    npcId: DIAO,
    op: CONFIDANT_TALK_TYPE.TALK,
    ident: 0,
    num: 1,
    add_exp: gain << 1,
    happlyLevel: 3,
  });
  // Beyond the 0.18 seconds after which the sums follow a new level.
  clock.run(0.3);
  expect(levels()[0]).toBe('41级');
  // A higher level changes the amounts but adds no line.
  expect(sums()).toHaveLength(before.length);
  expect(sums()).not.toEqual(before);

  await tell([]);
  expect([names(), sums()]).toEqual([[], []]);
});

test('news of another lady does not take the place of the one who is looked at', async () => {
  await tell([DIAO, CAI]);
  tap(heads()[0]);
  await settle();
  // Level 12 differs from the 40 of the lady on screen, so a mix-up would show in the label
  // checked below.
  const other = { npcId: CAI, level: 12, exp: 0, happyLevel: 0, lockTime: 0 };
  server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, other);
  // Forgets what was sent before, so that the talk alone is compared.
  server.requests.length = 0;
  tap(at(info('btnLayout/btnTalk')));
  expect(textAt(info('rightBarNode/confidant_detail_bar/heart/dearLvLb'))).toBe('40');
  expect(server.requests).toEqual([
    [Protocol.C_2_S_CONFIDANT_TALK, { npcId: DIAO, ident: 0, num: 1 }],
  ]);
});

test('the card of a famous lady goes with her', async () => {
  await tell([DIAO, CONFIDANT_WOMEN_TYPE.ZAHNG_XING_CAI]);
  tap(heads()[1]);
  await settle();
  tap(at(info('person/tongQueBeautyNode/btnCharacter')));
  const card = view.getComponentInChildren(ConfidantCharacterPanel)!.node;
  expect(card.active).toBe(true);
  // Choosing another head must close the card without a tap on the card itself.
  tap(heads()[0]);
  expect(card.active).toBe(false);
});

test('a late answer or a new link leaves the player with the lady he is looking at', async () => {
  await tell([DIAO, CAI]);
  UIManager.instance.hide(ViewModule.CONFIDANT_VIEW);
  // The view has to be assigned again, or the helpers would search the closed one.
  ({ node: view } = await openView(ViewModule.CONFIDANT_VIEW));
  clock.run(0.5);
  tap(heads()[0]);
  await settle();
  const isShown = () => at('bg/rightView/confidant_info_panel').activeInScene;
  // The same list arrives once more after the choice, as a late answer would.
  await tell([DIAO, CAI]);
  expect(isShown()).toBe(true);
  // Stands for the new link, after which the list comes yet again.
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  await tell([DIAO, CAI]);
  expect(isShown()).toBe(true);
});

test('how happy a lady is shows of friends and strangers alike', async () => {
  const stranger = { npcId: CAI, level: 12, exp: 0, happyLevel: 0, lockTime: 0 };
  // She is told of by herself and is missing from the list sent next, which makes her a stranger.
  server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, stranger);
  await tell([DIAO]);
  const happinessOf = (id: number, type: CONFIDANT_SHOW_TYPE) => {
    const data = role.confidant.npcInfoMap.get(id)!;
    // The event carries the type, so both kinds of lady can be chosen without changing the tab.
    EventCenter.instance.emit(EventEnum.CONFIDANT_CHOOSE_CONFIDANT, { data, type });
    return textAt(info('person/stateIcon/itemValLb'));
  };
  expect(happinessOf(DIAO, CONFIDANT_SHOW_TYPE.CONFIDANT)).toBe(getText('confidant.happy', 3));
  expect(happinessOf(CAI, CONFIDANT_SHOW_TYPE.BEAUTY)).toBe('');
});

test('what she gains fills the bar step by step, through each new level', async () => {
  await tell([DIAO]);
  tap(heads()[0]);
  await settle();
  const { womanLevelJson } = StaticData.instance;
  const { iconType } = role.confidant.npcInfoMap.get(DIAO)!;
  // Experience needed for levels 41 and 42.
  const [first, second] = [1, 2].map((up) => womanLevelJson.getExpLimit(CLOSE + up, iconType));
  server.answer(Protocol.S_2_C_CONFIDANT_TALK, {
    npcId: DIAO,
    op: CONFIDANT_TALK_TYPE.TALK,
    ident: 0,
    num: 1,
    add_exp: (first + 10) << 1,
    happlyLevel: 3,
  });
  // Turns a text such as 1,250/2,400 into the numbers 1250 and 2400. One comma is removed from
  // each, which is enough below a million.
  const shown = () =>
    textAt(info('expProgressBar/expLb'))
      .split('/')
      .map((number) => Number(number.replace(',', '')));
  clock.run(0.1);
  // After a tenth of a second the bar has begun to move but still counts towards the first level.
  const [early, limit] = shown();
  expect([limit, early > 0 && early < first]).toEqual([first, true]);
  clock.run(4);
  // The gain of first + 10 has used up the first level, so 10 remain towards the second.
  expect(shown()).toEqual([10, second]);
});

// Columns are the button, the operation sent, the player's gold and the message after a refusal.
// The second way stands here twice, as its message depends on the gold.
test.each([
  ['btnBreak1', CONFIDANT_BREAK_TYPE.BREAK, 0, 'confidant.changed'],
  ['btnBreak2', CONFIDANT_BREAK_TYPE.ZHI_CHI, 1000, 'confidant.changed'],
  ['btnBreak2', CONFIDANT_BREAK_TYPE.ZHI_CHI, 0, 'seatrade.nogold'],
  ['btnBreak3', CONFIDANT_BREAK_TYPE.MO_LU, 0, 'confidant.changed'],
])(
  '%s ends a friendship once the player has agreed, unless she is locked',
  async (name, op, gold, refusal) => {
    role.gold = gold;
    await tell([DIAO]);
    tap(heads()[0]);
    await settle();
    tap(at('bg/bottomNode/btnBreak'));
    const button = at(`bg/bottomNode/breakBtnPanel/${name}`);
    // While she is locked, the tap must end in a message and not in a question.
    role.confidant.setExpireTime(DIAO, LOCKED);
    tap(button);
    expect(toasts).toEqual([getText('confidant.hint.text14')]);

    role.confidant.setExpireTime(DIAO, 0);
    clock.run(1);
    tap(button);
    await settle();
    server.requests.length = 0;
    const box = question()!.node;
    tap(box.find('spBg/bottomBar/layout/confirm')!);
    // The request goes out in each case, even when the gold does not suffice.
    expect(server.requests).toEqual([
      [Protocol.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, { npcId: DIAO, op }],
    ]);
    // The server answers with the present state: the player cannot pay, or she has another friend
    // by now.
    toasts.length = 0;
    await tell([]);
    clock.run(1.5);
    expect(toasts).toContain(getText(refusal));
  },
);

test('the player reads that a lady cannot be locked who has gone meanwhile', async () => {
  await tell([DIAO]);
  tap(heads()[0]);
  await settle();
  tap(at(info('rightBarNode/confidant_detail_bar/lockNode/lockBtn')));
  await settle();
  question()!.onConfirm();
  // She leaves the list after the player has agreed to lock her, so the list arrives in place of a
  // confirmation.
  await tell([]);
  clock.run(1.5);
  expect(toasts).toEqual([getText('confidant.changed')]);
});

test('the wedding lies over everything until it has been seen, and then she moves in', async () => {
  await tell([DIAO]);
  server.answer(Protocol.S_2_C_CONFIDANT_MARRY, { ret: 1, npcId: DIAO, reportId: 'guard' });
  const words = at('bg/rightView/confidant_talk_view');
  expect(words.find('talkNode/btnFight')!.active).toBe(true);
  // The talk comes first, and a tap on its bubble leads on to the wedding.
  tap(words.find('talkNode/bubble')!);
  await settle();

  const panels = at('bg/rightView');
  const wedding = at('bg/rightView/confidant_appear_event_panel');
  // The panels lie on top when their node is the last child of its parent.
  const isOnTop = () => panels.parent!.children.at(-1) === panels;
  expect([wedding.active, words.active, isOnTop()]).toEqual([true, false, true]);
  expect(wedding.find('foot/sentence')!.getComponent(Label)!.text).toContain('貂蝉');
  tap(wedding);
  // The first tap leaves the wedding open and the second closes it. Afterwards the panels give up
  // their place on top and the talk returns with the hint.
  clock.run(0.5);
  expect(wedding.active).toBe(true);
  tap(wedding);
  clock.run(0.5);
  expect([wedding.active, isOnTop(), words.active]).toEqual([false, false, true]);
  const hint = words.find('hintNode/hintText')!.getComponent(RichText)!.text;
  expect(hint).toBe(getText('confidant.hint.text9', '貂蝉'));
});
