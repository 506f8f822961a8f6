/*
 * Plays through the treasury, the sale of tokens, the token chest and the ways to goods on one
 * test stage with a scripted server. The role, the server and the list of toasts are shared by the
 * tests, so beforeEach and open() put back what an earlier test may have changed. Most tests load
 * goods with open(), act through pick() and press(), and then read the labels, the toasts and the
 * requests sent.
 */
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { COUNTRY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { DialogUtil } from '@/utils/DialogUtil';
import { forwardToUI } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';
import { ResourceTypeEnum } from './resourceGroups';
import { TokenBoxItemView } from './TokenBoxItemView';
import { WarehouseResourceRowView } from './WarehouseResourceRowView';

const { MOUDLE_RESOURCE_PAGE } = MOUDLE_TYPE;
/** 赵云 of 蜀 takes 60 tokens, 张辽 is of 魏, 吕布 serves anybody. */
const [ZHANG_LIAO, ZHAO_YUN, LU_BU] = [1, 2, 7];
/**
 * Item id of a chest whose rewards are tokens to choose from.
 */
const CHEST = 1475;

const { role, server, toasts } = await openTestStage();
let page: Node;
let lordLevel = 0;

// The getter reads lordLevel anew at each call, so a test changes the level by assigning the
// variable, even with a view open.
beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
});
beforeEach(() => {
  lordLevel = 230;
  role.countryId = COUNTRY_TYPE.SHU;
  server.answer(Protocol.S_2_C_CRUITEGENRALIDS, { ids: [] });
  role.material.updateResourceById(Kind.CLOTH, 0);
});

/**
 * The goods are answered before the view opens. The clock then runs in frames of a sixtieth of a
 * second, so that work spread over frames gets done. Emptying toasts in place keeps the array the
 * stage writes to and drops what opening has reported.
 */
async function open(data: string): Promise<void> {
  server.answer(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data });
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_RESOURCE_PAGE);
  await settle();
  page = window.node.find(`container/${MOUDLE_RESOURCE_PAGE}`)!;
  clock.run(0.2, 1 / 60);
  toasts.length = 0;
}

const rows = () => page.find('left/body')!.getComponentsInChildren(WarehouseResourceRowView);
/**
 * One entry for a row of shelves: the number of its group, then the names from left to right.
 */
const goods = () =>
  rows().map(({ idx, cells }) => [idx, ...cells.map(({ reward }) => reward!.name)]);
const cellOf = (name: string) =>
  rows()
    .flatMap(({ cells }) => cells)
    .find(({ reward }) => reward!.name === name)!;
const textAt = (path: string) => page.find(path)!.getComponent(Label)!.text;
/**
 * Names the visible buttons in this fixed order, whatever their order on the screen.
 */
const buttons = () =>
  ['merge', 'sell', 'use'].filter((name) => page.find(`left/btnBox/${name}`)!.active);

/** A single tap; the next one is no second tap of this. */
function pick(name: string): void {
  cellOf(name).actClick();
  // Lets the time for a second tap run out; otherwise picking the same goods again would use them.
  clock.run(0.4);
}

async function press(name: string): Promise<void> {
  tap(page.find(`left/btnBox/${name}`)!);
  await settle();
}

test('goods lie by their groups, within them by their kinds; some are kept elsewhere', async () => {
  // MEAT and one token come with a count of 0 and must not show up, nor must COIN, which is in no
  // group. Of the five MATERIAL entries three turn into goods on the shelves. WINE is sent before
  // BUN, yet lies behind it.
  await open(
    `${Kind.COIN}:900;${Kind.WINE}:4;${Kind.BUN}:2;${Kind.MATERIAL}:41,1|88,3|20,5|9999,4|1,6;${Kind.KAOSHANG}:7;` +
      `${Kind.TOKEN}:${ZHAO_YUN},12|${ZHANG_LIAO},0;${Kind.CLOTH}:123456;${Kind.MEAT}:0`,
  );
  const { FLAG, LIMIT_TIME, EPIPHANY, REINFORCE, TOKEN, MILITARY_BOOK } = ResourceTypeEnum;
  expect(goods()).toEqual([
    [FLAG, '布匹'],
    [LIMIT_TIME, '南海珍鲍'],
    [EPIPHANY, '包子', '美酒'],
    [REINFORCE, '青铜精晶', '犒赏令'],
    [TOKEN, '赵云将令'],
    [MILITARY_BOOK, '《孙子兵法》残卷'],
  ]);
  expect([textAt('info/name'), textAt('info/own/count'), buttons()]).toEqual([
    '布匹',
    '123,456',
    ['use'],
  ]);
  // The cell shortens to whole ten thousands, 123456 to 12万, while the panel above spells the
  // number out.
  expect(cellOf('布匹').node.find('count')!.getComponent(Label)!.text).toBe('12万');
});

test('what is picked stays so as other goods come and go; what takes its place is picked when it has gone', async () => {
  await open(`${Kind.BUN}:2;${Kind.TOKEN}:${ZHAO_YUN},12`);
  pick('赵云将令');
  role.material.updateResourceById(Kind.CLOTH, 5);
  // The new token is put ahead of the picked one, so a selection kept by position would slip to
  // the wrong goods.
  role.material.updateResourceById(Kind.TOKEN, [
    [ZHANG_LIAO, 1],
    [ZHAO_YUN, 13],
  ]);
  clock.run(1);
  expect(goods().map(([group]) => group)).toEqual([0, 4, 15]);
  expect([textAt('info/name'), textAt('info/own/count')]).toEqual(['赵云将令', '13']);

  // The picked token was the last of the goods, so the one before it is now last and gets picked.
  role.material.updateResourceById(Kind.TOKEN, [[ZHANG_LIAO, 1]]);
  clock.run(1);
  expect(textAt('info/name')).toBe('张辽将令');
  role.material.updateResourceById(Kind.TOKEN, []);
  clock.run(1);
  // Again the last goods left are picked, not the first: 布匹 still lies before 包子.
  expect([textAt('info/name'), buttons()]).toEqual(['包子', ['use']]);
});

test('a second tap uses the goods, if it is on the same ones', async () => {
  await open(`${Kind.CASH_GIFT}:30;${Kind.CLOTH}:5`);
  const used = () => server.sent(Protocol.C_2_S_USE_CASH_GIFT).length;
  // Two taps in quick succession on different goods are two first taps, so nothing is used yet.
  // The third tap follows the second on the same gift and sends the request.
  cellOf('布匹').actClick();
  cellOf('礼金').actClick();
  expect(used()).toBe(0);
  cellOf('礼金').actClick();
  expect(used()).toBe(1);

  server.answer(Protocol.S_2_C_USE_CASH_GIFT, { cashGift: 30, vip: 30 });
  clock.run(0.1);
  expect(toasts).toEqual([getText('shop.res.word1', 30, 30)]);
  // The gift leaves the shelf with the server's answer.
  expect(goods()).toEqual([[0, '布匹']]);
});

// A row names just what differs from the defaults below, a lord of level 230 with 60 tokens of 赵云,
// so each refusal has a single cause. 504 is the general whom that token calls. The last row shows
// that a general of QUN comes to a lord of SHU.
test.each([
  { lord: 229, refusal: 'token.text11' },
  { token: '张辽将令', refusal: 'token.text1' },
  { recruits: [504], refusal: 'token.text3' },
  { count: 59, refusal: 'token.text4' },
  { refusal: '' },
  { token: '吕布将令', count: 100, refusal: '' },
])('tokens call a general, or the player reads why not: $refusal', async (row) => {
  const { lord = 230, token = '赵云将令', recruits = [], count = 60, refusal } = row;
  lordLevel = lord;
  server.answer(Protocol.S_2_C_CRUITEGENRALIDS, { ids: recruits });
  const tokens = [ZHANG_LIAO, ZHAO_YUN, LU_BU].map((ident) => `${ident},${count}`);
  await open(`${Kind.TOKEN}:${tokens.join('|')}`);
  pick(token);
  await press('merge');
  expect(toasts).toEqual(refusal ? [getText(refusal)] : []);
  // Either a toast or the question appears, not both.
  expect(question() !== null).toBe(refusal === '');
});

test('who has come cannot be called again; the answer counts for its own token', async () => {
  await open(`${Kind.TOKEN}:${ZHAO_YUN},75|${LU_BU},100`);
  pick('赵云将令');
  await press('merge');
  question()!.onConfirm();
  expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN)).toEqual([
    { ident: ZHAO_YUN },
  ]);
  // Another token is picked before the answer arrives, so an answer booked on the current
  // selection would spoil the 100 of 吕布.
  pick('吕布将令');
  // The num is what remains: 75 less the 60 spent leaves 15.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, { ident: ZHAO_YUN, num: 15 });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, { tokens: [ZHAO_YUN] });
  clock.run(1);
  expect(toasts).toEqual([getText('token.text9'), '赵云']);
  expect([textAt('info/own/count'), buttons()]).toEqual(['100', ['merge', 'sell']]);
  pick('赵云将令');
  // Merging goes because the general has been called, not because 15 are too few: with 59 the
  // button is still there and warns.
  expect([textAt('info/own/count'), buttons()]).toEqual(['15', ['sell']]);
});

test('tokens are sold by the piece, and paid for once the server has them', async () => {
  await open(`${Kind.TOKEN}:${ZHAO_YUN},25`);
  await press('sell');
  const { node } = UIManager.instance.getView(ViewModule.TOKEN_SELL_VIEW)!;
  const shown = () => node.find('panel/result')!.getComponent(Label)!.text;
  // A token brings 8 jade and the count starts at 1. Thus add10 gives 11 × 8 = 88, add 12 × 8 =
  // 96, dec10 2 × 8 = 16 and dec 8; a further dec stays at 1, and max takes the 25 owned for 200.
  for (const [button, jade] of [
    ['add10', 88],
    ['add', 96],
    ['dec10', 16],
    ['dec', 8],
    ['dec', 8],
    ['max', 200],
  ] as const) {
    tap(node.find(`panel/${button}`)!);
    expect(shown()).toBe(getText('store.sell.gain', '橙玉', jade));
  }
  tap(node.find('panel/confirm')!);
  expect(server.sent(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_SELL)).toEqual([
    { ident: ZHAO_YUN, num: 25 },
  ]);
  // Here num is what the player has left, not what was sold.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL, { ident: ZHAO_YUN, num: 0 });
  await settle();
  expect([toasts, UIManager.instance.getView(ViewModule.TOKEN_SELL_VIEW)]).toEqual([
    ['橙玉*200'],
    null,
  ]);
  expect(goods()).toEqual([]);
  expect(page.find('left/empty')!.active).toBe(true);
});

test('a chest gives the token that was chosen, also when it was the last of its kind', async () => {
  const dbId = giveItem(server, CHEST);
  const item = role.equipment.storeItemsList.get(dbId)!;
  // Three rewards cover the ways a name is written: a token with its number, money whose amount
  // stands in value, and a single token without a number.
  item.rewards = item.rewards.slice(0, 3);
  Object.assign(item.rewards[1], { costType: Kind.COIN, value: 500, num: 0 });
  Object.assign(item.rewards[2], { num: 1 });
  DialogUtil.showSpecialDialog(ViewModule.TOKEN_BOX_VIEW, null, item);
  await settle();
  const dialog = UIManager.instance.getView(ViewModule.WAREHOUSE_DIALOG_VIEW)!;
  const cells = dialog.node.getComponentsInChildren(TokenBoxItemView);
  const names = cells.map(({ node }) => node.find('name')!.getComponent(Label)!.text);
  expect(names).toEqual(['张辽将令*5', '银两*500', '周瑜将令']);

  // Confirmed before anything is tapped, the dialog sends index 0, so the first reward is chosen
  // from the start.
  dialog.onConfirm();
  tap(cells[2].node);
  dialog.onConfirm();
  const draws = server.sent(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE).slice(-2);
  expect(draws).toEqual([
    { eq_id: dbId, index: 0 },
    { eq_id: dbId, index: 2 },
  ]);
  toasts.length = 0;
  // The chest is deleted before its answer comes, so the reward must still be found without the
  // item in the store. The answer names index 1 although 2 was asked for, and the toast follows
  // the answer.
  server.answer(Protocol.S_2_C_EQUIPMENT_DELETE, { ep_db_id: dbId, left_num: 0 });
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_CHEST_USE, { eq_id: dbId, index: 1 });
  await settle();
  expect([toasts, UIManager.instance.getView(ViewModule.WAREHOUSE_DIALOG_VIEW)]).toEqual([
    ['银两*500'],
    null,
  ]);
});

test('the ways to goods lead nowhere before the lord has come so far', async () => {
  lordLevel = 9;
  // This test does not go through open(), which would clear the toasts.
  toasts.length = 0;
  for (const way of [7, 11, 18, 19, 20]) {
    forwardToUI(way);
  }
  await settle();
  expect(toasts).toEqual([
    '需先将主城升至10级',
    '需先将主城升至60级',
    '平定合肥之战·逍遥津后，神秘行商方会进城',
    '需先将主城升至50级',
    '需先将主城升至120级',
  ]);
  // The bound is inclusive: level 10 itself opens the way that level 9 was refused.
  lordLevel = 10;
  forwardToUI(7);
  await settle();
  expect(UIManager.instance.getView(ViewModule.ARENA_VIEW)).not.toBeNull();
});
