/*
 * Plays the household, talk and welcome views against a simulated server and clock. Tests feed in
 * answers, open a view, tap nodes and then compare visible parts, toasts and sent requests. The
 * role, the server and the toasts are shared by all tests, so helpers empty the recorded lists and
 * children are moved out of the newborn stage after each test. Time passes only where the clock is
 * run, which is why delays are stepped over explicitly.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { CONFIDANT_TALK_EVENT as Happening } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import { getText } from '@/utils/getText';

/** Ids of 孙尚香, an ordinary lady, and of 小乔, a famous one. */
const [SUN, XIAO_QIAO] = [6, 106];
const [TERRACE, OTHER] = [101, 104];

const { role, server, toasts } = await openTestStage();
vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);

// The role outlives each test. In section SIX a child left behind is no longer greeted as a
// newborn by the next view.
afterEach(() => {
  for (const { pos } of role.child.childDataArr) {
    tellChild(pos, CHILD_SECTION.SIX);
  }
});

/**
 * Lets the server report a single child. With section ZERO, a birth time of 0 means that it is
 * born, and one above 0 that it is still expected.
 */
function tellChild(pos: number, stage: CHILD_SECTION, birthTime = 0): void {
  const child = Object.assign(new GeneralSchoolChild(), { pos, stage, birthTime });
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, { childs: [child] });
}

/**
 * The wife's record is sent before the marriage, so that the view finds both when it opens.
 * Running the clock for 0.1 seconds passes the one-frame delay before her panel is shown. Requests
 * made while opening are dropped at the end, so tests count only what they cause themselves.
 */
async function comeHome(wifeId: number, lockTime = 0): Promise<Node> {
  if (wifeId > 0) {
    const state = { npcId: wifeId, level: 40, exp: 0, happyLevel: 0, lockTime };
    server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, state);
  }
  server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId });
  const { node } = await openView(ViewModule.CONFIDANT_WIFE_VIEW);
  clock.run(0.1);
  await settle();
  server.requests.length = 0;
  return node;
}
/**
 * Values of the requests with the wanted id, in the order of sending.
 */
const sent = (wanted: number) =>
  server.requests.flatMap(([id, values]) => (id === wanted ? [values] : []));
const bg = (view: Node, path: string) => view.find(`bg/${path}`)!;

test('without a wife there are the children, and the way to the confidants', async () => {
  tellChild(1, CHILD_SECTION.FIVE);
  const view = await comeHome(0);
  const list = bg(view, 'childListPos/child_list_panel/scrollview/view/content');
  const parts = ['bottomNode/btnBreak', 'rightView/confidant_info_panel', 'btnFriends'];
  expect([list.children.length, parts.map((part) => bg(view, part).active)]).toEqual([
    1,
    [false, false, true],
  ]);
});

test('a wife of whom nothing has been told yet comes in as soon as it has', async () => {
  const stranger = 20;
  expect(role.confidant.npcInfoMap.has(stranger)).toBe(false);
  // `comeHome` is of no use here, since it would deliver the record before opening. Only the id is
  // known, and the request checked below must come from that alone.
  server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: stranger });
  const { node } = await openView(ViewModule.CONFIDANT_WIFE_VIEW);
  clock.run(0.1);
  expect(sent(Protocol.C_2_S_CONFIDANT_PERSONAL_INFO)).toEqual([{ npcId: stranger }]);
  const state = { npcId: stranger, level: 40, exp: 0, happyLevel: 0, lockTime: 0 };
  server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, state);
  const parts = ['bottomNode/btnBreak', 'rightView/confidant_info_panel', 'btnFriends'];
  expect(parts.map((part) => bg(node, part).active)).toEqual([true, true, false]);
});

test('a divorce whose answer was lost with the link shows when the server tells of the household', async () => {
  const view = await comeHome(SUN);
  const parts = ['bottomNode/btnBreak', 'rightView/confidant_info_panel', 'btnFriends'];
  // The first report takes the wife away and the second brings her back, so the comparison of ids
  // is tried in both directions on one open view.
  const seen = [0, SUN].map((wifeId) => {
    server.answer(Protocol.S_2_C_CONFIDANT_SYS_INFO, { wifeId, childrenNum: 0 });
    return parts.map((part) => bg(view, part).active);
  });
  expect(seen).toEqual([
    [false, false, true],
    [true, true, false],
  ]);
});

test.each<[button: string, wife: number, request: number, values: object]>([
  ['btnBreak1', SUN, Protocol.C_2_S_CONFIDANT_DIVORCE, { useGold: 0 }],
  ['btnBreak2', XIAO_QIAO, Protocol.C_2_S_CONFIDANT_DIVORCE, { useGold: 1 }],
  ['btnBreak3', SUN, Protocol.C_2_S_CONFIDANT_WIFE_RESET, {}],
])(
  '%s ends a marriage, but for a wife who is with child or locked',
  async (name, wife, request, values) => {
    // A lock time of -1 gives an expire time other than 0, so the wife starts out locked.
    const view = await comeHome(wife, -1);
    tap(bg(view, 'bottomNode/btnBreak'));
    // The reset is offered for an ordinary wife only; for the famous one the button stays hidden.
    expect(bg(view, 'bottomNode/breakBtnPanel/btnBreak3').active).toBe(wife === SUN);
    const button = bg(view, `bottomNode/breakBtnPanel/${name}`);
    // Taps the button and returns the toasts it caused. The same array is emptied and returned
    // each time, so a result must be compared before the next call.
    const refuse = () => {
      toasts.length = 0;
      clock.run(1);
      tap(button);
      return toasts;
    };
    // The wife is now both pregnant and locked, and the pregnancy has to be named first.
    tellChild(9, CHILD_SECTION.ZERO, 86_400);
    expect(refuse()).toEqual([getText('wifeandson.nooutmerry')]);
    // A report without an expected child ends the pregnancy, which leaves the lock as the next
    // reason.
    tellChild(1, CHILD_SECTION.SIX);
    expect(refuse()).toEqual([getText('wifeandson.saybyebye.error3')]);
    // The wife has been unlocked since the screen was opened.
    role.confidant.setExpireTime(wife, 0);
    // No toast means that the question was put; the request goes out only after it is confirmed.
    expect(refuse()).toEqual([]);
    await settle();
    question()!.onConfirm();
    expect(sent(request)).toEqual([values]);
    server.answer(Protocol.S_2_C_CONFIDANT_DIVORCE, { flag: 0 });
    expect(bg(view, 'bottomNode/btnBreak').active).toBe(false);
  },
);

test('a newborn is greeted once', async () => {
  // Told before the view opens, so the greeting must come from the look at the children during
  // opening, not from a later event.
  tellChild(2, CHILD_SECTION.ZERO);
  const view = await comeHome(SUN);
  const event = bg(view, 'rightView/confidant_appear_event_panel');
  expect([event.active, role.child.getChildByPos(2)!.section]).toEqual([true, CHILD_SECTION.ONE]);
  for (let touch = 0; touch < 2; touch++) {
    tap(event);
    clock.run(0.5);
  }
  // The record is in section ONE by now, so selecting the child must not bring the announcement
  // back.
  EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SEL_ITEM, role.child.getChildByPos(2)!);
  expect(event.active).toBe(false);
});

test('a child that is born while its parents are at home is greeted at once', async () => {
  const view = await comeHome(SUN);
  const seen = () => [
    bg(view, 'expecting').active,
    bg(view, 'childListPos/child_list_panel/scrollview/view/content').children.length,
    view.find('bg/rightView/confidant_appear_event_panel')?.active ?? false,
  ];
  // The expected child is not counted in the list: the length stays the same after the first
  // report and grows by one after the second.
  const born = role.child.childDataArr.length;
  tellChild(3, CHILD_SECTION.ZERO, 86_400);
  expect(seen()).toEqual([true, born, false]);
  tellChild(3, CHILD_SECTION.ZERO);
  expect(seen()).toEqual([false, born + 1, true]);
  server.answer(Protocol.S_2_C_CONFIDANT_PREGNANCY, {});
  expect(sent(Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO), 'when is the next due?').toHaveLength(
    1,
  );
});

// Each row gives the event of the words, the event expected to follow, and whether the view goes
// away by itself. Words that do not fade wait for a tap on the bubble.
test.each([
  [Happening.NONE, null, true],
  [Happening.CHILD_FIRST_STUDY, null, false],
  [Happening.CHILD_AWAKE_SPE, EventEnum.CHILD_AWAKE_SPE_FINISH, false],
  [Happening.CHILD_SKILL_TALK_CONTINUE, EventEnum.CHILD_SKILL_TALK_CONTINUE, false],
])('words with the event %i are followed by %s', async (talkEvent, follows, fades) => {
  const heard = vi.fn();
  if (follows) {
    EventCenter.instance.on(follows, heard, 'test');
  }
  const open = () => UIManager.instance.getView(ViewModule.CONFIDANT_TALK_VIEW);
  const record = Object.assign(role.confidant.newConfidantData(SUN)!, {
    talkDesc: '回来了？',
    talkEvent,
  });
  const { node } = await openView(ViewModule.CONFIDANT_TALK_VIEW, record);
  clock.run(6);
  await settle();
  expect(open() === null).toBe(fades);
  if (!fades) {
    tap(node.find('talkNode/bubble')!);
  }
  await settle();
  expect([open(), heard.mock.calls.length]).toEqual([null, follows ? 1 : 0]);
  // The event center is shared, so the listener would otherwise stay for later tests.
  if (follows) {
    EventCenter.instance.off(follows, heard, 'test');
  }
});

test('one tap chooses who greets the player, another one lets nobody come', async () => {
  server.answer(Protocol.S_2_C_CONFIDANT_SEND_WELCOME, { setId: 0, ids: [TERRACE, OTHER] });
  const { node } = await openView(ViewModule.CONFIDANT_WELCOME_SET_VIEW);
  const toggleOf = (name: string) =>
    node
      .find('frame/toggleContainer')!
      .children.find((toggle) => toggle.find('name')!.getComponent(Label)!.text === name)!;
  server.requests.length = 0;
  // Four taps give three requests. Only two ladies are offered, so one of the first two names
  // cannot be chosen and sends nothing; the second tap on the last name unchecks her and sends 0.
  for (const name of ['张星彩', '卑弥呼', '张宁', '张宁']) {
    tap(toggleOf(name));
    clock.run(0.5);
  }
  const chosen = [{ id: TERRACE }, { id: OTHER }, { id: 0 }];
  expect(sent(Protocol.C_2_S_CONFIDANT_SET_WELCOME)).toEqual(chosen);
});
