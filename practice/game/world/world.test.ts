/*
 * Plays the map together with the campaign, since moving a city depends on passed chapters. Each
 * test starts from a new player of country 1 who lives in Chengdu, and checks refusals by what
 * stays unchanged.
 */
import { play } from '@test/playFeatures';
import { beforeEach, expect, test, vi } from 'vitest';
import { DEV_STRENGTH, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_WorldAreaInfo } from '@/network/protocol/ProtocolWorld';
import campaign from '../campaign/campaign.feature';
import world from './world.feature';

/**
 * Ids of 成都 of Shu, of 秣陵 of Wu, of 襄阳, whose gate is closed by a corps of Wei, and of 长安,
 * which is open to all countries.
 */
const [CHENGDU, MOLING, XIANGYANG, CHANGAN] = [11, 12, 32, 33];

let { player, ask } = play([campaign, world], true);
beforeEach(() => {
  ({ player, ask } = play([campaign, world], true));
  Object.assign(player.info, { country_id: 1, world_area_id: CHENGDU, area_id: 1 });
});

test('a city moves where its country is welcome, once the chapter before it is passed', () => {
  const moveTo = (area_id_D: number) => {
    ask(Protocol.C_2_S_AREA_MOVECITY, { area_id_R: player.info.world_area_id, area_id_D });
    return player.info.world_area_id;
  };
  player.isCityLocked = true;
  // The lock alone refuses this move, as the same one succeeds below.
  expect(moveTo(CHANGAN)).toBe(CHENGDU);
  player.isCityLocked = false;
  // Each entry is the home after one request, so a refused move repeats the old one. Moling was
  // founded by another country and Xiangyang has its gate closed.
  const moves = [MOLING, 71, XIANGYANG, CHANGAN].map(moveTo);
  expect(moves).toEqual([CHENGDU, CHENGDU, CHENGDU, CHANGAN]);
  player.beaten.clear();
  // Without passed chapters even a city of the own country is refused.
  expect(moveTo(CHENGDU)).toBe(CHANGAN);
});

test('a development takes its price, raises the own city and rests', () => {
  const infoOf = (world_area_id: number) =>
    ask(Protocol.C_2_S_WORLD_AREA_INFO, { world_area_id }).get(
      Protocol.S_2_C_WORLD_AREA_INFO,
    ) as Protocol_S2C_WorldAreaInfo;
  // Gives the gold spent and the rise of the direction, so a refusal shows as two zeros.
  const develop = (world_area_id: number, dev_type: number) => {
    const gold = player.goods.get(Kind.GOLD);
    const before = infoOf(world_area_id).dev_val[dev_type];
    const invest_type = DEV_STRENGTH.GOLD;
    ask(Protocol.C_2_S_WORLD_INVEST, { world_area_id, dev_type, invest_type });
    return [gold - player.goods.get(Kind.GOLD), infoOf(world_area_id).dev_val[dev_type] - before];
  };
  player.info.vip_level = 8;
  expect(develop(MOLING, 1)).toEqual([0, 0]);
  expect(develop(CHENGDU, 1)).toEqual([100, 50_000]);
  // Another direction does not help, because one cooldown of 900 seconds covers them all.
  expect(develop(CHENGDU, 2)).toEqual([0, 0]);
});

test('who has opened the map hears how it changes', () => {
  vi.useFakeTimers();
  const heardAfter = (seconds: number) => {
    vi.advanceTimersByTime(seconds * 1000);
    return ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 }).has(Protocol.S_2_C_WORLD_AREA_OPENED);
  };
  // Long enough for a change, but the map has not been asked for yet.
  expect(heardAfter(100)).toBe(false);
  ask(Protocol.C_2_S_WORLD_DATA, {});
  // Ownership changes after more than 60 seconds: 10 are too few, 110 in all bring news, and the
  // count then starts again.
  expect([10, 100, 10].map(heardAfter)).toEqual([false, true, false]);
  vi.useRealTimers();
});
