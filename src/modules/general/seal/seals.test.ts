/*
 * Drives the seal screens as a player would: server answers set the state, taps act on the nodes,
 * and the recorded requests and toasts show what came of it. One stage with its role, server and
 * toasts serves all tests, so the hook before each test puts back the level, the purse and the
 * time. A test usually states the seals with `tell`, opens a page through a helper that then
 * empties both records, and compares what its own taps have caused. Questions, windows and
 * countdowns need `settle` or `clock.run` before they can be read.
 */
import { say } from '@test/say';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { GeneralSealBigItem } from './GeneralSealBigItem';
import { GeneralSealLeftBigItem } from './GeneralSealLeftBigItem';

const TAB = MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL;
const NOW = 1_800_000_000;

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  role.resetVars();
  // The system time is in milliseconds, while NOW and the times in server answers are in seconds.
  vi.setSystemTime(NOW * 1000);
  // Tests that need a lower level put another value on this same getter; setting it here again
  // brings back 300 for the next test.
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  Object.assign(role, { gold: 5000, insigniaNum: 5000 });
  server.answer(Protocol.S_2_C_RESOURCES_INFO, { tigerAmulet: 5 });
});

/**
 * As the tests use it, `pos` is -1 for a seal of which there are only `count` parts, 0 for one
 * lying free, the slot's number from 1 for one on the table, and 10 for one that has gone into a
 * senior seal.
 */
const ordinary = (medalId: number, pos: number, count = 0) => ({ medalId, pos, count });
const senior = (medalId: number, level: number, pos = 0) => ({ medalId, level, pos });

function tell(
  medalInfo: ReturnType<typeof ordinary>[],
  new_medal_info: ReturnType<typeof senior>[] = [],
  num = 6,
  cd_time = 0,
): void {
  // `num` is the count of open slots, so with 6 the next to buy is the seventh. `cd_time` is the
  // second at which the rest after a demotion ends; 0 means no rest.
  server.answer(Protocol.S_2_C_MEDAL_INFO, { num, cd_time, medalInfo, new_medal_info });
}

function forget(): void {
  // Emptied in place, because the stage goes on writing into these same arrays.
  server.requests.length = 0;
  toasts.length = 0;
}

async function openTab(): Promise<Node> {
  const window = await openView(ViewModule.COMMON_VIEW, TAB);
  await settle();
  clock.run(0.5, 0.05);
  // Comes last, so that what the opening itself asks for does not count among the requests of the
  // test.
  forget();
  return window.node.find(`container/${TAB}`)!;
}

async function openStrong(): Promise<Node> {
  const { node } = await openView(ViewModule.GENERAL_SEAL_INTENSIFY_VIEW);
  forget();
  return node;
}

async function confirm(): Promise<void> {
  // The question appears only after pending work is done; without this wait `question()` could
  // still be empty.
  await settle();
  question()!.onConfirm();
}

test('two seals won at once are announced one after the other', async () => {
  server.answer(Protocol.S_2_C_MEDAL_GET, { medalId: 20 });
  server.answer(Protocol.S_2_C_MEDAL_GET, { medalId: 21 });
  const { GENERAL_SEAL_REWARD_VIEW } = ViewModule;
  const names: (string | undefined)[] = [];
  // A third round looks for a window that must not come. The set then holds two different names
  // and undefined, hence the size 3; the same seal announced twice would make it 2.
  for (let seal = 0; seal < 3; seal++) {
    await settle();
    const news = UIManager.instance.getView(GENERAL_SEAL_REWARD_VIEW);
    names.push(news?.node.find('panel/foot/lbName')?.getComponent(Label)?.text);
    // Closing the first announcement makes way for the second.
    news?.disposeSelf();
  }
  expect(new Set(names).size).toBe(3);
  expect(names[2]).toBeUndefined();
});

const textAt = (root: Node, path: string) => root.find(path)?.getComponentInChildren(Label)?.text;
const touchSlot = (page: Node, slot: number) =>
  tap(page.find('node0/layout')!.children[slot - 1].find('nodeTouch')!);

// The table

test('a locked slot says what it takes, and is bought in its turn', async () => {
  tell([]);
  const page = await openTab();
  const level = vi.spyOn(role, 'level', 'get').mockReturnValue(199);
  // Six slots are open, so a tap on the ninth speaks of the seventh, which needs level 200. The
  // three taps meet one hurdle after another: level 199, then 1999 gold, then the question for
  // 2000.
  touchSlot(page, 9);
  level.mockReturnValue(200);
  role.gold = 1999;
  touchSlot(page, 9);
  expect(toasts).toEqual([getText('dialog.medal.text16_1', 7, 200), '黄金不足']);
  role.gold = 2000;
  touchSlot(page, 9);
  await confirm();
  expect(server.requests).toEqual([[Protocol.C_2_S_BUY_MEDAL_POS, {}]]);
});

test('one tap fills the empty slots with the best seals, and another one meanwhile skips none', async () => {
  // Slot 1 holds 1003 and slot 4 holds the ordinary seal 2, which leaves slots 2 and 3 of the
  // four. Of the free seals 1002 at level 80 comes first, then 1001 at level 5; the ordinary seal
  // 1 finds no place.
  tell(
    [ordinary(1, 0), ordinary(2, 4)],
    [senior(1001, 5), senior(1002, 80), senior(1003, 9, 1)],
    4,
  );
  const page = await openTab();
  const button = page.find('node0/btnOnkey')!;
  tap(button);
  // A tap during the run must neither send a second request nor move the run on; only the answer
  // leads to slot 3. After the last answer the seals are asked for afresh.
  tap(button);
  server.answer(Protocol.S_2_C_MEDAL_HANDLE, {});
  tap(button);
  server.answer(Protocol.S_2_C_MEDAL_HANDLE, {});
  expect(server.requests).toEqual([
    [Protocol.C_2_S_MEDAL_HANDLE, { medalId: 1002, pos: 2 }],
    [Protocol.C_2_S_MEDAL_HANDLE, { medalId: 1001, pos: 3 }],
    [Protocol.C_2_S_MEDAL_INFO, undefined],
  ]);
});

test('a run that the server does not answer ends, and can be begun anew', async () => {
  tell([ordinary(1, 0)], [], 4);
  const page = await openTab();
  const button = page.find('node0/btnOnkey')!;
  tap(button);
  // No answer comes in these six seconds, so the run must give up by itself and ask for the true
  // state.
  clock.run(6, 0.5);
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_MEDAL_INFO, undefined]);
  tell([ordinary(1, 0)], [], 4);
  tap(button);
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_MEDAL_HANDLE, { medalId: 1, pos: 1 }]);
  // It counts also when the player has left before the answer.
  UIManager.instance.hideAll();
  server.answer(Protocol.S_2_C_MEDAL_HANDLE, { medalId: 1, pos: 1 });
  expect(role.general.sealsData?.medalInfo[0].pos).toBe(1);
});

test('what seals give adds up, but for what goes with a technology', async () => {
  // Ordinary attack: 40 and 80, 517 at level 209; in percent 2 and, with the smithy's art, 2.
  tell([ordinary(1, 1), ordinary(7, 2), ordinary(15, 3)], [senior(1001, 209, 4)]);
  const page = await openTab();
  // Joins title and value of each row, so that the order of the rows is checked too. The two rows
  // of 2% on the right must stay apart and not become one of 4%.
  const linesOf = (side: string) =>
    page
      .find(`nodeAttrs/${side}`)!
      .children.map((line) => textAt(line, 'title')! + textAt(line, 'value'));
  expect(linesOf('leftLayout')).toEqual(['普攻+637', '普防+486', '战攻+40', '兵力+800']);
  expect(linesOf('rightLayout')).toEqual(['普攻+2%', '普攻+2%']);
});

test('what has gone into a greater seal adds nothing, and a step up is felt at once', () => {
  tell([ordinary(1, 10), ordinary(2, 0), ordinary(7, 1)], [senior(1001, 9, 2), senior(1002, 99)]);
  // Only the ordinary seal 7 in slot 1 and the senior 1001 in slot 2 count, 266 together. Seal 1
  // has been used up, and 2 and 1002 lie free, however high the level of the latter.
  const [amount, rate] = [80 + 40 + 73 + 73, 0.02];
  expect([role.medal.forceValue, role.medal.forceRate]).toEqual([amount, rate]);
  // Set after `tell`, so that exactly the one call caused by the step from level 9 to 10 is
  // counted.
  const announce = vi.spyOn(role, 'requestChangeFightForce').mockImplementation(() => {});
  server.answer(Protocol.S_2_C_MEDAL_INTENSIFY, { medal_id: 1001, level: 10 });
  expect(role.medal.forceValue).toBeGreaterThan(amount);
  expect(announce).toHaveBeenCalledTimes(1);
});

// The list

test('the list begins with the seal of the slot, and leads to what can be bought', async () => {
  tell(
    [ordinary(1, -1, 27), ordinary(2, 0), ordinary(3, 1)],
    [senior(1001, 5), senior(1002, 7, 2)],
  );
  touchSlot(await openTab(), 1);
  await settle();
  clock.run(0.5, 0.05);
  const { node } = UIManager.instance.getView(ViewModule.GENERAL_SEAL_LIST_VIEW)!;
  const items = node.getComponentsInChildren(GeneralSealBigItem);
  // Seal 3 leads because it lies in the tapped slot 1. Then come the free ones, senior before
  // ordinary, and last the one of which there are only parts. 1002 is left out, since it lies in
  // another slot.
  expect(items.map(({ sealData }) => sealData.medalId)).toEqual([3, 1001, 2, 1]);

  const button = node.find('panel/equipBtn')!;
  // Each tap selects a card and so changes the button's label. The last one selected is seal 1,
  // which is why the next tap on the button opens the purchase.
  const labels = items.map((item) => {
    tap(item.node);
    return textAt(button, 'lb');
  });
  expect(labels).toEqual(
    ['eq.uneqitem', 'cities.battle.text20', 'cities.battle.text20', 'vippay.text05'].map((key) =>
      getText(key),
    ),
  );

  tap(button);
  // 200 gold, less 27 of 30.
  expect(textAt(node, 'buy_node/panel/cost_gold')).toBe('19');
  tap(node.find('buy_node/panel/btn_buy')!);
  await confirm();
  server.answer(Protocol.S_2_C_BUY_MEDAL, { medal_id: 1, ret: 0 });
  // The list still remembers slot 1 after the purchase, so 1001 is sent there although seal 3 lies
  // in it.
  tap(items[1].node);
  tap(button);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_BUY_MEDAL, { medal_id: 1 }],
    [Protocol.C_2_S_MEDAL_INFO, undefined],
    [Protocol.C_2_S_MEDAL_HANDLE, { medalId: 1001, pos: 1 }],
  ]);
});

test('a seal is shown in a channel where the lord is heard, and he reads that it stands there', async () => {
  role.accName = '我';
  tell([], [senior(1001, 5)]);
  const { node } = await openView(ViewModule.GENERAL_SEAL_LIST_VIEW);
  await settle();
  forget();
  // The lord is in no corps, so the first channel yields just a toast, and the single request
  // belongs to the second.
  for (const channel of ['btnCorps', 'btnServer']) {
    node.getComponentsInChildren(GeneralSealBigItem)[0].onShare();
    tap(node.find(`nodeShare/panel/${channel}`)!);
  }
  expect(server.requests).toEqual([[Protocol.C_2_S_SHOW_MEDAL, { type1: 1, itemId: 1001 }]]);
  // The toast of success comes with the chat line that bears his own name, not with the request.
  say(server, "<font color='#20EF4C'>我</font>展示了");
  expect(toasts).toEqual([getText('chat.notin.crops'), getText('chat.shown')]);
});

// Senior seals

test.each<[level: number, lack: object, toast: string[]]>([
  [208, { insigniaNum: 10 }, ['secondMedal.label.tips4']],
  [219, { resourcesInfo: { tigerAmulet: 0 } }, ['general.seal.intensify.tip.1']],
  [250, {}, ['secondMedal.label.tips6']],
  [200, {}, []],
])('a seal of level %i does not rise with %o', async (level, lack, keys) => {
  tell([], [senior(1001, level)]);
  const view = await openStrong();
  // The level falls to 259 only once the view is open. This tap must then do nothing, without even
  // a toast.
  if (level === 200) {
    vi.spyOn(role, 'level', 'get').mockReturnValue(259);
  }
  Object.assign(role, lack);
  tap(view.find('node1/node0/btnIntensify')!);
  expect([toasts, server.requests]).toEqual([keys.map((key) => getText(key)), []]);
});

test('only the last step of ten asks, and a seal that adds soldiers is taken off first', async () => {
  tell([], [senior(1001, 208, 1), senior(1004, 50, 2)]);
  const view = await openStrong();
  const button = view.find('node1/node0/btnIntensify')!;
  const request = { medal_id: 1001, with_golden: 0, up_level: 1 };
  // From 208 to 209 the request goes out at once; the next step reaches 210 and has to be
  // confirmed first.
  tap(button);
  server.answer(Protocol.S_2_C_MEDAL_INTENSIFY, { medal_id: 1001, level: 209 });
  expect(textAt(view, 'node1/node0/nodeAttrs/lbNextLvl')).toBe('210级');
  clock.run(0.4);
  tap(button);
  await settle();
  const box = question()!.node;
  expect(box.getComponentsInChildren(RichText).some(({ text }) => text.includes('210'))).toBe(true);
  await confirm();
  // Selects 1004 before the answer for 1001 arrives, which must not bring the selection back.
  tap(view.getComponentsInChildren(GeneralSealLeftBigItem)[1].node);
  server.answer(Protocol.S_2_C_MEDAL_INTENSIFY, { medal_id: 1001, level: 210 });
  clock.run(0.4);
  tap(button);
  // Seal 1004 lies in slot 2, so what is sent after the question is its removal to `pos` 0 and not
  // yet a step up.
  await confirm();
  expect(server.requests).toEqual([
    [Protocol.C_2_S_MEDAL_INTENSIFY, request],
    [Protocol.C_2_S_MEDAL_INTENSIFY, request],
    [Protocol.C_2_S_MEDAL_HANDLE, { medalId: 1004, pos: 0 }],
  ]);
  tell([], [senior(1001, 210, 1), senior(1004, 50)]);
  expect(textAt(view, 'node1/node0/nodeAttrs/lbCurLvl')).toBe('50级');
});

test('a missing part can be bought, and the new seal is gone on with', async () => {
  tell([ordinary(1, 0), ordinary(2, -1, 3)]);
  const view = await openStrong();
  const panel = view.find('node1/node1')!;
  // Seal 2 is there only in parts, so this tap sends no combination. The one for the part itself
  // leads to the purchase.
  tap(panel.find('btnCompose')!);
  tap(panel.find('sp2')!);
  await confirm();
  // Seal 1 now lies in slot 3, which does not keep it from being combined.
  tell([ordinary(1, 3), ordinary(2, 0)]);
  tap(panel.find('btnCompose')!);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_BUY_MEDAL, { medal_id: 2 }],
    [Protocol.C_2_S_MEDAL_COMBINE, { medal_id1: 1, medal_id2: 2 }],
  ]);
  server.answer(Protocol.S_2_C_MEDAL_COMBINE, { new_medal_id: 1001 });
  expect(toasts).toEqual(['恭喜获得：骁骑金印！']);
  // 1005 stands first and has the higher level, yet the view must show level 1, that of the seal
  // just won.
  tell([ordinary(1, 10), ordinary(2, 10)], [senior(1000 + 5, 9), senior(1001, 1)]);
  expect([panel.active, textAt(view, 'node1/node0/nodeAttrs/lbCurLvl')]).toEqual([false, '1级']);
});

test('the rest after a demotion is counted down, then asked about', async () => {
  tell([], [senior(1001, 2)], 5, NOW + 2);
  // Reads `view` only when called; a call before the next line has run would throw.
  const label = () => textAt(view, 'node1/node0/btnDemotion/lb');
  const view = await openStrong();
  const seen = [label()];
  for (let second = 1; second <= 3; second++) {
    // The time of day and the engine's clock are separate and have to advance together. In the
    // third second the rest is already over, and the label must stay at zero rather than go below
    // it.
    vi.setSystemTime((NOW + second) * 1000);
    clock.run(1, 0.1);
    seen.push(label());
  }
  expect(seen).toEqual(['00:00:02', '00:00:01', '00:00:00', '00:00:00']);
  expect(server.requests[0]).toEqual([Protocol.C_2_S_MEDAL_INFO, undefined]);
  tell([], [senior(1001, 2)]);
  tap(view.find('node1/node0/btnDemotion')!);
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.GENERAL_SEAL_DEMOTION_VIEW)!;
  expect(textAt(node, 'panel/downNode/item0/numLb')).toBe('兵魂*42');
  tap(node.find('panel/demotionBtn')!);
  await confirm();
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_MEDAL_REBUILD, { medal_id: 1001 }]);
});
