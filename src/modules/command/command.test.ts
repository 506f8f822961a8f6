/*
 * Tests the pages for elite forces and dispatches from the outside: helpers tell the client what a
 * server would say and tap buttons, and the tests read labels, requests and toasts. One stage
 * serves all tests, and its records are emptied before each, so what is counted belongs to the
 * running test. The usual order is to open a page, tell forces or tasks, let everything settle and
 * then tap. The second half turns to tasks and generals and ends with `chooseHeroes`, which is
 * called as a plain function.
 */
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import {
  COUNTRY_TYPE,
  REWARD_GOODS_TYPE,
  DISPATCH_STATUS_TYPE as Status,
} from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  eliteForceSoldier,
  GeneralTaskData,
  Protocol_S2C_ExtraEliteForceSoldierList,
  SingleDispatchTask,
} from '@/network/protocol/ProtocolCommand';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { MATERIAL_COST_IDENT, MATERIAL_SPEED_IDENT } from '@/rules/eliteForces';
import { KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { chooseHeroes } from './dispatch/chooseHeroes';

const { UNLOCK, UPGRADE } = TRAIN_STATUS_TYPE;
const { WILL, ING } = Status;
const HOUR = 3600;

/**
 * Opened once; the tests share this role and this server, so what one of them changes can outlast
 * it unless it is set back.
 */
const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  furnish(role);
  // With this country force 1 is the player's own, 3 a neighbour's and 7 nobody's; the prices
  // expected below rest on it.
  role.countryId = COUNTRY_TYPE.SHU;
  // Emptied in place, because the stage goes on writing into the same array; the requests are
  // treated alike.
  toasts.length = 0;
  server.requests.length = 0;
  hold(9999, 9999);
});

/**
 * Sets the amounts and does not add to them: after `hold(0, 1)` there is exactly one card, though
 * 9999 were held before.
 */
const hold = (books: number, cards: number) =>
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [
    [MATERIAL_COST_IDENT, books],
    [MATERIAL_SPEED_IDENT, cards],
  ]);
/**
 * Gives undefined for a missing node or label, so a wrong path fails in the comparison instead of
 * throwing here.
 */
const textAt = (root: Node, path: string) => root.find(path)?.getComponent(Label)?.text;

/** Forces of the player by their ids, each at level 6. */
function tellForces(forces: Record<number, Partial<eliteForceSoldier>>): void {
  const skill_list = [0, 1, 2].map((pos) => ({ skill_id: 0, pos, level: 0 }));
  // A force's own fields are spread last and so override level 6 and the defaults. The ids need
  // `Number` because `Object.entries` turns keys into strings.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
    ...new Protocol_S2C_ExtraEliteForceSoldierList(),
    allUnclokPos: 2,
    canUnclokPos: 2,
    soldierList: Object.entries(forces).map(([id, force]) => ({
      ...new eliteForceSoldier(),
      ...{ soldier_id: Number(id), level: 6, skill_list },
      ...force,
    })),
  });
}

async function openPage(page: MOUDLE_TYPE): Promise<Node> {
  const { node } = await openView(ViewModule.COMMON_VIEW, page);
  return node.find(`container/${page}`)!;
}

/**
 * A force that is passed belongs to the player, even as an empty object, since only undefined is
 * falsy here. Without it the player is told of no forces at all, and the one that is tapped has
 * yet to be won.
 */
async function openForce(id: number, force?: Partial<eliteForceSoldier>): Promise<Node> {
  const page = await openPage(MOUDLE_TYPE.MOUDLE_ELITE_FORCE);
  tellForces(force ? { [id]: force } : {});
  await settle();
  const list = page.find('armyNode/sv')!.getComponent(ScrollView)!;
  if (!force) {
    list.scrollToBottom();
  }
  tap(page.find(`armyNode/sv/view/content/force${id}`)!);
  return page;
}

/**
 * Joins all texts of the question with commas, and throws if no question is open.
 */
const wordsOfQuestion = () =>
  question()!
    .node.getComponentsInChildren(RichText)
    .map(({ text }) => text)
    .join();
/**
 * Does nothing when no question is open, so a missing one shows only in what the test expects
 * afterwards.
 */
const confirm = async () => {
  await settle();
  question()?.onConfirm();
};

// With a force the button trains, without one it wins. For training `trainForce` writes a star
// before the number of books, and the three trained forces stand at level 6; for winning, the rows
// name the gold first and then the books.
test.each([
  { what: 'training of an own force', id: 1, force: {}, price: ['*35'] },
  { what: 'training of a neighbour', id: 3, force: {}, price: ['*70'] },
  { what: "training of nobody's force", id: 7, force: {}, price: ['*54'] },
  { what: "a neighbour's force", id: 3, price: ['1,200', '120'] },
  { what: "nobody's force", id: 7, price: ['600', '60'] },
])('$what costs $price', async ({ id, force, price }) => {
  const page = await openForce(id, force);
  tap(page.find('infoNode/upgradeBtn')!);
  await settle();
  for (const number of price) {
    expect(wordsOfQuestion()).toContain(number);
  }
});

test('a force that is looked at stays chosen while it trains, and is stronger when it has', async () => {
  const page = await openForce(2, {});
  // Force 2 has trained for all but 5 seconds of its 7 hours. Telling force 1 along with it shows
  // that the choice does not jump to another force when a new list comes.
  tellForces({ 1: {}, 2: { train_state: UPGRADE, add_up_time: 7 * HOUR - 5 } });
  await settle();
  const [left, button] = ['countDownNode/lb', 'upgradeBtn'].map((path) => `infoNode/${path}`);
  expect([textAt(page, 'infoNode/name'), textAt(page, left)]).toEqual(['无当飞军', '00:00:05']);
  expect(page.find(button)!.getComponent(KitButton)!.interactable).toBe(false);

  // Forgets the requests made so far, so that the one counted below comes from the end of the
  // training.
  server.requests.length = 0;
  // Both clocks are moved: the system's jumps over the last 5 seconds, and the engine's then runs
  // on so that the countdown can notice it.
  vi.setSystemTime(Date.now() + 5000);
  clock.run(1.1, 0.1);
  expect(page.find(button)!.getComponent(KitButton)!.interactable).toBe(true);
  expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST)).toHaveLength(1);
});

// A single rate is not taken over: when `leader_atk` comes without `attack_atk`, the board shows
// 1.90 and not the 1.25 that was sent.
test.each([
  { sent: { leader_atk: 1.25, attack_atk: 1.5 }, shown: '1.25' },
  { sent: { leader_atk: 1.25 }, shown: '1.90' },
])('a force with the rates $sent has $shown, and what the top level makes of it', async (row) => {
  const page = await openForce(1, row.sent);
  const rate = page.find('infoNode/topNode/leaderAtk/value')!.getComponent(RichText)!;
  // Of the top level's rate only the whole part is fixed, so other decimals there do not break the
  // test.
  expect(rate.text).toMatch(new RegExp(`^${row.shown}<color=#ee1111>/2\\.`));
});

test('a server that says nothing is asked how the forces are', async () => {
  const page = await openForce(1, {});
  tap(page.find('infoNode/upgradeBtn')!);
  await confirm();
  // Drops the training request itself. No answer follows it, so in the time run below the client
  // must stop waiting and ask for the forces exactly once.
  server.requests.length = 0;
  clock.run(6, 0.1);
  expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST)).toHaveLength(1);
});

// No tap precedes this answer, so the answer alone has to cause the loading.
test('what has become of a force that begins anew is asked for', () => {
  const answer = { soldier_id: 2, items: [{ id: MATERIAL_COST_IDENT, num: 5 }] };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET, answer);
  expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST)).toHaveLength(1);
});

// A card saves 8 hours, so 20 hours need 3. With 5 cards 3 are offered and nothing is left; with 1
// card 12 hours are left; with none all 20.
test.each([
  { cards: 5, offered: '3', left: '00:00:00' },
  { cards: 1, offered: '1', left: '12:00:00' },
  { cards: 0, offered: '0', left: '20:00:00' },
])('$cards cards for 20 hours: $offered are offered, and nobody can spend more', async (row) => {
  hold(0, row.cards);
  // Settling in takes 24 hours, of which 4 have passed.
  const wait = { level: 0, train_state: UNLOCK, add_up_time: 4 * HOUR };
  const page = await openForce(7, wait);
  tap(page.find('infoNode/countDownNode/speedBtn')!);
  await settle();
  const board = UIManager.instance.getView(ViewModule.COMMAND_LEVEL_SPEED_VIEW)!.node;
  const read = () => textAt(board, 'container/lbSp/lb');
  expect([read(), textAt(board, 'container/timeLb')]).toEqual([
    row.offered,
    expect.stringContaining(row.left),
  ]);
  // Adding stops at the smaller of cards needed and cards owned, and the first offer is already
  // there.
  tap(board.find('container/addBtn')!);
  expect(read()).toBe(row.offered);
  tap(board.find('container/maxBtn')!);
  // The maximum follows the time alone, so 3 appears even for a player without cards. It is the
  // confirmation that compares with the cards held and sends nothing when there are fewer than 3.
  expect(read()).toBe('3');
  server.requests.length = 0;
  tap(board.find('container/confirm')!);
  const asked = server.sent(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD);
  expect(asked).toEqual(row.cards >= 3 ? [{ soldier_id: 7, num: 3 }] : []);
});

test('who has sent cards hears that they have come, also from a server that first tells how the forces are', async () => {
  hold(0, 3);
  const page = await openForce(7, { level: 0, train_state: UNLOCK, add_up_time: 4 * HOUR });
  tap(page.find('infoNode/countDownNode/speedBtn')!);
  await settle();
  tap(
    UIManager.instance
      .getView(ViewModule.COMMAND_LEVEL_SPEED_VIEW)!
      .node.find('container/confirm')!,
  );
  // The list comes first and already shows the force at level 1. The same message also serves as
  // the refusal in `refusedByForces`, so it must not be taken for one here: the greeting has to be
  // the only toast.
  tellForces({ 7: { level: 1 } });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD, { soldier_id: 7 });
  expect(toasts).toEqual([getText('command.tip11')]);
});

// Both forces have waited their full 24 hours. Level 0 must become 1, and a level already sent as
// 1 must not be raised to 2.
test.each([0, 1])('a new force that settles in with level %i has level 1 afterwards', (level) => {
  tellForces({ 7: { level, train_state: UNLOCK, add_up_time: 24 * HOUR } });
  expect(role.command.soldiersMap.get(7)?.level).toBe(1);
});

// Dispatches

const place = (soldier_type: number, general_id = 0): GeneralTaskData => ({
  ...new GeneralTaskData(),
  ...{ soldier_type, general_id },
});
/**
 * Fills up to exactly four places: two given ones and four empty ones make six, of which the slice
 * keeps the first four.
 */
const task = (id: number, ident: number, state: Status, ...places: GeneralTaskData[]) => ({
  ...new SingleDispatchTask(),
  ...{ id, ident, name_id: id, state, cd_time: 2 ** 31 },
  generals: [...places, place(0), place(0), place(0), place(0)].slice(0, 4),
});
/**
 * Begin and end enclose the complete list, so a task that is not told again counts as gone.
 */
function tellTasks(...tasks: SingleDispatchTask[]): void {
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN, {});
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, { task: tasks });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END, {});
}

const [one, other] = [509, 105];

/** Opens the choice of generals for the first of two tasks, and chooses both that there are. */
async function chooseBoth() {
  // Both generals have the same soldiers, so either of them suits either place.
  const soldiers = { soldier_id_1: 104, soldier_id_2: 204 };
  const generals = [one, other].map((id) => Object.assign(new GeneralInfo(), { id }, soldiers));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const page = await openPage(MOUDLE_TYPE.MOUDLE_DISPATCH);
  // The first task has room for both generals; the second gives one of them somewhere else to go
  // later on.
  tellTasks(task(1, 2, WILL, place(1), place(1)), task(2, 1, WILL, place(1)));
  await settle();
  tap(
    page.find('content/taskNode/list/view/content')!.children[0].find('strip/preNode/commandBtn')!,
  );
  await settle();
  const view = UIManager.instance.getView(ViewModule.COMMAND_DISPATCH_HERO_VIEW)!;
  tap(view.node.find('container/leftNode/oneKeyBtn')!);
  expect(view.selectIds).toEqual([one, other]);
  return view;
}

test('generals who have left are greeted alike whether the new list or the answer comes first', async () => {
  await chooseBoth();
  // The list comes before the answer and already shows both generals on their way. The answer must
  // still bring the greeting, and exactly once.
  tellTasks(task(1, 2, ING, place(1, one), place(1, other)));
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, { id: 1, cd_time: 2 ** 31 });
  await settle();
  expect(UIManager.instance.getView(ViewModule.COMMAND_DISPATCH_HERO_VIEW)).toBeNull();
  expect(toasts).toEqual([getText('command.dispatch.12')]);
});

test('whoever leaves while he is being chosen is away, and a task that is gone closes its list', async () => {
  const view = await chooseBoth();

  // The first task stays open while one of the chosen generals leaves with the second. The choice
  // must drop him at once, and `oneKeyBtn` must not bring him back.
  tellTasks(task(1, 2, WILL, place(1), place(1)), task(2, 1, ING, place(1, one)));
  expect(view.selectIds).toEqual([other]);
  tap(view.node.find('container/leftNode/oneKeyBtn')!);
  expect([view.selectIds, toasts.at(-1)]).toEqual([[other], getText('command.dispatch.14')]);

  // Task 1 is not in this list any more, so the view that was choosing for it has to close with a
  // warning.
  tellTasks(task(3, 1, WILL, place(1)));
  await settle();
  expect(UIManager.instance.getView(ViewModule.COMMAND_DISPATCH_HERO_VIEW)).toBeNull();
  expect(toasts.at(-1)).toBe(getText('server.changed'));
});

// The wish may stand in either field. A 1 is not taken for a wish, so 1 and 75 give 75, and two
// zeros give 0.
test.each([
  { choices: [75, 0], wish: 75 },
  { choices: [0, 75], wish: 75 },
  { choices: [1, 75], wish: 75 },
  { choices: [0, 0], wish: 0 },
])('the list names the wish $wish by $choices', ({ choices, wish }) => {
  const [reward_choose1, reward_choose2] = choices;
  const list = { reward_choose1, reward_choose2, task: [] };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, list);
  expect(role.command.dispatchSkillReward).toBe(wish);
});

test('generals who are called back leave their horses waiting on the road', async () => {
  const page = await openPage(MOUDLE_TYPE.MOUDLE_DISPATCH);
  tellTasks(task(1, 2, ING, place(1, 509)));
  await settle();
  const riders = page.find('content/taskNode/list/view/content')!.children[0].find('strip/riders')!;
  // Counts anew at each call, because the number changes while the engine runs.
  const horses = () => riders.children.filter(({ active }) => active).length;
  expect(horses()).toBe(1);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH, { id: 1 });
  clock.run(3, 0.1);
  expect(horses()).toBe(2);
});

// A waiting task of ident 4 raises a question that the setting cannot switch off; once it is under
// way, that question falls away. The question about the price comes last and can be switched off:
// its number is 22 with two tasks waiting and 11 with one.
test.each([
  { best: WILL, isAsked: true, questions: 2, last: '22' },
  { best: WILL, isAsked: false, questions: 1, last: '四等' },
  { best: ING, isAsked: true, questions: 1, last: '11' },
])('other tasks: $questions questions, at last of $last', async (row) => {
  const { best, isAsked, questions, last } = row;
  // The stored result means that the player is not to be asked again, hence the negation.
  role.tipSetting.setResult(ConsumeTipEnum.DISPATCH_REFRESH_TIPS, !isAsked);
  const page = await openPage(MOUDLE_TYPE.MOUDLE_DISPATCH);
  tellTasks(task(1, 4, best), task(2, 1, WILL));
  await settle();
  tap(page.find('content/taskNode/refreshBtn')!);
  for (let left = questions; left > 0; left--) {
    // Nothing may be sent as long as a question is still to be confirmed.
    expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK)).toEqual([]);
    await settle();
    expect(wordsOfQuestion().includes(last)).toBe(left === 1);
    await confirm();
  }
  // The new list is asked for directly after the refresh, in this order.
  expect(server.requests.slice(-2).map(([id]) => id)).toEqual([
    Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK,
    Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
  ]);
  // The server has none, or does not give them.
  tellTasks(task(1, 4, best), task(2, 1, WILL));
  expect(toasts).toEqual([getText('activity.refused')]);
  // The role is shared with the other tests, so the setting goes back to asking.
  role.tipSetting.setResult(ConsumeTipEnum.DISPATCH_REFRESH_TIPS, false);
});

/** Kinds of soldiers by name. */
const HEROES = ['12', '13', '34', '11'].map((name) => ({
  name,
  arms: [Number(name[0]), Number(name[1])] as const,
}));
// Each of a general's two arms meets one need, so a single one can serve two: for 1 and 3 the
// general 13 goes alone, and a further 1 adds 12. The result therefore need not be as long as the
// needs. A need that nobody meets leaves an undefined entry: 34 meets one 4, and the second 4
// stays open.
test.each([
  { needs: [1], chosen: ['12'] },
  { needs: [1, 3], chosen: ['13'] },
  { needs: [1, 3, 1], chosen: ['13', '12'] },
  { needs: [5, 4, 3, 2], chosen: [undefined, '34', '12'] },
  { needs: [4, 4], chosen: ['34', undefined] },
])('for the arms $needs go $chosen', ({ needs, chosen }) => {
  expect(chooseHeroes(needs, HEROES).map((hero) => hero?.name)).toEqual(chosen);
});
