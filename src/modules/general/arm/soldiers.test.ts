/*
 * Plays the server against the views that deal with a general's soldiers: a test hands in answers,
 * taps nodes, and then compares the requests sent, the toasts and the general's data. One stage
 * serves the whole run, so what a test writes into the role can outlive it, and most tests begin
 * with `lead`, which gives the general a known pair of soldiers. Tests that use `page` must call
 * `openTab` after `lead`. Waiting is done by moving `clock` by hand, and `settle` lets pending
 * promises finish.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { GeneralUpdateEnum } from '@/core/enum/GeneralEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, ToggleGroup } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { eliteForceSoldier } from '@/network/protocol/ProtocolCommand';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { CommandSkillData } from '@/static_data/CommandSkillData';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { DialogUtil } from '@/utils/DialogUtil';
import { MessageBox } from '@/utils/MessageBox';
import { GeneralArmyIntensifyItem } from './GeneralArmyIntensifyItem';
import { GeneralSkinItem } from './GeneralSkinItem';
import { SoldierSkinBoxItemView } from './SoldierSkinBoxItemView';

/** 姜维. */
const ID = 509;

/**
 * Opened once while the module loads, so `role`, `server` and `toasts` are the same objects in
 * each test.
 */
const { role, server, toasts } = await openTestStage();
/**
 * Holds nothing until `openTab` has run; views opened with `openView` are reached through their
 * own `node` instead.
 */
let page: Node;

beforeEach(() => {
  // Nobody waits for an answer any more, nor reads that it has not come.
  clock.run(6, 1);
  // Emptied after the clock has run, because a wait that ends can itself leave a toast. The array
  // is cut in place, since the stage goes on writing to this same one.
  toasts.length = 0;
});

/** Gives the general these two kinds of soldiers, the second in use. */
function lead(soldier_id_1: number, soldier_id_2: number, more: Partial<GeneralInfo> = {}) {
  // The second kind is also the one that fights, so a change of fighter to the first kind is
  // visible in the data.
  const soldiers = { soldier_id_1, soldier_id_2, battle_soldier_id: soldier_id_2 };
  // `more` is merged last and therefore wins: `{ level: 19 }` replaces the 50 given here.
  const general = Object.assign(new GeneralInfo(), { id: ID, level: 50 }, soldiers, more);
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  // Forgets requests made up to now, so that a test counts the ones it causes itself.
  server.requests.length = 0;
  return role.general.getGeneralById(ID)!;
}

/**
 * Opens the generals' window and looks up the soldier page. The clock and `settle` come before the
 * lookup, so that the page has had time to be built, and requests made by the opening are dropped
 * at the end.
 */
async function openTab(): Promise<void> {
  const type = MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  clock.run(1, 0.05);
  await settle();
  page = window.node.find(`container/${type}/nodeSoldierInfo/general_soldier_info`)!;
  server.requests.length = 0;
}
/**
 * Gives undefined for a button that does not exist, so a check for `false` fails on a wrong path
 * instead of passing.
 */
const isSeen = (button: string) => page.find(`lowerNode/${button}`)?.active;
/**
 * The order is first kind, second kind, fighter; the expected triples below rely on it.
 */
const led = (general: GeneralData) => [
  general.soldier_id_1,
  general.soldier_id_2,
  general.battle_soldier_id,
];

test.each([
  { level: 19, asks: 0 },
  { level: 20, asks: 1 },
])('at level $level the first transfer is asked for $asks times', async ({ level, asks }) => {
  // Level 20 is the first that suffices: at 19 the tap sends nothing and `ageNode` is shown, at 20
  // one request goes out and it is hidden.
  lead(1, 3, { level });
  await openTab();
  tap(page.find('lowerNode/transferBtn')!);
  expect(server.sent(Protocol.C_2_S_TRANSFER_SOLDIER)).toHaveLength(asks);
  expect(isSeen('transferBtn/ageNode')).toBe(asks === 0);
  // For the row of level 19 this is the rise to 20 while the page is open, which has to swap the
  // age hint for the red point without reopening.
  const growth = { general_id: ID, type: GeneralUpdateEnum.LEVEL, value: 20 };
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values: [growth] });
  expect([isSeen('transferBtn/ageNode'), isSeen('transferBtn/redpoint')]).toEqual([false, true]);
});

// Each of the first three rows falls short by exactly one: 9 of 10 rebirths, 999 of 1000 silver,
// floor 39 of 40. The last row meets all three limits and has no `says`, so a request is expected.
test.each([
  { reborn: 9, money: 1000, tower: 40, says: '武将转生次数不足' },
  { reborn: 10, money: 999, tower: 40, says: '银两不足' },
  { reborn: 10, money: 1000, tower: 39, says: '尚未达成：通关试炼塔第40层' },
  { reborn: 10, money: 1000, tower: 40 },
])('what the third transfer lacks is told after the question: $says', async (row) => {
  lead(102, 202, { reincarnation_times: row.reborn });
  Object.assign(role, { money: row.money, towerTierCount: row.tower });
  // Answers the next question with yes at once. Only one call is replaced; a later one would reach
  // the real `MessageBox.Show` again.
  vi.spyOn(MessageBox, 'Show').mockImplementationOnce((_text, _title, confirm) => confirm?.());
  await openTab();
  tap(page.find('lowerNode/transferBtn')!);
  expect(toasts).toEqual(row.says ? [row.says] : []);
  expect(server.sent(Protocol.C_2_S_TRANSFER_SOLDIER)).toHaveLength(row.says ? 0 : 1);
});

test('after a transfer to the top the first kind fights, without a word, and can be reinforced', async () => {
  const general = lead(103, 203, { rebuild_soldier_id_1: 303, rebuild_soldier_id_2: 403 });
  await openTab();
  // Both answers carry the new soldiers and `failed_type`, so the outcome can depend on `ret`
  // alone.
  const change = (ret: number) =>
    server.answer(Protocol.S_2_C_TRANSFER_SOLDIER_RES, {
      ret,
      failed_type: 2,
      general_id: ID,
      soldier_id_1: 104,
      soldier_id_2: 204,
    });
  change(1);
  // `ret` 1 is a refusal: the offered 104 and 204 are not taken over. `splice(0)` reads the toasts
  // and empties them, so the later checks see only what comes after.
  expect([led(general), toasts.splice(0)]).toEqual([[103, 203, 203], ['将魂不足，无法转职']]);
  change(0);
  expect([isSeen('intensifyBtn'), isSeen('transferBtn')]).toEqual([true, false]);
  // 203 fought before, yet the request names 104, the new first kind; it is sent without a tap.
  expect(server.sent(Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER)).toEqual([
    { general_id: ID, soldier_id: 104 },
  ]);
  // This answers the request sent automatically, so it changes the fighter and stays silent. The
  // same message a second time answers nothing that is still awaited, and then the toast appears.
  const update = { general_id: ID, type: GeneralUpdateEnum.BATTLE_SOLDIER, value: 104 };
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values: [update] });
  expect([led(general), general.rebuild_soldier_id_1, toasts]).toEqual([[104, 204, 104], 0, []]);
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values: [update] });
  expect(toasts).toEqual(['出战兵种已更换']);
});

test('a transfer counts also when the window was closed before the answer', async () => {
  const general = lead(101, 201);
  await openTab();
  tap(page.find('lowerNode/transferBtn')!);
  // Closes the window between request and answer: the general's data and the follow-up request for
  // the fighter must not depend on an open view.
  UIManager.instance.hideAll();
  const risen = { ret: 0, general_id: ID, soldier_id_1: 102, soldier_id_2: 202 };
  server.answer(Protocol.S_2_C_TRANSFER_SOLDIER_RES, risen);
  expect([general.soldier_id_1, general.soldier_id_2]).toEqual([102, 202]);
  expect(server.sent(Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER)).toHaveLength(1);
});

test('who fights can be chosen anew after it has changed on another tab', async () => {
  lead(102, 202);
  await openTab();
  // Hiding the page stands for a visit to another tab. The fighter goes from 202 to 102 meanwhile;
  // if the second toggle still counted as chosen when the page returns, tapping it would send
  // nothing.
  page.active = false;
  const update = { general_id: ID, type: GeneralUpdateEnum.BATTLE_SOLDIER, value: 102 };
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values: [update] });
  page.active = true;
  tap(page.find('selecteNode')!.children[1]);
  expect(server.sent(Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER)).toHaveLength(1);
});

test('soldiers whom the server does not let fight are taken back, unless it is only late', async () => {
  const general = lead(102, 202);
  await openTab();
  const toggles = page.find('selecteNode')!.getComponent(ToggleGroup)!.toggles;
  // Index of the checked toggle, or -1 if none is checked.
  const checked = () => toggles.findIndex(({ isChecked }) => isChecked);
  tap(toggles[0].node);
  // The choice shows at once, before the server has said anything.
  expect([led(general)[2], checked()]).toEqual([102, 0]);
  // Six steps without an answer end the wait, and both the data and the toggle fall back to 202.
  clock.run(6, 1);
  expect([led(general)[2], checked()]).toEqual([202, 1]);
  // The same confirmation after the wait has ended is still accepted, so the fighter becomes 102
  // once more.
  const late = { general_id: ID, type: GeneralUpdateEnum.BATTLE_SOLDIER, value: 102 };
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values: [late] });
  expect([led(general)[2], checked()]).toEqual([102, 0]);
});

test('a reset keeps the place of who fights, and shows a lock once the server has set it', async () => {
  const general = lead(102, 202);
  Object.assign(role, { vipLevel: 8 });
  const { node } = await openView(ViewModule.GENERAL_SOLDIER_RESET_VIEW, general);
  const isLocked = () => node.find('left/lockTc/toggle1/spLock')!.active;
  vi.spyOn(MessageBox, 'Show').mockImplementationOnce((_text, _title, confirm) => confirm?.());
  tap(node.find('left/lockTc/toggle1')!);
  // The question has been confirmed, but the lock stays hidden until the server's answer arrives;
  // `state` 0 in that answer is what shows it.
  expect(isLocked()).toBe(false);
  const lock = { general_id: ID, soldier_id: 102, state: 0 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, lock);
  expect(isLocked()).toBe(true);
  const taken = { general_id: ID, soldier_id_1: 102, soldier_id_2: 302 };
  // `op` 1 leaves the soldiers as they are, while `op` 0 takes the new ones. The fighter then goes
  // from 202 to 302, because the second place fights and not a fixed id.
  server.answer(Protocol.S_2_C_REBUILD_SOLDIER_RES, { ...taken, op: 1 });
  expect(led(general)).toEqual([102, 202, 202]);
  server.answer(Protocol.S_2_C_REBUILD_SOLDIER_RES, { ...taken, op: 0 });
  expect(led(general)).toEqual([102, 302, 302]);
});

test('outlines stand where soldiers are to be offered, until they come with their rates', async () => {
  const { node } = await openView(ViewModule.GENERAL_SOLDIER_RESET_VIEW, lead(102, 202));
  // The pair is outlines first, rates second; the two must swap when the offer arrives.
  const seen = () => ['hint', 'right/property'].map((path) => node.find(path)!.active);
  expect(seen()).toEqual([true, false]);
  const offer = { general_id: ID, soldier_id_1: 102, soldier_id_2: 302 };
  server.answer(Protocol.S_2_C_REBUILD_SOLDIER_IDS, offer);
  expect(seen()).toEqual([false, true]);
});

test('a skin takes the place of another one, also when somebody else is looked at by then', async () => {
  const general = lead(102, 202);
  const { node } = await openView(ViewModule.GENERAL_SKIN_LIST_VIEW, general);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { skins: [902, 909] });
  clock.run(1, 0.02);
  const items = () => node.getComponentsInChildren(GeneralSkinItem);
  // The owned skins alone list nothing. The items appear only after the answer about activated
  // skins, even though that one is empty.
  expect(items()).toHaveLength(0);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, { skins: [] });
  clock.run(1, 0.02);
  // Searches anew on each call, so it does not hold on to an item that the list may have replaced.
  const item = (id: number) => items().find(({ itemData }) => itemData?.ident === id)!.node;
  // Selects 909 before the answer about 902 comes, so the result must follow the `skin_id` of the
  // answer and not the selection.
  tap(item(909));
  const update = { general_id: ID, skin_id: 902, origin_skin_id: 0, b_action: 1 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, update);
  expect([902, 909].map((id) => item(id).find('active')!.active)).toEqual([true, false]);
  // A worn skin stands in the general's data in place of the soldiers' own id: 202 becomes 902 for
  // the second kind and for the fighter. Taking it off brings 202 back.
  expect(led(general)).toEqual([102, 902, 902]);
  const off = { general_id: ID, skin_id: 202, origin_skin_id: 902, b_action: 0 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, off);
  expect(led(general)).toEqual([102, 202, 202]);
});

test('the skins are listed once, whatever the server tells first, and however often', async () => {
  const { node } = await openView(ViewModule.GENERAL_SKIN_LIST_VIEW, lead(102, 202));
  for (let time = 0; time < 2; time++) {
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, { skins: [902] });
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { skins: [902, 909] });
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, { skins: [902] });
  }
  clock.run(1, 0.02);
  // A list built twice would yield 902 twice here, so this comparison also catches doubled items.
  const worn = node
    .getComponentsInChildren(GeneralSkinItem)
    .filter((item) => item.node.find('active')!.active);
  expect(worn.map(({ itemData }) => itemData?.ident)).toEqual([902]);
});

test('a chest is not opened for soldiers who have its skin already', async () => {
  lead(102, 202);
  DialogUtil.showDialogWithCb(ViewModule.SOLDIER_SKIN_BOX_VIEW, null, 1, 902);
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!;
  tap(node.getComponentInChildren(SoldierSkinBoxItemView)!.node);
  // Sends the list of owned skins and reads the button right after it. The two calls below run
  // from left to right, so the second also shows that a new list replaces the former: without 902
  // the button works again.
  const canConfirm = (skins: number[]) => {
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { general_id: ID, skins });
    return node.find('bg/bottom_parent/layout/confirm')!.getComponent(Button)!.interactable;
  };
  expect([canConfirm([902, 909]), canConfirm([909])]).toEqual([false, true]);
});

test('reinforced soldiers keep their place in the list, and the next step is shown', async () => {
  const general = lead(104, 204);
  const { node } = await openView(ViewModule.GENERAL_INTENSIFY_VIEW, general);
  const tell = (reinforced_soldiers: string) =>
    server.answer(Protocol.S_2_C_REINFORCED_SOLDIER_INFO, { reinforced_soldiers });
  // Ids in the order shown, with "!" after the selected one.
  const names = () =>
    node
      .getComponentsInChildren(GeneralArmyIntensifyItem)
      .map((item) => `${item.itemId}${item.node.find('selected')!.active ? '!' : ''}`);
  // Each pair is the original soldier and what he has become. 204 is therefore listed as 206,
  // while 304 is not among this general's soldiers and adds no entry.
  tell('204,206|304,305');
  expect(names()).toEqual(['104!', '206']);
  const step = { general_id: ID, origin_soldier_id: 104, current_soldier_id: 105 };
  server.answer(Protocol.S_2_C_REINFORCED_SOLDIER, step);
  // The pair for 104 now comes first in the text, but the places follow the general: 105 stays
  // first and selected. His own data has 105 as well, whereas the second id remains 204 although
  // the list shows 206.
  tell('104,105|204,206');
  expect([names(), led(general)]).toEqual([
    ['105!', '206'],
    [105, 204, 204],
  ]);
  const seen = (path: string) => node.find(`root/${path}`)!.active;
  expect(seen('infoNode/nodeSoldier1/spOKTips')).toBe(true);
  expect(seen('infoNode/nodeSoldier2/spSelect')).toBe(true);
  clock.tick();
  // The second entry is 206, for which the finished mark takes the place of the button.
  tap(node.find('root/listNode/list/view/content')!.children[1]);
  expect([seen('spIntensifyOK'), seen('intensifyBtn')]).toEqual([true, false]);
});

test('whoever commands an elite force leads it in place of his soldiers', async () => {
  // `level` is replaced through its getter, so the role reports 240 whatever it holds.
  vi.spyOn(role, 'level', 'get').mockReturnValue(240);
  const general = lead(104, 204);
  // This general has force 1 at the start, so giving it to the other one must also take it from
  // him.
  const other = Object.assign(new GeneralInfo(), { id: 105, military_id: 1 });
  role.general.addGeneral(other);
  const rank = { general_id: 105, level: 3, attack_atk: 1.5 };
  // The levels by position are 2, 4 and 0, which are the three level labels expected further down.
  const skill_list = [0, 1, 2].map((pos) => ({ skill_id: 0, pos, level: [2, 4, 0][pos] }));
  const owned = [
    { soldier_id: 1, ...rank, skill_list },
    // Won a moment ago: nobody can lead it yet.
    { soldier_id: 7, train_state: -1, add_up_time: 60, skill_list },
  ].map((entry) => Object.assign(new eliteForceSoldier(), entry));
  const tell = (soldierList: eliteForceSoldier[]) =>
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, { soldierList });
  await openTab();

  tell([]);
  // The question is swallowed without an answer, so the test stays on the page.
  const asked = vi.spyOn(MessageBox, 'Show').mockImplementationOnce(() => {});
  tap(page.find('lowerNode/commandBtn')!);
  expect(asked.mock.lastCall?.[0]).toBe('暂无适合姜维统领的精锐部队，是否前往军府？');

  tell(owned);
  tap(page.find('lowerNode/commandBtn')!);
  await settle();
  const choice = UIManager.instance.getView(ViewModule.COMMAND_SOLIDER_SELECT_VIEW)!.node;
  // Two forces are owned, but only force 1 is offered; the one with `train_state` -1 is left out.
  expect(choice.find('container/forces')!.children).toHaveLength(1);
  tap(choice.find('container/confirm')!);
  const command = { soldier_id: 1, general_id: ID };
  expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL)).toEqual([command]);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, command);
  // One answer changes both generals: the new commander gets 801 as his fighter and the former one
  // drops to 0.
  expect([general, role.general.getGeneralById(105)!].map((one) => one.fighterId)).toEqual([
    801, 0,
  ]);
  const texts = page
    .find('commandNode')!
    .getComponentsInChildren(Label)
    .map(({ text }) => text);
  expect(texts.slice(0, 4)).toEqual(['白耳精兵', 'Lv. 2', 'Lv. 4', 'Lv. 0']);

  toasts.length = 0;
  // While he commands the force, a tap on a kind of soldiers brings the refusal and leaves the
  // three ids untouched.
  tap(page.find('selecteNode')!.children[0]);
  expect([toasts, led(general)]).toEqual([['正在统领精锐部队，无法更换出战兵种'], [104, 204, 204]]);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, { general_id: ID });
  expect([isSeen('commandBtn'), page.find('commandNode')!.active]).toEqual([true, false]);
  expect(role.command.soldiersMap.get(1)!.generalId).toBe(0);
});

// Level 0 already shows the first skill, and the next step is that same skill: 901 and 901. From
// level 1 on the skill moves with the level, so level 2 gives 902 with 903 to follow. Level 4 in
// slot 1 has nothing after it, hence no `next`.
test.each([
  { slot: 0, level: 0, skill: 901, next: 901 },
  { slot: 0, level: 2, skill: 902, next: 903 },
  { slot: 1, level: 2, skill: 908, next: 909 },
  { slot: 1, level: 4, skill: 910 },
])('the skill in slot $slot at level $level', ({ slot, level, skill, next }) => {
  const row = StaticData.instance.eliteForceJson.eliteForceMap.get(1)!;
  const shown = new CommandSkillData(row, slot, level);
  expect([shown.skillJson?.ident, shown.next?.skillJson?.ident]).toEqual([skill, next]);
});

test('another limit of soldiers can be typed in an emptied field, which does not stay empty', async () => {
  const soldiers = { general_id: ID, current_soldiers: 90, max_soldiers: 100 };
  const { node } = await openView(ViewModule.GENERAL_SOLDIRES_LOCK_VIEW, soldiers);
  const field = node.getComponentInChildren(EditBox)!;
  const type = (text: string) => {
    // Returns what the field holds once its handlers have run, which can differ from what was
    // typed.
    field.type(text);
    return field.text;
  };
  field.focus();
  // 850 exceeds the maximum of 100 and is cut to it, while an empty text is left alone as long as
  // the field has the focus. Leaving the field turns the empty text into 1.
  expect(['', '8', '85', '850', ''].map(type)).toEqual(['', '8', '85', '100', '']);
  field.blur();
  expect(field.text).toBe('1');
});
