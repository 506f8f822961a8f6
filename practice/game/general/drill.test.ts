/*
 * Plays the drill feature alone and checks it through its messages: learning by the clock, the
 * prices of levels and rebirths, soldiers after a level, and the fight power. The helper begin
 * fixes the lord's level at 100 and hands out the general with the requests start and rise. A test
 * must call start before rise can buy anything, as levels are sold only on the field.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { RAPID_TYPE } from '@/core/enum/GeneralEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_RankPowerAttriInfo } from '@/network/protocol/ProtocolGeneral';
import drill from './drill.feature';
import { makeGeneral } from './generals';

/** Logs in a lord of level 100 with a general of level 50 on the drill field. */
function begin(merit = 1_000_000) {
  const { player, ask } = play([drill]);
  const general = makeGeneral(5, 50);
  player.generals.splice(0, 1, general);
  // Replaces the getter, so the lord stays at level 100 whatever the feature does.
  vi.spyOn(player, 'level', 'get').mockReturnValue(100);
  // Adds the difference to what the player already owns, which leaves exactly the wanted merit.
  player.goods.add(Kind.MILITARY, merit - player.goods.get(Kind.MILITARY));
  const { id: general_id } = general;
  const start = () => ask(Protocol.C_2_S_ADD_TRAIN_GENERAL, { general_id, style: 0 });
  const rise = (level: number, sfType = RAPID_TYPE.GESTE) =>
    ask(Protocol.C_2_S_SUDDEN_FLIGHT, { general_id, style: 0, sfType, level }).get(
      Protocol.S_2_C_SUDDLEN_RES,
    );
  return { player, general, ask, start, rise };
}

test('who drills learns as time goes by, up to the level of his lord', () => {
  const { general, ask, start } = begin();
  expect(start().get(Protocol.S_2_C_ADD_GENERAL_RES)).toMatchObject({ res: 0, training_num: 1 });
  // The second request is refused, because the general is already at work.
  expect(start().get(Protocol.S_2_C_ADD_GENERAL_RES)).toMatchObject({ res: 1 });
  vi.setSystemTime(Date.now() + 20_000);
  const answers = ask(Protocol.C_2_S_KEEP_ALIVE, {});
  expect(answers.has(Protocol.S_2_C_UPDATE_GENARALINFO)).toBe(true);
  expect([general.level, general.current_exp]).toEqual([51, 5_000]);

  // The day that follows brings 10 × 100 × 1,440 = 1,440,000 experience before effect and bonus,
  // enough to reach level 100, where the reckoning ends the drill.
  general.reincarnation_times = 8;
  vi.setSystemTime(Date.now() + 86_400_000);
  expect(ask(Protocol.C_2_S_KEEP_ALIVE, {}).has(Protocol.S_2_C_OVER_GENERAL_RES)).toBe(true);
  expect(general.level).toBe(100);
});

test('levels and rebirths cost what the player has been shown, and nothing when he cannot pay', () => {
  // The price of the 75 steps and one merit more: the single merit left over proves the exact
  // price and can't pay for another level.
  const { player, general, start, rise } = begin(119_225 + 1);
  const state = () => [general.level, general.reincarnation_times, player.goods.get(Kind.MILITARY)];
  // Refused although the merit would do, since the general isn't drilling yet.
  rise(75);
  expect(state()).toEqual([50, 0, 119_226]);
  start();
  // No way up has 76 steps, so nothing is paid.
  rise(76);
  expect(state()).toEqual([50, 0, 119_226]);
  rise(75);
  expect(state()).toEqual([65, 1, 1]);
  expect(rise(1)).toMatchObject({ level: 65 });
  // Paid in gold. At level 65 with one rebirth the next step is a second rebirth, hence level 1
  // and two rebirths, while the merit stays at 1.
  rise(1, RAPID_TYPE.SILVER);
  expect([state(), player.goods.get(Kind.GOLD), player.goldLevels]).toEqual([[1, 2, 1], 199, 1]);
});

test('the men for whom a level makes room come by themselves, until soldiers are drafted', () => {
  const { player, general, start, rise } = begin();
  start();
  const missing = () => general.max_soldiers - general.current_soldiers;
  rise(1);
  expect(missing()).toBeGreaterThan(0);
  // One level below the limit, the places made by the new level are filled at once; at level 100
  // they stayed empty.
  vi.spyOn(player, 'level', 'get').mockReturnValue(CommonConfig.SOLDIER_LIMIT_LEVEL - 1);
  general.level = 5;
  rise(1);
  expect([general.level, missing()]).toEqual([6, 0]);
});

test('a level moves the fight power', () => {
  const { player, general, ask, start } = begin();
  const generals = new Map([[1, general.id]]);
  player.formations.set(player.defaultFormation, { level: 1, generals });
  start();
  // Asks for the same level as the shared rise, but reads the power message instead of the answer
  // to the purchase.
  const rise = () =>
    ask(Protocol.C_2_S_SUDDEN_FLIGHT, {
      general_id: general.id,
      style: 0,
      sfType: RAPID_TYPE.GESTE,
      level: 1,
    }).get(Protocol.S_2_C_RANK_POWER_ATTRI_INFO) as Protocol_S2C_RankPowerAttriInfo;
  const [first, second] = [rise(), rise()].map(({ allPowerVal }) => allPowerVal);
  expect(first).toBeGreaterThan(0);
  expect(second).toBeGreaterThan(first);
});
