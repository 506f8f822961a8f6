/*
 * Checks through real requests that the rankings are sorted, stable and growing, and that fight
 * power agrees with the figure shown in the city.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RankTypeEnum } from '@/core/enum/RankEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_LoadRankInfo } from '@/network/protocol/ProtocolRank';
import { RANKS_ON_PAGE } from '@/rules/ranks';
import { tellPower } from '../power';
import ranks from './ranks.feature';

beforeEach(() => {
  // Only the date is faked, because the growth of lords depends on Date.now alone.
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([RankTypeEnum.ATTACK, RankTypeEnum.LEVEL, RankTypeEnum.POWER])(
  'list %i is in order, and moves while time passes',
  (rank_type) => {
    const { ask } = play([ranks]);
    const load = (page_id: number) =>
      ask(Protocol.C_2_S_LOAD_RANK_INFO, { rank_type, page_id }).get(
        Protocol.S_2_C_LOAD_RANK_INFO,
      ) as Protocol_S2C_LoadRankInfo;
    const read = () => [load(1), load(2)].flatMap(({ rank_info_ary }) => rank_info_ary);
    const before = read();
    const values = before.map(({ attack_value }) => attack_value);
    expect(before).toHaveLength(4 * RANKS_ON_PAGE);
    // Distinct names show that the two pages don't overlap.
    expect(new Set(before.map(({ player_name }) => player_name)).size).toBe(before.length);
    expect(values).toEqual(values.toSorted((a, b) => b - a));
    // While the clock stands still no growth step is due, so a second reading must be equal.
    expect(read()).toEqual(before);
    // An hour holds 900 steps of 4 seconds, which are cut to 500, enough to change the list.
    vi.advanceTimersByTime(3_600_000);
    expect(read()).not.toEqual(before);
  },
);

test('a lord has the fight power in the ranking that he reads in his city', () => {
  const { player, ask } = play([ranks], true);
  const inCity = vi.fn();
  tellPower(player, inCity);
  const request = { rank_type: RankTypeEnum.POWER, page_id: 1 };
  const { value } = ask(Protocol.C_2_S_LOAD_RANK_INFO, request).get(
    Protocol.S_2_C_RANK_SELF_INFO,
  ) as Answers['S_2_C_RANK_SELF_INFO'];
  // The power is in the second argument of the first call to the callback.
  expect(value).toBe(inCity.mock.calls[0][1].allPowerVal);
});
