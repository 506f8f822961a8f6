/*
 * Plays the season pass through its requests, with the clock moved by hand. Each test starts a new
 * game at the beginning of a day. The helpers send a request and look for the one answer that
 * means success, as a refusal brings the present state instead. Asking for the info or the tasks
 * also loads the season, which a claim needs after a new one has begun.
 */
import { play } from '@test/playFeatures';
import { beforeEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { seniorPass } from '@/login/channels/settings';
import { Protocol } from '@/network/protocol/Protocol';
import { PassPortDataJson } from '@/static_data/PassPortDataJson';
import { addItem } from '../equipment/items';
import { table } from '../table';
import edict from './edict.feature';

/**
 * Length of a day in this test; the first season has this many days left when the server starts.
 */
const DAY = 60_000;
/**
 * The feature's season of 30 days less the 9 before the start.
 */
const LEFT = 21;
const KEY = 1441;

const { dayTasks, weekTasks } = table(PassPortDataJson);
let game: ReturnType<typeof play>;

beforeEach(() => {
  // A day of 1,440 minutes passes in one minute at this speed, which is `DAY`.
  vi.stubEnv('PRACTICE_SPEED', '1440');
  // Rounded up to a whole day, so that adding days lands exactly on their boundaries. It has to be
  // set before the game starts.
  vi.setSystemTime(Math.ceil(Date.now() / DAY) * DAY);
  game = play([edict], true);
  game.logIn();
});

const info = () => game.ask(Protocol.C_2_S_PASSPORT_INFO, {}).get(Protocol.S_2_C_PASSPORT_INFO);
const tasks = (isDay: boolean) => {
  const id = isDay
    ? Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO
    : Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO;
  const list = game.ask(Protocol.C_2_S_PASSPORT_INFO, {}).get(id);
  return (list as { PassPortTaskInfo: { ident: number; progress: number }[] }).PassPortTaskInfo;
};
const claimTask = (bDayReward: number, ident: number) =>
  game
    .ask(Protocol.C_2_S_PASSPORT_GET_TASK_REWARD, { bDayReward, ident })
    .has(Protocol.S_2_C_PASSPORT_GET_TASK_REWARD);
const claimLevels = () =>
  game
    .ask(Protocol.C_2_S_PASSPORT_GET_LEVEL_REWARD, {})
    .has(Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD);

test('tasks count what the player does anyway: those of the day for a day, those of the week on', () => {
  const [day, week] = [true, false].map((isDay) => tasks(isDay));
  expect([day.length, week.length]).toEqual([6, 6]);
  const rows = [
    ...day.map(({ ident }) => dayTasks.find((row) => row.ident === ident)!),
    ...week.map(({ ident }) => weekTasks.find((row) => row.ident === ident)!),
  ];
  // Tasks may share a goal. Adding to each distinct goal once keeps every count at 2 instead of 4
  // for a shared one.
  for (const goal of new Set(rows.map((row) => row.goal))) game.player.deeds.add(goal, 2);
  const counts = [...tasks(true), ...tasks(false)].map(({ progress }) => progress);
  expect(counts).toEqual(rows.map(({ taskData }) => Math.min(2, taskData)));

  // Daily tasks look back over today alone and fall to 0, while weekly ones still include
  // yesterday.
  vi.setSystemTime(Date.now() + DAY);
  expect(tasks(true).map(({ progress }) => progress)).toEqual(Array(6).fill(0));
  expect(tasks(false).map(({ progress }) => progress)).toEqual(counts.slice(6));
});

test('a task pays once, and brings the edict forward', () => {
  const points = () => game.player.goods.get(Kind.PASSPORT_POINT);
  const before = points();
  // Without the deed the task is not ready, so the claim is refused.
  expect(claimTask(1, 1)).toBe(false);
  game.player.deeds.add('login');
  // The elements are evaluated in order, so the points are read after both claims and show a
  // single payment of 60.
  expect([claimTask(1, 1), claimTask(1, 1), points()]).toEqual([true, false, before + 60]);
});

test('a secret order does a task; another one costs gold, and neither helps with what is done', () => {
  const [, { ident }] = tasks(false);
  const order = () =>
    game
      .ask(Protocol.C_2_S_PASSPORT_USE_SECRETORDER, { taskId: ident, bDayTask: 0 })
      .get(Protocol.S_2_C_PASSPORT_USE_SECRETORDER);
  const gold = () => game.player.goods.get(Kind.GOLD);
  const before = gold();
  expect(order()).toMatchObject({ task_point: 3 });
  // The first order completed the task, so it is no longer open for a second.
  expect(order()).toBeUndefined();
  game.ask(Protocol.C_2_S_PASSPORT_REFRESH_WEEK_TASK, { ident });
  // Refreshing a completed task is refused: the gold is unchanged and the task can still be
  // claimed.
  expect([gold(), claimTask(0, ident)]).toEqual([before, true]);
  const [, , { ident: unwanted }] = tasks(false);
  // Read again because the claimed reward may itself contain gold.
  const claimed = gold();
  game.ask(Protocol.C_2_S_PASSPORT_REFRESH_WEEK_TASK, { ident: unwanted });
  expect(tasks(false).some((task) => task.ident === unwanted)).toBe(false);
  expect(gold()).toBe(claimed - 10);
});

test('levels that are bought keep the experience; only the offered numbers are sold', () => {
  const { level, curExp } = info() as { level: number; curExp: number };
  // Of these only 5 is on offer; 7 and -1 must change nothing.
  for (const count of [5, 7, -1]) game.ask(Protocol.C_2_S_PASSPORT_BUY_LEVEL, { level: count });
  expect(info()).toMatchObject({ level: level + 5, curExp, buyLevel: 5 });
});

test('the higher rank brings what was before, whether it was paid for or opened with a key', () => {
  expect([claimLevels(), claimLevels()]).toEqual([true, false]);
  const [key] = addItem(game.player, KEY);
  // Copied as a number, since using the key changes the count of the same object.
  const keys = key.count;
  const turn = () =>
    game
      .ask(Protocol.C_2_S_PASS_PORT_SENIOR_UNLOCK, { ep_id: key.id })
      .get(Protocol.S_2_C_PASS_PORT_SENIOR_UNLOCK);
  expect([turn(), turn()]).toEqual([{ ep_id: key.id }, { ep_id: 0 }]);
  expect([key.count, claimLevels(), claimLevels()]).toEqual([keys - 1, true, false]);
  expect(info()).toMatchObject({ senior: 1, drawLevel: 25 });

  // A new game, because the rank of the first one is already unlocked.
  game = play([edict]);
  expect(game.buy(0, seniorPass.id).get(Protocol.S_2_C_PASSPORT_RECHARGE)).toEqual({ senior: 1 });
});

test('a claim in the second in which the season ends comes too late, but its rewards come by letter', () => {
  // The clock now stands at 21 + 9 = 30 days, the first moment of the next season.
  vi.setSystemTime(Date.now() + LEFT * DAY);
  expect(claimLevels()).toBe(false);
  const [letter] = game.player.mailbox.mails;
  // Level 11 opens the second group of ten, where `time` is 1 and the silver is 40,000. It was
  // still untaken, as a veteran's mark stands at 10.
  expect(letter.goods).toContainEqual({ costType: Kind.COIN, value: 40_000 });
  expect(info()).toMatchObject({ level: 1, curExp: 0, drawLevel: 0 });
  // The info request above has loaded the new season, so the first level can be claimed.
  expect(claimLevels()).toBe(true);
});
