/*
 * Plays the assistant's views the way a player would: nodes are tapped, the clock is moved by
 * hand, and a server double records requests and gives the answers a test hands it. One stage,
 * role and server serve all tests, so a test starts from what the hooks reset plus whatever it
 * sets on the role itself. The first half follows a run of chores from the board to the list of
 * results, the second half the setting panels, and the last test a number stepper on its own.
 * Expectations look at both sides, at what the player reads and at what was sent.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { ASSISTANT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, instantiate, Label, type Node, screen, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { DataBuffer } from '@/network/DataBuffer';
import { PROTOCOL_STRUCTS, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import addItem from '../../../assets/prefabs/modules/assistant/assistant_add_item';
import { AssistantAddItem } from './AssistantAddItem';
import { AssistantItem } from './AssistantItem';

const { CITY_FIGHT, FARM, FREEDRAFT, HUNT, INVEST, JAR, LEVY, PATROL, PIRATE } = ASSISTANT_TYPE;
const { SMELTING, SPIN, TAVERN_TALK, TOWER } = ASSISTANT_TYPE;
const { DONE, NOT_OPEN } = CHORE_REFUSAL;
const { GOLD, EQUIPMENT } = REWARD_GOODS_TYPE;
/** Seconds from one chore to the next. */
const STEP = 0.4;

/**
 * Opened once for the whole file; values written to the role outlive a test unless a hook or the
 * test itself puts them back.
 */
const { role, server } = await openTestStage();

beforeEach(() => {
  // The tests that depend on level count from this 150: a chore for level 150 is shown, one for
  // 151 is not.
  vi.spyOn(role, 'level', 'get').mockReturnValue(150);
  for (const setting of role.assistant.settingInfoMap.values()) {
    setting.setData(null);
  }
  // Emptied in place, so that the server goes on writing to the same array that sent() reads.
  server.requests.length = 0;
});
// Takes back the spies on level, tables and connection; the level is mocked anew before the next
// test.
afterEach(() => {
  vi.restoreAllMocks();
});

/** The values of all requests of a kind. */
const sent = (type: string) =>
  server.requests.flatMap(([id, values]) =>
    PROTOCOL_STRUCTS.get(id)?.type === type ? [values] : [],
  );
/**
 * Idents in the order of sending, which is what shows that chores run one after another.
 */
const finished = () =>
  sent('C_2_S_ASSISTANT_FINISH').map((request) => (request as { ident: number }).ident);
/**
 * Gives undefined when the path or its label is missing, so a renamed node shows up as a failed
 * comparison and not as a crash.
 */
const textOf = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
const dataOf = (ident: number) => role.assistant.getSettingInfoById(ident)!;

/** A chore has been finished, and has brought this. */
function answer(
  ident: number,
  errCode = 0,
  ...rewards: [type: number, value: number, num: number][]
) {
  // The rewards travel in a buffer beside the plain fields: first their number as a short, then
  // three ints for each in the order type, value, num. Two rewards thus make one short and six
  // ints.
  const pp = new DataBuffer();
  pp.writeShort(rewards.length);
  for (const value of rewards.flat()) {
    pp.writeInt(value);
  }
  server.answer(Protocol.S_2_C_ASSISTANT_FINISH, { ident, errCode }, pp);
}

// The office

test('the board fills itself by and by, then asks what is left to do', async () => {
  const rows = Object.values(StaticData.instance.types.getAssistantTypes());
  vi.spyOn(StaticData.instance.types, 'getAssistantTypes').mockReturnValue(
    Object.fromEntries(
      [LEVY, FARM, FREEDRAFT, PATROL, HUNT, JAR, TOWER, SPIN, INVEST].map((ident, index) => {
        const row = rows.find((one) => one.ident === ident)!;
        // INVEST lies one level above the role and drops out, which leaves eight chores. The
        // indexes run against the order of the list: LEVY gets 9 - 0 = 9 and SPIN 9 - 7 = 2, the
        // lowest one left, so SPIN has to come first on the board.
        return [ident, { ...row, level: ident === INVEST ? 151 : 150, showIndex: 9 - index }];
      }),
    ),
  );
  const { node } = await openView(ViewModule.ASSISTANT_VIEW);
  const names = () =>
    node.getComponentsInChildren(AssistantItem).map((item) => textOf(item.node, 'lbTitle'));
  const asked = () => sent('C_2_S_ASSISTANT_EXECUTABLE_INFO').length;
  const counts = [[names().length, asked()]];
  for (const seconds of [0.06, 0.06]) {
    clock.run(seconds);
    counts.push([names().length, asked()]);
  }
  // Six tallies are there at once and one more follows in each short run. The second question goes
  // out only with the eighth and last of them.
  expect(counts).toEqual([
    [6, 1],
    [7, 1],
    [8, 2],
  ]);
  expect(names()[0]).toBe(StaticData.instance.types.getAssistantInfoById(SPIN)?.name);
});

test('only what is done is marked as done; what the game lacks cannot be chosen', async () => {
  const { node } = await openView(ViewModule.ASSISTANT_VIEW);
  clock.run(3);
  const request = sent('C_2_S_ASSISTANT_EXECUTABLE_INFO').at(-1) as { ids: number[] };
  const codes: Record<number, number> = { [PATROL]: DONE, [HUNT]: NOT_OPEN };
  // The same answer is repeated until the assistant has all it waits for, so the test needn't know
  // how many requests are open. Codes follow the order of the requested ids, with 0 for a chore
  // that has no entry above.
  while (!role.assistant.checkIsLoadFinish()) {
    const errCodes = request.ids.map((ident) => codes[ident] ?? 0);
    server.answer(Protocol.S_2_C_ASSISTANT_EXECUTABLE_INFO, { err: 0, errCodes });
  }
  const marks = (ident: number) => {
    const name = StaticData.instance.types.getAssistantInfoById(ident)?.name;
    const item = node
      .getComponentsInChildren(AssistantItem)
      .find((one) => textOf(one.node, 'lbTitle') === name)!;
    return ['nodeFinish', 'toggle', 'btnSetting'].map((path) => item.node.find(path)?.active);
  };
  // In the order finish mark, toggle, settings button: a done chore keeps its toggle but loses its
  // settings, one that is not open has none of the three, and a chore still to do lacks only the
  // mark.
  expect([PATROL, HUNT, JAR].map(marks)).toEqual([
    [true, true, false],
    [false, false, false],
    [false, true, true],
  ]);
});

/** The office, with these chores to do. */
async function openOffice(...chores: number[]) {
  // Switched on before the view opens; the three seconds after that let the board fill.
  for (const ident of chores) {
    dataOf(ident).isOpen = true;
  }
  const view = await openView(ViewModule.ASSISTANT_VIEW);
  clock.run(3);
  const button = view.node.find('btnAuto')!;
  const words = () => textOf(view.node, 'secretary/bubble/label');
  return { button, words };
}

test('she takes note of a chore as soon as it is chosen', async () => {
  const { button, words } = await openOffice();
  // Whatever is switched on after the reset is switched off here, so that the button finds nothing
  // to do.
  role.assistant.settingInfoMap.forEach((data) => {
    data.isOpen = false;
  });
  tap(button);
  expect(words()).toBe(getText('assistant.say.idle'));
  const [item] = button.parent!.getComponentsInChildren(AssistantItem);
  tap(item.node.find('toggle')!);
  expect(words()).toMatch(/1件/);
});

test('each chore waits for the answer to the one before it; refusals are told and hold up nobody', async () => {
  const { button, words } = await openOffice(FARM, FREEDRAFT, PATROL, INVEST);
  tap(button);
  clock.run(5);
  // The app has been away for a minute.
  clock.tick(60);
  // Five seconds are less than the ten of ANSWER_TIMEOUT, and FinishRun counts by clock.awake, so
  // the minute away must not end the run as silent. It still waits for FARM.
  expect(finished()).toEqual([FARM]);
  // Gold carries its amount in value and equipment in num, hence the 29 and 3 expected below; the
  // gold of amount 0 must get no icon.
  answer(FARM, 0, [GOLD, 29, 0], [EQUIPMENT, 101, 3], [GOLD, 0, 0]);
  // 0.4 seconds exceed the PAUSE of 0.35, so the next request is out before the next answer is
  // given.
  clock.run(STEP);
  answer(FREEDRAFT, CHORE_REFUSAL.FULL);
  clock.run(STEP);
  // INVEST was switched on as well, yet is not among the requests.
  expect(finished()).toEqual([FARM, FREEDRAFT, PATROL]);
  answer(PATROL, 101);
  clock.run(STEP);
  expect(words()).toBe(getText('assistant.end.done'));

  clock.run(1.3);
  // The view of results opens asynchronously, so moving the clock alone is not enough to find it.
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.ASSISTANT_FINISH_VIEW)!;
  clock.run(0.3);
  const entries = node.find('scrollItems/view/content')!.children;
  clock.run(0.1);
  // Three chores were answered but two entries are expected: PATROL came back with code 101 and
  // without rewards.
  expect(entries.map((entry) => textOf(entry, 'lbError'))).toEqual(['', getText('hint.error3')]);
  const icons = entries[0].find('scrollview/view/content')!.children;
  expect(icons.map((icon) => textOf(icon, 'lbNum'))).toEqual(['29', '3']);
  // Counted before the tap, because opening the office has already asked.
  const asked = sent('C_2_S_ASSISTANT_EXECUTABLE_INFO').length;
  tap(node.find('btnOk')!);
  expect(sent('C_2_S_ASSISTANT_EXECUTABLE_INFO')).toHaveLength(asked + 1);
});

// Each row has a title, the expected RunEnd and the event that causes it; the end also picks the
// secretary's words. Ten seconds are just the ANSWER_TIMEOUT.
test.each([
  ['a word of the player', 'stopped', (button: Node) => tap(button)],
  [
    'a cut link',
    'lost',
    () => vi.spyOn(Connection.get(), 'connected', 'get').mockReturnValue(false),
  ],
  ['a server that says nothing', 'silent', () => clock.run(10)],
])('%s ends the run, and nothing follows', async (_, end, happen) => {
  const { button, words } = await openOffice(FARM, FREEDRAFT);
  tap(button);
  happen(button);
  // A tap ends the run at once, but a cut link is noticed only in the next update.
  clock.run(0.1);
  expect(words()).toBe(getText(`assistant.end.${end}`));
  // A chore that was on its way still counts.
  answer(FARM, 0, [GOLD, 1, 0]);
  // Longer than both the pause and the timeout, so FREEDRAFT would have been sent by now if the
  // run were still alive.
  clock.run(12);
  expect([finished(), role.assistant.finishDataArr?.length]).toEqual([[FARM], 1]);
});

// Settings

const CHOICES = [
  [ViewModule.ASSISTANT_SET_CITY_FIGHT, CITY_FIGHT, [0, 1, 2, 3, 4]],
  [ViewModule.ASSISTANT_SET_HUNT, HUNT, [1, 2, 3]],
  [ViewModule.ASSISTANT_SET_JAR, JAR, [0, 1, 2]],
  [ViewModule.ASSISTANT_SET_LEVY, LEVY, [1, 2]],
  [ViewModule.ASSISTANT_SET_PIRATE, PIRATE, [1, 2, 3]],
] as const;

test.each(CHOICES)('%s keeps one choice', async (view, ident, states) => {
  // With less, some ways of hunting would be hidden and could not be tapped.
  role.vipLevel = 3;
  const data = dataOf(ident);
  const open = async () => (await openView(view, data, '')).node;
  // Closing without saving sends nothing, but the opened panel has already put the first state
  // into the empty setting.
  tap((await open()).find('panel/btnClose')!);
  expect([data.s0, sent('C_2_S_ASSISTANT_SETTING')]).toEqual([states[0], []]);
  for (const [index, state] of states.entries()) {
    const node = await open();
    // Toggles count from 1 whatever the states are: toggle1 means 0 for CITY_FIGHT and 1 for LEVY.
    // Saving with none selected must give the first state again.
    const toggle = node.find(`panel/layout/toggle${index + 1}`)!;
    // The first one is chosen already: a tap leaves none.
    tap(toggle);
    tap(node.find('panel/btnSave')!);
    expect(data.s0).toBe(state);
  }
  expect(sent('C_2_S_ASSISTANT_SETTING')).toHaveLength(states.length);
});

test.each([
  [0, 1],
  [1, 2],
  [3, 3],
])('with VIP %i the assistant can hunt in %i ways', async (vip, count) => {
  role.vipLevel = vip;
  const { node } = await openView(ViewModule.ASSISTANT_SET_HUNT, dataOf(HUNT), '');
  // Ways out of reach stay in the tree as inactive nodes, so only the active ones count.
  const ways = node.find('panel/layout')!.children.filter(({ active }) => active);
  expect(ways).toHaveLength(count);
});

test('jars are offered to those who may have them', async () => {
  const usable = (node: Node) =>
    node.getComponentsInChildren(Toggle).map((toggle) => toggle.interactable);
  role.purpleGeneralStatus = 1;
  const jar = await openView(ViewModule.ASSISTANT_SET_JAR, dataOf(JAR), '');
  expect(usable(jar.node)).toEqual([true, true, false]);
  // No hook resets this field, and later tests share the role.
  role.purpleGeneralStatus = 0;
});

test('boosts of smelting are switched over only when they change; those of the workshop always go along', async () => {
  // Opens the panel and hands back a function that taps the given paths, then saves, and returns
  // the stored s0; hence the two pairs of brackets where nothing else is tapped.
  const save = async (view: ViewModule.ASSISTANT_SET_SMELT | ViewModule.ASSISTANT_SET_SPIN) => {
    const ident = view === ViewModule.ASSISTANT_SET_SMELT ? SMELTING : SPIN;
    const { node } = await openView(view, dataOf(ident), '');
    return (...taps: string[]) => {
      for (const path of [...taps, 'btnSave']) {
        tap(node.find(`panel/${path}`)!);
      }
      return dataOf(ident).s0;
    };
  };
  server.answer(Protocol.S_2_C_LOAD_SMELT_INFO, { selCrit: 1, selGold: 0 });
  expect((await save(ViewModule.ASSISTANT_SET_SMELT))()).toBe(0);
  // Saved untouched, the panel agrees with what the server said, and no switch is sent.
  expect(sent('C_2_S_SMELT_SELECT_CRIT')).toEqual([]);
  const smelt = await save(ViewModule.ASSISTANT_SET_SMELT);
  expect(smelt('layout/toggleThreeGold', 'layout/toggleAutoSell')).toBe(1);
  expect([sent('C_2_S_SMELT_SELECT_CRIT').length, sent('C_2_S_SMELT_SELECT_GOLD')]).toEqual([
    1,
    [],
  ]);

  dataOf(SPIN).s0 = false;
  expect((await save(ViewModule.ASSISTANT_SET_SPIN))()).toBe(true);
  const spin = await save(ViewModule.ASSISTANT_SET_SPIN);
  spin('layout/toggleOneGold', 'layout/toggleThreeGold');
  // One request for each save, even the one without a tap. After two taps in the same panel the
  // later one holds, which gives type 3.
  expect(sent('C_2_S_WORKSHOP_SELECT_CRIT')).toEqual([{ type: 0 }, { type: 3 }]);
});

test('drop-downs begin with what holds, and keep what is chosen', async () => {
  const tower = dataOf(TOWER);
  // A stored value that the list is expected to replace with 0 on opening, before anything is
  // saved.
  tower.s0 = 5;
  const choose = (node: Node, list: string, index: number) => {
    tap(node.find(`panel/${list}/listBtn/btn`)!);
    // The entries are looked up only after a frame has passed since the list was opened.
    clock.tick();
    tap(node.find(`panel/${list}/listBtn/itemLayout`)!.children[index]);
  };
  const towerNode = (await openView(ViewModule.ASSISTANT_SET_TOWER, tower, '')).node;
  expect([tower.s0, textOf(towerNode, 'panel/nodeType/listBtn/lbName')]).toEqual([
    0,
    getText('assistant.tower.hint1'),
  ]);
  choose(towerNode, 'nodeType', 2);
  tap(towerNode.find('panel/btnSave')!);
  expect(tower.s0).toBe(2);

  // Gold develops a city only for great lords.
  role.vipLevel = 0;
  const invest = dataOf(INVEST);
  const { node } = await openView(ViewModule.ASSISTANT_SET_INVEST, invest, '');
  choose(node, 'nodeItem', 1);
  choose(node, 'nodeType', 1);
  tap(node.find('panel/btnSave')!);
  // The second entry was tapped in both lists, but at VIP 0 only one of the two choices is kept.
  expect([invest.s0, invest.s1]).toEqual([1, 0]);
});

test('all gods of the tavern go with each of them; the settings are those of the tavern', async () => {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  // Start without any chosen guest, whatever earlier tests left on the shared role.
  role.gameConfigData = {};
  role.tavern.autoNpcList = [];
  const { node } = await openView(ViewModule.ASSISTANT_SET_TAVERN_TALK, dataOf(TAVERN_TALK), '');
  const all = node.find('panel/toggle2')!;
  const gods = node.find('panel/layout')!.children;
  const isOn = (toggle: Node) => toggle.getComponent(Toggle)?.isChecked;
  // The common toggle is checked before every tap, so it must come on with the last god and not
  // sooner.
  for (const god of gods) {
    expect(isOn(all)).toBe(false);
    tap(god);
  }
  expect(isOn(all)).toBe(true);
  tap(gods[0]);
  expect([isOn(all), gods.filter(isOn).length]).toEqual([false, gods.length - 1]);
  // One god is missing at this point: the first tap chooses them all, the second clears them all.
  tap(all);
  tap(all);
  expect(gods.filter(isOn)).toEqual([]);
  tap(gods[1]);
  tap(node.find('panel/btnSave')!);
  expect([role.tavern.autoNpcList.length, role.tavern.isBackNpc]).toEqual([1, false]);
  // These choices are kept on the tavern and go out with the game configuration, so no assistant
  // setting may be sent.
  expect([sent('C_2_S_GAME_CONFIG').length, sent('C_2_S_ASSISTANT_SETTING')]).toEqual([1, []]);
});

test('she looks anew what is left of the chores once she is told how to do one', async () => {
  await openOffice();
  role.gameConfigData = {};
  const { node } = await openView(ViewModule.ASSISTANT_SET_TAVERN_TALK, dataOf(TAVERN_TALK), '');
  // Forgets what opening the two views has asked, so that the list below holds just what saving
  // sends, in its order.
  server.requests.length = 0;
  tap(node.find('panel/btnSave')!);
  expect(server.requests.map(([id]) => id)).toEqual([
    Protocol.C_2_S_GAME_CONFIG,
    Protocol.C_2_S_ASSISTANT_EXECUTABLE_INFO,
  ]);
});

test.each([
  ['one special guest', ['toggleActivityGod']],
  ['the special generals', ['toggleSpeGeneral']],
  ['nobody', []],
])('the talks with %s are still chosen at the next look', async (_, names) => {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  // Both fields are changed by saving, so each row has to start from an empty choice.
  Object.assign(role.tavern, { autoNpcList: [], isBackNpc: false });
  const open = async () =>
    (await openView(ViewModule.ASSISTANT_SET_TAVERN_TALK, dataOf(TAVERN_TALK), '')).node;
  const node = await open();
  for (const name of [...names.map((one) => `layout/${one}`), 'btnSave']) {
    tap(node.find(`panel/${name}`)!);
  }
  // Opened a second time, the panel can know the choice only from what saving left behind.
  const guests = (await open()).find('panel/layout')!.children;
  const chosen = guests.filter((guest) => guest.getComponent(Toggle)?.isChecked);
  expect(chosen.map(({ name }) => name)).toEqual(names);
});

test('a number steps once at a tap, and runs while its button is held', () => {
  const node = instantiate(addItem);
  const values: number[] = [];
  const stepper = node.getComponent(AssistantAddItem)!;
  // The steps of 3 miss both ends on purpose: 9 + 3 would be 12 and stops at 10; going down, 10,
  // 7, 4, 1 ends at 0 instead of -2.
  stepper.initData({ perVal: 3, curVal: 9, maxVal: 10, callFunc: (value) => values.push(value) });
  node.setPosition(640, 360);
  screen.root.addChild(node);
  tap(node.find('btnAdd')!);
  // Presses without letting go; the returned function lifts the finger. After 0.99 seconds nothing
  // has been added yet, and the short rest is enough to run down to 0.
  const lift = drag(middleOf(node.find('btnSub')!));
  clock.run(0.99);
  expect(values).toEqual([10]);
  clock.run(0.12);
  lift();
  expect(values).toEqual([10, 7, 4, 1, 0]);
  expect(textOf(node, 'lbTimes')).toBe('0');
  // The node was hung on the shared root by hand, so no view removes it.
  node.destroy();
});
