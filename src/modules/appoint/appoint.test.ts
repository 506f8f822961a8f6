/*
 * Tests the draws from the model up to the windows: refusals, prices, wishes, the ten-draw and the
 * logs. Requests are read from a test server that answers only when a test says so, which makes
 * the time between request and answer testable. Animations move on when the engine's clock is run
 * by hand. All tests share one stage and one role, so the hooks reset purse, tokens, pool state
 * and any draw left open.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, Picture, RichText, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ResourcesInfo } from '@/network/protocol/ProtocolAccount';
import {
  Protocol_S2C_APPOINT_ITEM,
  Protocol_S2C_LOAD_APPOINT_INFO,
} from '@/network/protocol/ProtocolAppoint';
import { AppointLogItem } from './AppointLogItem';
import { AppointTenItem } from './AppointTenItem';

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;
const { FINAL_APPOINT_MAX_NUM, FINAL_APPOINT_TEN_COST } = CommonConfig;
/** 关羽 has a weapon of his own, 周仓 has none. */
const [GUAN_YU, ZHOU_CANG] = [502, 5];

/**
 * Created once for the file; whatever a test changes in the role stays until it is set again.
 */
const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'countryId', 'get').mockReturnValue(1);

// Toasts and requests are emptied last, since setting up the state may itself cause some.
beforeEach(() => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(320);
  role.money = 1_000_000;
  role.gold = 10_000;
  role.purpleGeneralStatus = 0;
  hold(0);
  tell({});
  toasts.length = 0;
  server.requests.length = 0;
});
// Ends a draw that the test left unanswered. The state message sent before the next test would not
// do so, and the model would hold back that test's draws.
afterEach(() => {
  answer([]);
});

/**
 * Sets the tokens directly, without a message from the server. Tests that need an open window to
 * show them call tell() afterwards.
 */
const hold = (appointToken: number) => {
  role.resourcesInfo = Object.assign(new Protocol_S2C_ResourcesInfo(), { appointToken });
};
/**
 * Fields that are not named go back to the defaults of the message, so each call replaces the
 * whole state of the pools.
 */
const tell = (info: Partial<Protocol_S2C_LOAD_APPOINT_INFO>) =>
  server.answer(Protocol.S_2_C_LOAD_APPOINT_INFO, {
    ...new Protocol_S2C_LOAD_APPOINT_INFO(),
    ...info,
  });
const prize = (cost_type: Kind, item_id: number, value = 1) => {
  return { cost_type, item_id, value, is_luck: 0 };
};
const answer = (items: ReturnType<typeof prize>[]) =>
  server.answer(Protocol.S_2_C_APPOINT_ITEM, { ...new Protocol_S2C_APPOINT_ITEM(), items });
const draws = () => server.sent(Protocol.C_2_S_APPOINT_ITEM);
/**
 * The question appears asynchronously, so it has to settle first. Without a question nothing is
 * confirmed and nothing fails.
 */
const agree = async () => {
  await settle();
  question()?.onConfirm();
};

/**
 * Opens the tab and returns a finder for paths below it. The half second lets the panels and logs
 * arrive, which are added in turns; the requests made while opening are then forgotten, so that
 * tests see just their own.
 */
async function openPools(): Promise<(path: string) => Node> {
  const type = MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED;
  const { node } = await openView(ViewModule.COMMON_VIEW, type);
  clock.run(0.5, 0.05);
  server.requests.length = 0;
  return (path) => node.find(`container/${type}/${path}`)!;
}

/**
 * Reads plain and rich labels alike; a node with neither gives undefined.
 */
const textOf = (node: Node) => (node.getComponent(Label) ?? node.getComponent(RichText))?.text;

// The model

test('a second draw waits for the answer to the first, also when the link is lost meanwhile', () => {
  const { appoint } = role;
  appoint.appointItemReq(BT_SILVER, 0);
  appoint.appointItemReq(BT_GOLD, 1);
  expect(draws()).toEqual([{ cost_type: BT_SILVER, is_auto: 0 }]);
  // The state of the pools is no answer to the draw, so the next attempt is still held back.
  tell({});
  appoint.appointItemReq(BT_GOLD, 1);
  expect(draws()).toHaveLength(1);

  // After the new login the model asks for the state again. The same message that changed nothing
  // above now ends the lost draw, with one toast about the broken link.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(server.requests.map(([id]) => id)).toContain(Protocol.C_2_S_LOAD_APPOINT_INFO);
  tell({});
  expect(toasts).toEqual([expect.stringContaining('断线')]);
  appoint.appointItemReq(BT_GOLD, 1);
  expect(draws()).toHaveLength(2);
});

test('a server that keeps silent has refused, and its link is still good for another draw', () => {
  const start = Date.now();
  role.appoint.appointItemReq(BT_SILVER, 0);
  // Moves the wall clock on by 20 seconds, after which the silent draw no longer blocks. The last
  // line sets the time back for the tests that follow.
  vi.setSystemTime(start + 20_000);
  role.appoint.appointItemReq(BT_SILVER, 0);
  expect(draws()).toHaveLength(2);
  vi.setSystemTime(start);
});

test('an answer leaves the wishes alone, and replaces what was drawn before', () => {
  const { appoint } = role;
  tell({ general_id: GUAN_YU, wishReward: 1, goldenWishReward: 2 });
  // Two prizes, then one: if the answers were added up there would be three, and if only the first
  // were overwritten there would still be two.
  answer([prize(Kind.ORANGE_JADE, 0), prize(Kind.ORANGE_JADE, 0)]);
  answer([prize(Kind.PURPLE_JADE, 0)]);
  expect(appoint.items).toMatchObject([{ cost_type: Kind.PURPLE_JADE }]);
  expect([appoint.generalID, appoint.wishReward, appoint.goldWishReward]).toEqual([GUAN_YU, 1, 2]);
});

/**
 * Leaves nine draws until the cap, one too few for ten.
 */
const AT_CAP = { appoint_times: FINAL_APPOINT_MAX_NUM - 9 };
// Purses lie just below the price, such as 89,999 silver. After five golden ten-draws even 450
// gold is not enough. Nine tokens do not help to pay for ten, whereas ten tokens pay for all of
// them without gold and past the cap.
test.each([
  ['silver', BT_SILVER, { money: 89_999 }, {}, 0, '银两不足'],
  ['gold', BT_GOLD, { gold: 449 }, {}, 0, '黄金不足'],
  ['gold after many draws', BT_GOLD, { gold: 450 }, { tenGoldenTimes: 5 }, 0, '黄金不足'],
  ['final', BT_FINAL, { gold: FINAL_APPOINT_TEN_COST - 1 }, {}, 9, '黄金不足'],
  ['final at the cap', BT_FINAL, {}, AT_CAP, 9, '今日次数已用完'],
  ['final at the cap, with tokens', BT_FINAL, { gold: 0 }, AT_CAP, 10, undefined],
])('ten draws: %s', (_case, pool, purse, info, tokens, refusal) => {
  // Overwrites only the named money; the rest keeps the ample amounts from the setup.
  Object.assign(role, purse);
  tell(info);
  hold(tokens);
  // The check itself shows the toast with the reason, and says nothing if the draw is possible.
  expect(role.appoint.canTenAppoint(pool)).toBe(!refusal);
  expect(toasts).toEqual(refusal ? [refusal] : []);
});

// The window

test.each([
  ['free draws go first', {}, 10, ['免费', '10/10'], ['token', 'token']],
  ['one token', { buy_num3: 1 }, 1, ['1/1', '900'], ['token', 'res_2']],
  ['gold', { buy_num3: 1 }, 0, ['100', '900'], ['res_2', 'res_2']],
])('prices of the final pool: %s', async (_case, info, tokens, prices, signs) => {
  const at = await openPools();
  // Tokens first: the state message that follows makes the panel write its prices, and by then
  // they must be there.
  hold(tokens);
  tell(info);
  const lines = ['onePrice', 'tenPrice'].map((name) =>
    at(`pools/appoint_final/upLevelNode/${name}`),
  );
  // In a price the picture comes first and the text second, hence the child numbers here and
  // below.
  expect(lines.map((line) => textOf(line.children[1]))).toEqual(prices);
  const paths = lines.map((line) => line.children[0].getComponent(Picture)?.path ?? '');
  // Keeps what follows the last slash, so a path ending in /res_2 becomes res_2.
  expect(paths.map((path) => path.replace(/.*\//, ''))).toEqual(signs);
});

test('a free draw is made at once, a paid one after a question, and one without silver not at all', async () => {
  const at = await openPools();
  const button = at('pools/appoint_silver/upLevelNode/one');
  tap(button);
  tap(button);
  // Two taps, yet a single request.
  expect(draws()).toEqual([{ cost_type: BT_SILVER, is_auto: 0 }]);
  // Five draws are counted as made, so the next one is no longer free and has to be agreed to.
  server.answer(Protocol.S_2_C_APPOINT_ITEM, {
    ...new Protocol_S2C_APPOINT_ITEM(),
    buy_num: 5,
    items: [prize(Kind.ORANGE_JADE, 0, 3)],
  });
  expect(toasts).toHaveLength(1);
  clock.run(0.4);
  tap(button);
  expect(draws()).toHaveLength(1);
  await agree();
  expect(draws()).toHaveLength(2);
  // Closes the second draw, so that the refusal below comes from the purse and not from a draw
  // still waiting.
  answer([]);
  // One silver below 10,000: the tap leads to a toast, and no third request is sent.
  role.money = 9_999;
  tell({ buy_num: 5 });
  clock.run(0.4);
  tap(button);
  expect([draws().length, toasts.at(-1)]).toEqual([2, '银两不足']);
});

test('ten draws do not begin while another draw has no answer yet', async () => {
  // With ten tokens the price is no obstacle; only the unanswered draw can stop the ten.
  hold(10);
  const at = await openPools();
  role.appoint.appointItemReq(BT_SILVER, 0);
  tap(at('pools/appoint_final/upLevelNode/ten'));
  await settle();
  expect(UIManager.instance.getView(ViewModule.APPOINT_TEN)).toBeFalsy();
  expect(toasts).toEqual(['上一次委任尚无回音，请稍候']);
});

test('tokens that are counted after the answer to a draw are seen at once', async () => {
  hold(12);
  const at = await openPools();
  const price = () => textOf(at('pools/appoint_final/upLevelNode/onePrice/cost'));
  // With the free draws used up, the label shows the tokens: one needed, twelve held.
  tell({ buy_num3: 99 });
  expect(price()).toBe('1/12');
  // Comes as a server message, unlike hold(), and has to reach the label without another state of
  // the pools.
  const resources = Object.assign(new Protocol_S2C_ResourcesInfo(), { appointToken: 2 });
  server.answer(Protocol.S_2_C_RESOURCES_INFO, resources);
  expect(price()).toBe('1/2');
});

test('the final pool waits for its level, and gives up the wish for a weapon that is not there', async () => {
  // A level too low for the final pool, so its lock stands in place of the buttons. The level is
  // raised below, and the next state message brings the pool to life.
  vi.spyOn(role, 'level', 'get').mockReturnValue(229);
  const at = await openPools();
  const final = (path: string) => at(`pools/appoint_final/${path}`);
  expect([final('upLevelNode').active, final('downLevelNode').active]).toEqual([false, true]);
  vi.spyOn(role, 'level', 'get').mockReturnValue(320);
  tell({ general_id: GUAN_YU });
  expect(final('border').active).toBe(true);
  // 周仓 has no weapon of his own, so the border goes out and the wish is given up by a request with
  // value 0.
  tell({ general_id: ZHOU_CANG });
  expect(final('border').active).toBe(false);
  // A server that keeps the wish is not asked again and again.
  const kept = { costType: BT_FINAL, value: ZHOU_CANG };
  server.answer(Protocol.S_2_C_APPOINT_EXWEAPON_GENERAL, kept);
  // One request in all, although the server has named the same general twice.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_EXCLUSIVE_WEAPON_APPOINT, { costType: BT_FINAL, value: 0 }],
  ]);
});

test('the wishes: the next kind of stones, one of three great stones, a general', async () => {
  const at = await openPools();
  const wish = (pool: string) => tap(at(`pools/${pool}/wishing/wish`));
  // The silver pool moves on to kind 1 by the tap alone, while the gold and final pools open a
  // window to choose in.
  wish('appoint_silver');
  wish('appoint_gold');
  await settle();
  const stones = UIManager.instance.getView(ViewModule.APPOINT_GOLD_CHOOSE_VIEW)!;
  // The third stone is sent as value 2, since the kinds count from 0.
  tap(stones.node.find('toggles/stone3')!);
  stones.onConfirmClick();
  wish('appoint_final');
  await settle();
  clock.run(1, 0.1);
  const generals = UIManager.instance.getView(ViewModule.APPOINT_FINAL_CHOOSE_POP)!;
  // Confirms without picking anybody first; the wish sent is 关羽, who has a weapon.
  generals.onSupClick();
  const wishes = server.requests.map(([, values]) => values);
  expect(wishes).toEqual([
    { costType: BT_SILVER, value: 1 },
    { costType: BT_GOLD, value: 2 },
    { costType: BT_FINAL, value: GUAN_YU },
  ]);
});

// The ten-draw

const PRIZES = Array.from({ length: 10 }, (_, index) => prize(Kind.ORANGE_JADE, 0, index + 1));
/**
 * is_auto 1 marks a ten-draw, 0 a single one.
 */
const TEN_SILVER = { cost_type: BT_SILVER, is_auto: 1 };

/**
 * Opening the window is enough to send the draw; no button is tapped. Returns a function that
 * counts the cards, as they change while the clock runs.
 */
async function openTen(): Promise<() => number> {
  const { node } = await openView(ViewModule.APPOINT_TEN, BT_SILVER);
  clock.run(0.3, 0.05);
  return () => node.getComponentsInChildren(AppointTenItem).length;
}

test('ten cards fly out in three seconds, each with its toast', async () => {
  const count = await openTen();
  expect(draws()).toEqual([TEN_SILVER]);
  answer(PRIZES);
  expect(count()).toBe(1);
  // The first card comes with the answer and another about every 0.3 seconds: after 1.55 seconds
  // that makes 1 + 5 = 6. The tenth is out after about 2.7 seconds.
  clock.run(1.55, 0.05);
  expect(count()).toBe(6);
  clock.run(1.5, 0.05);
  expect([count(), toasts.length]).toEqual([10, 10]);
});

test('a new answer takes the place of one that is still being revealed', async () => {
  const count = await openTen();
  answer(PRIZES);
  clock.run(0.95, 0.05);
  role.appoint.appointItemReq(BT_SILVER, 1);
  answer(PRIZES.slice(0, 2));
  clock.run(3, 0.05);
  // Four cards of the first answer had been told of after 0.95 seconds, and two of the second
  // follow: six toasts. The old cards are gone, so two remain.
  expect([count(), toasts.length]).toEqual([2, 6]);
});

test('whoever closes it before the answer, or before all cards have come, still hears of all prizes', async () => {
  // The tab has to be open, because it tells of the prizes when the answer finds no ten-draw
  // window.
  await openPools();
  const leave = () => UIManager.instance.getView(ViewModule.APPOINT_TEN)!.confirm();
  await openTen();
  answer(PRIZES);
  clock.run(0.95, 0.05);
  // Four prizes have had their toast by now; closing tells of the other six.
  leave();
  expect(toasts).toHaveLength(10);
  await openTen();
  leave();
  // The window is already gone, so the tab tells of all ten, which makes twenty.
  answer(PRIZES);
  expect(toasts).toHaveLength(20);
});

test('the fight power counts when the cards have been looked at, for all changes at once', async () => {
  await openTen();
  // Two changes in a row, 500 to 600 and 600 to 800, are to become a single count from 500 to 800.
  UIManager.instance.showChangeFightForce(500, 600);
  UIManager.instance.showChangeFightForce(600, 800);
  await settle();
  const power = () => UIManager.instance.tips.find('fight_force_panel/layout/forceLb');
  // Nothing is shown as long as the ten-draw window is open.
  expect(power()).toBeNull();
  UIManager.instance.getView(ViewModule.APPOINT_TEN)!.confirm();
  await settle();
  const read = () => Number(power()!.getComponent(Label)!.text);
  // Below 600 the count must have begun with the first change, not the second.
  expect(read()).toBeLessThan(600);
  clock.run(1.2, 0.05);
  expect(read()).toBe(800);
});

test('without the flight all cards are there at once', async () => {
  const count = await openTen();
  UIManager.instance
    .getView(ViewModule.APPOINT_TEN)!
    .node.find('skip')!
    .getComponent(Toggle)!.isChecked = true;
  // The clock is not run after this, so cards and toasts have to come with the answer itself.
  answer(PRIZES);
  expect([count(), toasts.length]).toEqual([10, 10]);
});

test('the ten-draw waits for a single one that is still unanswered', async () => {
  role.appoint.appointItemReq(BT_GOLD, 0);
  const count = await openTen();
  expect(draws()).toHaveLength(1);
  // The answer to the single draw releases the ten-draw that the window has held back. Its prize
  // is not taken for one of the ten: no card and no toast appear.
  answer([PRIZES[0]]);
  expect(draws()[1]).toEqual(TEN_SILVER);
  expect([count(), toasts]).toEqual([0, []]);
  answer(PRIZES);
  expect(count()).toBe(1);
});

// The logs

test('a log keeps 200 lines, and slides no farther for a second tap', async () => {
  const at = await openPools();
  const log = at('left_log');
  // 21 answers of ten prizes make 210 lines, ten more than the log keeps.
  for (let time = 0; time < 21; time++) {
    answer(PRIZES);
  }
  const lines = log.getComponentsInChildren(AppointLogItem);
  expect([lines.length, textOf(lines[0].node.find('line/content')!)]).toEqual([200, '橙玉*1']);
  const [drawer, dot] = [log.find('actionNode')!, log.find('actionNode/handle/redPoint')!];
  expect(dot.active).toBe(true);
  const arrow = log.find('actionNode/handle/toRight')!;
  tap(arrow);
  expect(dot.active).toBe(false);
  // One frame only, so that the second tap meets the drawer while it is still sliding. It has to
  // stop at 330 all the same.
  clock.tick();
  tap(arrow);
  clock.run(0.5, 0.05);
  expect(drawer.x).toBe(330);
});

test('rules and logs, which lie in one place, make room for each other', async () => {
  const at = await openPools();
  const [notice, rules] = ['rewards/notice', 'tipsNode'].map((path) =>
    at(`pools/appoint_final/${path}`),
  );
  const log = at('right_log/actionNode');
  // Half a second lets the slide finish. An x of 0 is a shut log, -330 an open one at the right
  // edge.
  const look = () => {
    clock.run(0.5, 0.05);
    return [rules.active, log.x];
  };
  tap(notice);
  expect(look()).toEqual([true, 0]);
  tap(log.find('handle/toLeft')!);
  expect(look()).toEqual([false, -330]);
  // The round is made twice, to show that a log or rules closed by the other can be opened again.
  tap(notice);
  expect(look()).toEqual([true, 0]);
  tap(log.find('handle/toLeft')!);
  expect(look()).toEqual([false, -330]);
});

test('whose weapon has come to light stands in the other log, also from before', async () => {
  const push = (name: string) =>
    server.answer(Protocol.S_2_C_APPOINT_EXWEAPON, {
      appointExWeapons: name ? [{ nameLen: 0, name, exclusiveWeaponID: 1010, value: 1 }] : [],
    });
  // Arrives before the window is open: its line is there later, but without a red dot.
  push('曹孟德');
  const at = await openPools();
  const dot = at('right_log/actionNode/handle/redPoint');
  expect(dot.active).toBe(false);
  // An empty list lights the dot and adds no line.
  push('');
  expect(dot.active).toBe(true);
  // Tags in a player's name have to come out as they were written.
  push('<b>孙仲谋</b>');
  const lines = at('right_log').getComponentsInChildren(AppointLogItem);
  const titles = lines.map(({ node }) => textOf(node.find('lord/title')!));
  expect(titles).toEqual(['曹孟德', '<b>孙仲谋</b>']);
});
