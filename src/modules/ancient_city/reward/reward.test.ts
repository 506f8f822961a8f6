/*
 * Runs the sweep, reward and strategy views on a test stage where the tests themselves give the
 * server's answers. Helpers play whole floors of a city, and each such floor brings 900 silver,
 * from which the expected totals follow. The tests drive time through the clock and check both
 * what the player sees and which requests were sent. Requests pile up in one list, so it is
 * emptied before an exact comparison.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  AncientBattleType,
  AncientCity,
  AncientRewardType,
} from '@/cache/ancient_city/AncientCity';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, RichText, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { SweepView } from './SweepView';

const { CUR, ESCAPE, FINAL } = AncientRewardType;
const SILVER = { cost_type: REWARD_GOODS_TYPE.COIN, id: 0, value: 900 };
const {
  ANCIENT_CITY,
  ANCIENT_CITY_FINAL_REWARD,
  ANCIENT_CITY_REWARD,
  ANCIENT_CITY_SECRET_ROOM,
  ANCIENT_CITY_STRATEGY,
  ANCIENT_CITY_SWEEP,
} = ViewModule;

const { role, server } = await openTestStage();

beforeEach(() => {
  Object.assign(role, { vipLevel: 0, gold: 1000 });
  // A new AncientCity for each test keeps finds, rate and secret room from leaking into the next
  // one. The hook can call enter, declared further down, because it runs after the module has been
  // evaluated.
  Object.assign(role, { ancientCity: new AncientCity() });
  AncientCity.instance.curCityId = 1;
  enter(0);
});
afterEach(async () => {
  await settle();
});

/**
 * Tests vary only the explorations already used: 0 lets a sweep begin, 3 leaves none.
 */
const enter = (used_times: number) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, {
    ...{ used_times, extra_times: 0, merchantNum: 0 },
    citys: [{ id: 1, layer: 6, first_pass: 1 }],
  });
const reward = (reward_type: AncientRewardType, rewards = [SILVER]) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_GET_REWARD, { reward_type, rewards });
/**
 * Plays the answers for the floors from one number to the other, both included: enter, meet, win,
 * reward. Floors 1 to 5 thus add 5 * 900 = 4,500.
 */
const goThrough = (from: number, to: number, exists = 0) => {
  for (let cur_layer = from; cur_layer <= to; cur_layer++) {
    server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE, { detour_times: 0, cur_layer });
    server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: 0 });
    const battle_type = AncientBattleType.NPC;
    server.answer(Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES, { battle_type, res: 1 });
    if (cur_layer >= 6) {
      // Comes before the reward, since the reward of the last floor makes SweepView line up
      // openEnd, which looks at the secret room to choose the view.
      server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM, { exists });
    }
    reward(CUR);
  }
};
/**
 * Empties the list as it reads, so a later call sees only newer requests.
 */
const idsAsked = () => server.requests.splice(0).map(([id]) => id);
const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;
const textsBelow = (node: Node | null) =>
  node!.getComponentsInChildren(Label).map(({ text }) => text);

/**
 * Returns once the sweep has been requested but not answered; each test decides what the server
 * says next, if anything.
 */
async function startSweep(): Promise<SweepView> {
  await openView(ANCIENT_CITY);
  const view = (await openView(ANCIENT_CITY_SWEEP)) as SweepView;
  tap(view.node.find('start_sweep')!);
  await settle();
  const box = question()!;
  const asked = box.node.getComponentsInChildren(RichText).map(({ text }) => text);
  expect(asked.join()).toContain('扫荡需花费<color=#ffcc66>5</c>黄金，是否继续？');
  // Drops what opening the views has sent, so that the comparison below sees the sweep request
  // alone.
  server.requests.length = 0;
  box.onConfirm();
  expect(server.requests).toEqual([[Protocol.C_2_S_ANCIENT_CITY_SWEEP, { id: 1, bAuto: 0 }]]);
  await settle();
  return view;
}
/** A player can leave, or begin a sweep, but not in the middle of one. */
const isFree = ({ node }: SweepView) => {
  // The sweep view switches both buttons together, so the start button can speak for both once the
  // close button is seen to agree.
  const canStart = node.find('start_sweep')!.getComponent(Button)!.interactable;
  expect(node.find('bg/common_first_ui_item/bg/close_btn')!.active).toBe(canStart);
  return canStart;
};

test.each([
  [1, ANCIENT_CITY_SECRET_ROOM],
  [0, ANCIENT_CITY_FINAL_REWARD],
])('a sweep through a city where a secret room is: %i', async (exists, end) => {
  const view = await startSweep();
  goThrough(1, 5);
  clock.run(10);
  await settle();
  // Five floors are done, and neither end may open before the sixth.
  expect([ANCIENT_CITY_SECRET_ROOM, ANCIENT_CITY_FINAL_REWARD].some(isOpen)).toBe(false);
  goThrough(6, 6, exists);
  clock.run(5);
  await settle();
  expect([isOpen(end), isFree(view)]).toEqual([true, false]);
  // Six floors of 900 each.
  expect(textsBelow(view.node.find('reward_bg'))).toEqual(['5,400']);
  // Twice the 5,400 found. The cell shortens 10,800 to 1万.
  reward(FINAL, [{ ...SILVER, value: 10_800 }]);
  clock.run(2);
  expect([isOpen(end), isFree(view)]).toEqual([false, true]);
  expect(textsBelow(view.node.find('reward_bg'))).toEqual(['1万']);
  // With enter(3) none would be left, so one sweep from 0 leaves 2.
  expect(textsBelow(view.node.find('tips_bottom'))).toEqual(['剩余探索次数 2']);
});

test('whoever has passed the secret room by still stands before the final reward after a lost link', async () => {
  await startSweep();
  goThrough(6, 6, 1);
  clock.run(5);
  await settle();
  tap(UIManager.instance.getView(ANCIENT_CITY_SECRET_ROOM)!.node.find('leave')!);
  await settle();
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  // The server repeats the last floor and reports the secret room again. The player has already
  // left that room, so the final reward must be what stands open.
  goThrough(6, 6, 1);
  clock.run(5);
  await settle();
  expect([ANCIENT_CITY_SECRET_ROOM, ANCIENT_CITY_FINAL_REWARD].map(isOpen)).toEqual([false, true]);
});

test('a sweep that ends otherwise, or never begins, lets the player go', async () => {
  const view = await startSweep();
  // One second more than the sweep view waits for an answer.
  clock.run(6);
  expect(isFree(view)).toBe(true);
  UIManager.instance.hideAll();
  const again = await startSweep();
  goThrough(1, 2);
  expect(isFree(again)).toBe(false);
  // During a sweep a new login makes the view ask where the men are. The sweep stays locked until
  // an ending such as ESCAPE arrives.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(idsAsked()).toContain(Protocol.C_2_S_ANCIENT_CITY_MOVE);
  reward(ESCAPE);
  expect(isFree(again)).toBe(true);
});

test('a sweep of which nothing more is heard lets the player go, unless it is his turn', async () => {
  const view = await startSweep();
  goThrough(1, 2);
  clock.run(4);
  expect(isFree(view)).toBe(false);
  clock.run(10);
  expect(isFree(view)).toBe(true);
  UIManager.instance.hideAll();
  const again = await startSweep();
  goThrough(1, 6);
  // After the last floor the view keeps resetting its measure of silence, so even 30 seconds do
  // not unlock it: the player still has to choose the end.
  clock.run(30);
  expect(isFree(again)).toBe(false);
});

test('without an exploration left the player is asked to buy one, not to sweep', async () => {
  enter(3);
  const { node } = await openView(ANCIENT_CITY_SWEEP);
  tap(node.find('start_sweep')!);
  await settle();
  // The same button now brings up a different question, and confirming it buys an exploration.
  question()!.onConfirm();
  expect(idsAsked().at(-1)).toBe(Protocol.C_2_S_ANCIENT_CITY_BUY_TIMES);
});

test('pouches multiply the final reward before it is taken', async () => {
  goThrough(6, 6);
  const { node } = await openView(ANCIENT_CITY_FINAL_REWARD);
  server.requests.length = 0;
  // The small pouch sends 1 and the large one 0. The rates 2 and 5 are the server's answers, not
  // something the request asks for.
  for (const [pouch, is_double, rate] of [
    ['small_pouch', 1, 2],
    ['large_pouch', 0, 5],
  ] as const) {
    tap(node.find(pouch)!);
    await settle();
    question()!.onConfirm();
    await settle();
    const request = [Protocol.C_2_S_ANCIENT_CITY_CHANGE_REWARD, { is_double }];
    expect(server.requests.splice(0)).toEqual([request]);
    server.answer(Protocol.S_2_C_ANCIENT_CITY_CHANGE_REWARD, { rate });
    // Gives the running number time to reach its end, 1,800 and then 4,500.
    clock.run(2);
    expect(textsBelow(node.find('rewards'))).toEqual([withCommas(900 * rate)]);
  }
  tap(node.find('take')!);
  expect(idsAsked()).toEqual([Protocol.C_2_S_ANCIENT_CITY_GET_REWARD]);
  // Tapping only sends the request; the view closes with this answer.
  reward(FINAL);
  expect(isOpen(ANCIENT_CITY_FINAL_REWARD)).toBe(false);
});

test('the chest holds the newest treasure and all that was found', async () => {
  goThrough(1, 2);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_TREASURE, { rewards: [SILVER] });
  const { node } = await openView(ANCIENT_CITY_REWARD);
  const rows = ['treasure', 'found/rewards'].map((row) => textsBelow(node.find(row)));
  // Two floors give 1,800, and the treasure of 900 also counts among the finds, which makes 2,700.
  expect(rows).toEqual([['900'], ['2,700']]);
});

test('guides of a country are listed anew each time, and show their fights', async () => {
  const { node } = await openView(ANCIENT_CITY_STRATEGY);
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_ANCIENT_CITY_LOOKUP_GUIDE,
    { country_id: 1 },
  ]);
  // The rows are reused for each answer, so the list taken here stays good throughout.
  const rows = node.find('mid_layout')!.children;
  const play = vi.spyOn(role.battle, 'showBattle').mockImplementation(() => {});
  // Falling counts show that rows left over from a longer list are hidden.
  for (const count of [5, 2, 0]) {
    const guides = Array.from({ length: count }, (_, index) => {
      return { name_len: 0, name: `甲${index}`, level: 30, report_id: `2027010${index}` };
    });
    server.answer(Protocol.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE, { guides });
    expect(rows.filter(({ active }) => active)).toHaveLength(count);
    if (count === 2) {
      expect(textsBelow(rows[1])).toContain('甲1 Lv30');
      tap(rows[1].find('record')!);
      // The second row has index 1, whose report id ends in 1.
      expect(play).toHaveBeenCalledWith('20270101');
    }
  }
  tap(node.find('countries/country_3')!);
  expect(server.requests.at(-1)?.[1]).toEqual({ country_id: 3 });
});
