/*
 * Tests the tower from its entrance to the stairs, with the windows for a defeat and for the daily
 * rush. Nothing happens by itself here: the tests send the server's answers and move the engine's
 * clock. A fight on the stairs takes a fixed order: enter opens the view and lets the hero in, a
 * tap on a guard or on auto_fight sets him walking, wait lets him arrive and attack, and end
 * brings the result. What the view asked for is then read from the server's list of requests.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { BattleFailedEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { rewardsBelow } from '@/rules/tower';
import type { TowerFightView } from './TowerFightView';

const { TOWER_FIGHT_VIEW, TOWER_FINISHED_FAIL_VIEW } = ViewModule;
const SPOILS = { soul: 3, crystal: 0, geste: 4, itemId: 0 };

const { role, server, toasts } = await openTestStage();
vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);

beforeEach(() => {
  // The role is shared by the tests, and some of them spend or change its gold.
  role.gold = 100;
  role.vipLevel = 10;
});
const textAt = (root: Node, path: string) => root.find(path)?.getComponent(Label)?.text;
/**
 * A missing node or button gives undefined, not false, so a wrong path cannot pass for a button
 * that is switched off.
 */
const isOn = (root: Node, path: string) => root.find(path)?.getComponent(Button)?.interactable;

async function openEntrance(curMaxLayerNo?: number, leftfreeRushNum = 1): Promise<Node> {
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_TOWER);
  const rankInfo = [1, 2, 3, 4].map((country) => {
    return { curPassNo: 9, nameLen: 0, playerName: `甲${country}`, countryId: country };
  });
  // Without a floor no answer is sent, and the page stays as it is while it waits for the tower.
  if (curMaxLayerNo !== undefined) {
    const info = { curMaxLayerNo, leftfreeRushNum, rankInfo };
    server.answer(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, info);
    await settle();
  }
  return node.find(`container/${MOUDLE_TYPE.MODULE_TOWER}`)!;
}

// The floor to climb is the one after the last passed, but at most 400: 56 leads to 57, 399 to
// 400, and 400 stays at 400 with the entrance shut.
test.each([
  // Floors passed, free rushes; the floor to climb, whether it can be entered and rushed, and the totals below it.
  [0, 0, '第1层', true, false, 0],
  [56, 1, '第57层', true, true, 3],
  [399, 2, '第400层', true, false, 3],
  [400, 1, '第400层', false, true, 3],
])('after floor %i, with %i free rushes, %s waits', async (passed, rushes, floor, ...state) => {
  const page = await openEntrance(passed, rushes);
  const totals = page.find('reward_box/reward_list')!.children.length;
  expect(textAt(page, 'lb_floor')).toBe(floor);
  expect([isOn(page, 'enter_tower'), isOn(page, 'refresh_tower'), totals]).toEqual(state);
  expect(page.find('right_bg/rank_list')!.children.map((row) => textAt(row, 'country'))).toEqual([
    '蜀',
    '吴',
    '魏',
    '',
  ]);
});

test('nobody climbs before the tower has answered; the entrance follows who does', async () => {
  const page = await openEntrance();
  tap(page.find('enter_tower')!);
  await settle();
  // The tap brings one message and no stairs.
  expect([toasts.length, UIManager.instance.getView(TOWER_FIGHT_VIEW)]).toEqual([1, null]);
  server.answer(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, {
    curMaxLayerNo: 398,
    leftfreeRushNum: 1,
    rankInfo: [],
  });
  role.towerTierCount = 398;
  // With 398 floors passed the page waits at 399. The first event leads to 400; the second finds
  // the top passed, so the floor stays the same and the entrance shuts.
  for (const floor of [400, 400]) {
    EventCenter.instance.emit(EventEnum.TOWER_ENTER_NEXT_FLOOR, { is_force: 0 });
    expect(textAt(page, 'lb_floor')).toBe(`第${floor}层`);
  }
  expect([role.towerTierCount, isOn(page, 'enter_tower')]).toEqual([399, false]);
});

test.each([
  [25, 300, 165],
  [64, 100, 57],
  [0, 100, 50],
])('with a tower of level %i, %i from below are worth %i', (level, total, worth) => {
  // Each floor gives half of the total, and two floors lie below the third: 150 + 150 = 300, worth
  // 165 at level 25. The third floor itself does not count.
  const floors = [1, 2, 3].map((ident) => {
    return { ident, name: '', icon: '', Reward: [{ costType: 1, value: total / 2 }] };
  });
  expect(rewardsBelow(floors, 3, level)).toEqual(new Map([[1, worth]]));
});

// The stairs

interface Stairs {
  view: TowerFightView;
  /**
   * Guards are counted from 0 here, but from 1 as npcId in the attack requests.
   */
  guard: (index: number) => Node;
  isOpen: (index: number) => boolean | undefined;
}

async function enter(floor = 57): Promise<Stairs> {
  const view = await openView(TOWER_FIGHT_VIEW, floor, 0);
  // The guards can be touched only after this answer; ret 0 lets the hero in.
  server.answer(Protocol.S_2_C_ENTER_TRIALS_TOWER, { ret: 0, layerNo: floor });
  await settle();
  const guard = (index: number) => view.node.find(`fight_box/fight/${index}`)!;
  return { view, guard, isOpen: (index) => isOn(guard(index), 'touch') };
}

/** Lets the hero walk and the fight begin. */
async function wait(seconds = 2): Promise<void> {
  // The time passes in half seconds with a settle after each, so that work waiting on a promise
  // can go on before the clock moves further. Two seconds are four such steps.
  for (let passed = 0; passed < seconds; passed += 0.5) {
    clock.run(0.5);
    await settle();
  }
}

async function end(ret: number): Promise<void> {
  // A ret of 0 means that the guard has fallen, 1 that the attack was lost. npcId is 0 whichever
  // guard was attacked, so the view has to know by itself whom the result concerns.
  const answer = { ret, npcId: 0, battleReport: 'r', npcReward: SPOILS };
  server.answer(Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC, answer);
  await wait(1);
}

/**
 * The guards attacked since server.requests was last emptied, in order.
 */
const attacks = () => server.sent(Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC).map(({ npcId }) => npcId);

test('a guard is attacked once, and opens the way to the next when he falls', async () => {
  const { guard, isOpen } = await enter();
  expect([isOpen(0), isOpen(1)]).toEqual([true, false]);
  tap(guard(0).find('touch')!);
  tap(guard(0).find('touch')!);
  await wait(0.5);
  // The hero is still walking after half a second, and the attack goes out when he has arrived.
  // The second tap adds none.
  expect(attacks()).toEqual([]);
  await wait();
  expect(attacks()).toEqual([1]);
  await end(0);
  expect([isOpen(0), isOpen(1)]).toEqual([false, true]);
});

test('a lost attack stops the climb, names the defeats before it, and leaves the guard open', async () => {
  // The spy lets the calls through, so the window of the defeat really opens and has to be hidden
  // again below.
  const open = vi.spyOn(UIManager.instance, 'open');
  const { view, guard, isOpen } = await enter();
  tap(view.node.find('auto_fight')!);
  await wait();
  await end(0);
  await wait();
  // The window is told the number of earlier defeats, 0 and then 1. After each the guard has to be
  // tapped again, as the climb no longer goes on by itself.
  for (const before of [0, 1]) {
    await end(1);
    expect(open).toHaveBeenLastCalledWith(TOWER_FINISHED_FAIL_VIEW, false, null, before);
    UIManager.instance.hide(TOWER_FINISHED_FAIL_VIEW);
    await wait();
    tap(guard(1).find('touch')!);
    await wait();
  }
  // Guard 1 fell at once; guard 2 was attacked once by the climb itself and twice by a tap.
  expect([attacks(), isOpen(1)]).toEqual([[1, 2, 2, 2], true]);
  // An army without soldiers has not lost.
  server.answer(Protocol.S_2_C_BATTLE_FAILED, { failed_res: BattleFailedEnum.NOT_ENOUGH_SOLDIER });
  tap(guard(1).find('touch')!);
  await wait();
  expect(attacks()).toHaveLength(5);
  expect(UIManager.instance.getView(TOWER_FINISHED_FAIL_VIEW)).toBeNull();
  // UIManager is shared, so the spy would go on recording in later tests.
  open.mockRestore();
});

test('by itself the climb goes through a floor and on to the next one', async () => {
  const { view } = await enter(398);
  tap(view.node.find('auto_fight')!);
  for (let guard = 0; guard < 10; guard++) {
    await wait();
    await end(0);
  }
  expect(attacks()).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  const lines = view.node.find('report_bg/report_list')!.children;
  // Ten fights leave six lines in the report.
  expect(lines.length).toBe(6);
  expect(lines[0].getComponent(RichText)?.text).toContain('塔主');
  // Emptied so that the next comparison holds just the way to the new floor, and attacks counts
  // from there.
  server.requests.length = 0;
  const layReward = [{ costType: 1, value: 5 }];
  server.answer(Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER, { curLayerId: 398, layReward });
  expect(view.node.find('pass')!.active).toBe(true);
  await wait();
  // The old floor has to be left before the next one is entered.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_LEAVE_TRIALS_TOWER, undefined],
    [Protocol.C_2_S_ENTER_TRIALS_TOWER, { isForce: 0, layerId: 399 }],
  ]);
  // Nobody taps auto_fight again: the climb by itself carries over to the new floor. The report
  // starts empty there, which shows in lines, as it is the list's own array of children.
  server.answer(Protocol.S_2_C_ENTER_TRIALS_TOWER, { ret: 0, layerNo: 399 });
  await wait(1);
  // The hero stands before the first guard already.
  expect([attacks(), lines.length]).toEqual([[1], 0]);
});

test('the next floor is offered when the last guard has fallen, whatever comes first', async () => {
  const { view, guard } = await enter();
  for (let index = 0; index < 10; index++) {
    tap(guard(index).find('touch')!);
    await wait();
    if (index === 9) {
      // The floor is reported as passed before the last fight has its result. The view must keep
      // this in mind and offer the way on only when the guard falls.
      server.answer(Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER, { curLayerId: 57, layReward: [] });
      expect(view.node.find('pass')!.active).toBe(false);
    }
    await end(0);
  }
  expect(view.node.find('pass')!.active).toBe(true);
});

test('at the top there is no way on', async () => {
  const { view } = await enter(400);
  server.answer(Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER, { curLayerId: 400, layReward: [] });
  expect(view.node.find('pass/btn_next')!.active).toBe(false);
  server.requests.length = 0;
  // Neither the call for the next floor nor an inspiration may send a request from a floor that is
  // already passed at the top.
  EventCenter.instance.emit(EventEnum.TOWER_ENTER_NEXT_FLOOR, { is_force: 0 });
  tap(view.node.find('normal_praise')!);
  expect(server.requests).toEqual([]);
  tap(view.node.find('pass/btn_leave')!);
  expect(UIManager.instance.getView(TOWER_FIGHT_VIEW)).toBeNull();
});

test('an answer that comes late still counts, and nobody attacks the beaten guard again', async () => {
  const { guard, isOpen } = await enter();
  tap(guard(0).find('touch')!);
  // After 18 seconds without an answer the guard can be tapped again. The late result then arrives
  // while the hero is on his way, and the second attack must not go out.
  await wait(18);
  tap(guard(0).find('touch')!);
  await end(0);
  expect([attacks(), isOpen(0), isOpen(1)]).toEqual([[1], false, true]);
});

test('the climb by itself outlives a minute in another app', async () => {
  const { view } = await enter();
  tap(view.node.find('auto_fight')!);
  await wait();
  // One tick of 60 seconds stands for the time in the other app. It must not count as a lost
  // answer, unlike the 18 seconds that wait passes in small steps.
  clock.tick(60);
  await end(0);
  await wait();
  expect([attacks(), toasts]).toEqual([[1, 2], []]);
});

test('after a lost answer the climb by itself goes on with the same guard', async () => {
  const { view } = await enter();
  tap(view.node.find('auto_fight')!);
  await wait(18);
  // The climb has stopped for want of an answer, and this tap takes it up at guard 1, who has not
  // fallen.
  tap(view.node.find('auto_fight')!);
  await wait();
  expect(attacks()).toEqual([1, 1]);
});

test('a lost answer leaves no guard dead, and a lost link ends the climb', async () => {
  const { guard } = await enter();
  tap(guard(0).find('touch')!);
  await wait(18);
  tap(guard(0).find('touch')!);
  await wait();
  expect(attacks()).toEqual([1, 1]);
  // After a new login the stairs close instead of going on with the old climb.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(UIManager.instance.getView(TOWER_FIGHT_VIEW)).toBeNull();
});

// Gold is needed for type 1 only. With 5 and 4 there is still something to raise; with 5 and 5
// both values are at the top, and even 100 gold sends nothing.
test.each([
  ['gold without any', 1, 0, [0, 0], false],
  ['merit without gold', 0, 0, [0, 0], true],
  ['gold', 1, 1, [5, 4], true],
  ['what is at the top', 1, 100, [5, 5], false],
])('%s inspires: %#', async (_, type, gold, [atkVal, defVal], isAsked) => {
  const { view } = await enter();
  server.answer(Protocol.S_2_C_TOWER_INSPIRE, { ret: 0, atkVal, defVal });
  // A refused inspiration carries zeros, which must not replace the values shown; the rows with 5
  // prove it.
  server.answer(Protocol.S_2_C_TOWER_INSPIRE, { ret: 1, atkVal: 0, defVal: 0 });
  expect(textAt(view.node, 'attack_value')).toBe(String(atkVal));
  role.gold = gold;
  tap(view.node.find(type ? 'gold_praise' : 'normal_praise')!);
  expect(server.sent(Protocol.C_2_S_TOWER_INSPIRE).length).toBe(isAsked ? 1 : 0);
});

// Beside the stairs

test.each([
  // Defeats before, gold; whether it is free, and whether the tower hears of it.
  [2, 0, true, true],
  [3, 19, false, false],
  [3, 20, false, true],
])('after %i defeats and with %i gold he fights on: %s, %s', async (...row) => {
  const [defeats, gold, isFree, isAsked] = row;
  const { node } = await openView(TOWER_FINISHED_FAIL_VIEW, false, null, defeats);
  role.gold = gold;
  tap(node.find('bg/goon')!);
  await settle();
  const box = question();
  // After two defeats he goes on without a question. After three he is asked first, and his
  // consent reaches the tower with 20 gold but not with 19.
  expect(box === null).toBe(isFree);
  box?.onConfirm();
  expect(server.sent(Protocol.C_2_S_CONTINUE_RUSH_TOWER).length).toBe(isAsked ? 1 : 0);
  const isOpen = () => UIManager.instance.getView(TOWER_FINISHED_FAIL_VIEW) !== null;
  // A refusal leaves the window open for another try; ret 0 closes it.
  server.answer(Protocol.S_2_C_CONTINUE_RUSH_TOWER, { ret: 1 });
  expect(isOpen()).toBe(true);
  server.answer(Protocol.S_2_C_CONTINUE_RUSH_TOWER, { ret: 0 });
  expect(isOpen()).toBe(false);
});

test('a refused way in leads back, and whoever gives up after a defeat leaves the stairs', async () => {
  const isClimbing = () => UIManager.instance.getView(TOWER_FIGHT_VIEW) !== null;
  await openView(TOWER_FIGHT_VIEW, 57, 0);
  server.answer(Protocol.S_2_C_ENTER_TRIALS_TOWER, { ret: 1, layerNo: 57 });
  expect([isClimbing(), toasts.length]).toEqual([false, 1]);
  await enter();
  const { node } = await openView(TOWER_FINISHED_FAIL_VIEW, false, null, 0);
  // Giving up closes the stairs beneath the window as well, and tells the tower once.
  tap(node.find('bg/exit')!);
  expect([isClimbing(), server.sent(Protocol.C_2_S_LEAVE_TRIALS_TOWER).length]).toEqual([false, 1]);
});

test.each([
  [56, true],
  [400, false],
])('%i floors are rushed through once a day; a way up from there: %s', async (passed, isWay) => {
  const page = await openEntrance(passed);
  tap(page.find('refresh_tower')!);
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.TOWER_REFRESH_VIEW)!;
  // Answers a rush and tells whether the buttons of the window and of the entrance can still be
  // pressed.
  const rush = (layReward: { costType: number; value: number }[]) => {
    server.answer(Protocol.S_2_C_AUTORUSH_TOWER_EXCHANGE, { layReward });
    return [isOn(node, 'panel/btn_get'), isOn(page, 'refresh_tower')];
  };
  tap(node.find('panel/btn_get')!);
  expect(server.sent(Protocol.C_2_S_AUTORUSH_TOWER_EXCHANGE)).toHaveLength(1);
  // An answer without rewards uses up nothing, so both buttons stay on; one with rewards switches
  // both off.
  expect(rush([])).toEqual([true, true]);
  expect(rush([{ costType: 1, value: 9 }])).toEqual([false, false]);
  expect(node.find('panel/btn_climb')!.active).toBe(isWay);
});

test('a new day brings a new rush', async () => {
  const page = await openEntrance(56, 0);
  server.requests.length = 0;
  // The page asks for the tower's state anew, and the answer, not the event, gives the rush back.
  EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
  clock.tick();
  expect(server.sent(Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO)).toHaveLength(1);
  const info = { curMaxLayerNo: 56, leftfreeRushNum: 1, rankInfo: [] };
  server.answer(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, info);
  expect(isOn(page, 'refresh_tower')).toBe(true);
});

test('others show how they have come past the present floor', async () => {
  const page = await openEntrance(56);
  const open = () => {
    tap(page.find('right_bg/btn_strategy')!);
    clock.tick();
  };
  open();
  const panel = page.find('tower_strategy_ui')!;
  expect(textAt(panel, 'box_bg/name')).toBe('攻略(第57层)');
  const winner = { attacker_name_len: 0, attacker_name: '甲', lvl: 9, battler_report_id: 'r1' };
  server.answer(Protocol.S_2_C_TOWER_NPC_GUIDE, { InstanceNpcGuide: [winner] });
  const rows = panel.find('box_bg/strategy_list/view/content')!.children;
  // Replaced so that the tap on a row does not start a real replay.
  const replay = vi.spyOn(role.battle, 'showBattle').mockImplementation(() => {});
  clock.tick();
  tap(rows[0]);
  expect(replay).toHaveBeenCalledWith('r1');
  tap(panel.find('box_bg/country_toggle/toggle3')!);
  server.answer(Protocol.S_2_C_TOWER_NPC_GUIDE, { InstanceNpcGuide: [] });
  // rows is the list's own array of children, so it empties with the list.
  expect(rows).toEqual([]);
  tap(panel.find('box_bg/exit')!);
  EventCenter.instance.emit(EventEnum.TOWER_ENTER_NEXT_FLOOR, { is_force: 0 });
  open();
  // The chosen country 3 outlasts closing the panel, while the floor follows the climb from 57 to
  // 58.
  expect(server.sent(Protocol.C_2_S_TOWER_NPC_GUIDE)).toEqual([
    { layerId: 57, country_id: 1 },
    { layerId: 57, country_id: 3 },
    { layerId: 58, country_id: 3 },
  ]);
});
