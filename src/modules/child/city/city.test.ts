/*
 * Plays the city screens against the practice game, whose server state the tests change directly.
 * The usual path is to put a city into the governor on the server, let the client load it with
 * look, tap a button, confirm its question and compare both sides. One stage serves the whole run,
 * so changes to the governor last from test to test, and a test has to set up the state that it
 * relies on. Several cases drop messages on purpose, to see that a reload brings the client to the
 * same result.
 */
import { openFamilyStage } from '@test/familyStage';
import { tap } from '@test/scene';
import { openView, question, settle } from '@test/testStage';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_SECTION as Section, DIG_TYPE as Way } from '@/core/enum/ChildEnum';
import { REWARD_GOODS_TYPE as Kind, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type Node } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { FREE_QUARTERS_A_DAY } from '@/rules/childCity';
import { getText } from '@/utils/getText';
import { SIGN } from '../../../../practice/game/child/Child';
import { City } from '../../../../practice/game/child/City';
import { QUARTERS } from '../../../../practice/game/child/cityNews';
import { ChildCityDigSkillItem } from './ChildCityDigSkillItem';
import { ChildCitySelectSkillPanel } from './ChildCitySelectSkillPanel';
import { Valley } from './Valley';

const { CHILD_CITY_QUARTER_RESULT_VIEW: REPORT, CHILD_SCHOOL_VIEW: SCHOOL } = ViewModule;
/** Number of the governor. */
const POS = 3;
const TOWN = 4;
/** Skill that it can find. */
const SKILL = 133;
const COSTS = [Kind.AMBER, Kind.SAPPHIRE, Kind.LANGYA_JADE];

let stage: Awaited<ReturnType<typeof openFamilyStage>>;

beforeAll(async () => {
  stage = await openFamilyStage();
});
// Closes the views between tests but keeps the stage, with its player and server.
afterEach(() => UIManager.instance.hideAll());
afterAll(() => vi.restoreAllMocks());

/** Child on the server, and on the client. */
const governor = () => stage.player.children[POS - 1];
/**
 * Like governor, a function, so that the object is looked up anew at each use. Positions count
 * from 1, so POS 3 is index 2 in the server's list.
 */
const child = () => stage.role.child.getChildByPos(POS)!;
const view = (module: ViewModule) => UIManager.instance.getView(module);

/** Loads the child anew, as after a lost link. */
function look(): void {
  // The client learns of direct changes to governor() only through messages, so tests call this
  // after making them.
  const link = Connection.get();
  link.send(Protocol.C_2_S_LOAD_REWARD_RESOURCE_INFO);
  link.send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: POS });
  link.send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos: POS });
  stage.settle();
}

/**
 * Opens the city screen in a given quarter, with digs as the number of treasure searches granted.
 * before is the stage that the child held until it left for the city, which the test of giving up
 * expects to see again.
 */
async function goToCity(quarter: number, digs = 0, before = Section.NINE): Promise<Node> {
  const city = new City();
  city.take(TOWN);
  city.quarter = quarter;
  city.add(Value.TREASURE_TIMES, digs);
  // The earlier stage has to be in place before begin moves the child on to stage eleven.
  Object.assign(governor(), { stage: before, city });
  governor().begin('city', Section.ELEVEN);
  for (const kind of COSTS) {
    stage.player.goods.add(kind, 1e5);
  }
  stage.role.gold = 1e5;
  look();
  const { node } = await openView(ViewModule.CHILD_CITY_VIEW);
  await stage.pass(2);
  // Emptied last, so that a test finds its own requests here and not those of the setup.
  stage.server.requests.length = 0;
  return node;
}

/** Taps a button at the lower edge, and returns the callback of its question. */
async function choose(city: Node, button: string): Promise<() => void> {
  // The question is looked up when the callback runs, not here. If the tap led to a warning
  // instead of a question, the callback does nothing.
  tap(city.find(`mainBg/bottomBar/${button}`)!);
  await settle();
  return () => question()?.onConfirm();
}

/** Sends news to the client, or loses them. */
const hear = (act: () => void) => act();
/**
 * Drops what the server sends during the act, then reloads, so the client sees the outcome but not
 * the news of it.
 */
const loseLink = (act: () => void) => {
  stage.lose(act);
  look();
};

// Rows vary how the end of the quarter reaches the client and how the report is closed; the clouds
// must part in each case.
test.each([
  ['is closed by its button', hear, () => tap(view(REPORT)!.node.find('bg/btnClose')!)],
  ['goes with other screens', hear, () => UIManager.instance.hide(REPORT)],
  ['comes after a lost link', loseLink, () => UIManager.instance.hide(REPORT)],
])('the clouds over a quarter part when its report %s', async (_, act, close) => {
  const city = await goToCity(2);
  const clouds = city.find('cloudAni')!;
  expect(clouds.active).toBe(false);
  // The tap is awaited before act starts, so loseLink drops the answers to the confirmation and
  // not those to the tap.
  act(await choose(city, 'nextSeasionBtn'));
  await stage.pass(3);
  expect([clouds.active, child().quarter]).toEqual([true, 3]);
  close();
  await stage.pass(2);
  expect(clouds.active).toBe(false);
});

test('a new day brings new free quarters', async () => {
  // Books the whole free allowance of the day as used for this child, so the label starts at 0.
  stage.player.today.add(QUARTERS + POS, FREE_QUARTERS_A_DAY);
  const city = await goToCity(2);
  const left = () =>
    city.find('mainBg/bottomBar/nextSeasionBtn/timesLb')!.getComponent(Label)!.text;
  expect(left()).toContain('0');
  // Moves the clock on by 24 hours in milliseconds. The time message after it gives the client
  // occasion to refresh the label.
  vi.setSystemTime(Date.now() + 86_400_000);
  stage.server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 201, season: 1 });
  await stage.pass(1);
  expect(left()).toContain(String(FREE_QUARTERS_A_DAY));
});

test('a quarter does not end before all that it takes is there', async () => {
  const city = await goToCity(2);
  // Adds a negative amount that leaves exactly 749 amber. The toast then reports 1 missing, so the
  // price here is 750; the other two goods are plentiful, and their surplus is shown as 0.
  stage.player.goods.add(Kind.AMBER, 749 - stage.player.goods.get(Kind.AMBER));
  look();
  stage.toasts.length = 0;
  (await choose(city, 'nextSeasionBtn'))();
  await stage.pass(1);
  expect(stage.toasts).toEqual(['尚缺：琥珀1、蓝宝石0、琅琊玉0']);
  expect(child().quarter).toBe(2);
});

test('who has spent all actions of a quarter reads so', async () => {
  await goToCity(2);
  // Spends the actions on the server, and look carries the zero to the client. The button still
  // asks its question, which is confirmed before the toast is expected.
  governor().city!.values.set(Value.ACTION, 0);
  look();
  const { node } = await openView(ViewModule.CHILD_CITY_AFFAIRS_VIEW);
  tap(node.find('bg/affairs')!.children[0].find('btnAdd')!);
  await settle();
  question()!.onConfirm();
  await stage.pass(2);
  expect(stage.toasts).toContain(getText('child.city.idle'));
});

test('who has dug everywhere comes home after eight quarters, and keeps one of its skills', async () => {
  // Quarter 7 is the last one, and one dig is still open, so the first tap brings a warning in
  // place of a question.
  const city = await goToCity(7, 1);
  stage.toasts.length = 0;
  await choose(city, 'nextSeasionBtn');
  expect(stage.toasts).toEqual([getText('child.city.text2')]);
  // One dig used of one granted leaves none, so the next tap may end the term.
  governor().city!.add(Value.USE_TREASURE_TIMES, 1);
  governor().city!.skills.push(SKILL);
  governor().city!.events.add(CommonConfig.CHILD_ACHIEVE_IDS[0]);
  look();
  (await choose(city, 'nextSeasionBtn'))();
  await stage.pass(2);
  const panel = view(SCHOOL)!.node.getComponentInChildren(ChildCitySelectSkillPanel)!.node;
  const skills = panel.find('skills/view/content')!.children;
  expect(skills.length).toBe(2);
  tap(skills[0]);
  // Reloads between the selection and its confirmation, since a fresh record must not undo the
  // choice of the skill.
  look();
  await stage.pass(1);
  tap(panel.find('btnOk')!);
  await settle();
  // Loses the next child record, yet the client must still arrive at stage twelve with the chosen
  // skill.
  stage.loseNext(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO);
  question()!.onConfirm();
  await stage.pass(1);
  expect(child()).toMatchObject({ section: Section.TWELVE, skillId: SKILL });
  // Its achievements are announced before its new general.
  expect(view(ViewModule.WON_VIEW)).toBeNull();
  // A tap closes the view of achievements, and the one that waited behind it may open.
  tap(view(ViewModule.CHILD_ACHIEVE_GET_VIEW)!.node);
  await stage.pass(1);
  expect(view(ViewModule.WON_VIEW)).not.toBeNull();
});

test('a city that is no longer offered gives way to those that are', async () => {
  const city = new City();
  city.offer = [1, TOWN, 2];
  Object.assign(governor(), { stage: Section.TEN, city });
  look();
  const { node } = await openView(SCHOOL, child());
  await stage.pass(1);
  const valley = node.getComponentInChildren(Valley)!;
  tap(valley._slots[1].node.find('btnChoose')!);
  await settle();
  // Changes the offer on the server while the client still shows the old one, so the city about to
  // be confirmed is no longer among the offered.
  city.offer = [5, 6, 3];
  tap(view(ViewModule.CHILD_CITY_INFO_VIEW)!.node.find('bg/btnEnter')!);
  await stage.pass(2);
  expect(view(ViewModule.CHILD_CITY_INFO_VIEW)).toBeNull();
  expect(valley._slots.map((slot) => slot.city?.ident)).toEqual(city.offer);
});

// The last value serves twice: as the stage before the city and as the one expected after it.
test.each([
  ['an awakened child', 0, Section.NINE],
  ['a red child', SIGN.RED, Section.TWELVE],
])('%s that gives up its city is what it was before', async (_, signs, section) => {
  governor().life.signs = signs;
  const city = await goToCity(2, 0, section);
  (await choose(city, 'backHomeBtn'))();
  await stage.pass(1);
  // Compares both sides, because the client sets its own section before the server has answered.
  expect([governor().stage, child().section]).toEqual([section, section]);
  expect(view(SCHOOL)).not.toBeNull();
});

test('a skill whose answer the link has lost is there all the same', async () => {
  await goToCity(2, 1);
  const { node } = await openView(ViewModule.CHILD_CITY_DIG_VIEW);
  // Adds the skill on the server without a dig, so the open view can learn of it only through the
  // reload.
  governor().city!.skills.push(SKILL);
  look();
  await stage.pass(1);
  expect(node.getComponentsInChildren(ChildCityDigSkillItem)).toHaveLength(1);
});

test.each([
  ['btn0', Way.DIT_FREE],
  ['btn1', Way.DIT_FORCE],
  ['btn2', Way.DIT_GOLD],
])('"%s" digs in its own way, and only for this child', async (button, status) => {
  await goToCity(2, 1);
  const affairInfo = [{ valueType: Value.SECURITY, value: 900 }];
  stage.server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO, {
    ...{ pos: POS, affairInfo },
  });
  const { node } = await openView(ViewModule.CHILD_CITY_DIG_VIEW);
  stage.toasts.length = 0;
  // Reports a find for position 4 while the view belongs to position 3, so no toast may appear.
  stage.server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD, {
    ...{ pos: POS + 1, ident: 1 },
  });
  expect(stage.toasts).toEqual([]);
  tap(node.find(button)!);
  await settle();
  question()!.onConfirm();
  expect(stage.server.requests.at(-1)).toEqual([
    Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH,
    { pos: POS, status },
  ]);
});
