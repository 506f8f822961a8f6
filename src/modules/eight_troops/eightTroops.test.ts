/*
 * Plays the screens of the eight troops against a test server whose answers are given by hand.
 * Before each test, enter puts the player in difficulty 1 with fronts 1 to 3 passed and the reward
 * of front 2 claimed, then forgets the requests and toasts this caused. The tests tap buttons or
 * send answers and check nodes, requests and cached state. Role, server and offer are shared by
 * all tests, and the EightTroops cache is cleared after each.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EightTroops } from '@/cache/EightTroops';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { EightTroopsRankPlayer } from '@/network/protocol/ProtocolEightTroops';
import { StaticData } from '@/static_data/StaticData';
import { TroopView } from '../campaign/TroopView';
import { EightTroopsLevelItem } from './EightTroopsLevelItem';

const SILVER = REWARD_GOODS_TYPE.COIN;
const FOOD = REWARD_GOODS_TYPE.FOOD;
/**
 * Each reward is a kind, an id and a count, listed by front and difficulty. A resource with id 1
 * is multiplied by the level, the others are not, and only front 2 offers anything for the hardest
 * difficulty.
 */
const OFFER = {
  1: { easyRewards: [[SILVER, 1, 50]] },
  2: { easyRewards: [[FOOD, 2, 50]], hardestRewards: [[SILVER, 0, 7]] },
  3: { easyRewards: [[SILVER, 0, 50]] },
  4: { easyRewards: [[SILVER, 1, 60]] },
};

const { role, server, toasts } = await openTestStage();
// The amounts expected below depend on this level: 50 for each level becomes 5,000.
vi.spyOn(role, 'level', 'get').mockReturnValue(100);
beginActivity(server, ACTIVITY_TYPE.EIGHT_TROOPS, OFFER);

beforeEach(() => enter(1, [1, 2, 3], [2]));
afterEach(() => {
  EightTroops.instance.clear();
});

async function enter(level: number, fronts: number[], rewards: number[] = []): Promise<void> {
  // The entrance has to be open when the answer arrives, because without it no map opens, as a
  // test below shows.
  await openView(ViewModule.EIGHTTROOPS_ENTER_VIEW);
  const state = { level, outFront: 3, inFront: 0, fronts, buffs: [], rewards };
  server.answer(Protocol.S_2_C_EIGHT_TROOS_ENTRY, state);
  await settle();
  // Both arrays are emptied in place, since they are shared, so that a test sees only what it
  // causes itself.
  server.requests.length = 0;
  toasts.length = 0;
}
const textAt = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
const rowsOf = (view: Node) => view.find('panel/scroll/view/content')!.children;
/**
 * Takes the last character of the caption as the front, which is enough while the fronts have one
 * digit.
 */
const captions = (view: Node) => rowsOf(view).map((row) => textAt(row, 'damage').slice(-1));

test('an entry opens the map of its difficulty, with whom the player has beaten there', async () => {
  await settle();
  expect(UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)).not.toBeNull();
  expect(role.campaign.curCampaignId).toBe(171);
  // Front n stands on the map under the number ending in 2n - 1: fronts 1, 2 and 3 are 17101,
  // 17103 and 17105, and front 4 is 17107 in the tests below.
  expect(role.campaign.curPassNpcAry).toEqual([17101, 17103, 17105]);
});

test('who cannot be fought yet stands behind a padlock, also in the middle', async () => {
  // Replaces the state from beforeEach by one in which no front is passed.
  await enter(1, []);
  const { node } = UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)!;
  const locked = node.find('bg')!.children.filter((troop) => troop.find('pin/padlock')?.active);
  // The default sort compares as text, which agrees with the order of the numbers here because all
  // have five digits.
  expect(locked.map(({ name }) => Number(name)).sort()).toEqual([
    17102, 17104, 17106, 17108, 17109,
  ]);
});

test('who has left the entrance before the answer stays where he is', async () => {
  // Closes everything that beforeEach opened, so that the answer finds no entrance waiting for it.
  UIManager.instance.hideAll();
  const state = { level: 1, outFront: 0, inFront: 0, fronts: [], buffs: [], rewards: [] };
  server.answer(Protocol.S_2_C_EIGHT_TROOS_ENTRY, state);
  await settle();
  expect(UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)).toBeNull();
});

test('after a lost link only the fronts are asked for again', async () => {
  await settle();
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  EventCenter.instance.emit(EventEnum.INSTANCE_PASS_NPC);
  // The first part of a recorded request is its id. The requests caused by both events are judged
  // together.
  const asked = server.requests.map(([id]) => id);
  expect(asked).toContain(Protocol.C_2_S_EIGHT_TROOS_ENTRY);
  expect(asked).not.toContain(Protocol.C_2_S_ENTER_INSTANCE);
});

test('a won front falls on the map, once and only in the difficulty being played', async () => {
  const passed = vi.fn();
  EventCenter.instance.on(EventEnum.SHI_BING_ADD_PASS_NPC, passed, test);
  // Reports one battle and returns how many fronts count as passed afterwards.
  const fight = async (level: number, front: number, isWin: number) => {
    server.answer(Protocol.S_2_C_EIGHT_TROOS_BATTLE, { level, front, times: 1, isWin });
    await settle();
    return EightTroops.instance.frontCount;
  };
  // A defeat, a victory in difficulty 2 and a victory in the difficulty being played: only the
  // last raises the count from 3 to 4. The calls are awaited in this order, so each builds on the
  // state before it.
  expect([await fight(1, 4, 0), await fight(2, 4, 1), await fight(1, 4, 1)]).toEqual([3, 3, 4]);
  // The same victory once more must change neither the count nor, as checked next, the number of
  // events.
  expect(await fight(1, 4, 1)).toBe(4);
  expect(passed).toHaveBeenCalledTimes(1);
  expect(role.campaign.curPassNpcAry).toContain(17107);
});

test('nobody falls behind the board on which the player has sent his generals off', async () => {
  // The spy only watches; the real method still runs.
  const fall = vi.spyOn(TroopView.prototype, 'fall');
  const { BROKEN_FORMATION_VIEW: board, CAMPAIGN_VIEW } = ViewModule;
  const map = UIManager.instance.getView(CAMPAIGN_VIEW)!.node;
  // Front 4 is not passed yet, so its troop still stands on the map and can supply what the board
  // needs.
  const { template, troopInfo } = map
    .getComponentsInChildren(TroopView)
    .find(({ node }) => node.name === '17107')!;
  const chapter = StaticData.instance.campaign.getById(171)!;
  await openView(board, chapter, template!, troopInfo!);
  server.answer(Protocol.S_2_C_EIGHT_TROOS_BATTLE, { level: 1, front: 4, times: 1, isWin: 1 });
  await settle();
  // A full second passes with the board open, ten times what is enough once it is hidden, so a
  // missing fall is not just a lack of time.
  clock.run(1);
  expect(fall).not.toHaveBeenCalled();
  UIManager.instance.hide(board);
  clock.run(0.1);
  expect(fall).toHaveBeenCalledOnce();
});

test('rewards that wait come first, those that have been taken last', async () => {
  const { node } = await openView(ViewModule.EIGHTTROOPS_REWARD_VIEW);
  // Fronts 1 and 3 can be claimed, 4 is not passed and 2 is claimed, which gives the places 0.01,
  // 0.03, 1.04 and 2.02.
  expect(captions(node)).toEqual(['1', '3', '4', '2']);
  tap(rowsOf(node)[0].find('take_reward')!);
  expect(server.sent(Protocol.C_2_S_EIGHT_TROOS_REWARD)).toEqual([{ level: 1, front: 1 }]);
  server.answer(Protocol.S_2_C_EIGHT_TROOS_REWARD, { level: 1, front: 1 });
  // Front 1 moves from 0.01 to 2.01, behind front 4 at 1.04 but before front 2 at 2.02.
  expect(captions(node)).toEqual(['3', '4', '1', '2']);
  server.answer(Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY, { level: 1, fronts: [3] });
  expect(captions(node)).toEqual(['4', '1', '2', '3']);
  // One message for each answer, whether it was for a single front or for all at once.
  expect(toasts).toEqual(['领取成功', '领取成功']);
  toasts.length = 0;
  tap(node.find('panel/one_key')!);
  server.answer(Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY, { level: 1, fronts: [] });
  // An empty answer brings only this notice, without the message of success.
  expect(toasts).toEqual(['现在没有可领取的奖励']);
});

test('resources with the id 1 are given for each level; other difficulties have other rewards', async () => {
  const counts = (view: Node) =>
    rowsOf(view).map((row) => textAt(row.find('scroll/view/content')!.children[0], 'count'));
  const { node } = await openView(ViewModule.EIGHTTROOPS_REWARD_VIEW);
  // Silver with id 1 is multiplied by level 100: 50 gives 5,000 and 60 gives 6,000. Food with id 2
  // and silver with id 0 stay at 50.
  expect(counts(node)).toEqual(['5,000', '50', '6,000', '50']);
  UIManager.instance.hideAll();
  const entrance = await openView(ViewModule.EIGHTTROOPS_ENTER_VIEW);
  const [easy] = entrance.node.getComponentsInChildren(EightTroopsLevelItem);
  // The entrance shows the 60 for each level of front 4, not the 50 of front 1.
  expect(textAt(easy.node.find('rewards')!.children[0], 'count')).toBe('6,000');
  await enter(4, []);
  // In difficulty 4 only front 2 has an offer, so one row remains, and its silver with id 0 is not
  // multiplied.
  expect(counts((await openView(ViewModule.EIGHTTROOPS_REWARD_VIEW)).node)).toEqual(['7']);
});

test.each([
  { fronts: [], active: 0 },
  { fronts: [1, 2, 3, 4], active: 2 },
])(
  '$fronts.length passed fronts make $active of the effects active',
  async ({ fronts, active }) => {
    await enter(1, fronts);
    const { node } = await openView(ViewModule.EIGHTTROOPS_STRATEGY_VIEW);
    const tips = node.find('panel/tips_parent')!.getComponentsInChildren(RichText);
    // The colour of a met condition occurs in the text of active tips only, so it tells them from
    // the inactive ones. The active ones must be the first in the list.
    expect(tips.map(({ text }) => text.includes('#20ef4c'))).toEqual(
      [0, 1, 2, 3].map((place) => place < active),
    );
  },
);

test('the ranking comes in pages, and a new one takes its place', async () => {
  const { node } = await openView(ViewModule.EIGHTTROOPS_RANK_VIEW);
  expect(server.sent(Protocol.C_2_S_EIGHT_TROOS_LOAD_RANK)).toHaveLength(1);
  // Sends a whole ranking, with one message for each page, and returns the names then listed.
  // Without pages it is an empty ranking.
  const tell = (...pages: number[][]) => {
    server.answer(Protocol.S_2_C_EIGHT_TROOS_RANK_BEGIN, {});
    for (const ranks of pages) {
      const players = ranks.map((rank) => {
        const lord = { accid: 1, times: 1, serverId: '1', serverName: '桃园' };
        return Object.assign(new EightTroopsRankPlayer(), lord, {
          rank,
          name: `主公${rank}`,
          country_id: 1,
          char_lvl: 9,
        });
      });
      server.answer(Protocol.S_2_C_EIGHT_TROOS_SUB_RANK, { players });
    }
    server.answer(Protocol.S_2_C_EIGHT_TROOS_RANK_END, {});
    // Rows can be added over time, so the clock has to move before they are read.
    clock.run(0.1);
    return rowsOf(node).map((row) => textAt(row, 'player_name'));
  };
  expect(tell([1, 2], [3, 4], [5])).toEqual(['主公1', '主公2', '主公3', '主公4', '主公5']);
  const shown = (place: number) =>
    ['medal', 'rank', 'bg'].filter((part) => rowsOf(node)[place].find(part)!.active);
  // Places count from 0: rank 3 has a medal and the backdrop of odd ranks, rank 4 only its number,
  // rank 5 its number and the backdrop.
  expect([shown(2), shown(3), shown(4)]).toEqual([['medal', 'bg'], ['rank'], ['rank', 'bg']]);
  const isEmpty = () => node.find('panel/empty')!.active;
  // The parts of the array are evaluated from left to right, so each isEmpty sees the ranking sent
  // just before it.
  expect([tell([4]), isEmpty(), tell(), isEmpty()]).toEqual([['主公4'], false, [], true]);
});

test('a reset that is called off asks nothing', async () => {
  const { node } = await openView(ViewModule.EIGHTTROOPS_MAP_UI_VIEW);
  const answer = async (button: string) => {
    tap(node.find('btn_layout/reset')!);
    await settle();
    const box = question()!.node;
    tap(box.find(`spBg/bottomBar/layout/${button}`)!);
    clock.run(0.5);
    return server.sent(Protocol.C_2_S_EIGHT_TROOS_RESET);
  };
  // The refusal is tried first, on a server that has no such request yet, so the single request
  // after the confirmation can only come from the second tap.
  expect(await answer('cancel')).toEqual([]);
  expect(await answer('confirm')).toEqual([{ level: 1 }]);
});
