/*
 * Plays through the payment windows by opening them on a test stage, tapping their nodes and
 * sending answers from a fake server. Each test starts with a new server, a silent log, a captured
 * message function and the Browser system, and calls playOn first if it needs another one. The
 * account and its role are shared by all the tests, and values assigned to them outlast a test, so
 * what a test relies on is best set in the test itself.
 */
import { beginActivity } from '@test/beginActivity';
import { GameServer } from '@test/gameServer';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { Activity } from '@/cache/activity/Activity';
import { EventCenter } from '@/cache/EventCenter';
import { PAY_ACTIVITY_TYPE } from '@/core/enum/ActivityEnum';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  ACTIVITY_TYPE,
  HYPER_TEXT_TYPE,
  REWARD_DIALOG_TYPE,
  RechargeGiftEnum,
} from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  Button,
  clock,
  EditBox,
  type HostSystem,
  host,
  Label,
  NativeStandIn,
  type Node,
  ProgressBar,
  RichText,
  WebFrame,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { PayWebView } from './PayWebView';

const account = Account.get();
const { role } = account;
const toast = vi.fn();
let server: GameServer;

beforeAll(openTestStage);
beforeEach(() => {
  server = new GameServer();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(toast);
  // One mock function serves all the tests, so the calls of an earlier test have to be dropped
  // before they are counted again.
  toast.mockClear();
  playOn('Browser', ChannelEnum.DASK);
  // Two ticks are the time after which the test of the packages gets a second payment through, so
  // a purchase in one test does not hold up the first of the next.
  clock.tick(2);
});
afterEach(() => {
  UIManager.instance.hideAll();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

function playOn(system: HostSystem, edition: ChannelEnum): void {
  const app = system === 'Browser' ? null : new NativeStandIn(system);
  host.native = app && Object.assign(app, { onError: () => {} });
  account.server.platform = edition;
  vi.spyOn(SDKMgr.instance, 'getPlatform').mockReturnValue(edition);
}

/**
 * A missing node or label gives undefined, so a wrong path fails in the comparison and not with an
 * exception here.
 */
const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;

describe('gold', () => {
  it('is sold in packages, several at once, and not again by a quick second tap', async () => {
    playOn('iOS', ChannelEnum.Nuvo_IOS);
    const pay = vi.spyOn(account.server.channelHandler, 'pay').mockReturnValue();
    const { node } = await openView(ViewModule.RECHARGE_VIEW);
    const rows = node.find('panel/svListView/view/content')!.children;
    expect(rows.map((row) => textAt(row, 'lblGold'))).toEqual(['10黄金', '50黄金', '100黄金']);
    // The second package: 50 gold at a rate of 10, so 5 for each.
    const [, row] = rows;
    const press = (name: string) => tap(row.find(name)!);
    // At a count of 1 the step down does nothing. The two steps up then lead to 3 packages and a
    // price of 3 * 50 / 10 = 15.
    press('stepper/btnSub');
    press('stepper/btnAdd');
    press('stepper/btnAdd');
    expect(textAt(row, 'lblPrice')).toBe('￥15');
    press('btnBuy');
    clock.tick(1);
    // This tap comes one tick after the first and is dropped. After another tick and a step down
    // to 2 packages, the last tap pays 2 * 50 / 10 = 10, so only 15 and 10 reach the channel.
    press('btnBuy');
    clock.tick(1);
    press('stepper/btnSub');
    press('btnBuy');
    expect(pay.mock.calls).toEqual([[15], [10]]);
  });

  it('has a price each in the App Store, and slots without one are hidden', async () => {
    playOn('iOS', ChannelEnum.DASK_APPSTORE);
    const pay = vi.spyOn(account.server.channelHandler, 'pay').mockReturnValue();
    // 15 gold at a rate of 10 make 1.5, a value that tells the two uses of the price apart: the
    // button shows it rounded down to 1, the payment receives 1.5.
    const row = { icon: 'd625', name: 'recharge.lbl.text1', num: 15, rate: 10 };
    const { node } = await openView(ViewModule.RECHARGE_APPSTORE_VIEW, [row]);
    const slots = node.find('panel/svListView/view/content')!.children;
    // The window has six slots of its own. One row fills the first, and the other five are
    // switched off.
    expect(slots.map(({ active }) => active)).toEqual([true, ...Array(5).fill(false)]);
    expect(textAt(slots[0], 'btnBuy/Label')).toBe('￥1');
    tap(slots[0].find('btnBuy')!);
    expect(pay.mock.calls).toEqual([[1.5]]);
  });
});

describe('a purchase', () => {
  const { PAY_PASSPORT, PUSH_GIFT } = PAY_ACTIVITY_TYPE;
  // Handed over with each purchase, but the price 6 and the id 10007 turn up only in the rows of
  // PUSH_GIFT. The rows of PAY_PASSPORT expect 1809 in their place.
  const gift = { price: 6, giftId: 10007 };
  const page = (part: string) => expect.stringContaining(part);

  // A row holds the system, the edition, the type of purchase, the name of the target that must be
  // reached and the arguments it must get. An undefined type is a plain payment without a certain
  // product.
  it.each([
    ['Browser', 'DASK', undefined, 'open', [page('/loginname/u1'), '_blank', 'noopener']],
    ['Browser', 'DASK', PAY_PASSPORT, 'open', [page('u1/lbid/1809'), '_blank', 'noopener']],
    ['Android', 'VEXAOPPO', undefined, 'payFromSdk', [undefined, 0, undefined]],
    ['Android', 'VEXAOPPO', PUSH_GIFT, 'payFromSdk', [PUSH_GIFT, 6, '10007']],
    ['iOS', 'Nuvo_IOS', undefined, 'screen', [ViewModule.RECHARGE_VIEW, expect.any(Array)]],
    [
      'iOS',
      'DASK_APPSTORE',
      PAY_PASSPORT,
      'sdkPay',
      ['{"num":0,"giftid":"1809","product":"1500180172335"}'],
    ],
    [
      'iOS',
      'DASK_APPSTORE',
      PUSH_GIFT,
      'sdkPay',
      ['{"num":0,"giftid":"10007","product":"582006"}'],
    ],
  ] as const)('on %s, in %s, of %s leads to %s', (system, edition, type, target, values) => {
    playOn(system, edition as ChannelEnum);
    account.loginname = 'u1';
    const open = vi.fn();
    vi.stubGlobal('window', { open });
    // All four ways out are replaced before the purchase starts, so that no row opens a real page
    // or window or reaches an SDK.
    const targets = {
      open,
      screen: vi.spyOn(UIManager.instance, 'open').mockImplementation(() => {}),
      payFromSdk: vi.spyOn(SDKMgr.instance, 'payFromSdk').mockReturnValue(),
      sdkPay: vi.spyOn(SDKMgr.instance, 'sdkPay').mockReturnValue(),
    };
    role.pay.goToPay(type, gift);
    // Compares the whole list of calls, so a second call of the same target fails too. Calls of
    // the other targets are caught but not compared.
    expect(targets[target].mock.calls).toEqual([values]);
  });

  it('is confirmed by the player, except where the store asks him', async () => {
    playOn('Android', ChannelEnum.VEXAOPPO);
    const sell = vi.spyOn(SDKMgr.instance, 'payFromSdk').mockReturnValue();
    // In this edition the window goes straight on to the payment: once things have settled it is
    // no longer there, and the SDK has been called once.
    UIManager.instance.open(ViewModule.PAY_CONFIRM_VIEW);
    await settle();
    expect(UIManager.instance.getView(ViewModule.PAY_CONFIRM_VIEW)).toBeFalsy();
    expect(sell).toHaveBeenCalledOnce();

    // In this edition the window stays open and names the character and the account, for the
    // player to check before he pays.
    playOn('Android', ChannelEnum.TW);
    role.accName = '刘备';
    const { node } = await openView(ViewModule.PAY_CONFIRM_VIEW);
    const text = node.find('panel/content')?.getComponent(RichText)?.text;
    expect(text).toBe('角色：刘备<br/>账号：u1<br/>请确认以上信息无误后支付。');
  });

  it('shows the pay page inside an app, and keeps its address out of the log', async () => {
    playOn('Android', ChannelEnum.DASK);
    role.pay.goToPay();
    await settle();
    const page = UIManager.instance.getView(ViewModule.PAY_WEB_VIEW)?.node.find('panel/webview');
    expect(page?.getComponent(WebFrame)?.url).toContain('/password/');
    // Turning all the logged calls into one string finds the part wherever it stands, also deep
    // inside a logged object.
    expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('/password/');
  });

  it('leaves the pay page only for the apps with which players pay', () => {
    const open = vi.spyOn(SDKMgr.instance, 'toUrl').mockReturnValue();
    const links = ['weixin://wap/pay?a', 'alipay://alipayclient/?b'];
    for (const link of ['https://elsewhere', 'weixin://dl/chat', ...links]) {
      PayWebView.onAppLink(link);
    }
    expect(open.mock.calls.flat()).toEqual(links);
  });
});

describe('the VIP window', () => {
  const frame = (node: Node, path: string) => node.find(`frame/${path}`)!;

  it('shows how far the next level is', async () => {
    const { vipConfig } = StaticData.instance;
    Object.assign(role, { vipLevel: 3, payAllGold: 250, vipBuyGiftInfo: 0 });
    // Makes each level ask for 500, so the numbers below do not depend on the table: 250 paid gold
    // is a progress of 0.5 and leaves 250 to go. The entry is copied into a new object, as the
    // table itself is shared with other tests.
    vi.spyOn(vipConfig, 'getVipConfigByLvl').mockImplementation((level) =>
      Object.assign({}, vipConfig.json[level], { pay: 500 }),
    );
    const { node } = await openView(ViewModule.PAY_VIEW);
    expect(frame(node, 'progressBarNextLvl').getComponent(ProgressBar)?.progress).toBe(0.5);
    expect(textAt(node, 'frame/lab_pay_info')).toBe('250/500');
    expect(frame(node, 'lblNextVip').getComponent(RichText)?.text).toContain('>250黄金<');
  });

  it('sells the gift of each level once', async () => {
    role.resetVars();
    Object.assign(role, { vipLevel: 5, payAllGold: 4000, vipBuyGiftInfo: 0, gold: 299 });
    const { node } = await openView(ViewModule.PAY_VIEW);
    // A pair for the gift on display: whether it can still be bought, and whether it is marked as
    // bought.
    const isOffered = (view: Node) => [
      frame(view, 'gift/buyNode').active,
      frame(view, 'gift/buyed').active,
    ];
    const buyButton = frame(node, 'gift/buyNode/btnBuyGift');
    // With 299 gold the tap brings one message, and the gift remains on offer, as the look at the
    // next level and back confirms.
    tap(buyButton);
    expect(toast).toHaveBeenCalledOnce();
    tap(frame(node, 'btnNext'));
    // The window has moved on to level 6, above the player's level of 5, so this gift cannot be
    // bought yet.
    expect(buyButton.getComponent(Button)?.interactable).toBe(false);
    tap(frame(node, 'btnPre'));
    expect(isOffered(node)).toEqual([true, false]);

    // Each bit of rewardInfo stands for the level of the same number: 1 << 5 is 32 and marks the
    // gift of level 5 as bought.
    server.answer(Protocol.S_2_C_BUY_VIP_REWARD_GIFT, { rewardInfo: 1 << 5 });
    expect(isOffered(node)).toEqual([false, true]);
    tap(buyButton);
    // The player looks at the gift of another level when an answer and other news arrive.
    server.answer(Protocol.S_2_C_BUY_VIP_REWARD_GIFT, { rewardInfo: (1 << 5) | (1 << 4) });
    // The answer holds 32 + 16 = 48, in which bit 4 is new compared with the 32 from before. The
    // message therefore has to name the gift of level 4, although the window shows level 5.
    expect(toast).toHaveBeenLastCalledWith('购买成功，获得VIP4尊享礼包*1');
    tap(frame(node, 'btnNext'));
    // News about the account must not make the gift of level 6 buyable while the player is looking
    // at it.
    EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
    expect(buyButton.getComponent(Button)?.interactable).toBe(false);
    UIManager.instance.hide(ViewModule.PAY_VIEW);
    // Opened again, the window still shows the gift of level 5 as bought, so the purchase outlasts
    // the window that made it.
    expect(isOffered((await openView(ViewModule.PAY_VIEW)).node)).toEqual([false, true]);
  });
});

it('tells each amount that a gift code has brought', async () => {
  const { node } = await openView(ViewModule.GIFT_TICKET_VIEW);
  // The spaces around the code must not reach the server, which expects exactly 'abc' below.
  node.find('panel/ticket')!.getComponent(EditBox)!.text = ' abc ';
  tap(node.find('panel/btnSure')!);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, { giftTicket: 'abc' }],
  ]);
  server.answer(Protocol.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, { retType: 1, gold: 5 });
  expect(toast.mock.calls).toEqual([['礼包码无效或已使用', HYPER_TEXT_TYPE.WARNING]]);
  // A retType of 1 brought a single warning and no word of the gold. With 0 there is one message
  // for the gold and one for the silver, which makes three calls in all.
  server.answer(Protocol.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, { retType: 0, gold: 5, silver: 9 });
  expect(toast).toHaveBeenCalledTimes(3);
});

const { COLORFUL_ACTIVITY_VIEW, COMMON_ACTIVITY_VIEW, EIGHT_MATRIX_VIEW } = ViewModule;
// Each row names an activity, the window that shows it and the request that must go out when the
// account changes.
it.each([
  ['DAILYRECHARGE', COLORFUL_ACTIVITY_VIEW, Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_INFO],
  ['SUCCESSIVE_RECHARGE_NEW', COLORFUL_ACTIVITY_VIEW, Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_INFO],
  ['ACCUMULATE', COMMON_ACTIVITY_VIEW, Protocol.C_2_S_PAY_ACTIVITY_LOAD],
  ['SINGLE_PAY', COMMON_ACTIVITY_VIEW, Protocol.C_2_S_ACTIVITY_PAY_REWARD],
  ['EIGHT_MATRIX', EIGHT_MATRIX_VIEW, Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO],
] as const)('counts at once for %s, whose window is open', async (name, view, request) => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(50);
  Object.assign(role, { activity: new Activity() });
  const type = ACTIVITY_TYPE[name];
  const choice = { s_reward_1: '', s_reward_2: '', s_reward_3: '' };
  beginActivity(server, type, { money: 60, rewards: [], ...choice });
  await openView(view, type);
  // Opening the window may send requests of its own. Emptying the list here leaves only what the
  // account event causes, which has to be exactly one request.
  server.requests.length = 0;
  EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
  expect(server.sent(request)).toHaveLength(1);
});

describe('the gifts for the first payments', () => {
  const { UN_GIFT, FIRST_GIFT, FIRST_GIFT_REWARD, SUPER_GIFT, GIFT_FINISH } = RechargeGiftEnum;
  // Keyed by threshold, then by kind of reward. The gift for 60 uses both forms: kinds 1, 2, 3 and
  // 14 hold a single pair each, and kind 6 holds a list of three, which makes seven rewards and so
  // more than a row may show. The gift for 600 lists two records with an id.
  const gifts = {
    600: { 7: [{ id: 5 }, { id: 6 }] },
    60: {
      1: [1000, 1],
      2: [5, 1],
      3: [5, 1],
      6: [
        [1301, 1],
        [1302, 1],
        [1303, 1],
      ],
      14: [9, 1],
    },
  };

  // The model joins the server of the test.
  beforeEach(() => Object.assign(role, { activity: new Activity(), payAllGold: 0 }));

  async function open(state: RechargeGiftEnum) {
    // The activity has to begin before the window opens, because the window builds its titles and
    // rows only once, at its start.
    beginActivity(server, ACTIVITY_TYPE.FIRST_CHARGE, gifts, { value: state });
    const { node } = await openView(ViewModule.RECHARGE_GIFT_VIEW);
    return node.find('panel')!;
  }

  it('come in the order of what they ask for, with five rewards at most', async () => {
    const panel = await open(FIRST_GIFT);
    const titles = [0, 1].map((at) => panel.find(`title_${at}`)?.getComponent(RichText)?.text);
    expect(titles).toEqual(['首次充值满60黄金可领取', '累计充值满600黄金可领取']);
    expect(panel.find('h_layout_0')!.children).toHaveLength(5);
    expect(panel.find('h_layout_1')!.children).toHaveLength(2);
    server.answer(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType: REWARD_DIALOG_TYPE.FIRSTPAY });
    // The message joins the rewards that have a cell, each followed by two spaces. The fifth is
    // the second entry of kind 6, so the line ends there, without the third entry and kind 14.
    expect(toast.mock.lastCall?.[0]).toMatch(/^银两\*1000 {2}.*VIP2尊享礼包\*1 {2}$/);
    expect(panel.find('finish_icon_0')!.active).toBe(true);
  });

  it('are both earned by one large payment, and claimed one after the other', async () => {
    await open(UN_GIFT);
    role.payAllGold = 600;
    role.activity.updateFirstPayReward();
    // 600 gold reaches both thresholds, but the first gift has to be claimed before the second
    // becomes due. The answer below therefore leads straight to SUPER_GIFT.
    expect(role.activity.firstPayReward).toBe(FIRST_GIFT);
    server.answer(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType: REWARD_DIALOG_TYPE.FIRSTPAY });
    expect(role.activity.firstPayReward).toBe(SUPER_GIFT);
  });

  // Each row gives a state, whether the button reacts in it, and the finish marks of the first and
  // the second gift. In SUPER_GIFT the button works although the first mark is already set.
  it.each([
    [UN_GIFT, false, [false, false]],
    [FIRST_GIFT, true, [false, false]],
    [FIRST_GIFT_REWARD, false, [true, false]],
    [SUPER_GIFT, true, [true, false]],
    [GIFT_FINISH, false, [true, true]],
  ])('in state %s can be claimed: %s; are marked as claimed: %s', async (state, isDue, marks) => {
    const panel = await open(state);
    expect(panel.find('reward_btn')!.getComponent(Button)?.interactable).toBe(isDue);
    expect([0, 1].map((at) => panel.find(`finish_icon_${at}`)!.active)).toEqual(marks);
  });
});
