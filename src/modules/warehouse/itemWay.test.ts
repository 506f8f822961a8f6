/*
 * Plays through the view of ways to an item on one stage shared by all tests, with a server whose
 * answers the tests write themselves. A test opens the view, gives the answers it needs, presses
 * the button of a row and then compares the toasts and the requests sent. Opening empties both
 * lists, so what is compared comes from the steps after it. The level and the orders of the player
 * are set afresh before each test.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EquipmentLinkData } from '@/cache/equipment/EquipmentLinkData';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { AttackLogic } from '../campaign/AttackLogic';
import { ItemWayItem } from './ItemWayItem';

const { ELITE, CAST_ITEM_TYPE, NEW_EQUIPMENT, EXCLUSIVE_EQUIPMENT } = SWEEP_POP_TYPE;
const BRONZE = 20;
const IRON = { id: 1401, cost: 300 } as const;
const ENEMY = { instance_id: 6, npc_id: 605 } as const;

const { role, server, toasts } = await openTestStage();
let panel: Node;
/**
 * The spy reads this at each call, so a test can change the level after the spies are in place.
 */
let lordLevel = 0;

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
  // Chapter 6 alone counts as passed, which lets a case with chapter 7 be refused.
  vi.spyOn(role.campaign, 'isPassInstance').mockImplementation((id) => id === ENEMY.instance_id);
  vi.spyOn(role.campaign, 'showCampaign').mockReturnValue();
  // Runs the attack at once, so the tests see the request without the steps that the real method
  // would put before it.
  vi.spyOn(AttackLogic.instance, 'attacklogic').mockImplementation((_from, _type, attack) => {
    attack?.();
    return true;
  });
});
beforeEach(() => {
  lordLevel = 100;
  role.militaryOrder = 10;
});

async function open(id: number, type: SWEEP_POP_TYPE, links: EquipmentLinkData[] = []) {
  // The links must be in place before the view opens.
  vi.spyOn(role.equipment, 'getLinkData').mockResolvedValue(links);
  ({ node: panel } = await openView(ViewModule.ITEM_WAY_VIEW, id, type));
  await settle();
  // Both arrays are emptied in place, because the stage goes on writing to the same ones.
  toasts.length = 0;
  server.requests.length = 0;
}

/**
 * Looked up at each call, so rows that are built anew are found too.
 */
const rows = () => panel.getComponentsInChildren(ItemWayItem).map(({ node }) => node);
const go = (row = 0) => rows()[row].find('go_btn')!;
const textOfGo = () => go().find('Background/label')!.getComponent(Label)!.text;
const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;

async function press(row = 0): Promise<void> {
  tap(go(row));
  await settle();
}

async function agree(): Promise<void> {
  question()!.onConfirm();
  await settle();
}

/**
 * By default a single enemy of the passed chapter; a test names just what differs.
 */
const enemy = (values: Partial<EquipmentLinkData> = {}) =>
  Object.assign(new EquipmentLinkData(), {
    campaignId: ENEMY.instance_id,
    npcId: ENEMY.npc_id,
    campaignType: CampaignTypeEnum.NORMAL,
    linkType: NpcTypeEnum.ELITE,
    ...values,
  });

/**
 * By default he has been beaten, can be attacked and has 3 fights left. The values come last, so
 * they can also replace the ids of ENEMY.
 */
const tell = (values: {
  is_pass?: number;
  is_can_atk?: number;
  counts?: number;
  npc_id?: number;
}) =>
  server.answer(Protocol.S_2_C_INSTANCE_NPCINFO, {
    ...ENEMY,
    is_pass: 1,
    is_can_atk: 1,
    counts: 3,
    force_couts: 0,
    ...values,
  });

test('an elite chapter is fought again as often as the player chooses', async () => {
  await open(BRONZE, ELITE);
  const state = { ident: 1, attack_left: 3, index: 8, auto_attack: 1 };
  expect(go().active).toBe(false);
  // An answer about chapter 2 must not bring out the button of a row that stands for chapter 1.
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_INFO, { ...state, ident: 2 });
  expect(go().active).toBe(false);
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_INFO, state);
  expect(textOfGo()).toBe(getText('dialog.supercampaign.text2'));

  await press();
  // The dialog starts at the 3 fights that are left; one step down makes it the 2 that are sent.
  const count = UIManager.instance.getView(ViewModule.ELITE_MAX_VIEW)!;
  tap(count.node.find('bg/count/reduce_btn')!);
  tap(count.node.find('bg/ok_btn')!);
  expect(server.sent(Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK)).toEqual([
    { ident: 1, attack_num: 2 },
  ]);
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, { ident: 1, geste: 400, count: 2 });
  expect(toasts).toEqual(['银两*100000', '战功*6000', '青铜精晶*20', '战功*400']);
  // After the fights the state of the chapter is asked for again.
  expect(server.sent(Protocol.C_2_S_ELITE_INSTANCE_INFO)).toEqual([{ ident: 1 }]);

  toasts.length = 0;
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_INFO, { ...state, attack_left: 0 });
  await press();
  expect(toasts).toEqual([getText('dialog.supercampaign.text32')]);
});

// The limit lies exactly at the cost: 299 is refused, 300 buys. The refusal comes after the
// question has been confirmed, and the view stays open both times.
test.each([
  { merit: IRON.cost - 1, bought: 0, refusals: ['cities.battle.text87'] },
  { merit: IRON.cost, bought: 1, refusals: [] },
])('with $merit merit the item is bought $bought times', async ({ merit, bought, refusals }) => {
  role.merit = merit;
  await open(IRON.id, CAST_ITEM_TYPE);
  await press();
  await agree();
  expect(server.sent(Protocol.C_2_S_BUY_EQUIPMENT)).toHaveLength(bought);
  expect([toasts, isOpen(ViewModule.ITEM_WAY_VIEW)]).toEqual([
    refusals.map((key) => getText(key)),
    true,
  ]);
});

test.each([NEW_EQUIPMENT, EXCLUSIVE_EQUIPMENT])(
  'nobody is sent out below level 100 (%i)',
  async (type) => {
    lordLevel = 99;
    await open(102, type);
    // The handler is called directly, so the refusal is tested without depending on a tap reaching
    // the button.
    panel.getComponentsInChildren(ItemWayItem)[0]._onGoBtn();
    expect(toasts).toEqual([getText('dailyMission.text').replace('{0}', '<color=#00ff6c>100</c>')]);
    expect(isOpen(ViewModule.ITEM_WAY_VIEW)).toBe(true);
  },
);

// Each case sets one obstacle and leaves the rest in order, so the toast shows which check stopped
// the fight.
test.each<{
  name: string;
  link?: Partial<EquipmentLinkData>;
  left?: number;
  orders?: number;
  refusal: string;
}>([
  { name: 'a chapter still to be passed', link: { campaignId: 7 }, refusal: 'lk.campass.text4' },
  { name: 'no orders', orders: 0, refusal: 'milleniumprison.militoryOrderlack' },
  { name: 'no fights left', left: 0, refusal: 'itemWay.alart.timeLimit' },
  {
    name: 'a team without fights left',
    link: { linkType: NpcTypeEnum.TEAM },
    left: 0,
    refusal: 'world.boss.battle.text64',
  },
])('$name: no fight', async ({ link, left = 3, orders = 1, refusal }) => {
  role.militaryOrder = orders;
  await open(IRON.id, CAST_ITEM_TYPE, [enemy(link)]);
  // The answer has to name the chapter of the link; for the other cases nothing is added and
  // chapter 6 stays.
  tell({ counts: left, ...(link?.campaignId && { instance_id: 7 }) });
  // Row 0 is the purchase, so the enemies begin at row 1.
  await press(1);
  expect([toasts, server.sent(Protocol.C_2_S_REQUEST_BATTLE_PVE)]).toEqual([
    [getText(refusal)],
    [],
  ]);
});

test('an enemy is fought from here, with a pause; the counts are his own', async () => {
  const other = enemy({ npcId: 606 });
  await open(IRON.id, CAST_ITEM_TYPE, [enemy(), other]);
  tell({ counts: 2 });
  tell({ counts: 5, npc_id: 606 });
  const left = rows()
    .slice(1)
    .map((row) => row.find('battleNode/left')!.getComponent(Label)!.text);
  expect(left).toEqual([2, 5].map((count) => getText('itemWay.left', count)));

  await press(1);
  // This tap follows without time passing, and still one request is expected: the pause swallows
  // it.
  tap(go(1));
  expect(server.sent(Protocol.C_2_S_REQUEST_BATTLE_PVE)).toEqual([
    { ...ENEMY, battle_type: 1, is_force_atk: 1, is_show: 0 },
  ]);
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: BattleResultEnum.FAIL });
  // A lost fight does not ask for the enemy's state again; the won one below does.
  expect([toasts, server.sent(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO)]).toEqual([
    [getText('sweep.error.tip.1')],
    [],
  ]);
  // Moves the clock past the pause, so that the next press counts.
  clock.run(0.6);
  await press(1);
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: BattleResultEnum.WIN });
  expect(server.sent(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO)).toEqual([ENEMY]);
});

test('hard chapters have a request of their own; teams are met in the campaign', async () => {
  const hard = enemy({ campaignType: CampaignTypeEnum.HARD });
  const team = enemy({ npcId: 606, linkType: NpcTypeEnum.TEAM });
  await open(IRON.id, CAST_ITEM_TYPE, [hard, team]);
  tell({});
  tell({ npc_id: 606 });
  await press(1);
  expect(server.sent(Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE)).toEqual([{ ...ENEMY, is_auto: 1 }]);
  // A team gets no battle request from here: the campaign is shown at its place, and the view
  // stays open.
  await press(2);
  expect(role.campaign.showCampaign).toHaveBeenCalledWith(ENEMY.instance_id, 606);
  expect(isOpen(ViewModule.ITEM_WAY_VIEW)).toBe(true);
});

test('who has not been beaten yet has to be met first', async () => {
  await open(IRON.id, CAST_ITEM_TYPE, [enemy()]);
  // The fights left are still 3, so it is the missing victory alone that brings up the message box
  // in place of a request.
  tell({ is_pass: 0 });
  await press(1);
  expect(isOpen(ViewModule.MESSAGE_BOX_VIEW)).toBe(true);
  expect(server.sent(Protocol.C_2_S_REQUEST_BATTLE_PVE)).toEqual([]);
});
