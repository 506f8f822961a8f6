/*
 * Tests the sweep list through its view: which rows and tips appear, what a tap sends and where
 * results land. The stage, the role and the fake server are shared by all tests, so beforeEach
 * resets what they change. open() puts the enemies into sources and shows the view, tellSkills()
 * and tell() play the server's answers, and the tests then read server.requests, toasts and the
 * labels of the rows.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EquipmentLinkData } from '@/cache/equipment/EquipmentLinkData';
import { TableView } from '@/core/common/TableView';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { EQUIP_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE, SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { NoticeUtil } from '@/utils/NoticeUtil';

const { SKILL_BOOK_TYPE, CAST_ITEM_TYPE, NEW_EQUIPMENT } = SWEEP_POP_TYPE;
const { NORMAL, ELITE, CROPS } = NpcTypeEnum;
const { WIN, FAIL } = BattleResultEnum;
const HORSE = EQUIP_TYPE.indexOf(ITEM_TYPE.ITEM_HORSE);
const CARD = 2;

const { role, server, toasts } = await openTestStage();
let sources: EquipmentLinkData[];

beforeAll(() => {
  for (const look of ['getSkillLinkData', 'getLinkData', 'getdropEquipmentData'] as const) {
    // Reads sources only when it is called, so open() can set other enemies for each test.
    vi.spyOn(role.equipment, look).mockImplementation(async () => sources);
  }
});
beforeEach(() => {
  // The cases below spend or overwrite these values, and the role outlives each test.
  Object.assign(role, { gold: 1000, militaryOrder: 50 });
  role.charInfo!.vip_level = 2;
  role.battle.skipReport = false;
  toasts.length = 0;
});
afterEach(() => {
  clock.run(0.5);
});

/** Enemies of the first chapter, their ids counting up from 1. */
const enemies = (...kinds: NpcTypeEnum[]) =>
  kinds.map((linkType, index) => {
    // tell() names enemies by these ids, while tellSkills() goes by their position.
    const npcId = index + 1;
    const enemy = { campaignId: '1', npcId, npcName: `敌${npcId}`, linkType, totalTime: 5 };
    return Object.assign(new EquipmentLinkData(), enemy);
  });

async function open(type: SWEEP_POP_TYPE, id: number, found: EquipmentLinkData[], cost?: number) {
  sources = found;
  server.requests.length = 0;
  // A cost of 0 still makes an offer; only a missing cost gives null.
  const offer = cost === undefined ? null : { ident: id, cost, name: '' };
  const { node } = await openView(ViewModule.GENERAL_SWEEP_VIEW, id, type, offer);
  await settle();
  clock.run(0.5, 0.05);
  /** Visible rows of the list. */
  const rows = () => {
    clock.run(0.3);
    const cells = node.find('sv/view/content')!.children;
    // Each cell holds a node for an enemy and one for another way, and only one of them is active.
    // Its name tells which kind the row is.
    return cells.map((cell) => cell.children.find(({ active }) => active)!);
  };
  const length = () => {
    clock.run(0.3);
    return node.find('sv')!.getComponent(TableView)!.cellCount;
  };
  // In this order: no source at all, then none beaten yet.
  const tips = () => ['tip0', 'tip1'].map((name) => node.find(name)!.active);
  return { node, rows, length, tips };
}
/**
 * One pair for each enemy, in the order in which they were passed to open(). A forceNum of -1
 * means that he is not beaten yet.
 */
const tellSkills = (...items: [passNum: number, forceNum: number][]) => {
  server.answer(Protocol.S_2_C_MOPPING_UP_INSTANCE_INFO, {
    items: items.map(([passNum, forceNum]) => ({ passNum, forceNum })),
  });
  clock.run(0.5, 0.05);
};
const tell = (npc_id: number, counts = 5) =>
  server.answer(Protocol.S_2_C_INSTANCE_NPCINFO, {
    instance_id: 1,
    npc_id,
    counts,
    force_couts: 0,
    is_can_atk: 1,
    is_pass: 1,
    evaluate: 1,
  });
const countsOf = (row: Node) => row.find('lb1_lb2/lb2')!.getComponent(Label)!.text;
const press = (row: Node) => tap(row.find('btn')!);
const ATTACK = Protocol.C_2_S_REQUEST_BATTLE_PVE;

test('a card without sources asks nothing; one whose enemies are all unbeaten says so', async () => {
  const none = await open(SKILL_BOOK_TYPE, CARD, []);
  // With no enemies _askForSkills returns early, hence the empty list of requests. Reports are
  // skipped while the view is open.
  expect([server.requests, none.tips(), role.battle.skipReport]).toEqual([[], [true, false], true]);
  UIManager.instance.hide(ViewModule.GENERAL_SWEEP_VIEW);
  // Closing the view has put back the value set in beforeEach.
  expect(role.battle.skipReport).toBe(false);

  const some = await open(SKILL_BOOK_TYPE, CARD, enemies(NORMAL, NORMAL));
  const instances = [1, 2].map((npcId) => ({ instanceId: 1, npcId }));
  expect(server.requests).toEqual([[Protocol.C_2_S_MOPPING_UP_INSTANCE_INFO, { instances }]]);
  expect(some.tips()).toEqual([false, true]);
  // The second enemy comes with 5 fights but is marked as unbeaten, so he has to stay hidden as
  // well.
  tellSkills([0, -1], [5, -1]);
  expect([some.rows(), some.tips()]).toEqual([[], [true, false]]);
  // This button starts the sweep of all. Both enemies have 0 fights left by then, so no attack may
  // go out.
  tap(some.node.find('backBtn')!);
  expect(server.sent(ATTACK)).toEqual([]);
});

test('of twenty enemies who leave horses fourteen are seen, below the other way to one', async () => {
  const { rows, length } = await open(NEW_EQUIPMENT, HORSE, enemies(...Array(20).fill(NORMAL)));
  // Before the server has told of any enemy, only the other way is listed.
  expect(rows().map(({ name }) => name)).toEqual(['item1']);
  for (let npc = 1; npc <= 20; npc++) {
    tell(npc);
  }
  // 14 enemies and the row of the other way.
  expect(length()).toBe(15);
  // Told again of an enemy who is already listed, the view changes his count and takes no further
  // room.
  tell(1, 3);
  expect([length(), countsOf(rows()[1])]).toEqual([15, '(3/5)']);
  const empty = await open(NEW_EQUIPMENT, HORSE, []);
  UIManager.instance.hideAll();
  expect(empty.node.isValid).toBe(false);
});

test.each([
  [0, 0, [true, false]],
  [5, 1, [false, false]],
])('an item for %i merit, which nobody leaves, has %i way', async (cost, ways, tips) => {
  const shown = await open(CAST_ITEM_TYPE, 1401, [], cost);
  expect([shown.rows().length, shown.tips()]).toEqual([ways, tips]);
});

// left and paid become passNum and forceNum of the only enemy. A string as end is the toast
// expected, with no request sent; an array is the one request expected. After 2 paid attacks the
// next costs 10 gold, so 9 fails and 10 succeeds.
test.each<
  [what: string, kind: NpcTypeEnum, left: number, paid: number, state: object, end: unknown]
>([
  ['no orders', NORMAL, 5, 0, { militaryOrder: 0 }, '军令不足'],
  ['a team without fights', CROPS, 0, 0, {}, '今日交战次数已用完'],
  ['no gold for a reset', ELITE, 0, 0, { gold: 19 }, '黄金不足，未能办成'],
  ['too many resets', ELITE, 0, 3, {}, '今日重置次数已尽，VIP3可再重置一次'],
  ['no gold for an attack', NORMAL, 0, 2, { gold: 9 }, '黄金不足，无法强攻'],
  ['a common one', NORMAL, 5, 0, {}, [ATTACK, { is_force_atk: 0, is_show: 0 }]],
  ['a paid attack', NORMAL, 0, 2, { gold: 10 }, [ATTACK, { is_force_atk: 1 }]],
  ['a great one', ELITE, 5, 0, {}, [Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE, { is_auto: 1 }]],
  ['a reset', ELITE, 0, 2, {}, [Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET, { npc_id: 1 }]],
])('the button of a row: %s', async (_, kind, left, paid, state, end) => {
  const { rows } = await open(SKILL_BOOK_TYPE, CARD, enemies(kind));
  tellSkills([left, paid]);
  // Set after the view has opened, because fight() reads orders and gold only at the tap.
  Object.assign(role, state);
  server.requests.length = 0;
  press(rows()[0]);
  // The second tap falls into the pause after the first, so a fight or a question must not come
  // twice.
  press(rows()[0]);
  await settle();
  question()?.onConfirm();
  // Lookups of an enemy may go along with the expected request and are not counted.
  const requests = server.requests.filter(([id]) => id !== Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO);
  // The first toast, or the first request if there was no toast.
  const [toast = requests[0]] = toasts;
  expect([toast, requests.length]).toMatchObject([end, typeof end === 'string' ? 0 : 1]);
});

test('what several fights have brought is told at once', async () => {
  const told = vi.spyOn(NoticeUtil, 'showRewards').mockReturnValue();
  await open(SKILL_BOOK_TYPE, CARD, []);
  // Three battles with 100 merit each make 300. Card 1 comes twice, and the id 0 stands for no
  // card, so it adds no entry.
  for (const skill_card_id of [1, 0, 1]) {
    const drops = { geste: 100, skill_card_id, skill_card_num: 1 };
    server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: WIN, ...drops });
  }
  clock.run(1);
  const sums = [
    [REWARD_GOODS_TYPE.MILITARY, 0, 300],
    [REWARD_GOODS_TYPE.SKILL_CARD, 1, 2],
  ];
  expect(told.mock.calls).toEqual([[sums]]);
});

test('one tap fights all who are left, as long as the orders last; each result finds its row', async () => {
  const { node, rows } = await open(SKILL_BOOK_TYPE, CARD, enemies(NORMAL, CROPS, NORMAL, NORMAL));
  tellSkills([5, 0], [5, 0], [5, 0], [5, 0]);
  // This result belongs to no fight. If it were queued or counted, the results below would land on
  // the wrong rows.
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: WIN });
  role.militaryOrder = 2;
  server.requests.length = 0;
  tap(node.find('backBtn')!);
  // Enemy 2 is for teams and is passed over. Enemies 1 and 3 use up the 2 orders, so enemy 4 is
  // not fought.
  expect(server.sent(ATTACK)).toMatchObject([{ npc_id: 1 }, { npc_id: 3 }]);
  expect(server.sent(Protocol.C_2_S_MOPPING_UP_INSTANCE_INFO)).toHaveLength(1);
  // The defeat belongs to enemy 1, who was asked for first, and costs him no fight. The victory
  // after it belongs to enemy 3, who goes from 5 to 4.
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: FAIL });
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: WIN });
  expect(rows().map(countsOf)).toEqual(['(5/5)', '(5/5)', '(4/5)', '(5/5)']);
  expect(toasts).toEqual(['此战失利，整军再来']);
});
