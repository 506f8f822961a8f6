/*
 * Plays the festival features with a simulated player and clock, and checks which gifts, prices
 * and limits come out. Before each test the environment is set so that a day of the game lasts one
 * minute and activities follow a calendar. Tests then move the clock with goTo or by whole days,
 * send requests through ask and look at the answers, which are kept by message id. Several of them
 * rely on the calendar repeating after nine days, with each run over after three.
 */
import { play } from '@test/playFeatures';
import { beforeEach, expect, test, vi } from 'vitest';
import { FESTIVAL_STAT_ENUM, FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ACTIVITY_TYPE, DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import elite from '../campaign/eliteChapters.feature';
import { addItem } from '../equipment/items';
import { noteOrderPurchase } from '../main_city/dailyCounts';
import orders from '../main_city/orders.feature';
import countdowns from '../role/countdowns.feature';
import fair from './festival.feature';
import consume from './festivalConsume.feature';
import shop from './festivalDiscountShop.feature';
import discounts from './festivalDiscounts.feature';
import drops from './festivalDrops.feature';
import exchange from './festivalExchange.feature';
import insights from './festivalInsight.feature';
import levels from './festivalLevels.feature';
import logins from './festivalLogins.feature';
import payments from './festivalPay.feature';
import salary from './festivalSalary.feature';
import payment from './festivalSinglePay.feature';
import { runOf, tellOffer } from './festivals';
import tower from './festivalTower.feature';

type Play = ReturnType<typeof play>;

/** Milliseconds of a day of the tables. */
const DAY = 60_000;

beforeEach(() => {
  // A day of 86400 seconds at this speed takes 60 seconds, which is the DAY above.
  vi.stubEnv('PRACTICE_SPEED', '1440');
  vi.stubEnv('PRACTICE_ACTIVITIES', 'calendar');
});

/** Moves the clock to an activity's first day, or some days later. */
function goTo(type: ACTIVITY_TYPE, days = 0): void {
  vi.setSystemTime(0);
  // Leaves a run that is already on at time 0, as its first day may lie further back. The second
  // loop then stops at the start of the next run.
  while (runOf(type)) vi.setSystemTime(Date.now() + DAY);
  while (!runOf(type)) vi.setSystemTime(Date.now() + DAY);
  vi.setSystemTime(Date.now() + days * DAY);
}

test('at any time a third of all activities is on, and within nine days each has been', () => {
  const types = Array.from({ length: 54 }, (_, index) => index + 1);
  const seen = new Set<number>();
  for (let day = 0; day < 9; day++) {
    // One millisecond past the change of day, so that the check does not fall on the boundary
    // itself.
    vi.setSystemTime(day * DAY + 1);
    const open = types.filter((type) => runOf(type));
    // 18 of 54 is the third that the title speaks of.
    expect(open).toHaveLength(18);
    for (const type of open) seen.add(type);
  }
  expect(seen.size).toBe(types.length);
});

test('the gifts of a level are given once in each run, to those who have reached it', () => {
  goTo(ACTIVITY_TYPE.MAIN_CITY_LEVEL);
  const { player, ask } = play([levels], true);
  const gold = () => player.goods.get(Kind.GOLD);
  const before = gold();
  const claim = (index: number) => ask(Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD, { index });
  const activity_type = ACTIVITY_TYPE.MAIN_CITY_LEVEL;
  // Index 2 is the step of level 30, whose gift holds 50 gold.
  expect(claim(2).get(Protocol.S_2_C_ACTIVITY_REWAERD_INFO)).toEqual({ ident: 2, activity_type });
  // The same step again, one past the end of the table and a negative one: none gets an answer.
  for (const index of [2, 99, -1]) expect(claim(index).size).toBe(0);
  expect(gold()).toBe(before + 50);

  // The run is over by now. The claim is answered with the value -1 for the activity and brings no
  // gold.
  vi.setSystemTime(Date.now() + 3 * DAY);
  expect(claim(3).get(Protocol.S_2_C_ACTIVITY_DAY)).toMatchObject({ value: -1 });
  expect(gold()).toBe(before + 50);
  // Nine days after the first claim the next run is on, and the same step pays another 50.
  vi.setSystemTime(Date.now() + 6 * DAY);
  claim(2);
  expect(gold()).toBe(before + 100);
  // This player is set up without the second argument and has not reached the step.
  expect(play([levels]).ask(Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD, { index: 2 }).size).toBe(0);
});

test('each day on which the player comes to the festival opens another gift', () => {
  goTo(ACTIVITY_TYPE.LOGIN_REWARD);
  const { player, ask } = play([logins]);
  const canClaim = (index: number) =>
    ask(Protocol.C_2_S_ACTIVITY_LOGIN_DAY_REWARD, { index }).has(
      Protocol.S_2_C_ACTIVITY_REWAERD_INFO,
    );
  // The login is noted after play has started, and the first day still counts once: 1 + 1 - 1 = 1.
  player.deeds.add('login');
  expect([0, 1].map(canClaim)).toEqual([true, false]);
  // Neither the day between nor the new one has a login noted, yet being here today counts: 1 + 1
  // - 0 = 2.
  vi.setSystemTime(Date.now() + 2 * DAY);
  const day = ask(Protocol.C_2_S_KEEP_ALIVE, {}).get(Protocol.S_2_C_ACTIVITY_DAY);
  expect(day).toMatchObject({ value: 2, activityName: '上元贺礼' });
  // Gift 0 has been taken, gift 1 is now open, and gift 2 needs a third day.
  expect([0, 1, 2].map(canClaim)).toEqual([false, true, false]);
});

test('a long offer travels in pieces of whole characters', () => {
  // Each of these characters takes three bytes in UTF-8, so the text is close to 6800 bytes long
  // and cannot fit in one piece.
  const offer = Object.fromEntries(Array.from({ length: 300 }, (_, step) => [step, ['赤壁之战']]));
  const send = vi.fn();
  tellOffer(send, ACTIVITY_TYPE.LATERN, { startTime: 1, endTime: 2 }, offer);
  const sent: { index: number; activityInfo: string }[] = send.mock.calls.map(([, piece]) => piece);
  // A character cut in two would not survive the joining, and the result would differ from the
  // offer.
  expect(JSON.parse(sent.map(({ activityInfo }) => activityInfo).join(''))).toEqual(offer);
  // Indexes count down and the last piece has 0, so three pieces would carry 2, 1 and 0.
  expect(sent.map(({ index }) => index)).toEqual(sent.map((_, at) => sent.length - 1 - at));
  // The limit of 2048 holds for bytes, not for characters.
  expect(Math.max(...sent.map(({ activityInfo }) => Buffer.byteLength(activityInfo)))).toBeLessThan(
    2049,
  );
});

test.each([
  {
    what: 'gold that is spent',
    type: ACTIVITY_TYPE.CONSUME_NEW,
    feature: consume,
    step: 300,
    reach: ({ player }: Play, gold: number) => player.deeds.add('spend', gold),
    claim: ({ ask }: Play, gold: number) =>
      ask(Protocol.C_2_S_GET_CONSUME_REWARD, { activity_type: 4, gold }),
  },
  {
    what: 'all payments',
    type: ACTIVITY_TYPE.ACCUMULATE,
    feature: payments,
    step: 300,
    reach: ({ buy }: Play, gold: number) => buy(gold),
    claim: ({ ask }: Play, gold: number) => ask(Protocol.C_2_S_PAY_ACTIVITY_DRAW_REWARD, { gold }),
  },
  {
    what: 'one payment',
    type: ACTIVITY_TYPE.SINGLE_PAY,
    feature: payment,
    step: 300,
    reach: ({ buy }: Play, gold: number) => buy(gold),
    // Steps are claimed by index here, and index 1 is the one for 300 gold.
    claim: ({ ask }: Play) => ask(Protocol.C_2_S_ACTIVITY_PAY_REWARD_RECEIVE, { gold_index: 1 }),
  },
  {
    what: 'insights',
    type: ACTIVITY_TYPE.EPIPHANY,
    feature: insights,
    step: 2,
    reach: ({ player }: Play, times: number) => player.deeds.add('insight', times),
    claim: ({ ask }: Play, id: number) => ask(Protocol.C_2_S_GET_EPIPHANY_REWARD, { id }),
  },
])('$what give a gift once in each run', ({ type, feature, step, reach, claim }) => {
  goTo(type);
  const game = play([feature]);
  const gold = () => game.player.goods.get(Kind.GOLD);
  // Gold won by some work, which is enough to recognise a gift because each step used here
  // contains gold.
  const gains = (work: () => void) => {
    const before = gold();
    work();
    return gold() - before;
  };
  // One short of the step. For single payments, 299 gold does open the step of 60, but not the one
  // that is claimed.
  reach(game, step - 1);
  expect(gains(() => claim(game, step))).toBe(0);
  // Totals now stand at twice the step less one, so 599 gold for payments, which is still below
  // the next step at 980.
  reach(game, step);
  const gift = gains(() => claim(game, step));
  expect(gift).toBeGreaterThan(0);
  expect(gains(() => claim(game, step))).toBe(0);

  // Both in the second of its end, and later.
  vi.setSystemTime(Date.now() + 3 * DAY);
  // Repeated after the end, where it must neither open a gift now nor carry over to the next run.
  reach(game, step);
  expect(gains(() => claim(game, step))).toBe(0);
  // Earlier deeds do not count in the next run.
  vi.setSystemTime(Date.now() + 6 * DAY);
  expect(gains(() => claim(game, step))).toBe(0);
  reach(game, step);
  // The equal amount shows that the same step is paid again in full.
  expect(gains(() => claim(game, step))).toBe(gift);
});

test('an exchange takes exactly what it asks for, or nothing', () => {
  goTo(ACTIVITY_TYPE.SEA_EXCHANGE);
  const { player, ask } = play([exchange]);
  const [silver, bronze] = [1222, 1221].map((kind) => addItem(player, kind, 6)[0]);
  const trade = (...ep_id: number[]) => {
    const answers = ask(Protocol.C_2_S_SEA_FEST_EXCHANGE_GIFT, {
      index: 7,
      num: ep_id.length,
      ep_id,
    });
    return answers.get(Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT);
  };
  const has = () => [player.goods.get(Kind.GOLD), silver.count, bronze.count];
  // Brings the gold to exactly 250, whatever the player starts with.
  player.goods.add(Kind.GOLD, 250 - player.goods.get(Kind.GOLD));
  const five = Array<number>(5).fill(silver.id);
  // Nothing at all, one item too few, one too many, one of another kind, and an id that belongs to
  // no item.
  for (const ids of [
    [],
    five.slice(1),
    [...five, silver.id],
    [bronze.id, ...five.slice(1)],
    [-1],
  ]) {
    // A refusal is answered with index 0, and the check after the loop shows that no attempt took
    // anything.
    expect(trade(...ids)).toEqual({ index: 0 });
  }
  expect(has()).toEqual([250, 6, 7]);
  expect(trade(...five)).toEqual({ index: 7 });
  // The exchange costs 200 gold and five silver items.
  expect(has()).toEqual([50, 1, 7]);
  // Now there are items enough but just 50 gold, so the refusal must leave the items in place as
  // well.
  silver.count = 9;
  expect(trade(...five)).toEqual({ index: 0 });
  expect(has()).toEqual([50, 9, 7]);
});

test('the discount shop takes its price, and keeps its limits', () => {
  goTo(ACTIVITY_TYPE.REBATE_SHOP);
  const { player, ask } = play([shop], true);
  const gold = () => player.goods.get(Kind.GOLD);
  const before = gold();
  const buy = (ident: number) => ask(Protocol.C_2_S_DISCOUNT_SHOP_GIFT_BUY, { ident });
  const told = (answers: ReturnType<typeof buy>) =>
    answers.get(Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY);
  expect(told(buy(5))).toEqual({ index: 5, buyNum: 1, buyTotalNum: 1 });
  expect(gold()).toBe(before - 300);
  player.info.vip_level = 0;
  // Offer 5 has been bought once already and the VIP level is now 0; 99 and -1 name no offer.
  for (const ident of [5, 7, 99, -1]) expect(told(buy(ident))).toBeUndefined();
  // A refused purchase still brings the shop's state, in which offer 5 counts one purchase.
  const { gift } = Object(buy(5).get(Protocol.S_2_C_DISCOUNT_SHOP_INFO));
  expect([gift[5], gold()]).toEqual([{ id: 5, buyNum: 1 }, before - 300]);
  // Leaves 49 gold, too little for offer 0, and the failed purchase must not touch it.
  player.goods.add(Kind.GOLD, 49 - gold());
  expect([told(buy(0)), gold()]).toEqual([undefined, 49]);

  // The next run starts with fresh counts, and 349 gold covers the price of 300.
  vi.setSystemTime(Date.now() + 9 * DAY);
  player.goods.add(Kind.GOLD, 300);
  expect(told(buy(5))).toEqual({ index: 5, buyNum: 1, buyTotalNum: 1 });
});

test('the tower pays for a rank every day', () => {
  goTo(ACTIVITY_TYPE.TOWER_RANK);
  const { player, ask } = play([tower]);
  const claim = () => ask(Protocol.C_2_S_ACTIVITY_TOWER_RANK_REWARD, {}).size;
  // Without a floor in the tower there is no rank, so nothing is sent.
  expect(claim()).toBe(0);
  // Higher than any other lord here, which makes rank 1 and so the first range, reported as 1.
  player.towerFloor = 1000;
  const { value } = Object(ask(Protocol.C_2_S_KEEP_ALIVE, {}).get(Protocol.S_2_C_ACTIVITY_DAY));
  expect(value).toBe(1);
  // The calls run from left to right: the first is paid, the second on the same day gets no
  // answer.
  expect([claim() > 0, claim()]).toEqual([true, 0]);
  vi.setSystemTime(Date.now() + DAY);
  expect(claim()).toBeGreaterThan(0);
});

test('meals are served in their hours, once a day', () => {
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  // At normal speed the hours of the clock are those of the game, which the meal times need.
  vi.stubEnv('PRACTICE_SPEED', '1');
  const { ask } = play([salary]);
  const eat = (hour: number, dailyGift: number) => {
    vi.setSystemTime(new Date(2027, 0, 5, hour));
    const answers = ask(Protocol.C_2_S_TIMEING_SALARY, { dailyGift });
    return Object(answers.get(Protocol.S_2_C_TIMEING_SALARY)).dailyGift;
  };
  // Dinner at noon is refused and leaves 0, lunch sets 1, a second lunch changes nothing, dinner
  // in the evening makes 1 + 2 = 3, and 9 is not a meal.
  expect([eat(12, 2), eat(12, 1), eat(12, 1), eat(19, 2), eat(19, 9)]).toEqual([0, 1, 1, 3, 3]);
});

test.each([
  [DISCOUNT_TYPE.BUILD_CD, 25, Protocol.C_2_S_BUY_MILITARY_ORDERS, {}],
  [DISCOUNT_TYPE.MILITARY_CD, 5, Protocol.C_2_S_DELETE_CD_TIME, { cd_type: CDTimeEnum.MILITARY }],
  [DISCOUNT_TYPE.ELITE_CARD, 30, Protocol.C_2_S_ELITE_CARD_BUY, { card_id: 1, value: 3 }],
])('half a price is charged with discount %i: %i', (discount, price, id, wish) => {
  vi.setSystemTime(0);
  const { player, ask } = play([orders, countdowns, elite], true);
  player.goods.add(Kind.GOLD, 100);
  noteOrderPurchase(player);
  // With the clock at 0 this countdown still has time left, so the second case has something to
  // pay for.
  player.countdowns.set(CDTimeEnum.MILITARY, 600_000);
  player.discounts.set(discount, 0.5);
  const before = player.goods.get(Kind.GOLD);
  // The cases send requests of different shapes, which the cast brings under one type.
  ask(id as RequestId<object>, wish);
  expect(before - player.goods.get(Kind.GOLD)).toBe(price);
});

test('a festival lowers prices, finds more and thanks the busy, and then no longer', async () => {
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  vi.setSystemTime(0);
  const { player, ask } = play([discounts, drops, fair]);
  expect(player.discountOn(DISCOUNT_TYPE.TAVERN)).toBe(0.75);
  // A bonus of a quarter: 20 becomes 25.
  expect(player.withBonus(FS_INCOME_TYPE.FS_ADD_ORDER, 20)).toBe(25);
  const draw = () =>
    Object(ask(Protocol.C_2_S_DRAW_FESTIVAL_GIFT, {}).get(Protocol.S_2_C_DRAW_FESTIVAL_GIFT)).ret;
  // Fixes every roll at its lowest value, so that finding something does not depend on chance.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  player.deeds.add('victory', 20);
  // Lets waiting promise callbacks run before the results are read.
  await Promise.resolve();
  // Twenty victories allow two draws, which answer 0, and the third answers 1.
  expect([draw(), draw(), draw()]).toEqual([0, 0, 1]);
  expect(player.goods.thingsOf(Kind.MATERIAL).length).toBeGreaterThan(0);
});

test('who was away when the festival ended hears so as he comes back', () => {
  goTo(ACTIVITY_TYPE.FESTIVAL);
  const { logIn, listen } = play([fair]);
  const told: unknown[] = [];
  // Collects the state from each message, so the final comparison also fails on one too many.
  listen((_, values) => told.push(Object(values).state));
  logIn();
  // The run ends in this gap while the player sends nothing, so the second login has to bring the
  // news.
  vi.setSystemTime(Date.now() + 3 * DAY);
  logIn();
  expect(told).toEqual([FESTIVAL_STAT_ENUM.FS_START, FESTIVAL_STAT_ENUM.FS_END]);
});
