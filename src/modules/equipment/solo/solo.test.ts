/*
 * Plays the duel weapon page against a test server: weapons are given to the role, the page is
 * opened, taps and drags are made, and the server's answers are sent by hand. Each test then
 * compares the requests, the toasts, the role's slots and the list on the page. Stage, role and
 * server are shared by all tests, so the slots and items are reset before each one. Weapons and
 * slots must be set up before open(), which also empties the records of requests and toasts.
 */
import { giveItem, takeItems } from '@test/items';
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText, Sprite } from '@/engine';
import { type AnswerId, Protocol } from '@/network/protocol/Protocol';
import { ROOM_FOR_SOLO_WEAPONS } from '@/rules/items';
import { getText } from '@/utils/getText';
import { EquipmentSoloWeaponItem } from './EquipmentSoloWeaponItem';

/** Rows of the weapons; two equal ones make the next. */
const [DART, STAR, KNIFE, BEST, MIRROR] = [8101, 8102, 8103, 8104, 9101];
const HOUR = 3600;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(250);
let page: Node;

beforeEach(() => {
  // Index is the slot and 0 means empty. Ids left here by the last test would point to weapons
  // that it no longer owns.
  role.gfItemId = [0, 0, 0];
  role.compItemId = [0, 0];
  takeItems(server, role);
});

/**
 * Gives a weapon and returns its id. The default of -1 is for one that stays; a positive number is
 * the time until it expires.
 */
const own = (kind: number, seconds = -1) => giveItem(server, kind, { seconds });

async function open(): Promise<void> {
  const type = MOUDLE_TYPE.MOUDLE_SOLO_WEAPON;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  await settle();
  clock.run(0.3, 0.1);
  page = window.node.find(`container/${type}`)!;
  // The recorded arrays are emptied in place, because the stage keeps writing to these same ones.
  // What opening the page has sent is thus not counted by asked().
  server.requests.length = 0;
  toasts.length = 0;
}

const at = (path: string) => page.find(path)!;
/**
 * Panel 0 holds the slots for worn weapons, panel 1 those for composing.
 */
const slot = (index: number, panel = 0) => at(`midNode/node${panel}/node${index}`);
const press = (name: string) => tap(at(`midNode/${name}`));
const compose = () => tap(at('midNode/node1/btnCompose'));
/**
 * Shelves keep hidden places after the last weapon, so only the items that are active in the scene
 * count.
 */
const items = () =>
  at('listNode')
    .getComponentsInChildren(EquipmentSoloWeaponItem)
    .filter(({ node }) => node.activeInScene);
const listed = () => items().map(({ itemData }) => itemData?.dbId);
const icon = (dbId: number) =>
  items()
    .find(({ itemData }) => itemData?.dbId === dbId)!
    .node.find('spIcon')!;
/**
 * Values of the requests in the order they were sent. Those that load a weapon's details are left
 * out, as they come from looking at a weapon and not from what a test does to it.
 */
const asked = () =>
  server.requests
    .filter(([id]) => id !== Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO)
    .map(([, values]) => values);
const showComposition = () =>
  tap(
    page.getComponentsInChildren(Label).find(({ text }) => text === getText('solo.compose'))!.node
      .parent!,
  );

/**
 * Answers with 0 for success or another number for a refusal, then moves the clock on so that the
 * page shows the result before the test looks.
 */
function answer(id: AnswerId<{ ret: number }>, ret = 0): void {
  server.answer(id, { ret });
  clock.tick();
}

test('what stays lies before what expires, and what is in a slot not at all', async () => {
  const [worn, composed] = [own(DART), own(DART)];
  const late = own(STAR, 2 * HOUR);
  const soon = own(MIRROR, HOUR);
  const kept = own(KNIFE);
  role.gfItemId = [0, worn, 0];
  role.compItemId = [composed, 0];
  await open();
  // The kept one comes first, then the expiring ones by time: one hour before two. The worn and
  // the composed weapon are missing.
  expect(listed()).toEqual([kept, soon, late]);
  expect(at('nodeInfo/btnSell').active).toBe(true);
  tap(slot(1));
  expect([at('nodeInfo/btnSell').active, at('midNode/btnUnEquip').active]).toEqual([false, true]);
});

test('two weapons are worn at once: each answer belongs to the older request', async () => {
  const [first, second] = [own(DART), own(MIRROR)];
  await open();
  for (const [dbId, index] of [
    [first, 0],
    [second, 2],
  ] as const) {
    // The pointer first moves 40 to the right and only then to the slot, which takes the weapon
    // out of the list.
    const here = middleOf(icon(dbId));
    drag(here, { x: here.x + 40, y: here.y }, middleOf(slot(index)))();
  }
  expect(asked()).toEqual([
    { destPos: 0, resPos: -1, newItemId: first },
    { destPos: 2, resPos: -1, newItemId: second },
  ]);
  // Both requests are out by now, and an answer carries nothing but its result. Order alone tells
  // which slot it is for, so this one fills slot 0 and leaves slot 2 empty.
  answer(Protocol.S_2_C_EQUIP_GF_ITEM);
  expect(role.gfItemId).toEqual([first, 0, 0]);
  answer(Protocol.S_2_C_EQUIP_GF_ITEM);
  // Only two requests were sent, so this third answer has none left to belong to and must not
  // change the slots.
  answer(Protocol.S_2_C_EQUIP_GF_ITEM);
  expect([role.gfItemId, listed()]).toEqual([[first, 0, second], []]);

  // Dropped anywhere, a worn one comes back.
  const here = middleOf(slot(0));
  drag(here, { x: here.x + 60, y: here.y + 60 }, { x: here.x + 300, y: here.y })();
  expect(asked().at(-1)).toEqual({ pos: 0 });
  // A result of 1 is a refusal: the weapon stays in slot 0 and the player is told.
  answer(Protocol.S_2_C_UNEQUIP_GF_ITEM, 1);
  expect([role.gfItemId[0], toasts]).toEqual([first, [getText('eq.uneqfailed')]]);
});

test('a request that the server has never answered does not take the next answer', async () => {
  const [dart, star] = [own(DART), own(STAR)];
  await open();
  role.soloWeapons.wear(0, dart);
  // The clock runs long enough for the first request to be given up. Otherwise the answer below
  // would put the dart into slot 0 instead of the star into slot 1.
  clock.run(6, 0.5);
  role.soloWeapons.wear(1, star);
  answer(Protocol.S_2_C_EQUIP_GF_ITEM);
  expect(role.gfItemId).toEqual([0, star, 0]);
});

test('a weapon takes the place of another one', async () => {
  const [worn, better] = [own(DART), own(STAR)];
  role.gfItemId = [worn, 0, 0];
  await open();
  // The button does not replace a worn weapon but shows an error; the drag below does replace it.
  press('btnUse');
  expect(toasts).toEqual([getText('weapon.solo.error1')]);
  const here = middleOf(icon(better));
  drag(here, { x: here.x + 40, y: here.y }, middleOf(slot(0)))();
  answer(Protocol.S_2_C_EQUIP_GF_ITEM);
  expect([role.gfItemId, listed()]).toEqual([[better, 0, 0], [worn]]);
});

test('two alike make a better one, which waits for the next', async () => {
  const [one, two, other] = [own(DART), own(DART), own(MIRROR)];
  await open();
  showComposition();
  // Both slots are empty, so this must neither send a request nor show a toast. The check after
  // the second weapon would count either.
  compose();
  tap(slot(0, 1));
  tap(icon(one));
  press('btnPutIn');
  answer(Protocol.S_2_C_COMPOSITE_PUTIN_ITEM);
  clock.run(0.4);
  tap(slot(1, 1));
  tap(icon(other));
  press('btnPutIn');
  // The single request is the one for the first weapon. The mirror is of another kind, so it is
  // refused with a toast before anything is sent.
  expect([asked().length, toasts]).toEqual([1, [getText('eq.utensils.notice2')]]);
  tap(icon(two));
  press('btnPutIn');
  answer(Protocol.S_2_C_COMPOSITE_PUTIN_ITEM);
  compose();
  expect(asked().at(-1)).toEqual({ itemId1: one, itemId2: two });
  // The server names the new weapon 900. It must land in slot 0, ready for the next composition,
  // while both used ones disappear.
  server.answer(Protocol.S_2_C_COMPOSITE_ITEM, { ret: 0, epDBId: 900 });
  clock.tick();
  const { allEquipList } = role.equipment;
  expect([role.compItemId, allEquipList.get(900)?.id, allEquipList.has(one)]).toEqual([
    [900, 0],
    STAR,
    false,
  ]);
  // The picture has to go as well as the id, or slot 1 would still seem filled.
  const emptied = slot(1, 1).find('sp')!.getComponent(Sprite);
  expect([listed(), emptied?.spriteFrame]).toEqual([[other], null]);
});

test('a weapon that comes out of its slot is the one that goes in next', async () => {
  const [other, one] = [own(MIRROR), own(DART)];
  role.compItemId = [one, 0];
  await open();
  showComposition();
  tap(slot(0, 1));
  press('btnTakeOut');
  answer(Protocol.S_2_C_COMPOSITE_TAKEOUT_ITEM);
  // The mirror was the only one in the list before, so the selection has to move to the weapon
  // that came back. The next press of btnPutIn sends whatever is selected.
  expect([one, other].map((dbId) => icon(dbId).parent!.find('spSelected')!.active)).toEqual([
    true,
    false,
  ]);
  press('btnPutIn');
  expect(asked().at(-1)).toEqual({ destPosType: 0, resPosType: -1, newItemId: one });
});

test('the best of a kind cannot be composed', async () => {
  role.compItemId = [own(BEST), own(BEST)];
  await open();
  showComposition();
  compose();
  expect([asked(), toasts]).toEqual([[], [getText('general.solo.max.tip')]]);
});

// Columns are the server's text, the ids that are made and how many of the two used weapons are
// left. Before the semicolon stand the used ids, after it pairs of new id and kind:
// ';901,8102,902,8102' makes 901 and 902, both of kind 8102.
test.each([
  ['', [], 2],
  [';901,8102,902,8102', [901, 902], 2],
  ['USED', [], 0],
  ['USED;903,8102', [903], 0],
])('all are composed at once: "%s"', async (text, made, left) => {
  const used = [own(DART), own(DART)];
  role.gfItemId = [used[0], 0, 0];
  await open();
  const item = text.replace('USED', used.join());
  server.answer(Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM, { packetNum: 0, item });
  const ids = [...role.equipment.soloWeaponsBagList.keys()];
  expect(made.every((dbId) => ids.includes(dbId))).toBe(true);
  // For 'USED;903,8102' the bag holds 0 + 1 = 1 weapon, and slot 0 is emptied because the worn one
  // was used up too.
  expect([ids.length, role.gfItemId[0]]).toEqual([left + made.length, left ? used[0] : 0]);
});

test('waiting weapons are taken as long as there is room', async () => {
  // Counting from 2 leaves exactly two free places, while three weapons wait.
  for (let count = 2; count < ROOM_FOR_SOLO_WEAPONS; count++) {
    own(DART);
  }
  const waiting = [3, 1, 2].map((hours) => own(STAR, hours * HOUR));
  await open();
  const take = () => tap(at('listNode/btnGet'));
  take();
  // One tap takes several: each answer brings the next request, the soonest to expire first. With
  // 3, 1 and 2 hours left, those with 1 and 2 are taken, and then the room is full.
  for (const ep_db_id of [waiting[1], waiting[2]]) {
    expect(asked().at(-1)).toEqual({ ep_db_id });
    server.answer(Protocol.S_2_C_DRAW_EQUIPMENT, { ret: 0, ep_db_id });
  }
  clock.tick();
  take();
  expect([asked().length, toasts]).toEqual([2, [getText('eq.utensils.notice4')]]);
});

test('a worn weapon is still looked at after its lock has been seen to', async () => {
  const worn = own(BEST);
  // A second weapon in the list gives the selection somewhere to jump to, which it must not do.
  own(DART);
  role.gfItemId = [worn, 0, 0];
  await open();
  tap(slot(0));
  const name = () => at('nodeInfo').getComponentInChildren(RichText)?.text;
  const seen = name();
  tap(at('nodeInfo/btnLock'));
  await settle();
  UIManager.instance.getView(ViewModule.GENERAL_LOCK_VIEW)!.disposeSelf();
  clock.tick();
  expect([name(), at('nodeInfo/btnSell').active]).toEqual([seen, false]);
});

test('a refusal ends the taking, and what has been taken before stays', async () => {
  own(DART);
  const [first, second] = [own(STAR, HOUR), own(STAR, 2 * HOUR)];
  await open();
  tap(at('listNode/btnGet'));
  // The index serves as the result: 0 accepts the first weapon, 1 refuses the second.
  for (const [ret, ep_db_id] of [first, second].entries()) {
    server.answer(Protocol.S_2_C_DRAW_EQUIPMENT, { ret, ep_db_id });
  }
  clock.tick();
  // The dart and the first star make 2; the refused star is not counted.
  expect(at('listNode/count').getComponent(Label)?.text).toBe(`2/${ROOM_FOR_SOLO_WEAPONS}`);
});

test('a sold weapon is gone, and the next one is chosen', async () => {
  const [first, second] = [own(STAR), own(DART)];
  await open();
  tap(at('nodeInfo/btnSell'));
  await settle();
  question()!.onConfirm();
  expect(asked()).toEqual([{ ep_db_id: first, num: 1 }]);
  // With none left, the weapon must vanish from the list and the selection pass to the other one.
  const sale = { ret: 0, ep_db_id: first, left_num: 0 };
  server.answer(Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, sale);
  clock.tick();
  expect([listed(), icon(second).parent!.find('spSelected')!.active]).toEqual([[second], true]);
});
