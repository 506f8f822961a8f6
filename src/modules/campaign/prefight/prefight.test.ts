/*
 * Drives the screen that opens before a fight against a test server, and checks which requests a
 * tap sends and what the player is told. `meet` reads an enemy from the static map data, opens the
 * screen, feeds it the enemy's record and empties both logs; `press` and `confirm` then act as the
 * player. The tests compare `server.requests` and `toasts` with what they expect, so whatever
 * happened during opening does not count. One role and one server serve all the tests: only what
 * `beforeEach` sets back is fresh, and other changes to the role can outlive a test.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { VexaConfig } from '@/config/VexaConfig';
import { BattleResultEnum, EndCauseEnum } from '@/core/enum/BattleEnum';
import { CampaignNpcStateEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { forgetAfterBattle } from '@/modules/battle/afterBattle';
import { FormationArmy } from '@/modules/pre_fight/FormationArmy';
import { Protocol } from '@/network/protocol/Protocol';
import { BattleDropedInfo } from '@/network/protocol/ProtocolBattle';
import { Formations } from '@/network/protocol/ProtocolFormation';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { AttackLogic } from '../AttackLogic';
import { SpoilItem } from './SpoilItem';

const { NORMAL, ELITE } = CampaignTypeEnum;
const { PASS, PLAYING } = CampaignNpcStateEnum;
const { WIN, FAIL } = BattleResultEnum;
/** A great enemy of the first chapter, and a troop that only teams can fight. */
const GUAN_HAI = 76;
const CROPS = 84;
/** The hard twin of the first chapter. */
const HARD_CHAPTER = 201;

const { role, server, toasts } = await openTestStage();

beforeAll(() => {
  // Runs the attack callback at once and reports success, so a tap on an attack button leads
  // straight to the request and no condition in the real method can hold it up.
  vi.spyOn(AttackLogic.instance, 'attacklogic').mockImplementation((_step, _type, attack) => {
    attack?.();
    return true;
  });
});

// Gold, the report filter and the level are what single tests change most freely. The VIP level,
// the military orders or the corps are not set back here, so a test that depends on them sets them
// itself.
beforeEach(() => {
  role.campaign.clear();
  role.gold = 1000;
  VexaConfig.IS_FILTER_REPORT = false;
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
});
afterEach(() => {
  // Half a second of engine time passes, so that short timers started by one test have run out
  // before the next one taps.
  clock.run(0.5);
});

/**
 * What a test wants to differ from the usual meeting: a beaten enemy in the first common chapter.
 * `info` overrides single fields of the server's record.
 */
interface Meeting {
  type?: CampaignTypeEnum;
  chapter?: number;
  npcId?: number;
  state?: CampaignNpcStateEnum;
  info?: object;
}

/** The next enemy of an elite chapter. */
const ELITE_MEETING: Meeting = { type: ELITE, state: PLAYING, info: { is_pass: 0 } };

/** Opens the screen with an enemy whose record has come. */
async function meet({
  type = NORMAL,
  chapter = 1,
  npcId = GUAN_HAI,
  state = PASS,
  info = {},
}: Meeting = {}) {
  // The ids must exist in the static data: a wrong chapter, enemy or troop id fails here or in the
  // lines below, before the screen opens.
  const { file } = StaticData.instance.campaign.getById(chapter)!.map;
  const map = (await StaticData.instance.readInstanceMap(`instance/${file}`))!;
  const npc = map.getObjectById(npcId)!;
  const troop = map.getTroopById(npc.troops)!;
  role.campaign.curCampaignType = type;
  const view = await openView(ViewModule.PRE_FIGHT_VIEW, chapter, npc, troop, state);
  // Five fights left, nothing bought yet, and beaten with grade 2. `info` is spread last, so a
  // test's own fields win over these.
  const known = { counts: 5, force_couts: 0, is_can_atk: 1, is_pass: 1, evaluate: 2 };
  const told = { instance_id: chapter, npc_id: npcId, ...known, ...info };
  // The record comes after the screen has opened, because it is the open screen that has to take
  // it in.
  server.answer(Protocol.S_2_C_INSTANCE_NPCINFO, told);
  // The arrays are emptied in place, not replaced, since the tests and the test stage hold the
  // same ones.
  server.requests.length = 0;
  toasts.length = 0;
  return view.node;
}
const press = (node: Node, name: string) => tap(node.find(`btn_group/${name}`)!);
/**
 * The question opens asynchronously, so it has to settle first; without a question the call throws
 * and the test fails.
 */
async function confirm(): Promise<void> {
  await settle();
  question()!.onConfirm();
}
/**
 * Leaves out lookups and other side requests, so a test can state exactly which attacks and sweeps
 * went out. `FIGHTS` may stand below because it is read only when a test calls this.
 */
const fights = () => server.requests.filter(([id]) => FIGHTS.includes(id));
const FIGHTS: readonly number[] = [
  Protocol.C_2_S_REQUEST_BATTLE_PVE,
  Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE,
  Protocol.C_2_S_ELITE_INSTANCE_ATTACK,
  Protocol.C_2_S_INSTANCE_SWEEP,
];

const foe = { instance_id: 1, npc_id: GUAN_HAI };
/**
 * Body of a common attack without `is_show`, which the rows add. An `is_force_atk` of 1 is the
 * attack of the day; `fight` sends 0 for a paid one.
 */
const plain = { battle_type: 1, ...foe, is_force_atk: 1 };

/**
 * Turns reports off for enemies already beaten; `beforeEach` turns them on again.
 */
const filtered = () => {
  VexaConfig.IS_FILTER_REPORT = true;
};

// `before` runs between opening the screen and the first tap, so it changes what the tap finds and
// not how the screen was built. With reports off, an enemy not yet beaten still gives `is_show` 1,
// because `isReportWanted` asks for either condition.
test.each<[what: string, meeting: Meeting, before: () => void, request: unknown[]]>([
  ['a common chapter', {}, () => {}, [Protocol.C_2_S_REQUEST_BATTLE_PVE, { ...plain, is_show: 1 }]],
  [
    'a common chapter, the first time with reports off',
    { state: PLAYING },
    filtered,
    [Protocol.C_2_S_REQUEST_BATTLE_PVE, { ...plain, is_show: 1 }],
  ],
  [
    'a common chapter, once more with reports off',
    {},
    () => {
      filtered();
      // Answers true for a single call. Set after the screen is open, so that opening cannot use
      // it up; the tap then finds a beaten enemy and the filter on, which gives `is_show` 0.
      vi.spyOn(role.campaign, 'isNpcPass').mockReturnValueOnce(true);
    },
    [Protocol.C_2_S_REQUEST_BATTLE_PVE, { ...plain, is_show: 0 }],
  ],
  [
    'a hard chapter',
    { chapter: HARD_CHAPTER, npcId: 20103 },
    () => {},
    [
      Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE,
      { instance_id: HARD_CHAPTER, npc_id: 20103, is_auto: 0 },
    ],
  ],
  [
    'an elite chapter',
    ELITE_MEETING,
    () => {},
    [Protocol.C_2_S_ELITE_INSTANCE_ATTACK, { ident: 1, is_show: 1 }],
  ],
])('two quick taps attack once in %s', async (_, meeting, before, request) => {
  const node = await meet(meeting);
  before();
  // No time passes between the taps, so the second one meets an attack still waiting for its
  // answer. Comparing the whole list also catches a duplicate request.
  press(node, 'attack_btn');
  press(node, 'attack_btn');
  expect(fights()).toEqual([request]);
});

test('an elite chapter goes on with its next enemy, and tells how often it can be attacked', async () => {
  const node = await meet(ELITE_MEETING);
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_INFO, { ident: 1, attack_left: 8 });
  expect(node.find('attr_2/value')!.getComponent(Label)!.text).toBe('8');
  press(node, 'formation_btn');
  await settle();
  // Counts how many of the two screens are open, the one before the fight and the formation board
  // above it.
  const open = () =>
    [ViewModule.PRE_FIGHT_VIEW, ViewModule.PRE_FIGHT_FORMATION_VIEW].filter((view) =>
      UIManager.instance.getView(view),
    ).length;
  const attack = (result: number) => {
    server.answer(Protocol.S_2_C_ELITE_INSTANCE_ATTACK, { ident: 1, index: 0, result });
    return open();
  };
  // Evaluated from left to right: result 0 leaves both screens open, then result 1 closes both.
  expect([attack(0), attack(1)]).toEqual([2, 0]);

  // The state is now the default `PASS`, so the tap sends nothing and a message points to the next
  // enemy.
  press(await meet({ type: ELITE }), 'attack_btn');
  expect([fights(), toasts]).toEqual([[], ['管亥已败，请挑战下一位']]);
});

test('the field shows the generals of whichever formation fights', async () => {
  const ids = [14, 5];
  const men = { battle_soldier_id: 1, max_soldiers: 9, current_soldiers: 9 };
  const generals = ids.map((id) => Object.assign(new GeneralInfo(), { id, ...men }));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  // Formation 1 holds general 14 and formation 2 holds general 5, both on the same place, so the
  // id shown tells which formation is in use.
  const formations = ids.map((general_id, index) =>
    Object.assign(new Formations(), {
      formation_id: index + 1,
      formationInfos: [{ index: 5, general_id }],
    }),
  );
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: 1, formations });
  const armies = (await meet()).getComponentsInChildren(FormationArmy);
  // Waits for the field to be redrawn, then keeps the two generals of this test, since other
  // armies can stand on the same screen.
  const own = () => {
    clock.run(0.5);
    const shown = armies.filter(({ node }) => node.activeInScene).map(({ generalId }) => generalId);
    return shown.filter((id) => ids.includes(id));
  };
  expect(own()).toEqual([14]);
  // The screen stays open here: the change of the default formation has to reach armies that are
  // already shown.
  server.answer(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, { res: 0, formation_id: 2 });
  expect(own()).toEqual([5]);
});

test.each<
  [what: string, level: number, meeting: Meeting, opens: ViewModule | null, toast: string[]]
>([
  ['who has no attack left', 100, { info: { counts: 0 } }, null, ['今日攻打次数已尽，明日再来']],
  [
    'a mighty lord who meets somebody new',
    201,
    { state: PLAYING, info: { is_pass: 0 } },
    ViewModule.PRE_FIGHT_FORMATION_VIEW,
    [],
  ],
])('%s does not attack at once', async (_, level, meeting, opens, expected) => {
  // Replaces the level of 100 from `beforeEach`. It has to come before `meet`, so that the screen
  // sees it from the start.
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  press(await meet(meeting), 'attack_btn');
  await settle();
  expect([fights(), toasts]).toEqual([[], expected]);
  // A row with null for `opens` makes this true in any case; such a row is decided by the missing
  // request and the message above.
  expect(opens === null || UIManager.instance.getView(opens) !== null).toBe(true);
});

// With `counts` at 0 the common chapter offers the paid attack. The first one costs 6, and exactly
// 6 gold is enough because `canForce` compares with `>=`. After two bought attacks 9 gold is too
// little, so there is a message and no question.
test.each<[button: string, info: object, state: object, asks: string | null, toast: string[]]>([
  ['force_attack_btn', { force_couts: 0 }, { gold: 6 }, '今日次数已尽，强攻一次需花费6黄金', []],
  ['force_attack_btn', { force_couts: 2 }, { gold: 9 }, null, ['黄金不足，无法强攻']],
])('%s with %o for who has %o', async (button, info, state, asks, expected) => {
  const node = await meet({ info: { counts: 0, ...info } });
  // Gold changes after opening, so the price must be checked against what the player owns at the
  // moment of the tap.
  Object.assign(role, state);
  press(node, button);
  await settle();
  expect([question()?.contentStr ?? null, toasts]).toEqual([asks, expected]);
  if (asks) {
    await confirm();
    expect(fights()).toMatchObject([[Protocol.C_2_S_REQUEST_BATTLE_PVE, { is_force_atk: 0 }]]);
  }
});

// `waysToFight` calls an enemy used up only if `qtyLimit` is above 0. Here `counts` of 0 therefore
// brings no paid attack and keeps the repeated one, while the sweep is still missing since it
// needs `counts` above 0.
test('who can be fought without a limit is never used up', async () => {
  const node = await meet({ npcId: 72, info: { counts: 0 } });
  const shown = node.find('btn_group')!.children.filter(({ active }) => active);
  expect(shown.map(({ name }) => name)).toEqual([
    'attack_btn',
    'formation_btn',
    'repeat_attack_btn',
    'guide_btn',
  ]);
});

// At VIP 3 a fourth reset is allowed with exactly 20 gold. With 19 gold the price is refused, and
// after four resets the limit is, where the message names VIP 4, one above the player's own.
test.each<[gold: number, used: number, requests: number, toast: string[]]>([
  [20, 3, 1, []],
  [19, 0, 0, ['黄金不足，未能办成']],
  [20, 4, 0, ['今日重置次数已尽，VIP4可再重置一次']],
])('with %i gold, after %i resets: %i more', async (gold, used, requests, expected) => {
  role.charInfo!.vip_level = 3;
  const meeting = { chapter: HARD_CHAPTER, npcId: 20103 };
  const node = await meet({ ...meeting, info: { counts: 0, force_couts: used } });
  role.gold = gold;
  press(node, 'reset_btn');
  // The question appears in all three rows, so a refusal comes after the player has confirmed.
  await confirm();
  const reset = [Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET, Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO];
  // One reset is a pair of requests, the reset and then the lookup that `resetFights` sends after
  // it. A refused one gives an empty list.
  expect(server.requests.map(([id]) => id)).toEqual(Array(requests).fill(reset).flat());
  expect(toasts).toEqual(expected);
});

// Lower numbers are better grades: 2 is shown as SS and may be swept, 7 is too poor, and the same
// button then offers an ordinary fight.
test.each([
  [2, '以SS级战绩扫荡此关，确定吗？', Protocol.C_2_S_INSTANCE_SWEEP],
  [7, '此关战绩过低，无法扫荡，是否亲自出战？', Protocol.C_2_S_REQUEST_BATTLE_PVE],
])('a grade of %i lets the player sweep or fight himself', async (evaluate, asks, request) => {
  role.militaryOrder = 5;
  press(await meet({ info: { evaluate } }), 'mop_up_btn');
  await settle();
  expect(question()!.contentStr).toBe(asks);
  await confirm();
  expect(fights().map(([id]) => id)).toEqual([request]);
});

test('a sweep tells what it has brought and what has run out, then asks how things stand', async () => {
  await meet();
  const parse = vi.spyOn(role.campaign, 'parseReward').mockReturnValue();
  // No sweep was asked for in this test; the open screen handles the answer by itself. Three
  // dropped items give three calls of `parseReward`, which is stubbed so that nothing is really
  // booked.
  server.answer(Protocol.S_2_C_INSTANCE_SWEEP_RES, {
    end_cause: EndCauseEnum.MILITARY_CONSUMED,
    evaluate: 1,
    drop_items: [1, 2, 3].map((geste) => Object.assign(new BattleDropedInfo(), { geste })),
  });
  expect([parse.mock.calls.length, toasts]).toEqual([3, ['军令不足']]);
  expect(server.requests).toEqual([[Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, foe]]);
});

test('who has lost may try again at once', async () => {
  const node = await meet({ chapter: HARD_CHAPTER, npcId: 20103 });
  press(node, 'attack_btn');
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: FAIL });
  await settle();
  expect(question()!.contentStr).toBe('此战不敌唐周，是否重整旗鼓，再战一场？');
  // Drops the first attack from the log, so that what follows is the retry alone. It goes out as
  // the common request with a report, also in a hard chapter.
  server.requests.length = 0;
  await confirm();
  expect(fights()).toMatchObject([[Protocol.C_2_S_REQUEST_BATTLE_PVE, { is_show: 1 }]]);
});

// Both halves send the same defeat. Only the order in which the two screens were opened differs,
// and with it the one that lies on top.
test('a defeat in the list of sources above is not one against this enemy', async () => {
  const { SKILL_BOOK_TYPE } = SWEEP_POP_TYPE;
  const openSources = () => openView(ViewModule.GENERAL_SWEEP_VIEW, 1, SKILL_BOOK_TYPE);
  const lost = async () => {
    server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: FAIL });
    await settle();
    return question() !== null;
  };
  await meet();
  await openSources();
  expect(await lost()).toBe(false);

  UIManager.instance.hideAll();
  await openSources();
  await meet();
  expect(await lost()).toBe(true);
});

/** Loses a battle that the player still sees. */
async function lose(): Promise<void> {
  // The battle itself is not played, so the test decides by its own events when the player has
  // seen it.
  vi.spyOn(role.battle, 'playLastBattle').mockReturnValue();
  press(await meet(), 'attack_btn');
  // The report comes before the result. That makes the defeat one the player has yet to watch, and
  // the question has to wait.
  server.answer(Protocol.S_2_C_BATTLE_RES, { battle_type: 1, report_id: '2401' });
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: FAIL });
  await settle();
  expect(question()).toBeNull();
  UIManager.instance.hide(ViewModule.PRE_FIGHT_VIEW);
}

test('a defeat that is still to be seen is not told before; afterwards the enemy stands there again', async () => {
  await lose();
  // The exit is announced twice; the screen and its question must still be there after the second
  // time.
  for (let exit = 0; exit < 2; exit++) {
    EventCenter.instance.emit(EventEnum.BATTLE_SINGLE_EXIT);
  }
  // Waits twice, as both the screen and the question on it have to open again.
  await settle();
  await settle();
  expect(UIManager.instance.getView(ViewModule.PRE_FIGHT_VIEW)).not.toBeNull();
  expect(question()!.contentStr).toMatch(/^此战不敌管亥/);
});

test('who leaves the battle to grow stronger is not asked to fight again', async () => {
  await lose();
  // Must come before the exit event, which would otherwise bring the enemy back as in the test
  // above.
  forgetAfterBattle();
  EventCenter.instance.emit(EventEnum.BATTLE_SINGLE_EXIT);
  await settle();
  expect(UIManager.instance.getView(ViewModule.PRE_FIGHT_VIEW)).toBeNull();
});

test('a victory that is still to be seen is not told before', async () => {
  const node = await meet({ state: PLAYING, info: { is_pass: 0 } });
  press(node, 'attack_btn');
  // The result arrives but its report never does, although the attack asked to be shown.
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: WIN, geste: 100 });
  const info = { ...foe, counts: 4, force_couts: 0, is_can_atk: 1, is_pass: 1, evaluate: 1 };
  server.answer(Protocol.S_2_C_INSTANCE_NPCINFO, info);
  clock.run(1);
  const canSweep = () => node.find('btn_group/mop_up_btn')!.active;
  // After one second the victory is still held back, even though the new record says `is_pass` 1.
  // After four in total the screen no longer waits for the report and offers the sweep.
  expect([toasts, canSweep()]).toEqual([[], false]);
  clock.run(3);
  expect([toasts, canSweep()]).toEqual([[], true]);
});

// Before the result an attack is still open, so the new login has to tell the player once. After
// the result nothing is open and it stays silent.
test.each([
  ['before', [], 1],
  ['after', [WIN], 0],
])('a link that is lost %s the result of an attack', async (_, results, told) => {
  press(await meet(), 'attack_btn');
  for (const win_type of results) {
    server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type });
  }
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(toasts).toHaveLength(told);
});

test('a troop that only teams can fight has no marks, and its own ground adds buffs', async () => {
  // Returns whether the two icons are on and how many buffs are listed. The screen is closed each
  // time so that the next enemy gets a new one.
  const shown = async (chapter: number, npcId: number) => {
    const marks = (await meet({ chapter, npcId })).find('marks')!;
    const seen = ['master_icon', 'fast_icon'].map((name) => marks.find(name)!.active);
    UIManager.instance.hideAll();
    return [...seen, marks.find('buff_icon')!.children.length];
  };
  expect(await shown(15, 1509)).toEqual([true, false, 2]);
  expect(await shown(1, CROPS)).toEqual([false, false, 0]);
});

test('who has been shown one enemy only can enter the chapter afterwards', async () => {
  Object.assign(role.campaign, { curCampaignId: 1, isShowPreFight: true });
  await meet();
  // Closing the screen must leave nothing behind that would keep `enterInstance` from succeeding.
  UIManager.instance.hide(ViewModule.PRE_FIGHT_VIEW);
  role.charInfo!.counterpart_loc = [1];
  expect(role.campaign.enterInstance(1, CampaignTypeEnum.NORMAL)).toBe(true);
});

test('nor does the board attack when the day has no fights left', async () => {
  press(await meet(), 'formation_btn');
  await settle();
  const info = { instance_id: 1, npc_id: GUAN_HAI, counts: 0, is_can_atk: 1, is_pass: 1 };
  // The screen opened with five fights left; this record brings them to 0 while the board is
  // already up. The board has to go by the newer one.
  server.answer(Protocol.S_2_C_INSTANCE_NPCINFO, { ...info, force_couts: 0, evaluate: 1 });
  const board = UIManager.instance.getView(ViewModule.PRE_FIGHT_FORMATION_VIEW)!;
  tap(board.node.find('fight_btn')!);
  expect([fights(), toasts]).toEqual([[], ['今日攻打次数已尽，明日再来']]);
});

test('merit is promised with what a festival and the corps add', async () => {
  vi.spyOn(role.campaign, 'isNpcPass').mockReturnValue(true);
  // Opens the screen anew for each reading, so the promised amount is worked out from the bonuses
  // in force by then.
  const merit = async () => {
    const spoils = (await meet()).getComponentsInChildren(SpoilItem);
    const row = spoils.find(({ node }) => node.find('key')?.getComponent(Label)?.text === '战功');
    return row?.node.find('value')?.getComponent(Label)?.text;
  };
  role.crops.cropsId = 7;
  expect(await merit()).toBe('100');
  // What has been asked is asked again after a lost link.
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  expect(server.sent(Protocol.C_2_S_LOAD_CROPS_TECHNOLOGY)).toContainEqual({ crops_id: 7 });
  const drums = { tech_id: 38, tech_level: 20, cost_plan: 0 };
  const studies = { default_tech_id: 0, crops_tech_list: [drums] };
  // This study at level 20 lifts the promise from 100 to 106.
  server.answer(Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY, studies);
  expect(await merit()).toBe('106');
  // Without a corps its study no longer counts, though it was loaded. What is left is the
  // festival's 0.2, so 100 becomes 120.
  role.crops.cropsId = 0;
  server.answer(Protocol.S_2_C_LOAD_FESTIVAL_INFO, { add_count: 2, add: [0, 0.2] });
  expect(await merit()).toBe('120');
  // Takes the festival back, because the shared state would carry it beyond this test.
  server.answer(Protocol.S_2_C_LOAD_FESTIVAL_INFO, { add_count: 0, add: [] });
});
