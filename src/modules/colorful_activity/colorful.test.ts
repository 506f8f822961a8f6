import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, instantiate, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import box from '../../../assets/prefabs/modules/colorful_activity/succession_pay_box_item';
import { SuccessionPayBoxItemView } from './SuccessionPayBoxItemView';
import { SuccessionPayView } from './SuccessionPayView';
import { SuppressRebelArmyItem } from './SuppressRebelArmyItem';

const { SUCCESSIVE_RECHARGE, SUPPRESS, KIT, SACRIFICE, DAILYRECHARGE, INVEST_MONEY } =
  ACTIVITY_TYPE;
const { SUCCESSIVE_RECHARGE_NEW: SUCCESSION, CHEATING_BOAT } = ACTIVITY_TYPE;
/**
 * Times are in seconds, as the activities carry them, so the system clock below needs the factor
 * of 1000 again. The span covers three days from that moment.
 */
const NOW = Date.UTC(2027, 0, 1) / 1000;
const SPAN = { startTime: NOW, endTime: NOW + 3 * 86_400 };

// A plain object with two state numbers cannot be constructed, so no real connection can come
// about. It is in place before the stage opens.
vi.stubGlobal('WebSocket', { OPEN: 1, CLOSED: 3 });
const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  vi.setSystemTime(NOW * 1000);
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  role.resetVars();
  // One test below moves to another channel, and this puts the usual one back.
  Account.get().server.platform = ChannelEnum.DASK;
  // Emptied in place, because the tests hold this very array and would not see a new one.
  toasts.length = 0;
});

/** An activity that is on, with what it offers. */
const begin = (type: ACTIVITY_TYPE, offer: unknown = {}, value = 0) =>
  beginActivity(server, type, offer, { ...SPAN, value });

/** Opens the window, and gives the panel that is seen. */
async function open(type?: ACTIVITY_TYPE): Promise<Node> {
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, type);
  // Opening may send requests of its own; they are dropped so that a test counts just what its own
  // steps send.
  server.requests.length = 0;
  // Without a visible panel the window itself is given, so tests of an empty list can still open
  // it.
  return node.find('container/rightView')?.children.find(({ active }) => active) ?? node;
}
const windowNode = () => UIManager.instance.getView(ViewModule.COLORFUL_ACTIVITY_VIEW)!.node;
const entries = () => windowNode().find('container/entries/itemScroll/view/content')!.children;
const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
const isOn = (node: Node, path: string) => node.find(path)!.getComponent(Button)!.interactable;
const confirm = async () => {
  await settle();
  // An attack that is refused before the question leaves no box, and then there is nothing to tap.
  const box = question();
  if (box) {
    tap(box.node.find('spBg/bottomBar/layout/confirm')!);
  }
};

describe('the list', () => {
  const names = () => entries().map((entry) => textOf(entry, 'nameLb'));

  it('holds what is on and open to the player, the sacrifice at any level', async () => {
    for (const type of [SUPPRESS, DAILYRECHARGE, SACRIFICE, CHEATING_BOAT]) {
      begin(type);
    }
    // A value below 0 marks an activity that is over, so this one must be left out although the
    // server has told of it.
    begin(KIT, [], -1);
    await open();
    expect(names()).toEqual(['每日充值', '祭祀苍天']);
  });

  it('is empty without an activity', async () => {
    await open();
    expect([names(), windowNode().find('container/missing')!.active]).toEqual([[], true]);
  });

  it('begins with an event that this publisher has a panel for, and says that another one has none', async () => {
    begin(SUCCESSIVE_RECHARGE);
    begin(KIT, []);
    const isMissing = () => windowNode().find('container/missing')!.active;
    await open();
    expect(isMissing()).toBe(false);
    // The first entry is the one without a panel. The window opened without the notice, so it must
    // have passed over this entry when choosing where to begin.
    tap(entries()[0]);
    expect(isMissing()).toBe(true);
  });

  it('makes each panel once, and fills it whenever it is chosen', async () => {
    begin(DAILYRECHARGE);
    begin(KIT, []);
    const daily = await open();
    const [first, second] = entries();
    tap(second);
    await settle();
    expect([daily.active, first.find('selSpr')!.active]).toEqual([false, false]);
    // Cleared once more, so that the single request expected below can come only from the return
    // to the first entry. The same node turning active again shows that no second panel was made.
    server.requests.length = 0;
    tap(first);
    expect(daily.active).toBe(true);
    expect(server.sent(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_INFO)).toHaveLength(1);
  });

  it('turns to another event that is asked for while it is open', async () => {
    begin(DAILYRECHARGE);
    begin(KIT, []);
    await open(DAILYRECHARGE);
    // The window is already open here, so the type must reach the existing view and move the
    // selection from the first entry to the second.
    UIManager.instance.open(ViewModule.COLORFUL_ACTIVITY_VIEW, KIT);
    await settle();
    expect(entries().map((entry) => entry.find('selSpr')!.active)).toEqual([false, true]);
  });

  it('keeps the silk bag from channels without its pages', async () => {
    // The entry stays in the list on this channel, but no panel is put into the right half.
    Account.get().server.platform = ChannelEnum.VEXA;
    begin(KIT, []);
    await open();
    const { children } = windowNode().find('container/rightView')!;
    expect([names(), children]).toEqual([['锦囊妙计'], []]);
  });

  it('lights the point of the activity that it is told of', async () => {
    begin(DAILYRECHARGE);
    begin(KIT, []);
    await open();
    // The check now says yes for whatever it is asked, so a dark first point shows that the event
    // touches the entry of its own type alone.
    vi.spyOn(role.activity, 'checkShowActivityHint').mockReturnValue(true);
    role.activity.emitCheckPoint(KIT);
    const points = entries().map((entry) => entry.find('redPoint')!.active);
    expect(points).toEqual([false, true]);
  });
});

describe('paying on several days', () => {
  // Three parts joined by x: the kind, a 0, and the count, which comes back in the toast as *5.
  const gift = [`${Kind.COIN}x0x5`];
  // Days are keyed from 0, each with its own list of gifts, and each asks for 60 gold.
  const offer = (days: number) => ({
    s_reward_1: `${Kind.COIN}x0x1`,
    s_reward_2: `${Kind.COIN}x0x2`,
    s_reward_3: `${Kind.COIN}x0x3`,
    rewards: Object.fromEntries(Array.from({ length: days }, (_, day) => [day, gift])),
    money: 60,
  });
  // The first word holds the number of paid days in its low 16 bits and a bit for each drawn day
  // above them. The second word belongs to the great gift. Unless told otherwise, today's 80 gold
  // is more than the 60 that a day costs.
  const tell = (daily_recharge_info: number, daily_super_recharge_info = 0, pay_gold = 80) =>
    server.answer(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO, {
      ...{ pay_gold, daily_recharge_info, daily_super_recharge_info },
    });
  /** Whether a day's button can be pressed, is off, or has given way to the stamp. */
  const stateOf = (row: Node) => {
    if (row.find('operation/geted')!.active) {
      return 'got';
    }
    return isOn(row, 'operation/btn') ? 'ready' : 'off';
  };
  const states = (panel: Node) =>
    panel.find('bottom/rewards/body/view/content')!.children.map(stateOf);

  // In the first row 3 days are paid and 3 << 16 sets the bits of days 0 and 1, so two are stamped
  // and the third is ready. The second row has no drawn day, and its 8 takes the great gift off
  // offer. In the third row 2 of 3 days are paid, so the last is off and the great gift must wait.
  it.each([
    [3, 3 | (3 << 16), 0, ['got', 'got', 'ready'], true],
    [3, 3, 8, ['ready', 'ready', 'ready'], false],
    [3, 2, 0, ['ready', 'ready', 'off'], false],
    // The last day that fits lies in the sign bit.
    [16, 16 | (1 << 31), 0, [...Array(15).fill('ready'), 'got'], true],
  ])('%i days, %i and %i', async (days, word, great, looks, canGetGreat) => {
    begin(SUCCESSION, offer(days));
    const panel = await open(SUCCESSION);
    tell(word, great);
    clock.run(1);
    expect(states(panel)).toEqual(looks);
    expect(panel.find('header/get_super')!.active).toBe(canGetGreat);
  });

  it('counts only the gold of days that are done', async () => {
    begin(SUCCESSION, offer(2));
    const panel = await open(SUCCESSION);
    const titles = () =>
      panel
        .find('bottom/rewards/body/view/content')!
        .children.map((row) => textOf(row, 'title/txt'));
    // One day is done and today's 80 counts for it. Once today's gold is 0 the same day shows its
    // price, 60, and not 0, since the day remains done.
    tell(1);
    expect(titles()).toEqual(['第一天(80/60)', '第二天(0/60)']);
    // On the next morning nothing has been paid yet.
    tell(1, 0, 0);
    expect(titles()).toEqual(['第一天(60/60)', '第二天(0/60)']);
  });

  // Words 0, 3 and 4 give the numbers 1, 2 and 3. In 10 an 8 stands beside the 2: number 2 is
  // still sent, but the gift is not on offer. 24 contains the 8 as well, together with 16, and
  // there it is.
  it.each([
    [0, 1, true],
    [3, 2, true],
    [4, 3, true],
    [10, 2, false],
    [24, 1, true],
  ])('the choice %i is number %i', async (word, index, canGet) => {
    begin(SUCCESSION, offer(1));
    const panel = await open(SUCCESSION);
    tell(1, word);
    tap(panel.find('header/super')!);
    tap(panel.find('header/super_body/frame/btn')!);
    const choose = Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE;
    expect(server.sent(choose)).toEqual([{ index }]);
    expect(panel.find('header/get_super')!.active).toBe(canGet);
  });

  it('a gift that is drawn stays so, also when the panel is chosen again', async () => {
    begin(SUCCESSION, offer(2));
    begin(KIT, []);
    const panel = await open(SUCCESSION);
    tell(2);
    // Days count from 0, so day 1 is the second row. 2 << 16 sets its bit and leaves that of day 0
    // clear, which keeps the first row ready.
    const drawn = { day: 1, daily_info: 2 | (2 << 16) };
    server.answer(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW, drawn);
    for (const entry of entries()) {
      tap(entry);
    }
    expect([states(panel), toasts.flat()]).toEqual([['ready', 'got'], ['银两*5']]);
  });

  it('tells of the great gift once the player has it', async () => {
    begin(SUCCESSION, offer(1));
    await open(SUCCESSION);
    tell(1, 1);
    const { S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP: drawn } = Protocol;
    server.answer(drawn, { index: 1, daily_info: 9 });
    expect(toasts.flat()).toHaveLength(1);
  });

  it('the chest of a day shows what is in it, and opens once it is paid for', async () => {
    begin(SUCCESSION, offer(2));
    const panel = await open(SUCCESSION);
    // Only day 0 is paid for. Both chests move the arrow when tapped, but just the first may send
    // a request.
    tell(1);
    const boxes = [0, 1].map((day) => {
      const node = instantiate(box);
      node.x = day * 200;
      panel.addChild(node);
      node
        .getComponent(SuccessionPayBoxItemView)
        ?.init(panel.getComponent(SuccessionPayView)!, day);
      return node;
    });
    const marked = () => boxes.map((node) => node.find('arrow')!.active);
    for (const node of boxes) {
      tap(node);
      expect(marked()).toEqual(boxes.map((other) => other === node));
    }
    expect(server.sent(Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW)).toEqual([
      { day: 0 },
    ]);
  });

  it('fills the page when the offer comes after the status', async () => {
    begin(DAILYRECHARGE);
    // This tells the status alone. The word for the paid day then arrives while there is still no
    // offer to build rows from, and the panel has to keep it until the offer comes.
    server.answer(Protocol.S_2_C_ACTIVITY_DAY, { ...SPAN, activityType: SUCCESSION, value: 0 });
    const panel = await open(SUCCESSION);
    tell(1 | (1 << 16));
    begin(SUCCESSION, offer(2));
    await settle();
    expect(states(panel)).toEqual(['got', 'off']);
  });
});

describe('the rebels', () => {
  // The numbers are placed differently for each kind: coins give just a count, equipment an id, a
  // level and a factor in the seventh place, and the card a count before its id and factor. The
  // equipment therefore counts as 1 * 3.
  const reward = [
    [Kind.COIN, 500],
    [Kind.EQUIPMENT, 1221, 1, 0, 0, 0, 3],
    [Kind.SKILL_CARD, 2, 1, 1],
  ];
  const flags = (panel: Node) =>
    panel
      .find('armysNode')!
      .children.filter((army) => army.getComponent(SuppressRebelArmyItem)!.hasToken).length;
  const won = (panel: Node) =>
    panel
      .find('leftPanel/items/view/content')!
      .children.map((cell) => cell.find('getNode')!.active);
  const attack = async (panel: Node) => {
    tap(panel.find('rightPanel/killBtn')!);
    await confirm();
    return server.sent(Protocol.C_2_S_ACTIVITY_DRAW_REWARD).length;
  };

  it('a flag for each reward, however often the panel is chosen', async () => {
    // 5 is binary 101, so rewards 0 and 2 are won, which makes two flags. Leaving the panel and
    // coming back must not add cells or flags.
    begin(SUPPRESS, { reward }, 5);
    begin(KIT, []);
    const panel = await open(SUPPRESS);
    for (const entry of [entries()[1], entries()[0]]) {
      tap(entry);
    }
    expect([flags(panel), won(panel)]).toEqual([2, [true, false, true]]);
  });

  // The player has VIP level 1 and 60 gold. A limit of 2 or a price of 61 stops him before
  // anything is sent, while the third row meets both limits exactly and sends one request.
  it.each([
    ['the VIP level', { vip_limit: 2 }, 0, 'VIP2方可领兵讨伐叛军'],
    ['gold', { cost_golden: 61 }, 0, '黄金不足'],
    ['the leave of the server', { cost_golden: 60, vip_limit: 1 }, 1, '未能办成，请稍后再试'],
  ])('an attack by a player who lacks %s', async (_, terms, requests, refusal) => {
    Object.assign(role, { vipLevel: 1 });
    role.gold = 60;
    begin(SUPPRESS, { reward, ...terms });
    expect(await attack(await open(SUPPRESS))).toBe(requests);
    // A server that does not let him tells how the event stands.
    begin(SUPPRESS, { reward, ...terms });
    // Six seconds leave room for a delayed message, and the exact list below would also show a
    // second one.
    clock.run(6);
    expect(toasts).toEqual([refusal]);
  });

  it('a camp falls two seconds after the answer, and the button is free again', async () => {
    begin(SUPPRESS, { reward });
    const panel = await open(SUPPRESS);
    await attack(panel);
    server.answer(Protocol.S_2_C_ACTIVITY_DRAW_REWARD, { index: 1 });
    tap(panel.find('leftPanel/items/view/content')!.children[0]);
    // The server may tell the whole activity again meanwhile.
    begin(SUPPRESS, { reward }, 2);
    // The new telling has bit 1 set, yet at 1.9 of the 2 seconds the reward must still look unwon.
    // Another 0.2 seconds carry the fight past its end.
    clock.run(1.9);
    // initData would have closed the bubble, so the telling must have refreshed the panel without
    // it. The name itself stays for 4 seconds.
    expect(panel.find('itemInfoPanel')!.active).toBe(true);
    expect([flags(panel), won(panel)]).toEqual([0, [false, false, false]]);
    expect([isOn(panel, 'rightPanel/killBtn'), toasts]).toEqual([false, []]);
    clock.run(0.2);
    expect([flags(panel), won(panel)]).toEqual([1, [false, true, false]]);
    expect(isOn(panel, 'rightPanel/killBtn')).toBe(true);
    // The pattern leaves gaps around the name because it comes wrapped in colour markup.
    expect(toasts[0]).toMatch(/^大破叛军，夺回.*青铜宝箱.*\*3$/);
  });

  it('the thirteenth reward needs no camp', async () => {
    const many = Array.from({ length: 14 }, () => reward[0]);
    // 2 ** 12 - 1 sets bits 0 to 11, so twelve rewards are won and every camp has its flag. The
    // next win then has no fight to wait for, and the clock need not run.
    begin(SUPPRESS, { reward: many }, 2 ** 12 - 1);
    const panel = await open(SUPPRESS);
    server.answer(Protocol.S_2_C_ACTIVITY_DRAW_REWARD, { index: 13 });
    expect([won(panel)[13], toasts.length]).toEqual([true, 1]);
    expect(isOn(panel, 'rightPanel/killBtn')).toBe(true);
  });
});

describe('the silk bag', () => {
  // The description repeats the name, so the text on the page tells which link is shown. Later
  // values replace the defaults, among them the span.
  const link = (name: string, values = {}) => ({
    ...{ ...SPAN, name, description: `${name}…`, url: 'https://example.org/', img: '' },
    ...values,
  });

  it('says of a link that it waits until its time has come', async () => {
    begin(KIT, [link('甲'), link('乙', { startTime: NOW + 90 })]);
    const panel = await open(KIT);
    const waits = () => panel.find('tc')!.children.map((item) => item.find('waitSp')!.active);
    expect(waits()).toEqual([false, true]);
    // The second link starts 90 seconds after the first, so 91 seconds take it just past its
    // start.
    clock.run(91, 1);
    expect(waits()).toEqual([false, false]);
  });

  it('shows the chosen link, and opens only pages', async () => {
    const openPage = vi.fn();
    vi.stubGlobal('window', { open: openPage });
    // The second address is a script and not a page. The button is pressed once for each link, and
    // only the first press may reach the browser.
    begin(KIT, [link('甲'), link('乙', { url: 'javascript:alert(1)' })]);
    const panel = await open(KIT);
    tap(panel.find('rightView/btn')!);
    tap(panel.find('tc')!.children[1]);
    tap(panel.find('rightView/btn')!);
    expect(textOf(panel, 'rightView/lb1')).toBe('乙…');
    expect(openPage.mock.calls.map(([address]) => address)).toEqual(['https://example.org/']);
  });

  it('is empty without links', async () => {
    begin(KIT, []);
    expect((await open(KIT)).find('rightView')!.active).toBe(false);
  });
});

test('the gift of the day can be taken once it is paid for', async () => {
  begin(DAILYRECHARGE, { money: 60, rewards: [`${Kind.COIN}x0x5`] });
  const panel = await open(DAILYRECHARGE);
  const tell = (pay_gold: number, daily_recharge_info: number) =>
    server.answer(Protocol.S_2_C_ACTIVITY_DAILY_RECHARGE_INFO, { pay_gold, daily_recharge_info });
  // 20 of the 60 gold are paid, which leaves the 40 in the hint.
  tell(20, 0);
  expect([textOf(panel, 'tips'), isOn(panel, 'get')]).toEqual([
    '今日再充值40黄金，即可领取以上好礼',
    false,
  ]);
  // There are four places for digits, so 12345 is shown as 9999. The 1 in the second number frees
  // the button.
  tell(12_345, 1);
  clock.run(1);
  const digits = [1, 2, 3, 4].map((place) => textOf(panel, `header/number${place}/label`));
  expect(digits.join('')).toBe('9999');
  tap(panel.find('get')!);
  expect(server.sent(Protocol.C_2_S_GET_RECHARGE_REWARD)).toHaveLength(1);
  server.answer(Protocol.S_2_C_GET_RECHARGE_REWARD, {});
  expect([panel.find('geted')!.active, toasts.flat()]).toEqual([true, ['银两*5']]);
});

test('what has ended stays as the player has seen it, also when another event begins', async () => {
  begin(DAILYRECHARGE, { money: 60, rewards: [`${Kind.COIN}x0x5`] });
  const panel = await open(DAILYRECHARGE);
  // The end is told while the panel is open. Neither this nor the event that begins next may
  // redraw the hint, which still asks for the full 60.
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, { activityType: DAILYRECHARGE, value: -1 });
  begin(KIT, []);
  await settle();
  expect(textOf(panel, 'tips')).toBe('今日再充值60黄金，即可领取以上好礼');
});

test('an investment is asked for, and made once', async () => {
  role.gold = 500;
  const house = (name: string, price: number) => ({
    name,
    price,
    days: 4,
    sign: '酒',
    rewards: [],
  });
  begin(INVEST_MONEY, [house('酒肆', 100), house('米行', 200)]);
  const panel = await open(INVEST_MONEY);
  // Status 1 marks the first house as bought and leaves the second open.
  server.answer(Protocol.S_2_C_INVESTMENT_INFO, { invest_type: 1, status: 1 });
  const [bought, other] = panel.find('scroll/view/content')!.children;
  expect(bought.find('got')!.active).toBe(true);
  // A row can hold buttons that are hidden at the moment, so the one that is active in the scene
  // is taken.
  tap(other.getComponentsInChildren(Button).find(({ node }) => node.activeInScene)!.node);
  await confirm();
  expect(server.sent(Protocol.C_2_S_BUY_INVESTMENT)).toEqual([{ invest_type: 1, item_type: 1 }]);
  server.answer(Protocol.S_2_C_BUY_INVESTMENT, { invest_type: 1, item_type: 1 });
  clock.run(1);
  // 100 for the first house and 200 for the second make the 300 invested.
  expect([other.find('got')!.active, textOf(panel, 'invested/money')]).toEqual([true, '300']);
});
