/*
 * Plays through the tabs of the etched house against a test server whose answers the tests write
 * themselves. A test usually opens a tab with a given bag, taps, and then compares the requests,
 * toasts and labels with what it expects. Time moves by clock.run, so delays and timeouts are part
 * of what is tested. The stage, the role and two items are shared by all tests, while open sets
 * page anew and empties the records of requests and toasts.
 */
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node, ScrollView, Sprite } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { CompanyStampItem } from './CompanyStampItem';

/**
 * An item has one slot for each kind: attack stamps go into nodeAttr0 and stampsData[0], defence
 * stamps into nodeAttr1 and stampsData[1].
 */
const { ATTACK, DEFENSE } = Kind;
const { MOUDLE_ETCH_INLAY, MOUDLE_ETCH_UPGRADE, MOUDLE_ETCH_BAG, MOUDLE_ETCH_CARAVAN } =
  MOUDLE_TYPE;
const [HALBERD, ARMOUR] = [111, 211];
/** Ids of the player's items. */
const [HALBERD_ID, ARMOUR_ID] = [1001, 1002];
/** Engraved stamps have ids that are 10 more than their levels. */
const ENGRAVED = 10;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(250);
giveItem(server, HALBERD, { id: HALBERD_ID });
giveItem(server, ARMOUR, { id: ARMOUR_ID });
let page: Node;

beforeEach(() => {
  // Tests lower these amounts, for example money to 1 and gold to 20, so each one starts from full
  // pockets.
  Object.assign(role, { money: 1e9, orangeJade: 1000, gold: 1000, vipLevel: 8 });
  // itemOf is declared below, which works because this callback first runs when the module has
  // been evaluated.
  for (const item of [itemOf(HALBERD_ID), itemOf(ARMOUR_ID)]) {
    item.stampsData = [0, 0, 0];
  }
});

/**
 * Looks the item up at every call; the ! holds only for ids that the player owns at that moment.
 */
const itemOf = (id: number): EquipmentData => role.equipment.allEquipList.get(id)!;
const textAt = (path: string) => page.find(path)?.getComponent(Label)?.text;
/**
 * Read anew at each call, because a new bag changes the list. The indexes of tapStamp count from 0
 * in this order.
 */
const stamps = () => page.getComponentsInChildren(CompanyStampItem);
const tapStamp = (index: number) => tap(stamps()[index].node.find('spIcon')!);
/**
 * Does nothing when no question is open, so it can be called whether or not one is expected.
 */
const confirm = () => question()?.onConfirm();

/** Opens a tab with stamps in the bag, each with its kind, id and number. */
async function open(menuId: MOUDLE_TYPE, ...bag: [type: number, level: number, num: number][]) {
  const window = await openView(ViewModule.COMMON_VIEW, menuId);
  await settle();
  page = window.node.find(`container/${menuId}`)!;
  fillBag(...bag);
  clock.run(0.2);
  // Opening may itself cause requests and toasts. They are dropped here, so that tests can count
  // from zero.
  server.requests.length = 0;
  toasts.length = 0;
}

/**
 * An answer replaces the whole bag instead of adding to it: fillBag() without arguments empties
 * it.
 */
const fillBag = (...bag: [type: number, level: number, num: number][]): void =>
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_MIX, {
    etchedInfo: bag.map(([type, level, num]) => ({ type, level, num })),
  });

test('a stamp goes onto the item that it was meant for, whatever is shown by then', async () => {
  await open(MOUDLE_ETCH_INLAY, [ATTACK, 3, 1]);
  const cells = page.find('equipment/list/view/content')!.children;
  tap(page.find('btnBrand')!);
  // No item has been tapped yet, so the first in the list is meant, and that is the armour
  // although it was given second.
  const request = { epId: ARMOUR_ID, etchedType: ATTACK, level: 3 };
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_BRAND)).toEqual([request]);
  tap(cells[1].find('spIcon')!);
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_BRAND, request);
  // The halberd is on show now. Its slot must stay at +0, because the answer names the armour.
  expect(textAt('nodeAttr0/lbAttr')).toBe('+0');
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_INFO)).toHaveLength(1);
  tap(cells[0].find('spIcon')!);
  await settle();
  const picture = () => page.find('nodeAttr0/spIcon')!.getComponent(Sprite)!.spriteFrame;
  // expect.anything() refuses null, so the picture must really be there; the settle above gives it
  // time to load.
  expect([textAt('nodeAttr0/lbAttr'), picture()]).toEqual(['+104', expect.anything()]);

  clock.run(1);
  tap(page.find('nodeAttr0/spIcon')!);
  tap(page.find('btnUnbrand')!);
  const removal = { epId: ARMOUR_ID, etchedType: ATTACK };
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_UNBRAND)).toEqual([removal]);
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_UNBRAND, removal);
  expect([itemOf(ARMOUR_ID).stampsData, picture()]).toEqual([[0, 0, 0], null]);
});

test('equipment that comes or goes does so in the list, and the chosen piece stays', async () => {
  await open(MOUDLE_ETCH_INLAY, [ATTACK, 3, 1]);
  const cells = () => page.find('equipment/list/view/content')!.children;
  // Taps the button and gives the item named in the latest request. No answer is sent, so the
  // items stay without stamps.
  const brand = () => {
    clock.run(6);
    tap(page.find('btnBrand')!);
    return server.sent(Protocol.C_2_S_ETCHED_HOUSE_BRAND).at(-1)?.epId;
  };
  tap(cells()[1].find('spIcon')!);
  const added = giveItem(server, ARMOUR);
  clock.run(0.2);
  // The new piece makes three cells, yet the halberd that was tapped before is still the one to be
  // branded.
  expect([cells().length, brand()]).toEqual([3, HALBERD_ID]);
  // Found by its id, so that the test does not depend on where the list puts a new piece.
  tap(
    cells()
      .find((cell) => cell.data.rowId === added)!
      .find('spIcon')!,
  );
  expect(brand()).toBe(added);
  // This also takes the extra armour away from the shared role, so that later tests find two items
  // again.
  server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: added, left_num: 0 });
  clock.run(0.2);
  // With the chosen piece gone, the choice falls on the first in the list, not on the halberd
  // chosen earlier.
  expect([cells().length, brand()]).toEqual([2, ARMOUR_ID]);
});

test('two quick taps brand a stamp, or take one off', async () => {
  await open(MOUDLE_ETCH_INLAY, [DEFENSE, 2, 1]);
  clock.run(1);
  tapStamp(0);
  tapStamp(0);
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_BRAND)).toHaveLength(1);
  tap(page.find('nodeAttr1/spIcon')!);
  // After a second the next tap counts as a first one again and sends nothing; only the tap that
  // follows it at once takes the stamp off.
  clock.run(1);
  tap(page.find('nodeAttr1/spIcon')!);
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_UNBRAND)).toEqual([]);
  tap(page.find('nodeAttr1/spIcon')!);
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_UNBRAND)).toHaveLength(1);
});

test('a stamp about to be taken off is so, whatever list comes meanwhile', async () => {
  await open(MOUDLE_ETCH_INLAY, [DEFENSE, 2, 1]);
  tap(page.find('nodeAttr2/spIcon')!);
  // A new bag must not choose a stamp by itself, as that would turn the button back to branding.
  fillBag([DEFENSE, 2, 1], [ATTACK, 1, 1]);
  expect(['btnBrand', 'btnUnbrand'].map((name) => page.find(name)!.active)).toEqual([false, true]);
  tapStamp(1);
  expect(page.find('btnBrand')!.active).toBe(true);
});

test('a new stamp before the chosen one does not take its place', async () => {
  await open(MOUDLE_ETCH_INLAY, [ATTACK, 3, 1], [ATTACK, 2, 1]);
  tapStamp(1);
  // The chosen stamp of level 2 moves from index 1 to index 2 of the bag. A choice kept by index
  // would now send level 3.
  fillBag([DEFENSE, 4, 1], [ATTACK, 3, 1], [ATTACK, 2, 1]);
  tap(page.find('btnBrand')!);
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_BRAND)).toMatchObject([{ level: 2 }]);

  // The arrow shows where it would go, as long as there is one.
  const arrow = page.find('nodeAttr0/jt')!;
  // Kept before the bag is emptied, because the node shows only its present state.
  const wasPointedAt = arrow.active;
  fillBag();
  expect([wasPointedAt, arrow.active]).toEqual([true, false]);

  // With none left, the button says what it misses.
  fillBag();
  clock.run(6);
  tap(page.find('btnBrand')!);
  expect(toasts.at(-1)).toBe(getText('command.lvl.tip.1'));
});

test('a long list is made step by step, and once: a newer one ends the older', async () => {
  // Three kinds with levels 1 to 14 give 42 different stamps, too many for one step.
  const many = [29, 30, 31].flatMap((type) =>
    Array.from({ length: 14 }, (_, index): [number, number, number] => [type, index + 1, 1]),
  );
  await open(MOUDLE_ETCH_BAG);
  fillBag(...many);
  // The first 21 are there at once, and two more have followed after 0.12 seconds.
  expect(stamps()).toHaveLength(21);
  clock.run(0.12);
  expect(stamps()).toHaveLength(23);
  fillBag(...many);
  clock.run(3);
  const shown = stamps().map(({ stamp_data }) => `${stamp_data?.type}.${stamp_data?.level}`);
  // Were the older run to go on beside the newer, there would be more than 42 cells or some stamps
  // twice. The set of names rules out the latter.
  expect([shown.length, new Set(shown).size]).toEqual([42, 42]);
});

test('the last stamp that has left the bag is shown no more', async () => {
  await open(MOUDLE_ETCH_BAG, [ATTACK, 3, 1]);
  const info = page.find('board/nodeInfo')!;
  fillBag();
  expect(info.active).toBe(false);
  // In the bag tab a stamp that arrives after the list was empty waits for a tap before its
  // details are shown.
  fillBag([ATTACK, 2, 1]);
  expect(info.active, 'before a new one is chosen').toBe(false);
  tapStamp(0);
  expect(info.active).toBe(true);
});

test('what there is more of lights up', async () => {
  const row = Array.from({ length: 10 }, (_, index): [number, number, number] => [
    30,
    10 - index,
    1,
  ]);
  await open(MOUDLE_ETCH_BAG, ...row, [31, 10, 1], [29, 1, 1]);
  fillBag(...row, [31, 10, 1], [29, 1, 2], [31, 1, 1]);
  await settle();
  const shining = stamps().filter(({ node }) => node.find('pop'));
  // Kind 29 rose from 1 to 2, and level 1 of kind 31 is new, which counts as a rise from 0. The
  // others kept their numbers and stay dark.
  expect(shining.map(({ stamp_data }) => stamp_data?.type)).toEqual([29, 31]);
});

test('engraving counts for the stamp that was asked for', async () => {
  // The armour wears a plain defence stamp of level 4 and an engraved one of level 2 in the third
  // slot.
  itemOf(ARMOUR_ID).stampsData = [0, 4, ENGRAVED + 2];
  await open(MOUDLE_ETCH_UPGRADE, [ATTACK, 5, 2], [ATTACK, ENGRAVED + 9, 1], [DEFENSE, 1, 1]);
  // Stamps on items are included, engraved ones are not.
  expect(stamps().map(({ stamp_data }) => stamp_data?.level)).toEqual([5, 4, 1]);
  tap(page.find('board/btnUpgrade')!);
  await settle();
  confirm();
  // epId 0 means that the stamp lies in the bag and not on an item.
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_STAMP_UPGRADE)).toEqual([
    { epId: 0, etched_type: ATTACK, id: 5 },
  ]);
  // Another stamp is chosen before the answer comes. The answer must still take one from the two
  // attack stamps of level 5, which leaves 1, 1, 1.
  tapStamp(2);
  const answer = { epId: 0, etched_type: ATTACK, new_id: ENGRAVED + 5 };
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE, answer);
  expect(stamps().map(({ stamp_data }) => stamp_data?.num)).toEqual([1, 1, 1]);

  // With this consent stored, the upgrades below need no confirm().
  role.tipSetting.setResult(ConsumeTipEnum.ETCHED_UPGRADE, true);
  tapStamp(1);
  clock.run(0.4);
  tap(page.find('board/btnUpgrade')!);
  const worn = { epId: ARMOUR_ID, etched_type: DEFENSE, new_id: ENGRAVED + 4 };
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE, worn);
  // Only the second slot changes, from 4 to 14. The worn stamp is engraved now and leaves the
  // list, so two remain.
  expect(itemOf(ARMOUR_ID).stampsData).toEqual([0, 14, 12]);
  expect(stamps()).toHaveLength(2);
  clock.run(1);
  tap(page.find('board/btnUpgrade')!);
  expect(toasts.at(-1)).toBe(getText('command.lvl.tip.1'));
  // No stamp is tapped in between; only money and time differ. The other toast shows that the lack
  // of money is told before the lack of a choice.
  role.money = 1;
  clock.run(6);
  tap(page.find('board/btnUpgrade')!);
  expect(toasts.at(-1)).toBe(getText('etched.zhuzao.text17'));

  // The bag is asked for after each of them, and in the end there is nothing left to engrave.
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_INFO)).toHaveLength(2);
  fillBag([ATTACK, ENGRAVED + 5, 2]);
  expect(page.find('stamps/hint')!.active).toBe(true);
  expect(['before', 'after'].map((side) => textAt(`board/${side}/lbName`))).toEqual(['', '']);
});

// Level 1 and engraved level 8 are refused. Engraved level 9 costs 90 jade, tried on both sides of
// the limit: 89 is too little, 90 is enough. A plain stamp of level 2 comes apart without any
// jade.
test.each([
  { id: 1, jade: 1000, says: 'etched.storage.text15' },
  { id: ENGRAVED + 8, jade: 1000, says: 'etched.storage.text15' },
  { id: ENGRAVED + 9, jade: 89, asks: '90', says: 'superbusiness.orangelack' },
  { id: ENGRAVED + 9, jade: 90, asks: '90', sends: Protocol.C_2_S_ETCHED_HOUSE_STAMP_DEGRADE },
  { id: 2, jade: 0, asks: '2级', sends: Protocol.C_2_S_ETCHED_HOUSE_DECOMPOSE },
])('stamp $id comes apart for $jade jade: $says', async ({ id, jade, asks, says, sends }) => {
  role.orangeJade = jade;
  await open(MOUDLE_ETCH_BAG, [ATTACK, id, 1]);
  tap(page.find('board/btnResolve')!);
  await settle();
  const asked = question()?.contentStr;
  // Every text contains the empty one, so rows without asks pass here with or without a question.
  expect(asked ?? '').toContain(asks ?? '');
  confirm();
  expect(toasts).toEqual(says ? [getText(says)] : []);
  expect(server.requests.map(([one]) => one).filter((one) => one === sends)).toHaveLength(
    sends ? 1 : 0,
  );
});

const REFRESH = Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH;

/**
 * caravanInfo has one bit for each businessman: with 0b0101 two of the four are there, with 0b1111
 * all. refreshNum rises with each refresh that the server has carried out.
 */
const tellCaravan = (caravanInfo: number, refreshNum: number, dispatchNum = 0, buyNum = 0): void =>
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO, {
    caravanInfo,
    refreshNum,
    dispatchNum,
    buyNum,
  });

/**
 * Leaves a run under way, with its first refresh sent and not yet answered.
 */
async function beginOneKey(): Promise<void> {
  await open(MOUDLE_ETCH_CARAVAN);
  tellCaravan(1, 0);
  tap(page.find('board/btnOneKey')!);
  await settle();
  confirm();
  clock.run(0.5);
}

test('a run of refreshes ends when all businessmen are there', async () => {
  await beginOneKey();
  expect(textAt('board/btnOneKey/lb')).toBe(getText('dialog.travel.text18'));
  tellCaravan(0b0101, 1);
  // A record requested by another screen starts no second run.
  tellCaravan(0b0101, 1);
  clock.run(0.2);
  // The count still stands at 1, so this does not answer the second refresh, and no third may
  // follow.
  tellCaravan(0b0101, 1);
  clock.run(0.2);
  expect(server.sent(REFRESH)).toHaveLength(2);
  tellCaravan(0b1111, 2);
  clock.run(1);
  expect(server.sent(REFRESH)).toHaveLength(2);
  expect(textAt('board/btnOneKey/lb')).toBe(getText('dialog.travel.text17'));
});

function hideAndShow(): void {
  page.active = false;
  page.active = true;
}

// The first three ends come before the pause after an answer is over, so one refresh has been
// sent. The silent server gets a second one, and the run gives up while waiting for its answer.
test.each([
  { what: 'a tap', end: () => tap(page.find('board/btnOneKey')!) },
  { what: 'another tab', end: hideAndShow },
  {
    what: 'a lost link',
    end: () => {
      // Only one look at the link finds it lost. It is back right after, and the run must not go
      // on even so.
      vi.spyOn(Connection.get(), 'connected', 'get').mockReturnValueOnce(false);
      clock.tick();
    },
  },
  { what: 'a silent server', end: () => clock.run(6), asked: 2 },
])('$what ends a run for good', async ({ end, asked = 1 }) => {
  await beginOneKey();
  tellCaravan(0b0101, 1);
  end();
  // Two of four businessmen and a higher count would make a living run ask again.
  tellCaravan(0b0011, 2);
  clock.run(1);
  expect(server.sent(REFRESH)).toHaveLength(asked);
});

test('one tap uses up the free journeys; more are bought for what the question says', async () => {
  await open(MOUDLE_ETCH_CARAVAN);
  tellCaravan(1, 0);
  const button = page.find('board/btnDispatch')!;
  for (let journey = 1; journey <= 5; journey++) {
    tap(button);
    expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH)).toHaveLength(journey);
    // After the last journey the stamps are told before the state.
    const news = [() => tellCaravan(1, 0, journey), () => bringHome(journey)];
    // The array is made anew for each journey, so reversing it in place does not affect the next
    // one.
    for (const tell of journey < 5 ? news : news.reverse()) {
      tell();
    }
    clock.run(0.1);
  }
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH)).toHaveLength(5);
  expect(textAt('board/btnDispatch/lb')).toBe(getText('dialog.travel.text16'));

  // After three bought journeys the next costs 20 gold: 19 brings only a toast, 20 the question
  // with the price.
  tellCaravan(1, 0, 5, 3);
  role.gold = 19;
  clock.run(0.4);
  tap(button);
  expect(toasts).toEqual([getText('hint.error5')]);
  role.gold = 20;
  tap(button);
  await settle();
  expect(question()?.contentStr).toContain('20');
  confirm();
  expect(server.sent(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_BUY)).toHaveLength(1);

  for (let journey = 6; journey <= 25; journey++) {
    bringHome(journey);
  }
  const lines = page.find('results/list')!.getComponent(ScrollView)!.content!.children;
  // 5 free and 20 further journeys make 25 results, of which the list keeps the last 20. Journeys
  // 1 to 5 are gone, so the first line is that of journey 6.
  expect([lines.length, lines[0].find('lbInfo')?.getComponent(Label)?.text]).toEqual([
    20,
    `1 ${getText('90129')} X 6`,
  ]);
});

/**
 * The number of stamps equals the number of the journey, which tells the lines of the results
 * apart.
 */
const bringHome = (num: number): void =>
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH, {
    etchedInfo: { type: ATTACK, level: 1, num },
  });

test('the stamps of all equipment can come in one text', () => {
  // Items are parted by semicolons, their stamps by bars, and each stamp is a kind and a level. So
  // 29,4|31,2 becomes [4, 0, 2], with 0 for the kind that is not named. Id 7 is neither of the two
  // items and must not disturb them.
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED, {
    data: `${HALBERD_ID}:29,4|31,2;${ARMOUR_ID}:30,1;7:29,1`,
  });
  expect([HALBERD_ID, ARMOUR_ID].map((id) => itemOf(id).stampsData)).toEqual([
    [4, 0, 2],
    [0, 1, 0],
  ]);
});
