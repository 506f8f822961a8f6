/*
 * Drives the tab for intensifying equipment through its real view: buttons are pressed, server
 * answers are fed in by hand, and the requests, toasts and labels that result are checked. One
 * stage with its role, server and toasts serves the whole file, so the setup before each test
 * restores the resources, hands out the three items, opens the tab and puts the sword on the
 * anvil. It empties the recorded requests and toasts last, so that the counts in a test start at
 * zero. Time moves only as far as a test runs the clock.
 */
import { giveItem } from '@test/items';
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EQUIP_ACTION, EQUIPMENT_BIND_TYPE, LOCK_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { intensifyPrice, jadePrice } from '@/rules/smithy';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { EquipmentItem } from './com/EquipmentItem';
import { IntensifyItemList } from './com/IntensifyItemList';
import { priceOfStep } from './com/smithing';

const SWORD = 110;
const ARMOUR = 211;
const FLAG = 1116;
/** Ids of the player's items. */
const [SWORD_ID, ARMOUR_ID, FLAG_ID] = [1001, 1002, 1003];

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(250);
// The shop stands below the lord's level and the other buildings, so its 210 is the limit that a
// sword meets first.
vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation((id) =>
  id === BuildEnum.SHOP ? 210 : 250,
);
let box: Node;

beforeEach(async () => {
  // Several tests spend or overwrite these amounts, so they are set again each time.
  Object.assign(role, { money: 1_000_000, orangeJade: 500, cloth: 10_000 });
  giveItem(server, SWORD, { id: SWORD_ID, level: 50 });
  giveItem(server, ARMOUR, { id: ARMOUR_ID });
  giveItem(server, FLAG, { id: FLAG_ID, level: 5 });
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY);
  await settle();
  clock.run(0.2);
  box = window.node.find(`container/${MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY}/middle_box`)!;
  choose(SWORD_ID);
  // Opening the tab and choosing the sword may send or say something; dropping it here keeps it
  // out of the counts.
  server.requests.length = 0;
  toasts.length = 0;
});

/**
 * Looks the item up afresh at each call, so a level changed by an answer is seen at once.
 */
const itemOf = (id: number): EquipmentData => role.equipment.allEquipList.get(id)!;
const button = () => box.find('board/equipment/btn_intensify')!;
const textAt = (path: string) => box.find(`board/${path}`)?.getComponent(Label)?.text;
/** Puts a finger down on the button, and gives what lifts it. */
const hold = (): (() => void) => drag(middleOf(button()));
const steps = () => server.sent(Protocol.C_2_S_EQUIPMENT_ACTION);

/**
 * The list lies beside the box and not in it, hence the way over the parent.
 */
const choose = (id: number): void =>
  box.parent!.getComponentInChildren(IntensifyItemList)!.choose(itemOf(id));

/**
 * Plays the server's answer to a step: `ret` 0 grants it and `ep_level` is the level reached.
 * Tests also use it without any request, merely to bring an item to a level. The short run of the
 * clock lets the labels and a held button react.
 */
function answerStep(id: number, ep_level: number, ret = 0, action_id = EQUIP_ACTION.UPGRADE): void {
  server.answer(Protocol.S_2_C_EQUIPMENT_ACTION, { ret, ep_db_id: id, ep_level, action_id });
  clock.run(0.2);
}

// The rows sit on both sides of each threshold. From level 199 to 200 the price doubles, from 1245
// to 2507. Quality 7 costs 80 at lord level 199, 5% less at 200 (76) and 10% less at 300 (72),
// while quality 6 still pays the full 80 at 320.
test.each([
  { quality: 6, level: 10, lord: 320, price: 80 },
  { quality: 6, level: 199, lord: 320, price: 1245 },
  { quality: 6, level: 200, lord: 320, price: 2507 },
  { quality: 7, level: 10, lord: 199, price: 80 },
  { quality: 7, level: 10, lord: 200, price: 76 },
  { quality: 7, level: 10, lord: 300, price: 72 },
])('quality $quality from level $level costs a lord of level $lord $price', (step) => {
  const item = { quality: step.quality, increase: 10, kindFactor: 1, qualityFactor: 1 };
  expect(intensifyPrice(item, step.level, step.lord)).toBe(step.price);
  // Jade is due from level 200 on, as many pieces as the level to be reached: 201 for the step
  // from 200.
  expect(jadePrice(step.level)).toBe(step.level < 200 ? 0 : step.level + 1);
});

test('a held button goes on with each answer, and stops with the first refusal', () => {
  const release = hold();
  expect(steps()).toHaveLength(1);
  // A second without an answer must not send another step: the answers set the pace, not the
  // clock.
  clock.run(1);
  expect(steps()).toHaveLength(1);
  answerStep(SWORD_ID, 51);
  expect(steps()).toHaveLength(2);
  expect(textAt('equipment/level/now')).toBe('Lv51');
  // A `ret` of 1 refuses the step. The finger is still down, yet the count has to stay at two.
  answerStep(SWORD_ID, 51, 1);
  clock.run(1);
  expect(steps()).toHaveLength(2);
  release();
});

test('a tap is one blow, however soon the server answers', () => {
  const release = hold();
  // The finger lifts 0.2 seconds after the press, too soon to count as holding, so the granted
  // step must not call forth a second one.
  answerStep(SWORD_ID, 51);
  release();
  clock.run(1);
  expect(steps()).toHaveLength(1);
});

test('an answer belongs to its item, whatever lies on the anvil by then', () => {
  tap(button());
  // The choice changes while the sword's step is still unanswered. The answer must find the sword
  // by its id, leave the armour at level 1 and name the sword in its toast.
  choose(ARMOUR_ID);
  answerStep(SWORD_ID, 51);
  expect([itemOf(SWORD_ID).level, itemOf(ARMOUR_ID).level]).toEqual([51, 1]);
  expect(textAt('equipment/level/now')).toBe('Lv1');
  expect(toasts).toEqual([expect.stringContaining(itemOf(SWORD_ID).name)]);
});

// The second row is one piece short: the step from level 200 takes 201 jade and the player has
// 200.
test.each([
  { what: 'too little silver', state: { money: 1 }, level: 50, says: '银两不足' },
  { what: 'too little jade', state: { orangeJade: 200 }, level: 200, says: '橙玉不足' },
])('$what holds a step back', ({ state, level, says }) => {
  Object.assign(role, state);
  answerStep(SWORD_ID, level);
  // The answer that set the level may have raised a toast of its own, which would spoil the
  // comparison below.
  toasts.length = 0;
  tap(button());
  expect(steps()).toEqual([]);
  expect(toasts).toEqual([says]);
});

test('at the level of the shop the held button rests, and another leads to the shop', () => {
  // The stub keeps the town from opening. It is restored at the end because the role is shared
  // with the later tests.
  const lead = vi.spyOn(role.mainCity, 'showBuildLevelView').mockReturnValue();
  const release = hold();
  // With 210 the sword has caught up with the shop, so the held button may not ask for level 211.
  answerStep(SWORD_ID, 210);
  expect(steps()).toHaveLength(1);
  release();
  clock.run(0.5);
  tap(box.find('board/equipment/btn_shop')!);
  expect(lead).toHaveBeenCalledWith(BuildEnum.SHOP);
  lead.mockRestore();
});

test('a piece at the last level is called full, and no button promises more', () => {
  answerStep(SWORD_ID, StaticData.instance.levelLimit.maxLevel);
  expect(textAt('equipment/level/title')).toBe(getText('smithy.full'));
  const names = ['btn_shop', 'btn_intensify'];
  expect(names.map((name) => box.find(`board/equipment/${name}`)!.active)).toEqual([false, false]);
});

// The question comes before anything is sent. After the confirmed step the answer with 201 brings
// no further one, although the finger is still down.
test('a step that takes jade asks first, and then ends the run', async () => {
  answerStep(SWORD_ID, 200);
  const release = hold();
  await settle();
  expect(steps()).toEqual([]);
  question()!.onConfirm();
  expect(steps()).toHaveLength(1);
  answerStep(SWORD_ID, 201);
  expect(steps()).toHaveLength(1);
  release();
  clock.run(1);

  // With this setting the question is skipped and a held button runs on: one step was sent before,
  // one goes out at the press and one follows the answer, which makes three.
  role.tipSetting.setResult(ConsumeTipEnum.ORANGE_JADE_INTENSIFY_TIPS, true);
  const releaseAgain = hold();
  clock.run(0.5);
  answerStep(SWORD_ID, 202);
  expect(steps()).toHaveLength(3);
  releaseAgain();
});

test('a piece is lowered for its silver; whatever is asked about is what falls', async () => {
  const lower = (name: string) => tap(box.find(`board/equipment/${name}`)!);
  // The sword is at level 50, so lowering it once pays back the price of the step from 49 to 50.
  expect(textAt('equipment/back/value')).toBe(priceOfStep(itemOf(SWORD_ID), 49).toLocaleString());
  lower('btn_one_key_down');
  // The armour takes the sword's place before the question is answered; the request must still
  // carry the sword's id.
  choose(ARMOUR_ID);
  await settle();
  question()!.onConfirm();
  expect(steps()).toEqual([
    { ep_db_id: SWORD_ID, action_id: EQUIP_ACTION.DEMOTION_ALL, is_force: 1, up_level: 1 },
  ]);
  answerStep(SWORD_ID, 1, 0, EQUIP_ACTION.DEMOTION_ALL);
  expect(toasts).toHaveLength(2);
  // The armour on the anvil is at level 1 and cannot fall further, so the one request stays the
  // only one.
  lower('btn_down');
  expect(steps()).toHaveLength(1);
});

test.each([
  {
    what: 'a full treasury',
    money: 1e12,
    leavetime: LOCK_TYPE.UNLOCK,
    says: 'dialog.intensify.error3',
  },
  { what: 'a lock', money: 0, leavetime: LOCK_TYPE.LOCKED, says: 'eq.locking.error1' },
  { what: 'a lock that has opened unseen', money: 0, leavetime: 5, says: '' },
])('$what and a piece that is to be lowered: "$says"', ({ money, leavetime, says }) => {
  role.money = money;
  const lock = { eqid: SWORD_ID, leavetime, bindtype: EQUIPMENT_BIND_TYPE.NORMAL };
  server.answer(Protocol.S_2_C_EQUIP_BIND, lock);
  // Ten seconds outlast the lock that had five left, without any message from the server to tell
  // of it. The permanent lock is not affected.
  vi.setSystemTime(Date.now() + 10_000);
  tap(box.find('board/equipment/btn_down')!);
  expect(toasts).toEqual(says ? [getText(says)] : []);
  expect(steps()).toHaveLength(says ? 0 : 1);
});

test('the piece with which the tab opens is in view, however many there are', async () => {
  // Forty more swords make the list long enough that the armour's row would not be shown by mere
  // luck.
  for (let id = 2000; id < 2040; id++) {
    giveItem(server, SWORD, { id, level: 90 });
  }
  // The tab opened by the setup has to go first, so that the next one really opens with the
  // armour's id.
  UIManager.instance.hideAll();
  clock.tick();
  const type = MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY;
  const window = await openView(ViewModule.COMMON_VIEW, type, '', ARMOUR_ID);
  await settle();
  clock.run(0.2);
  const rows = window.node.getComponentsInChildren(EquipmentItem);
  expect(rows.map(({ itemData }) => itemData?.dbId)).toContain(ARMOUR_ID);
});

test('of the effects of a flag only the first is told to the fraction', () => {
  choose(FLAG_ID);
  // Both effects have the same value, so the different texts, 12.5% and 12%, can only come from
  // their places.
  const flag_effect = [0.125, 0.125].map((effect_value) => ({ effect_type: 1, effect_value }));
  const details = { ep_db_id: FLAG_ID, is_new: 0, flag_effect };
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
  clock.tick();
  const detail = box.parent!.find('detail_box/equipment_detail')!;
  const values = ['row_2', 'append_attr/row_0'].map(
    (row) => detail.find(`${row}/value`)!.getComponent(Label)!.text,
  );
  expect(values).toEqual([expect.stringMatching(/. \+12\.5%$/), '+12%']);
});

test('a damaged flag falls a level, also while another piece is shown', () => {
  choose(FLAG_ID);
  expect(textAt('flag/success/value')).toBe('57%');
  tap(box.find('board/flag/upgrade')!);
  choose(SWORD_ID);
  // A `ret` of 2 is a failure that damages the flag: it falls from level 5 to 4 while the sword is
  // shown, and its chance rises from 57% to 65%.
  server.answer(Protocol.S_2_C_BATTLE_FLAG_UPGRADE, { ret: 2, eqId: FLAG_ID, eqLevel: 4 });
  expect(itemOf(FLAG_ID).level).toBe(4);
  choose(FLAG_ID);
  expect(textAt('flag/success/value')).toBe('65%');
  // The flag is not chosen again here: the new amount of cloth must reach the label by itself.
  server.answer(Protocol.S_2_C_RESOURCES_INFO, { cloth: 3 });
  expect(textAt('flag/cost/value')).toMatch(/^3\//);
});
