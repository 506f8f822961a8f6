/*
 * Plays the tournament through its protocol messages, together with the features for generals and
 * formations that supply an army. The clock is fixed on a Sunday, so that one day's advance
 * crosses both a day and a week. Opponents and results stay random, so the tests check limits and
 * relations instead of exact points.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type {
  Protocol_S2C_TournamentBattleResult,
  Protocol_S2C_TournamentLoad,
  Protocol_S2C_TournamentLoadLog,
} from '@/network/protocol/ProtocolTournament';
import formations from '../formation/formations.feature';
import generals from '../general/generals.feature';
import tournament from './tournament.feature';

const DAY = 86_400_000;

beforeEach(() => {
  // Replaces only the date; real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
  // A Sunday.
  vi.setSystemTime(new Date(2027, 0, 3, 12));
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Logs a player in and wraps the usual requests. `draw` tells whether the reward was granted,
 * since a refusal is answered with the tournament's state instead.
 */
function enter(isVeteran = true) {
  const stage = play([generals, formations, tournament], isVeteran);
  const { ask } = stage;
  stage.logIn();
  const load = () =>
    ask(Protocol.C_2_S_TOURNAMENT_LOAD, {}).get(
      Protocol.S_2_C_TOURNAMENT_LOAD,
    ) as Protocol_S2C_TournamentLoad;
  const match = () => ask(Protocol.C_2_S_TOURNAMENT_ENTER_MATCH, { formation_id: 0 });
  const draw = (ident: number) =>
    ask(Protocol.C_2_S_TOURNAMENT_DRAW_REWARD, { ident }).has(
      Protocol.S_2_C_TOURNAMENT_DRAW_REWARD,
    );
  return { ...stage, load, match, draw };
}

test('a lord meets his equals: each match moves his place, and pays merit up to the limit of the week', () => {
  const { player, ask, load, match } = enter();
  const start = player.goods.get(Kind.EXPLOIT);
  const before = load();
  let result = match().get(
    Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT,
  ) as Protocol_S2C_TournamentBattleResult;
  const sides = [result.atk_player, result.def_player];
  // The player may attack or be challenged, so he can be on either side, but not on both.
  expect(sides.filter(({ acc_id }) => acc_id === player.id)).toHaveLength(1);
  // With the match above, this makes 60.
  for (let fought = 1; fought < 60; fought++) {
    result = match().get(
      Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT,
    ) as Protocol_S2C_TournamentBattleResult;
  }
  const after = load();
  expect(after.battle_num).toBe(60);
  // A loose bound, because the victories depend on chance.
  expect(after.win_num).toBeGreaterThan(5);
  expect(after.max_integral).toBeGreaterThanOrEqual(before.cur_integral);
  // Each point of merit counted for the week must also have arrived among the goods.
  expect(player.goods.get(Kind.EXPLOIT) - start).toBe(after.cur_credit);
  const { battles } = ask(Protocol.C_2_S_TOURNAMENT_LOAD_LOG, {}).get(
    Protocol.S_2_C_TOURNAMENT_LOAD_LOG,
  ) as Protocol_S2C_TournamentLoadLog;
  expect(battles).toHaveLength(8);
  // The log shows changes of points, so their sign has to agree with the result.
  for (const { battle_ret, integral } of battles) {
    expect(integral > 0).toBe(battle_ret === BattleResultEnum.WIN);
  }
  // Sixty matches have used up the week's limit, so one more adds nothing.
  match();
  expect(load().cur_credit).toBe(after.cur_credit);
});

test('rewards are given once a day, and those of the rank with each Monday', () => {
  const { player, load, match, draw } = enter();
  // No match has been fought yet, so the reward is still out of reach.
  expect(draw(1)).toBe(false);
  match();
  const orders = player.goods.get(Kind.ORDERS);
  // The entries are evaluated from left to right: granted, refused as already drawn, then listed
  // as drawn.
  expect([draw(1), draw(1), load().draw_index]).toEqual([true, false, [1]]);
  expect(player.goods.get(Kind.ORDERS)).toBeGreaterThan(orders);
  const letters = player.mailbox.mails.length;
  // From Sunday noon to Monday noon.
  vi.advanceTimersByTime(DAY);
  // This request also settles the week, so the letter can be counted only after it.
  expect(load()).toMatchObject({ battle_num: 0, draw_index: [], cur_credit: 0 });
  expect(player.mailbox.mails).toHaveLength(letters + 1);
  expect(player.mailbox.mails.at(-1)?.goods).not.toEqual([]);
});

test('beginners are refused', () => {
  const { match } = enter(false);
  const answers = match();
  expect(answers.get(Protocol.S_2_C_TOURNAMENT_ENTER_MATCH)).not.toMatchObject({ ret: 0 });
  // A refusal ends with the first answer, without a battle.
  expect(answers.has(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT)).toBe(false);
});
