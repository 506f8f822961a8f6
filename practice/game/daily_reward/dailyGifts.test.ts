/*
 * Plays the features that hand out gifts by the day, and checks what is given, how often and when.
 * The tests send the requests of a client and move a mocked clock, on which a day of the game
 * lasts one minute. Since moving the clock sends nothing by itself, several tests follow it with a
 * sign of life that lets the feature notice the new day.
 */
import { play } from '@test/playFeatures';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { eventNow } from '../activity/serverEvent';
import serverEvent from '../activity/serverEvent.feature';
import { today } from '../date';
import compensation from './compensation.feature';
import dailyLogin from './dailyLogin.feature';
import firstDays from './firstDays.feature';
import monthSign from './monthSign.feature';
import offlineRewards from './offlineRewards.feature';
import onlineRewards from './onlineRewards.feature';
import sevenDayTasks from './sevenDayTasks.feature';
import sevenStars from './sevenStars.feature';

const { ONCE, ONLINE, OFFLINE } = REWARD_DIALOG_TYPE;
/** Milliseconds of a day of the tables. */
const DAY = 60_000;

// At 1440 times the speed, 86,400 seconds shrink to 60, which is where DAY comes from. The clock
// starts one second after the beginning of such a day, so that small steps do not run into the
// next one.
beforeEach(() => {
  vi.stubEnv('PRACTICE_SPEED', '1440');
  vi.stubEnv('PRACTICE_ACTIVITIES', 'calendar');
  vi.setSystemTime(Date.now() - (Date.now() % DAY) + 1000);
});

/**
 * Fractions are allowed, and whole numbers keep the time of day.
 */
const passDays = (days = 1) => vi.setSystemTime(Date.now() + days * DAY);
type Game = ReturnType<typeof play>;
const live = ({ ask }: Game) => ask(Protocol.C_2_S_KEEP_ALIVE, {});

describe('the month', () => {
  /** Moves the clock to a day of the month. */
  const goTo = (day: number) => {
    // Stepping forward also works when the day has already passed this month: the loop then runs
    // into the next one.
    while (today().getDate() !== day) passDays();
  };

  it('gives a gift for each day, once', () => {
    goTo(1);
    const game = play([monthSign]);
    const sign = () => game.ask(Protocol.C_2_S_ACTIVITY_SIGN_IN, { is_resign: 0 });
    const coins = () => game.player.goods.get(Kind.COIN);
    const before = coins();
    // The elements are worked out in order: the first request is answered, the second is not, and
    // only then are the coins compared.
    expect([sign().size > 0, sign().size, coins() - before]).toEqual([true, 0, 5_000]);
    passDays();
    live(game);
    // Days 1 and 2 are the two lowest bits, 1 + 2 = 3.
    expect(sign().get(Protocol.S_2_C_ACTIVITY_SIGN_IN)).toEqual({ is_resign: 0, sign_info: 3 });
  });

  it('lets those of some VIP level make up for the first days that they have missed', () => {
    // On the sixth, five days have been missed.
    goTo(6);
    const { player, ask } = play([monthSign]);
    const makeUp = () => ask(Protocol.C_2_S_ACTIVITY_SIGN_IN, { is_resign: 1 });
    const gold = () => player.goods.get(Kind.GOLD);
    // Adding the difference sets the gold to exactly 100, whatever the account began with.
    player.goods.add(Kind.GOLD, 100 - gold());
    expect(makeUp().size).toBe(0);
    player.info.vip_level = 1;
    // The first request makes up for days 1 to 3 (mask 7) and costs 60, which leaves 40. The
    // second takes days 4 and 5 (mask 31) for 40, and the fifth day's 50 gold come twice: 40 - 40
    // + 100 = 100.
    const signed = [7, 31].map((sign_info) => {
      expect(makeUp().get(Protocol.S_2_C_ACTIVITY_SIGN_IN)).toEqual({ is_resign: 1, sign_info });
      return gold();
    });
    // The gift of the fifth day contains gold, doubled from VIP level 1.
    expect(signed).toEqual([40, 100]);
    // No missed day is left, so nothing is paid and nothing answered.
    expect(makeUp().size).toBe(0);
  });
});

test('the gift for logging in is given once a day, at the rate that has been paid for', () => {
  const game = play([dailyLogin]);
  const { player, ask } = game;
  const draw = (rate: number) =>
    ask(Protocol.C_2_S_ACTIVITY_DAILY_REWARD_DRAW, { rate }).has(
      Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW,
    );
  const [gold, silver] = [Kind.GOLD, Kind.COIN].map((kind) => player.goods.get(kind));
  const chests = () => player.items.filter(({ kind }) => kind === 1221).length;
  // Rate 3 needs a VIP level, 99 is not on offer, 2 is paid with 20 gold, and 1 comes too late
  // because the day's gift is gone.
  expect([3, 99, 2, 1].map(draw)).toEqual([false, false, true, false]);
  expect(player.goods.get(Kind.GOLD) - gold).toBe(-20);
  // 300 silver at rate 2 are 600 for each level, so 1200 at level 2.
  expect(player.goods.get(Kind.COIN) - silver).toBe(1200);
  expect(chests()).toBeGreaterThan(0);
  passDays();
  // The value 0 says that the gift can be drawn again; after a draw it is -1.
  const record = live(game).get(Protocol.S_2_C_ACTIVITY_DAY);
  expect(record).toMatchObject({ activityType: ACTIVITY_TYPE.LOGIN, value: 0 });
  expect(draw(1)).toBe(true);
});

describe('rewards that gather', () => {
  const claim = ({ ask }: Game, rewardType: REWARD_DIALOG_TYPE) =>
    ask(Protocol.C_2_S_ONLINE_REWARD, { rewardType });

  it('while the player stays take their time', () => {
    const game = play([onlineRewards]);
    game.logIn();
    // A claim that comes too early is answered with the time left, here one second.
    const early = claim(game, ONLINE).get(Protocol.S_2_C_ONLINE_REWARD_INDEX);
    expect(early).toMatchObject({ ident: 1, leaveTime: 1 });
    vi.setSystemTime(Date.now() + 1000);
    const answer = { rewardType: ONLINE, ident: 1 };
    expect(claim(game, ONLINE).get(Protocol.S_2_C_ONLINE_REWARD_OK)).toEqual(answer);
  });

  it('while he is away grow with the hours, up to a day', () => {
    const game = play([offlineRewards], true);
    game.logIn();
    // Takes what may be waiting already, so that the loop measures only its own absences.
    claim(game, OFFLINE);
    const { goods, level } = game.player;
    // Hours away, and the minutes that are paid for. 0.2 hours are too short to count, and 90
    // hours are cut to one day. Two hours give 280 * 120 / 200 = 168 coins for each level.
    for (const [hours, minutes] of [
      [0.2, 0],
      [2, 120],
      [90, 1440],
    ]) {
      const before = goods.get(Kind.COIN);
      vi.setSystemTime(Date.now() + hours * (DAY / 24));
      game.logIn();
      claim(game, OFFLINE);
      expect(goods.get(Kind.COIN) - before).toBe(Math.floor((280 * minutes * level) / 200));
    }
  });

  it('for the first days wait for their days', () => {
    const game = play([firstDays]);
    game.logIn();
    const canClaim = () => claim(game, ONCE).has(Protocol.S_2_C_ONLINE_REWARD_OK);
    // Each of nine days is claimed twice. The sign of life after the clock has moved is what
    // counts the next login day.
    const claimed = Array.from({ length: 9 }, () => {
      const day = [canClaim(), canClaim()];
      passDays();
      live(game);
      return day;
    });
    // There are seven gifts, so the last two days bring nothing, and no day gives a second one.
    expect(claimed.map(([first]) => first)).toEqual([...Array(7).fill(true), false, false]);
    expect(claimed.some(([, second]) => second)).toBe(false);
  });
});

test('each week after the first one lights seven stars', () => {
  // A lord who began in the afternoon finds each further star from the morning on.
  vi.setSystemTime(Date.now() + DAY / 2);
  const game = play([sevenStars]);
  const draw = (day: number) =>
    game
      .ask(Protocol.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD, { day })
      .has(Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD);
  // The first week has no stars yet.
  expect(draw(1)).toBe(false);
  // Begun at noon, 7.6 days end early on the second day of the second week. Counted in full days
  // since the start it would still be the first, so a lit second star shows that mornings count.
  passDays(7.6);
  live(game);
  expect([1, 2, 2, 3].map(draw)).toEqual([false, true, false, false]);
  // Who is quick asks before the next sign of life.
  passDays();
  // There is no call of live here on purpose: the request itself must notice the new day.
  expect([2, 3].map(draw)).toEqual([false, true]);
});

test('tasks of the first week are paid for once, on their day or later', () => {
  const { player, ask } = play([sevenDayTasks]);
  player.deeds.add('login', 2);
  player.deeds.add('victory', 5);
  player.deeds.add('recruit');
  player.deeds.add('dress', 3);
  const draw = (day: number, taskId: number) =>
    ask(Protocol.C_2_S_DRAW_SEVEN_REWARD, { day, taskId }).has(Protocol.S_2_C_DRAW_SEVEN_REWARD);
  const open = (taskNum: number) =>
    ask(Protocol.C_2_S_DRAW_SEVEN_TASK_NUM_REWARD, { taskNum }).has(
      Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_REWARD,
    );
  // Task 11 pays once. Task 21 belongs to the second day and is refused only until then, as the
  // same request succeeds below.
  expect([draw(1, 11), draw(1, 11), draw(1, 12), draw(2, 21)]).toEqual([true, false, false, false]);
  // The prize for four tasks opens although a single task has been paid out, so it does not depend
  // on the payments.
  expect([4, 4, 10, 5].map(open)).toEqual([true, false, false, false]);
  passDays();
  expect(draw(2, 21)).toBe(true);
});

test('the event of the server exchanges at its price, as often as it allows', () => {
  // Events take turns, so the clock moves on until the one with the wanted exchanges is running.
  while (eventNow().ident !== 1) passDays();
  const { player, ask } = play([serverEvent]);
  const exchange = (ident: number) =>
    ask(Protocol.C_2_S_DRAW_ACTIVITY_REWARD, { ident }).get(Protocol.S_2_C_DRAW_ACTIVITY_REWARD);
  player.goods.add(Kind.MILITARY, 100_500 - player.goods.get(Kind.MILITARY));
  // The first exchange takes 100,000 of the 100,500. Each refusal is answered with -1 and must
  // leave the remaining 500 alone.
  expect([5, 5, 1, 99].map(exchange)).toEqual([5, -1, -1, -1].map((ident) => ({ ident })));
  expect(player.goods.get(Kind.MILITARY)).toBe(500);
});

test('a compensation can be fetched once', () => {
  const { player, ask } = play([compensation]);
  const draw = () => ask(Protocol.C_2_S_GlOBAL_COMPENSATION_DRAW, { type1: 0, blood: 0 });
  const gold = player.goods.get(Kind.GOLD);
  expect(draw().get(Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW)).toMatchObject({ gold: 50, wine: 0 });
  // The second request gets the spent deadline in place of goods.
  expect(draw().get(Protocol.S_2_C_GlOBAL_COMPENSATION_INFO)).toEqual({ deadline: 0 });
  expect(player.goods.get(Kind.GOLD) - gold).toBe(50);
});
