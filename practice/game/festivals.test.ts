/*
 * Tests the calendar of activities, the gifts for levels and logins, and the splitting of long
 * offers. The tests move a mocked clock, on which a table day is shortened to a minute, and put
 * requests to the features through play. What ask returns is keyed by protocol number, so an empty
 * map means that a request went unanswered.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { play } from '../../test/playFeatures';
import levels from './features/festivalLevels';
import logins from './features/festivalLogins';
import { runOf, tellOffer } from './festivals';

/** A day of the tables lasts a minute. */
const DAY = 60_000;

// A day has 1440 minutes, so at this speed it passes in one, which is what DAY above relies on.
beforeEach(() => {
  vi.stubEnv('PRACTICE_SPEED', '1440');
});

/** Goes to the day of the cycle on which an activity begins, and so many days on. */
function goTo(type: ACTIVITY_TYPE, days = 0): void {
  vi.setSystemTime(0);
  // Leaves a run that is already on at time 0; without this loop the next one could stop in the
  // middle of a run instead of on its first day.
  while (runOf(type)) vi.setSystemTime(Date.now() + DAY);
  while (!runOf(type)) vi.setSystemTime(Date.now() + DAY);
  vi.setSystemTime(Date.now() + days * DAY);
}

test('at any time a third of all activities is on, and within nine days each has been', () => {
  const types = Array.from({ length: 54 }, (_, index) => index + 1);
  const seen = new Set<number>();
  for (let day = 0; day < 9; day++) {
    // One millisecond past the change of day, to stay clear of the boundary itself.
    vi.setSystemTime(day * DAY + 1);
    const open = types.filter((type) => runOf(type));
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
  expect(claim(2).get(Protocol.S_2_C_ACTIVITY_REWAERD_INFO)).toEqual({ ident: 2, activity_type });
  // Gift 2 has just been taken, and 99 and -1 are not in the list; none of them is answered.
  for (const index of [2, 99, -1]) expect(claim(index).size).toBe(0);
  expect(gold()).toBe(before + 50);

  // Three days on, the run is over, and a claim brings the closing notice of -1 instead of gold.
  // Six days later, nine after the start, the next run is on and gift 2 can be had again.
  vi.setSystemTime(Date.now() + 3 * DAY);
  expect(claim(3).get(Protocol.S_2_C_ACTIVITY_DAY)).toMatchObject({ value: -1 });
  expect(gold()).toBe(before + 50);
  vi.setSystemTime(Date.now() + 6 * DAY);
  claim(2);
  expect(gold()).toBe(before + 100);
  expect(play([levels]).ask(Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD, { index: 2 }).size).toBe(0);
});

test('each day of the festival opens another gift', () => {
  goTo(ACTIVITY_TYPE.LOGIN_REWARD);
  const { ask } = play([logins]);
  const canClaim = (index: number) =>
    ask(Protocol.C_2_S_ACTIVITY_LOGIN_DAY_REWARD, { index }).has(
      Protocol.S_2_C_ACTIVITY_REWAERD_INFO,
    );
  // Gifts are counted from 0, so the first day opens only gift 0.
  expect([0, 1].map(canClaim)).toEqual([true, false]);
  vi.setSystemTime(Date.now() + DAY);
  // Even a keep-alive brings the news that the day has changed.
  const day = ask(Protocol.C_2_S_KEEP_ALIVE, {}).get(Protocol.S_2_C_ACTIVITY_DAY);
  expect(day).toMatchObject({ value: 2, activityName: '上元贺礼' });
  // Gift 0 is refused because it was taken the day before, gift 2 because its day has not come.
  expect([0, 1, 2].map(canClaim)).toEqual([false, true, false]);
});

test('a long offer travels in pieces of whole characters', () => {
  const offer = Object.fromEntries(Array.from({ length: 300 }, (_, step) => [step, ['赤壁之战']]));
  const send = vi.fn();
  tellOffer(send, ACTIVITY_TYPE.LATERN, { startTime: 1, endTime: 2 }, offer);
  const sent: { index: number; activityInfo: string }[] = send.mock.calls.map(([, piece]) => piece);
  expect(JSON.parse(sent.map(({ activityInfo }) => activityInfo).join(''))).toEqual(offer);
  // The index counts down, so three pieces carry 2, 1 and 0, and 0 marks the last.
  expect(sent.map(({ index }) => index)).toEqual(sent.map((_, at) => sent.length - 1 - at));
  // Measured in bytes, since each of these Chinese characters takes three in UTF-8; a piece may
  // have 2048 at most.
  expect(Math.max(...sent.map(({ activityInfo }) => Buffer.byteLength(activityInfo)))).toBeLessThan(
    2049,
  );
});
