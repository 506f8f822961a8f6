/*
 * Runs the casting page on a test stage: items are given to the player, the page is opened, its
 * buttons are tapped, and the requests, toasts and item cache are compared with what is expected.
 * The stage is opened once and shared by the tests, so `beforeEach` brings the player back to a
 * known state. `open` has to come before the helpers that look into `page`, and items have to be
 * given before it if the opened list is to show them.
 */
import { giveItem, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { EquipmentCastUI } from './EquipmentCastUI';

/** Rows: each weapon is cast into the next; the last one, and flags, into nothing. */
const [SPEAR, GLAIVE, HALBERD, BOOK, FLAG] = [108, 109, 111, 410, 1111];
const [IRON, STEEL, COPPER] = [1401, 1402, 1403];

const { role, server, toasts } = await openTestStage();
let page: Node;

// Level 130 is just enough for the spear: the table of refusals below sets 129 and expects the
// text that asks for 130.
beforeEach(() => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(130);
  Object.assign(role, { money: 2_000_000, orangeJade: 5000 });
  takeItems(server, role);
});

/** A new item of the player; gives its own id. */
const own = (kind: number, count = 1, seconds = -1) =>
  giveItem(server, kind, { level: 7, count, seconds });

async function open(dbId = 0): Promise<void> {
  const type = MOUDLE_TYPE.MODULE_EQUIP_CAST;
  const window = await openView(ViewModule.COMMON_VIEW, type, '', dbId);
  await settle();
  page = window.node.find(`container/${type}`)!;
  // Both logs are emptied in place because the stage holds the same arrays. This comes after
  // `settle`, so that what the opening itself sent or said is not counted by a test.
  server.requests.length = 0;
  toasts.length = 0;
}

const view = () => page.getComponent(EquipmentCastUI)!;
const listed = () => view().pieces.map(({ dbId }) => dbId);
const at = (path: string) => page.find(path)!;
const isOn = (slot: number) => at(`board/cost${slot}/enableBar/on`).active;
const cast = () => tap(at('board/castBtn'));
const asked = () => server.sent(Protocol.C_2_S_ETCHED_HOUSE_CASTING);

test('what can become something better is listed, with the wanted piece chosen', async () => {
  const [spear, glaive] = [own(SPEAR), own(GLAIVE)];
  own(SPEAR, 1, 3600);
  own(HALBERD);
  own(FLAG);
  await open(spear);
  // The order of the list is not tested here. `toSorted` without a comparer sorts as text, which
  // fits ids of equal length given in rising order.
  expect(listed().toSorted()).toEqual([spear, glaive]);
  expect(view().chosen?.dbId).toBe(spear);

  own(IRON, 2, 3600);
  tap(at('nodeEquip/checkNode/toShow'));
  tap(at('nodeEquip/checkNode/dropDown/sel0'));
  clock.tick();
  // The iron will expire: it passes the filter, but not the furnace.
  expect(listed()).toEqual([spear]);
  cast();
  expect([asked(), toasts]).toEqual([[], [getText('etched.zhuzao.text11')]]);
});

test.each([
  { what: 'a low level', level: 129, says: getText('equip.cast.tip.1', 130) },
  { what: 'too little silver', money: 1, says: getText('dialog.shop.moneyIsNotEnough') },
  { what: 'one material where two are needed', iron: 1, says: getText('etched.zhuzao.text11') },
])('$what holds a cast back', async ({ level = 130, money = 2_000_000, iron = 2 }) => {
  // These lines come after `beforeEach` and so replace its values. Each row spoils one condition
  // and leaves the others at their defaults, which is why exactly one toast is expected.
  role.money = money;
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  own(SPEAR);
  own(IRON, iron);
  await open();
  cast();
  expect([asked(), toasts.length]).toEqual([[], 1]);
  // The spear needs iron twice. With one iron only the first material slot lights up; with two,
  // slot 3 does as well.
  expect([isOn(2), isOn(3)]).toEqual([true, iron === 2]);
});

test('a piece is cast, and the new one lies on the anvil', async () => {
  const spear = own(SPEAR);
  const iron = own(IRON, 3);
  own(STEEL);
  own(COPPER);
  await open();
  cast();
  // The second tap falls before the answer to the first and must not send another request.
  cast();
  const request = { srcEqid: spear, materialId1: iron, materialId2: iron };
  expect(asked()).toEqual([request]);

  const answer = { ...request, epId: 900, epTemplateId: GLAIVE, epLevel: 7 };
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_CASTING, answer);
  clock.run(1.2, 0.05);
  const { allEquipList } = role.equipment;
  // Both materials came from the one stack of three irons, so a single iron is left.
  expect([allEquipList.has(spear), allEquipList.get(iron)?.leftNum]).toEqual([false, 1]);
  expect([listed(), view().chosen?.dbId]).toEqual([[900], 900]);
  expect(at('forging/caption/name').getComponent(Label)!.text).toBe(allEquipList.get(900)!.name);
  clock.run(3, 0.1);
  const details = { ep_db_id: 900, ep_value: 1234, flag_effect: [] };
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
  const value = at('target/effect/now').getComponent(Label)?.text;
  expect([at('forging/shade').active, value]).toEqual([false, '1,234']);
});

test('jade takes the place of materials; a cast counts also after the window has closed', async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  const book = own(BOOK);
  await open();
  expect([isOn(2), at('board/cost3').active, at('board/haveBar').active]).toEqual([
    true,
    false,
    true,
  ]);
  cast();
  // Closing between request and answer shows that the exchange of the old item for the new one
  // does not depend on the page.
  UIManager.instance.hideAll();
  const answer = { srcEqid: book, epId: 901, epTemplateId: BOOK + 1, epLevel: 7 };
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_CASTING, answer);
  expect([...role.equipment.allEquipList.keys()]).toEqual([901]);
});
