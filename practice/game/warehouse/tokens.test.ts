/*
 * Plays one player through calling a general with tokens and then selling the rest, with the
 * generals feature loaded beside the tokens. The steps share one stock of 125 tokens for each
 * general, so each expected number depends on the requests before it.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import generals from '../general/generals.feature';
import tokens from './tokens.feature';

/** Ids of the tokens of 张辽 from 魏, and of 赵云 from the player's country 蜀. */
const [ZHANG_LIAO, ZHAO_YUN] = [1, 2];

test('tokens call a countryman once, at the price of the table, and are sold for jade', () => {
  const { player, ask } = play([generals, tokens]);
  const level = vi.spyOn(player, 'level', 'get').mockReturnValue(229);
  for (const ident of [ZHANG_LIAO, ZHAO_YUN]) player.goods.add(Kind.TOKEN, 125, ident);
  const merge = (ident: number) =>
    ask(Protocol.C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, { ident }).get(
      Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN,
    );
  // Level 229 is one short: the same request succeeds at 230 with an unchanged stock.
  expect(merge(ZHAO_YUN)).toBeUndefined();
  level.mockReturnValue(230);
  // Zhang Liao is refused for his country. Zhao Yun costs 60 of 125 tokens and leaves 65, so the
  // second call fails although the tokens would suffice.
  expect([merge(ZHANG_LIAO), merge(ZHAO_YUN), merge(ZHAO_YUN)]).toEqual([
    undefined,
    { ident: ZHAO_YUN, num: 65 },
    undefined,
  ]);
  expect(player.recruits.has(504)).toBe(true);
  const info = ask(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, {});
  expect(info.get(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO)).toEqual({
    tokens: [ZHAO_YUN],
  });

  const sell = (num: number) =>
    ask(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_SELL, { ident: ZHAO_YUN, num }).get(
      Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL,
    );
  // 66 is one more than the stock of 65, and zero or negative numbers are refused without changing
  // it. Selling 60 then leaves 5.
  expect([66, 0, -5, 60].map(sell)).toEqual([
    undefined,
    undefined,
    undefined,
    { ident: ZHAO_YUN, num: 5 },
  ]);
  expect(player.goods.get(Kind.ORANGE_JADE)).toBe(480);
});
