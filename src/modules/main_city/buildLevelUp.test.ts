/*
 * Plays the level-up panel of a building against a stage whose server is answered by hand. The
 * tests open the panel, tap its nodes, feed in protocol answers and then compare labels, toasts,
 * recorded requests and open views. The role, the server and the static data are shared by the
 * whole file, so a test that replaces a method of the static data has to put it back. Time in the
 * scene moves when a test runs the clock.
 */
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CampaignTypeEnum, LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { marketLimit } from '@/rules/market';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { hasWay } from '@/utils/forwardToUI';
import { buildIntro } from './buildIntro';

const { SHOP, MARKET, GROUND, CAMP } = BuildEnum;
const BUTTON = 'func_bg/level_up_parent/level_up_btn';

const { role, server, toasts } = await openTestStage();

// The two lists are emptied in place, because the stage goes on writing to the same arrays.
// Building levels are not reset here, so tests pass the panel the level they need.
beforeEach(() => {
  role.money = 1_000_000;
  role.mainCity.timeList = [0, 0, 0];
  server.requests.length = 0;
  toasts.length = 0;
});

/**
 * Lays the changes over a copy of the shop's row. That makes prices and times independent of the
 * static data and leaves the shared row untouched.
 */
async function openPanel(level: number, changes = {}): Promise<Node> {
  const row = { ...StaticData.instance.castleMap.getBuildById(SHOP)!, ...changes };
  return (await openView(ViewModule.BUILD_LEVEL_UP_VIEW, level, row)).node;
}

const textOf = (panel: Node, path: string) => panel.find(path)!.getComponent(Label)!.text;
const levelUps = () => server.sent(Protocol.C_2_S_CITY_LVLUP).length;
/**
 * Result 0 means that the level was reached; the tests use 1 for a refusal.
 */
const answer = (build_id: number, level: number, result: number) =>
  server.answer(Protocol.S_2_C_CITY_LVLUP, { build_id, level, result });

test.each([
  [0, '00:17:08'],
  [200, '00:08:34'],
])(
  'the next level takes time and silver by its number, with %i points in building',
  async (points, time) => {
    // 200 points halve the 1,028 seconds of 17:08 to the 514 of 8:34, while the price stays at
    // 121. The fake holds for a single read, so it must be set before the panel opens.
    vi.spyOn(role.master, 'getSpentPoints').mockReturnValueOnce(points);
    const panel = await openPanel(10, { buildTime: 60, coefficient: 2, cost: 100 });
    expect(textOf(panel, 'level_up/time/down_time_label')).toContain(time);
    expect(textOf(panel, 'func_bg/level_up_parent/money_count')).toBe('121');
  },
);

test('the panel follows the answers for its own building alone', async () => {
  const panel = await openPanel(10);
  const shown = () => textOf(panel, 'level_up/build_level');
  tap(panel.find(BUTTON)!);
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_CITY_LVLUP, { build_id: SHOP }]);
  // Neither a refusal for the shop nor a success for the market may move the label.
  answer(SHOP, 11, 1);
  answer(MARKET, 50, 0);
  expect(shown()).toBe('<Lv.10>');
  // The same answer twice still gives 11: the level is taken from the answer and not counted up.
  answer(SHOP, 11, 0);
  answer(SHOP, 11, 0);
  expect(shown()).toBe('<Lv.11>');
  // Once closed, the panel must have given up listening, or the next answer would reach nodes that
  // are gone.
  UIManager.instance.hideAll();
  expect(() => answer(SHOP, 12, 0)).not.toThrow();
});

// The price is 121, so 21 silver leaves 100 lacking. In the other case there is silver enough, but
// both queues still have 60 to run.
test.each([
  ['without silver', { money: 21, queues: [0] }, '银两不足', '尚缺100银两'],
  [
    'with full queues',
    { money: 1_000_000, queues: [60, 60] },
    '建造队列已满，请稍候片刻，或到城左侧的队列中加速',
    '建造队列已满，待一处完工即可升级',
  ],
])('%s nothing is asked for, and the panel says so before', async (_, state, toast, lack) => {
  role.money = state.money;
  role.mainCity.timeList = state.queues;
  const panel = await openPanel(10, { coefficient: 2, cost: 100 });
  const need = () => textOf(panel, 'no_condition_ui/need');
  expect(need()).toBe(lack);
  tap(panel.find(BUTTON)!);
  expect([levelUps(), toasts[0]]).toEqual([0, toast]);
  // 121 is exactly the price, so having just enough must do. The clock then runs a little over a
  // second, within which the open panel has to renew its text.
  Object.assign(role, { money: 121 }).mainCity.timeList = [0];
  clock.run(1.1);
  expect(need()).toBe('银两与建造队列齐备，即可升级');
});

/**
 * Compares the ident alone, so the other columns of the row may change freely.
 */
const HALL = expect.objectContaining({ ident: BuildEnum.MAIN_CITY });

// Each case lacks one thing. A building as high as the hall needs the hall first; five levels
// below it, silver or a free queue is what is missing.
test.each([
  ['the main hall', 0, 1_000_000, 0, [ViewModule.BUILD_LEVEL_UP_VIEW, HALL]],
  ['more silver', 5, 0, 0, [ViewModule.RES_WAY_VIEW, REWARD_GOODS_TYPE.COIN]],
  ['the queues', 5, 1_000_000, 60, [ViewModule.BUILD_TEAM_VIEW, ViewModule.BUILD_TEAM_VIEW]],
])('what a building lacks leads to %s', async (_, levelsBelowHall, money, busy, screen) => {
  Object.assign(role, { money }).mainCity.timeList = [busy];
  const panel = await openPanel(role.level - levelsBelowHall);
  const open = vi.spyOn(UIManager.instance, 'open');
  tap(panel.find('no_condition_ui/goto_need_btn')!);
  // Read before the spy is restored, since restoring may clear the recorded calls.
  const call = open.mock.lastCall!;
  open.mockRestore();
  // The first and last arguments suffice, which skips the level that stands between view and row.
  // The queues' view is opened without parameters, so there both are the view itself.
  expect([call.at(0), call.at(-1)]).toEqual(screen);
});

test('whoever is led to the main hall from elsewhere finds it, also with the panel of another building open', async () => {
  await openPanel(10);
  // Both buildings use the same view, so the open panel must change over to the hall instead of
  // keeping the shop.
  role.mainCity.showBuildLevelView(BuildEnum.MAIN_CITY);
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.BUILD_LEVEL_UP_VIEW)!;
  expect(textOf(node, 'level_up/build_level')).toBe(`<Lv.${role.level}>`);
});

test('whatever the main hall opens has a way there; the war of the countries calls by itself', () => {
  const functions = StaticData.instance.levelFunction
    .getLevelFunctions()
    .flatMap(({ funcItemAry }) => funcItemAry);
  // The list of functions without a way must hold this one name. A new function whose forwardId
  // leads nowhere fails here.
  const lost = functions.filter(({ forwardId }) => !hasWay(forwardId));
  expect(lost.map(({ name }) => name)).toEqual(['国战']);
});

test('while the button is held one level follows the other, until the queues are full', async () => {
  const panel = await openPanel(10);
  const place = middleOf(panel.find(BUTTON)!);
  // The touch is not lifted until further down, so everything up to there happens under one long
  // press.
  screen.input.touchStart(0, place);
  clock.run(1.2, 0.1);
  // Holding on for 1.2 seconds sends one request, not several: the next one waits for the answer.
  expect(levelUps()).toBe(1);
  answer(SHOP, 11, 0);
  expect(levelUps()).toBe(2);
  // Filled before the answer arrives, because the answer is what sets off the next attempt. That
  // attempt ends in a toast and sends no third request.
  role.mainCity.timeList = [60, 60, 60];
  answer(SHOP, 12, 0);
  expect([levelUps(), toasts[0]]).toEqual([2, '建造队列已满，请稍候片刻，或到城左侧的队列中加速']);

  // After the release even a free queue and a further answer must not start the run again.
  screen.input.touchEnd(0, place);
  role.mainCity.timeList = [0];
  answer(SHOP, 13, 0);
  expect(levelUps()).toBe(2);
});

test('the main hall names what its next level lacks, and leads there', async () => {
  const row = StaticData.instance.castleMap.getBuildById(BuildEnum.MAIN_CITY)!;
  const Condition = [{ type: LevelLimitTypeEnum.BUILD, value0: CAMP, value1: 300 }];
  const { levelLimit } = StaticData.instance;
  const limits = vi.spyOn(levelLimit, 'getLevelLimitByLevel');
  // The argument is worked out before the fake takes effect, so the inner call still reaches the
  // real method and supplies a complete row, of which Condition alone is replaced.
  limits.mockReturnValue({ ...levelLimit.getLevelLimitByLevel(1), Condition });
  const panel = (await openView(ViewModule.BUILD_LEVEL_UP_VIEW, 86, row)).node;
  tap(panel.find(BUTTON)!);
  // The unmet condition stops the tap on the client, before any request.
  expect([levelUps(), toasts[0]]).toEqual([0, '尚未满足：兵营达到300级']);
  const open = vi.spyOn(UIManager.instance, 'open');
  tap(panel.find('condition_ui/goto_build_btn')!);
  const camp = StaticData.instance.castleMap.getBuildById(CAMP);
  const level = role.mainCity.getBuildLevelById(CAMP);
  expect(open).toHaveBeenLastCalledWith(ViewModule.BUILD_LEVEL_UP_VIEW, level, camp);
  open.mockRestore();
  limits.mockRestore();
});

test('the enemy whom levels of the hall have in common is asked for once', async () => {
  const row = StaticData.instance.castleMap.getBuildById(BuildEnum.MAIN_CITY)!;
  const { levelLimit } = StaticData.instance;
  const Condition = [{ type: LevelLimitTypeEnum.CAMPAIGN, value0: 1, value1: 71 }];
  const limits = vi.spyOn(levelLimit, 'getLevelLimitByLevel');
  limits.mockReturnValue({ ...levelLimit.getLevelLimitByLevel(1), Condition });
  const panel = (await openView(ViewModule.BUILD_LEVEL_UP_VIEW, 86, row)).node;
  const questions = () => server.sent(Protocol.C_2_S_LOAD_INSTANCE_PASSED_NPC).length;
  // Enemy 71 is among those beaten, so the condition is met and the button that leads to him is
  // hidden.
  server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 1, npc_id_ary: [71] });
  // The new level brings the same condition again. The answer already received must serve for it,
  // so the count of questions stays at 1.
  answer(BuildEnum.MAIN_CITY, 87, 0);
  expect([questions(), panel.find('condition_ui/goto_copy_btn')!.active]).toEqual([1, false]);
  limits.mockRestore();
});

test('the way to an enemy uncovers the map on which the windows were opened', async () => {
  const { BUILD_LEVEL_UP_VIEW, CAMPAIGN_VIEW, COMMON_VIEW } = ViewModule;
  const row = StaticData.instance.castleMap.getBuildById(BuildEnum.MAIN_CITY)!;
  const { levelLimit } = StaticData.instance;
  const Condition = [{ type: LevelLimitTypeEnum.CAMPAIGN, value0: 1, value1: 71 }];
  const limits = vi.spyOn(levelLimit, 'getLevelLimitByLevel');
  limits.mockReturnValue({ ...levelLimit.getLevelLimitByLevel(1), Condition });
  // The order matters: the map lies lowest, two windows of the same view come over it, and the
  // panel is on top.
  await openView(CAMPAIGN_VIEW, 1, CampaignTypeEnum.NORMAL);
  await openView(COMMON_VIEW, MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE);
  await openView(COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DRILL);
  const panel = (await openView(BUILD_LEVEL_UP_VIEW, 86, row)).node;
  // An empty list means that the enemy is still unbeaten, which keeps the button there to be
  // tapped.
  server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 1, npc_id_ary: [] });
  tap(panel.find('condition_ui/goto_copy_btn')!);
  const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;
  expect([CAMPAIGN_VIEW, COMMON_VIEW, BUILD_LEVEL_UP_VIEW].map(isOpen)).toEqual([
    true,
    false,
    false,
  ]);
  limits.mockRestore();
});

test('a level of the main hall that opens something shows the way there', async () => {
  const { BUILD_LEVEL_UP_VIEW, COMMON_VIEW, WON_VIEW } = ViewModule;
  const row = StaticData.instance.castleMap.getBuildById(BuildEnum.MAIN_CITY)!;
  await openView(BUILD_LEVEL_UP_VIEW, 3, row);
  answer(BuildEnum.MAIN_CITY, 4, 0);
  await settle();
  const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;
  // Level 4 opens nothing, so no celebration may appear; level 5 does.
  expect(isOpen(WON_VIEW)).toBe(false);

  answer(BuildEnum.MAIN_CITY, 5, 0);
  await settle();
  const stage = UIManager.instance.getView(WON_VIEW)!.node.find('won')!;
  expect(textOf(stage, 'writing/word')).toBe('武将训练');
  // Runs the prize's onGo: the celebration and the level panel must both be gone before the common
  // view is all that is left of the three.
  tap(stage.find('foot/go')!);
  await settle();
  expect([WON_VIEW, BUILD_LEVEL_UP_VIEW, COMMON_VIEW].map(isOpen)).toEqual([false, false, true]);
});

test('a lost answer ends the run of quick levels', async () => {
  const row = StaticData.instance.castleMap.getBuildById(BuildEnum.MAIN_CITY)!;
  const { levelLimit } = StaticData.instance;
  const limits = vi.spyOn(levelLimit, 'getLevelLimitByLevel');
  // With no conditions left, the hall's static limits cannot stop the quick levels.
  limits.mockReturnValue({ ...levelLimit.getLevelLimitByLevel(1), Condition: [] });
  role.supremacy.isSupremacySkill = true;
  const panel = (await openView(ViewModule.BUILD_LEVEL_UP_VIEW, 86, row)).node;
  tap(panel.find('level_up/time_open_btn')!);
  clock.run(10, 0.5);
  // The request of the quick run is still unanswered at this point, and its answer will not come
  // any more.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  tap(panel.find(BUTTON)!);
  answer(BuildEnum.MAIN_CITY, 87, 0);
  // One request came from the quick run and one from the tap. If the run had survived the new
  // login, the answer to the tap would have set off a third.
  expect(levelUps()).toBe(2);
  limits.mockRestore();
});

test('the guide passes over a level that the house has already', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Ties the time that the guide reads to the scene's clock, so that running the clock also moves
  // the guide's waiting times.
  vi.spyOn(DateTimeUtil, 'getNowTime').mockImplementation(() => clock.now);
  for (const id of [BuildEnum.MAIN_CITY, BuildEnum.HOUSE]) {
    // Set directly in the model before the city opens, so the guide meets buildings that are
    // already at level 2.
    role.mainCity.buildMap.get(id)!.cur_level = 2;
  }
  const layer = UIManager.instance.tips.parent!.find('guide')!;
  const guide = NewGuideMgr.instance;
  guide.init(layer);
  await openView(ViewModule.MAIN_CITY_VIEW);
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '9-6' });

  // The player taps whatever the guide lights.
  for (let taps = 0; taps < 15; taps++) {
    await settle();
    clock.run(1, 0.1);
    const step = layer.children.find(({ active }) => active);
    // Prefers the lit shape that is active, be it circle or oblong; if neither is, the step itself
    // is tapped.
    const light = ['circle', 'oblong'].map((name) => step?.find(name)).find((one) => one?.active);
    if (step) {
      tap(middleOf(light ?? step));
    }
  }
  const [, finished] = guide.curFinishKey.split('-');
  // The guide was started at 9-6, so the number after the dash must have passed 7 within the
  // fifteen rounds. A guide stuck at the level already reached would stay below.
  expect(Number(finished)).toBeGreaterThan(7);
  // The guide is a single instance and would otherwise reach into the tests that follow.
  guide.resetGuide();
});

test('after a lost link the panel shows the level that its building has', async () => {
  const panel = await openPanel(10);
  // This is the full list of buildings, not an answer to a level-up, so the panel has to follow
  // both messages.
  server.answer(Protocol.S_2_C_CITY_INFOS, {
    build_list: [{ id: SHOP, build_type: SHOP, cur_level: 11 }],
  });
  expect(textOf(panel, 'level_up/build_level')).toBe('<Lv.11>');
});

// Levels 250 and 260 share one limit, so the last row guards the cap.
test.each([
  [150, 1_400_000],
  [250, 12_400_000],
  [260, 12_400_000],
])('a market of level %i trades %i a day', (level, limit) => {
  expect(marketLimit(level)).toBe(limit);
});

test('buildings tell what their level is good for', () => {
  expect(buildIntro(GROUND, 1)).toMatch(/66$/);
  // 3 times 1,500 now and 4 times 1,500 next. The numbers stand on different lines, which a plain
  // dot would not cross.
  expect(buildIntro(CAMP, 3)).toMatch(/4,500(.|\n)*6,000/);
});
