/*
 * Plays through the businessman's two tabs against a test server: choosing and buying equipment,
 * turning purple jade into orange, and bartering goods and stones. Each test opens a tab, taps
 * nodes and compares the requests, labels and messages. The account is shared by the tests, so
 * beforeEach restores the jade and the room. Messages are gathered in two places: notes holds what
 * goes through Toast.ShowText, toasts what the stage records.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '@/core/common/Toast';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, Label, type Node, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';

const [SWORD, SABRE, HALBERD] = [105, 106, 111];

const { role, server, toasts } = await openTestStage();
let page: Node;
const notes: string[] = [];

beforeAll(() => {
  vi.spyOn(Toast, 'ShowText').mockImplementation((text) => {
    notes.push(text);
  });
});
beforeEach(() => {
  Object.assign(role, { usedWarehouseNum: 10, warehouseNum: 40 });
  // Sets the amounts that the tests reckon from: 45 purple and 500 orange jade.
  own(45, 500);
  notes.length = 0;
  toasts.length = 0;
});

/**
 * Goes through a server message instead of writing to the role, so that the game's own handling
 * stores the amounts.
 */
const own = (purple: number, orange: number) =>
  server.answer(Protocol.S_2_C_SHOW_JADES_NUM, { jades_mum: [purple, orange] });
async function openTab(tab: number): Promise<void> {
  const view = await openView(ViewModule.SECRET_BUSINESSMAN_VIEW, tab);
  await settle();
  page = view.node.find('content')!.children[0];
  // Dropped after opening, so that a test sees just the requests that its own taps cause.
  server.requests.length = 0;
}
const textOf = (path: string) => page.find(path)!.getComponent(Label)!.text;
const cells = () => page.find('equipment_list/view/content')!.children;
const chosen = () => cells().filter((cell) => cell.find('border')!.active);
const pick = (id: number) => tap(cells().find(({ name }) => name === String(id))!);
/**
 * Keeps the values of each request and leaves out its first part.
 */
const requests = () => server.requests.map(([, values]) => values);
async function confirm(): Promise<void> {
  await settle();
  const box = question()!;
  tap(box.node.find('spBg/bottomBar/layout/confirm')!);
  await settle();
}
const owned = () => {
  // The labels are set through countTo, so the clock runs on before they are read.
  clock.run(1, 0.1);
  return ['have_purple_num', 'have_orange_num'].map(textOf);
};

test('each kind lists what costs purple jade first, and takes up the first piece', async () => {
  await openTab(1);
  const costs = cells().map(
    ({ name }) => StaticData.instance.equipment.getItemById(Number(name))?.costType,
  );
  // Compared with its own sorted copy: the order holds if no piece for orange jade stands before
  // one for purple.
  expect(costs).toEqual([...costs].sort());
  expect(chosen().map(({ name }) => name)).toEqual([String(SWORD)]);
  expect([textOf('purple_num'), textOf('orange_num')]).toEqual(['20', '0']);
  pick(HALBERD);
  expect([textOf('purple_num'), textOf('orange_num')]).toEqual(['0', '500']);
  // Eight lines after a second piece was picked also show that the former description was
  // replaced, not added to.
  expect(page.find('attribute_list')!.children).toHaveLength(8);

  tap(page.find('menu_list/6')!);
  expect(chosen().map(({ name }) => name)).toEqual(['605']);
  // The border has to lie over the tab, whose x is relative to menu_list.
  expect(page.find('item_border')!.x).toBe(page.find('menu_list/6')!.x + page.find('menu_list')!.x);
});

test('a piece is paid in its jade, whatever is taken up meanwhile', async () => {
  await openTab(1);
  tap(page.find('btn_exchange')!);
  await confirm();
  // A second tap while the answer is outstanding brings no question and no further request.
  tap(page.find('btn_exchange')!);
  await settle();
  expect(question()).toBeNull();
  expect(requests()).toEqual([{ equipmentTypeId: SWORD }]);
  // Another piece is taken up before the answer, yet the message has to name the one that was
  // bought.
  pick(HALBERD);
  server.answer(Protocol.S_2_C_BUY_EQUIPMENT, { ret: 0, equipmentTypeId: SWORD, equipmentId: 900 });
  expect(notes).toEqual([expect.stringContaining('[青虹剑]')]);
  // No new amounts were sent, so 25 comes from the view's own reckoning: 45 less the price of 20.
  expect(owned()).toEqual(['25', '500']);

  // After a refusal the label has to show the 20 that the account now holds.
  own(20, 500);
  server.answer(Protocol.S_2_C_BUY_EQUIPMENT, { ret: 1, equipmentTypeId: SWORD });
  expect(notes).toHaveLength(2);
  expect(owned()).toEqual(['20', '500']);
});

// Each row sits on a limit: 59 of 60 purple and 499 of 500 orange jade fall one short, 40 of 40
// places are full, and the last row has exactly the price and one free place. An empty note means
// that the question has to appear.
test.each([
  ['purple jade', SABRE, [59, 0], 10, '紫玉不足'],
  ['orange jade', HALBERD, [0, 499], 10, '橙玉不足'],
  ['room', SABRE, [60, 0], 40, '背包已满，放不下新装备'],
  ['all of them', HALBERD, [0, 500], 39, ''],
])(
  'before the question a purchase is checked for %s',
  async (_what, id, [purple, orange], used, note) => {
    own(purple, orange);
    role.usedWarehouseNum = used;
    await openTab(1);
    pick(id);
    tap(page.find('btn_exchange')!);
    await settle();
    expect(notes).toEqual(note ? [note] : []);
    expect(question() === null).toBe(note !== '');
  },
);

test('purple jade becomes orange jade, as much as is typed or chosen', async () => {
  await openTab(1);
  const open = async () => {
    tap(page.find('btn_purple_to_orange')!);
    await settle();
    return UIManager.instance.getView(ViewModule.PURPLE_TO_ORANGE)!.node.find('bg')!;
  };
  let box = await open();
  const field = () => box.find('exchange_num')!.getComponent(EditBox)!;
  const press = (button: string) => {
    tap(box.find(button)!);
    return field().text;
  };
  expect(field().text).toBe('1');
  // 45 purple jade make at most 9 orange, so "add" stays at 9 and "less" goes to 8, which costs
  // 40.
  expect([press('max'), press('add'), press('less')]).toEqual(['9', '9', '8']);
  expect(box.find('tips')!.getComponent(Label)!.text).toContain('40');
  tap(box.find('sure')!);
  expect(requests()).toEqual([{ exchangeNum: 8 }]);
  // The amounts after the exchange: 45 less 40 purple, 500 plus 8 orange.
  own(5, 508);
  server.answer(Protocol.S_2_C_EXCHANGE_JADE_ORANGE, { exchangeNum: 8 });
  expect(owned()).toEqual(['5', '508']);
  // An answer of 0 is a refusal, which adds the second note.
  server.answer(Protocol.S_2_C_EXCHANGE_JADE_ORANGE, { exchangeNum: 0 });
  expect(notes).toEqual([expect.stringContaining('8'), '紫玉不足']);

  box = await open();
  // These all count as 0, so no request joins the first. The text is set without typing, which
  // shows that the button reads the field itself.
  for (const typed of ['-3', '0', '']) {
    field().text = typed;
    tap(box.find('sure')!);
  }
  expect(requests()).toHaveLength(1);
  // Typing updates the price at once: 12 times 5 is 60. The number is sent although the player has
  // just 5 purple jade, as typed amounts are not capped.
  field().type('12');
  expect(box.find('tips')!.getComponent(Label)!.text).toContain('60');
  tap(box.find('sure')!);
  expect(requests()[1]).toEqual({ exchangeNum: 12 });
});

/** Takes up the last of the goods. */
function takeStones(): Node {
  const list = page.find('svlist')!;
  list.getComponent(ScrollView)!.scrollToBottom();
  clock.tick();
  const [stones] = list.find('view/content')!.children.slice(-1);
  tap(stones);
  return stones;
}

test('goods are bartered as often as they suffice', async () => {
  // Enough for three exchanges of the first row, but not for a fourth.
  role.rewardResource.bunNum = 35;
  await openTab(0);
  tap(page.find('btn_exchange')!);
  await settle();
  const picker = UIManager.instance.getView(ViewModule.ADJUST_NUM_UI)!;
  picker.onMax();
  picker.confirm();
  expect(requests()).toEqual([{ id: 1, num: 3 }]);
  server.answer(Protocol.S_2_C_EPIPHANY_MATERIAL_EXCHANGE, { id: 1, num: 3 });
  // The same id, but an answer for stones with nothing exchanged, so it has to read as a refusal.
  server.answer(Protocol.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES, { id: 1, num: 0 });
  expect(toasts).toEqual([expect.stringContaining('15'), '行商摇了摇头：这笔买卖作罢']);

  expect(takeStones().find('select')!.active).toBe(true);
  // The player holds none of these stones, so a warning names them in place of the picker.
  tap(page.find('btn_exchange')!);
  expect(toasts.at(-1)).toBe('寒铁精晶不足');
});

// heldOf looks under the row's own kind first and then among the materials by id, so the stones
// have to be found under either kind.
test.each(['24', '34'])(
  'stones are bartered that the server counts as goods of kind %s',
  async (kind) => {
    server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: `${kind}:32,10` });
    await openTab(0);
    takeStones();
    tap(page.find('btn_exchange')!);
    await settle();
    // Confirmed without choosing, which has to ask for the picker's starting number, 1.
    UIManager.instance.getView(ViewModule.ADJUST_NUM_UI)!.confirm();
    expect(requests()).toEqual([{ id: 4, num: 1 }]);
    server.answer(Protocol.S_2_C_DEITY_STONE_EXCHANGE, { ident: 4, num: 1 });
    expect(toasts).toHaveLength(1);
  },
);
