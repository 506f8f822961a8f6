/*
 * Plays the jar game through its requests and checks prices, broken jars and refusals. Prizes can
 * be gold themselves and are drawn at random, so the tests add the gold won back before they
 * compare what was spent.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_PlayJarInfo } from '@/network/protocol/ProtocolJar';
import jar from './jar.feature';

function goThere() {
  const game = play([jar], true);
  const { ask, player } = game;
  const gold = () => player.goods.get(Kind.GOLD);
  /** Gold spent by a function less the gold won; undefined after a refusal. */
  const priceOf = (act: () => { index: number }[]) => {
    const before = gold();
    const prizes = act();
    // Gold in prizes 4, 12 and 15 of the first level; other prizes count as 0.
    const found = [2, 8, 28];
    const won = prizes.reduce(
      (sum, { index }) => sum + (found[[4, 12, 15].indexOf(index)] ?? 0),
      0,
    );
    return prizes.length > 0 ? before + won - gold() : undefined;
  };
  const strike = (pos: number, jarType = 0) =>
    priceOf(() => {
      const answer = ask(Protocol.C_2_S_PLAY_JAR_HIT, { pos, jarType });
      const hit = answer.get(Protocol.S_2_C_PLAY_JAR_HIT) as { index: number } | undefined;
      return hit ? [hit] : [];
    });
  const info = () =>
    ask(Protocol.C_2_S_PLAY_JAR_INFO, {}).get(
      Protocol.S_2_C_PLAY_JAR_INFO,
    ) as Protocol_S2C_PlayJarInfo;
  return { ...game, gold, strike, info };
}

test('five blows a day are free, the others cost more and more, and each jar breaks once', () => {
  const { ask, player, strike, info } = goThere();
  // Jar 3 is refused the second time without using a blow, so jar 4 is still free; jars 5 and 6
  // cost 10 and 15, and 16 lies beyond the last jar.
  expect([0, 1, 2, 3, 3, 4, 5, 6, 16].map((pos) => strike(pos))).toEqual([
    ...[0, 0, 0, 0, undefined],
    ...[0, 10, 15, undefined],
  ]);
  // Bits 0 to 6 stand for the seven broken jars.
  expect(info()).toMatchObject({ hitCount: 0, times: 2, jarInfo: 0x7f });
  expect(player.deeds.today('jar')).toBe(7);
  ask(Protocol.C_2_S_PLAY_JAR_RESET, { jarType: 0 });
  expect(info()).toMatchObject({ jarInfo: 0, rewardInfo: 0, times: 2 });
  player.goods.add(Kind.GOLD, -player.goods.get(Kind.GOLD));
  // Jar 0 is whole again after the reset, so only the missing gold can refuse this blow.
  expect(strike(0)).toBeUndefined();
});

test('the bomb takes all that is left on its level, at the price that the client names', () => {
  const { ask, player, gold, info } = goThere();
  const bomb = (jarType: number) =>
    ask(Protocol.C_2_S_PLAY_JAR_BOMB, { jarType }).has(Protocol.S_2_C_PLAY_JAR_BOMB);
  player.info.vip_level = 6;
  const before = gold();
  // 11 blows beyond the free ones: 370 gold less 15 %; the jars of the second level contain 43.
  expect([bomb(1), before - gold()]).toEqual([true, 314 - 43]);
  expect(info()).toMatchObject({ jarInfo: 0, jarInfoAd: 0xffff, rewardInfoAd: 0xffff, times: 11 });
  expect(bomb(1)).toBe(false);
  player.buildings.set(BuildEnum.MAIN_CITY, 59);
  ask(Protocol.C_2_S_PLAY_JAR_RESET, { jarType: 1 });
  // Level 59 is too low for the second shelf, and no tier exists for shelf 7.
  expect([bomb(1), bomb(7)]).toEqual([false, false]);
  player.info.vip_level = 5;
  expect(bomb(0)).toBe(false);
});
