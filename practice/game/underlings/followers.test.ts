/*
 * Checks taxes, releases and the overlord's rewards by requests alone, after tying the lords
 * together by hand through their overlord field.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { MajestyReward } from '@/rules/followers';
import followers from './followers.feature';

// The deeds of an overlord depend on the hour, which the tests set themselves; the chat lines that
// follow after a pause don't hold them up either.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('who follows a lord pays once a day, and may be let go once', () => {
  const { player, ask, lords } = play([followers]);
  const load = () =>
    ask(Protocol.C_2_S_LOAD_FOLLOWER_INFO_BY_ID, {}).get(
      Protocol.S_2_C_LOAD_FOLLOWER_INFO_BY_ID,
    ) as Answers['S_2_C_LOAD_FOLLOWER_INFO_BY_ID'];
  const tax = () =>
    ask(Protocol.C_2_S_SUB_CITY_REWARD_DRAW, {}).get(Protocol.S_2_C_SUB_CITY_REWARD_DRAW);
  // Nobody pays yet, and the draw of the day must still be left for the follower won below.
  expect(tax()).toEqual({ rewardNum: 0, leftNum: 1 });
  const lord = lords()[100];
  lord.overlord = player;
  const silver = 200 * lord.level;
  expect([tax(), tax()]).toEqual([
    { rewardNum: silver, leftNum: 0 },
    { rewardNum: 0, leftNum: 0 },
  ]);
  expect(load().followerInfo.map(({ followerName }) => followerName)).toEqual([lord.name]);
  const release = () =>
    ask(Protocol.C_2_S_GIVE_UP_FOLLOWER, { followerId: lord.id }).get(
      Protocol.S_2_C_GIVE_UP_FOLLOWER,
    );
  // The second release finds no such follower any more and fails.
  expect([release(), release()]).toEqual([{ ret: 0 }, { ret: 1 }]);
  expect(load().followerInfo).toEqual([]);
});

test('what a majesty does by the evening brings something to his followers, each day once', () => {
  const { player, ask, lords } = play([followers]);
  const draw = (drawType: number) =>
    ask(Protocol.C_2_S_MAJESTY_REWARD_DRAW, { drawType }).get(Protocol.S_2_C_MAJESTY_REWARD_DRAW);
  expect(draw(MajestyReward.ORDERS)).toBeUndefined();
  player.overlord = lords()[200];
  player.overlord.buildings.set(BuildEnum.MAIN_CITY, 80); // his bonus is 10%
  // At 5 o'clock 45 + 5 * 5 = 70 orders are enough, but 20 + 10 * 5 = 70 vitality is not. A
  // refused draw brings the overlord's state instead of a reward, hence undefined.
  vi.setSystemTime(new Date(2027, 0, 4, 5));
  const food = player.goods.get(Kind.FOOD);
  expect([draw(MajestyReward.ORDERS), draw(MajestyReward.ORDERS)]).toEqual([
    { drawType: 0, rewardNum: 11, leftNum: 0 },
    undefined,
  ]);
  expect(draw(MajestyReward.VITALITY)).toBeUndefined();
  // Later on the same day the vitality has grown to 20 + 10 * 20 = 220.
  vi.setSystemTime(new Date(2027, 0, 4, 20));
  expect(draw(MajestyReward.VITALITY)).toMatchObject({ rewardNum: 22_000 });
  expect(player.goods.get(Kind.FOOD) - food).toBe(22_000);
});
