/*
 * Plays the river against a test server: a test presses buttons by node name, hands in the
 * server's answers itself, and compares toasts, labels and requests. One stage and one role serve
 * all the tests, so each begins with a freshly opened river, two sails left and 250 merit.
 * Animations are moved on by hand through the engine's clock, while the date is the mocked system
 * time. As the two are separate, an event can end while the boat is still under way.
 */
import { beginActivity } from '@test/beginActivity';
import { confirm, findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  Protocol_S2C_Borrow_Arrow_Back,
  Protocol_S2C_Borrow_Arrow_Info,
} from '@/network/protocol/ProtocolBorrowArrow';

const { C_2_S_BORROW_ARROWS_SAIL: SAIL, C_2_S_BORROW_ARROWS_AUTO: AUTO } = Protocol;
const TYPE = ACTIVITY_TYPE.CHEATING_BOAT;
/**
 * In seconds, like the times of the event; setSystemTime wants milliseconds, hence the factor of
 * 1000 wherever it is called.
 */
const NOW = Date.UTC(2027, 0, 1) / 1000;
const HOUR = 3600;
/**
 * A rank is the last place of its row, so 1, 5 and 20 stand for the places 1, 2 to 5 and 6 to 20.
 * With limitPoints of 0 the notice names no condition. The first of the goods is within the 250
 * merit of the start, the second is not.
 */
const OFFER = {
  rank: [
    { rank: 1, limitPoints: 800, reward: [[2, 0, 200]] },
    { rank: 5, limitPoints: 0, reward: [[2, 0, 20]] },
    { rank: 20, limitPoints: 0, reward: [[1, 0, 5]] },
  ],
  exchange: [
    { index: 4, military: 100, exchangeCount: 5, reward: [1, 0, 50] },
    { index: 9, military: 900, exchangeCount: 1, reward: [6, 1491, 1] },
  ],
};

const { role, server, toasts } = await openTestStage();
let river: Node;

beforeEach(async () => {
  // The date is set first, because an earlier test may have left it past the end of the event.
  // resetVars also forgets the sails, so goThere has to follow it and tell them anew.
  vi.setSystemTime(NOW * 1000);
  vi.spyOn(role, 'level', 'get').mockReturnValue(150);
  role.resetVars();
  role.gold = 500;
  await goThere();
});

/**
 * An endTime before NOW opens the river of an event that is already over.
 */
async function goThere(endTime = NOW + HOUR): Promise<void> {
  UIManager.instance.hideAll();
  beginActivity(server, TYPE, OFFER, { startTime: 0, endTime });
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, TYPE);
  river = node.find('container/rightView')!.children[0];
  tell({ sailNum: 1, intergate: 250 });
  await settle();
  // Emptied last, so that a test counts only what it causes itself. The arrays are cut to length 0
  // rather than replaced, since the stage goes on filling these same ones.
  server.requests.length = 0;
  toasts.length = 0;
}

/**
 * A field that is left out falls back to the default of the message class, not to what was told
 * before: tell({}) gives back all three free sails.
 */
const tell = (values: Partial<Protocol_S2C_Borrow_Arrow_Info>) =>
  server.answer(Protocol.S_2_C_BORROW_ARROWS_INFOS, {
    ...new Protocol_S2C_Borrow_Arrow_Info(),
    ...values,
  });
const catchArrows = (arrowNum: number) =>
  server.answer(Protocol.S_2_C_BORROW_ARROWS_SAIL, { arrowNum, level: 0 });
/**
 * Later spreads win: the message's defaults, then an ordinary return, then the values of the test.
 * The ordinary one fits the start, as 250 merit and 120 more make 370.
 */
const comeBack = (values: Partial<Protocol_S2C_Borrow_Arrow_Back> = {}) =>
  server.answer(Protocol.S_2_C_BORROW_ARROWS_BACK, {
    ...new Protocol_S2C_Borrow_Arrow_Back(),
    ...{ sailNum: 2, intergate: 370, addIntergate: 120, exp: 20 },
    ...values,
  });
const press = (name: string) => tap(findDeep(river, name)!);
/**
 * Gives undefined if the node or its label is missing, so a comparison fails with a readable
 * difference instead of an exception.
 */
const says = (name: string) => findDeep(river, name)?.getComponent(Label)?.text;
const plain = (text: string) => text.replace(/<[^>]*>/g, '');
/**
 * Small steps let tweens and their callbacks follow one another as they do in frames.
 */
const pass = (seconds: number) => clock.run(seconds, 0.05);

describe('the boat', () => {
  // The price rises with the sails already bought: the first costs 10, the fourth 25, and from the
  // fifth on each costs 30 here. So after three bought, two more cost 25 + 30 = 55.
  test.each([
    [0, [1, 3, 5, 7, 0], [10, 45, 100, 160, 0]],
    [3, [1, 2, 4], [25, 55, 115]],
    [6, [2], [60]],
  ])('after %i sails that were bought, %j more cost %j', (buySailNum, counts, costs) => {
    tell({ buySailNum });
    expect(counts.map((count) => role.borrowArrow.buySailCostAll(count))).toEqual(costs);
  });

  // Pairs on both sides of a limit: five sails cost 100 together, so 99 gold pays for four and 100
  // for five. After five bought, the next costs 30, which 29 does not reach.
  test.each([
    [0, 9, 0],
    [0, 99, 4],
    [0, 100, 5],
    [0, 160, 7],
    [5, 29, 0],
    [5, 30, 1],
  ])('after %i sails that were bought, %i gold pays for %i more', (buySailNum, gold, count) => {
    tell({ buySailNum });
    role.gold = gold;
    expect(role.borrowArrow.maxBuySail()).toBe(count);
  });

  test('of an unknown player has no sails, and its level follows from its experience', () => {
    role.resetVars();
    expect(role.borrowArrow.leftSailNum()).toBe(0);
    // The thresholds are tried from both sides, 99 and 100, and a huge experience stops at level
    // 10. Three free sails and two bought, less four used, leave one.
    const levels = [0, 99, 100, 300, 99_999].map((exp) => {
      tell({ exp, sailNum: 4, buySailNum: 2 });
      return role.borrowArrow.level;
    });
    expect([levels, role.borrowArrow.leftSailNum()]).toEqual([[1, 1, 2, 3, 10], 1]);
  });
});

describe('a trip', () => {
  test('shows what it has brought only when the boat is home, in the order of events', () => {
    press('cloud_1');
    expect(server.requests).toEqual([[SAIL, { level: 1 }]]);
    // Both answers arrive at once, long before the boat is home; their toasts and the new merit
    // have to wait for the animation.
    catchArrows(10_400);
    comeBack({ status: 1, costType: 14, num: 2 });
    pass(3);
    // Neither a tap nor news of how things are disturb it.
    press('cloud_0');
    press('borrow');
    tell({ sailNum: 2, intergate: 370 });
    // Still under way: no toast, no second request, and the old merit of 250 although 370 has been
    // told twice.
    expect([toasts, server.sent(SAIL).length, says('cur_jungong_value')]).toEqual([[], 1, '250']);
    pass(5);
    expect(toasts.map(plain)).toEqual([
      '借得10,400支箭，谢丞相赐箭！',
      '草船满载归来，限载12,000，经验+20，军功+120，军令*2。',
    ]);
    expect([says('left_times_value'), says('cur_jungong_value')]).toEqual(['1', '370']);
  });

  test('is left out on demand, and each end of a voyage stays in the log', () => {
    press('skip_anim');
    // No time passes here, so with the animation skipped both toasts of a voyage must come at
    // once: two voyages make four toasts, but only two lines of the log.
    for (const arrows of [1000, 2000]) {
      catchArrows(arrows);
      comeBack();
    }
    expect(toasts).toHaveLength(4);
    const lines = findDeep(river, 'log_edge')!.find('log_content/scroll/view/content')!.children;
    expect(lines).toHaveLength(2);
  });

  test.each([
    ['no sail is left', () => tell({ sailNum: 3 }), '次数已用完'],
    ['the event has ended', () => vi.setSystemTime((NOW + 2 * HOUR) * 1000), '活动已结束'],
  ])('neither begins nor is called for when %s', (_, prepare, toast) => {
    // The hint is looked at before and after the change, so that its absence is owed to the
    // prepared case alone.
    expect(role.activity.checkShowActivityHint(TYPE)).toBe(true);
    prepare();
    expect(role.activity.checkShowActivityHint(TYPE)).toBe(false);
    press('cloud_0');
    expect([toasts, server.requests]).toEqual([[toast], []]);
  });

  test('is possible again on a new day, for which the player need not leave', () => {
    // The change of the game's date makes the open river ask for its state again, once.
    server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season: 1 });
    pass(0.1);
    expect(server.sent(Protocol.C_2_S_BORROW_ARROWS_INFOS)).toHaveLength(1);
  });

  test('that was made elsewhere is refused, and the player learns how many are left', () => {
    press('cloud_0');
    // News of the state instead of an answer to the sail counts as a refusal. Three sails used of
    // three free ones leave 0.
    tell({ sailNum: 3 });
    pass(2);
    expect([toasts, says('left_times_value')]).toEqual([['次数已用完'], '0']);
  });

  test('ends as always when the event ends meanwhile; then the river is closed', () => {
    press('cloud_0');
    catchArrows(5000);
    comeBack();
    vi.setSystemTime((NOW + 2 * HOUR) * 1000);
    pass(3);
    // The event is over by now, but the closed river has to wait until the boat is home.
    expect(findDeep(river, 'activity_close')).toBeUndefined();
    pass(6);
    expect([toasts.length, findDeep(river, 'activity_close') !== undefined]).toEqual([2, true]);
  });

  test('whose end was lost with the link is told by the merit that it has brought, once', () => {
    press('cloud_0');
    catchArrows(5000);
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    // The return message never comes, so the gain is worked out from the state: 300 - 250 = 50.
    // The second, equal message must not report it again.
    tell({ sailNum: 2, intergate: 300 });
    tell({ sailNum: 2, intergate: 300 });
    pass(8);
    expect(toasts).toEqual(['断线之时，草船已自行归来，军功+50', '借得5,000支箭，谢丞相赐箭！']);
  });
});

describe('Zhuge Liang at the helm', () => {
  // Asks for automatic voyages: the button opens the picker of a number, which gets half a second
  // before its confirm button is tapped.
  const board = async () => {
    press('borrow');
    await settle();
    pass(0.5);
    tap(findDeep(UIManager.instance.getView(ViewModule.ADJUST_NUM_UI1)!.node, 'confirm')!);
  };

  test('makes as many voyages as were paid for, one after another', async () => {
    // Puts the used sails back to none, so that three voyages are possible instead of two.
    tell({});
    await board();
    for (let sailNum = 1; sailNum <= 3; sailNum++) {
      // The next request goes out only after the last boat is back and its animation is over, so
      // the count keeps step with sailNum.
      expect([server.sent(AUTO).length, says('borrow_label')]).toEqual([sailNum, '停止']);
      comeBack({ sailNum });
      pass(5);
    }
    expect([server.sent(AUTO).length, says('borrow_label')]).toEqual([3, '自动借箭']);
  });

  // Two sails are left at the start, so a second voyage would be possible; what keeps him at home
  // is the event in the row.
  test.each([
    ['the player stops him', () => press('borrow')],
    ['the link is lost', () => EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS)],
    ['the event ends', () => vi.setSystemTime((NOW + 2 * HOUR) * 1000)],
  ])('stays at home after the voyage during which %s', async (_, stop) => {
    await board();
    pass(0.5);
    stop();
    comeBack();
    pass(5);
    expect([server.sent(AUTO).length, says('borrow_label')]).toEqual([1, '自动借箭']);
  });

  test('wants his gold, and does nothing without a sail', async () => {
    role.gold = 9;
    await board();
    expect([toasts, server.sent(AUTO).length]).toEqual([['黄金不足'], 0]);
    tell({ sailNum: 3 });
    await board();
    expect([server.sent(AUTO).length, says('borrow_label')]).toEqual([0, '自动借箭']);
  });
});

test('a divination that the server refuses has failed for want of gold', async () => {
  press('divine');
  await confirm();
  // The state comes where the numbers were expected, and that is taken for the refusal.
  tell({});
  pass(2);
  expect(toasts).toEqual(['黄金不足']);
});

test('a divination puts the numbers over their banks until the boat is back', async () => {
  press('divine');
  await confirm();
  expect(server.sent(Protocol.C_2_S_BORROW_ARROWS_CALCUL)).toHaveLength(1);
  server.answer(Protocol.S_2_C_BORROW_ARROWS_CALCUL, { calculate: 312 });
  const numbers = findDeep(river, 'cal_arrow_nums')!;
  // For 312 the number 50,000 belongs over cloud_0, 10,000 over cloud_1 and 20,000 over cloud_2;
  // equal x is what puts it there.
  const under = [50_000, 10_000, 20_000].map((arrows) => numbers.find(`num_${arrows}`)!.x);
  expect(under).toEqual([0, 1, 2].map((bank) => findDeep(river, `cloud_${bank}`)!.x));
  pass(1);
  press('divine');
  expect(toasts).toEqual(['卦象已开启']);
  press('skip_anim');
  catchArrows(100);
  comeBack();
  expect(numbers.active).toBe(false);
});

describe('merit', () => {
  const open = async (button: string, view: ViewModule) => {
    press(button);
    await settle();
    return UIManager.instance.getView(view)?.node;
  };
  const openShop = () => open('shop', ViewModule.BORROW_ARROW_EXCHANGE_VIEW);

  test('buys goods as long as there are some, also in the day after the event', async () => {
    // The event ended two hours ago, yet the shop still opens.
    await goThere(NOW - 2 * HOUR);
    const shop = (await openShop())!;
    const left = () =>
      findDeep(shop, 'content')!.children.map(
        (item) => item.find('num')!.getComponent(Label)!.text,
      );
    expect(left()).toEqual(['余5', '余1']);
    const exchangeInfos = [{ id: 4, count: 2 }];
    server.answer(Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS, { intergate: 250, exchangeInfos });
    // Item 4 may be bought five times, so a count of 5 leaves none. The merit of 0 that comes with
    // it is why the other item is refused below.
    const award = { index: 4, count: 5, intergate: 0 };
    server.answer(Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD, award);
    expect([left(), toasts.length]).toEqual([['余0', '余1'], 1]);
    tap(findDeep(shop, 'exchange')!);
    expect(toasts.at(-1)).toBe('此物已兑尽');
    tap(findDeep(shop, 'content')!.children[1]);
    expect(shop.find('panel/chosen/content')?.getComponent(Label)?.text).toBe(
      '任选一名良将效力麾下。',
    );
    tap(findDeep(shop, 'exchange')!);
    expect(toasts.at(-1)).toBe('军功不足，再去借些箭来');
    UIManager.instance.hide(ViewModule.BORROW_ARROW_EXCHANGE_VIEW);
    // Now 25 hours after the end, when the shop no longer opens.
    vi.setSystemTime((NOW + 23 * HOUR) * 1000);
    expect(await openShop()).toBeUndefined();
  });

  test('decides on a rank; whoever has none yet is told so', async () => {
    const ranks = (await open('rank', ViewModule.BORROW_ARROW_RANK_VIEW))!;
    const rankInfos = [1, 2, 3, 4].map((rank) => {
      // The fourth has no merit, which the list shows as dashes instead of 0. The first three rows
      // have no label for their number, hence the undefined below.
      const value = rank < 4 ? 500 : 0;
      return { rank, value, name: '关羽', nameLen: 0, serverName: '涿郡', serverNameLen: 0 };
    });
    server.answer(Protocol.S_2_C_BORROW_ARROWS_RANK, { selfRank: 0, selfValue: 0, rankInfos });
    await settle();
    const rows = findDeep(ranks, 'content')!.children.map((row) =>
      ['num', 'name', 'value'].map((name) => findDeep(row, name)?.getComponent(Label)?.text),
    );
    expect([rows[2], rows[3], findDeep(ranks, 'self_rank')?.getComponent(Label)?.text]).toEqual([
      [undefined, '[涿郡]关羽', '军功：500'],
      ['4', '[涿郡]关羽', '军功：--'],
      '未上榜',
    ]);
  });

  test('brings the prizes that the notice names', async () => {
    const notice = (await open('notice', ViewModule.BORROW_ARROW_NOTICE_VIEW))!;
    tap(findDeep(notice, 'btn_1')!);
    // Inactive children are left out, as they are not seen in the list.
    const lines = findDeep(findDeep(notice, 'rewards')!, 'content')!
      .children.filter(({ active }) => active)
      .map((line) => plain(String(line.getComponent(RichText)!.text)));
    expect(lines).toEqual(['第1名：黄金*200(需军功800)', '第2-5名：黄金*20', '第6-20名：银两*5']);
  });
});
