/*
 * Plays the drawing of prizes from the silver, gold and final pools against a simulated game.
 * begin() sets exact balances and pins Math.random, so each test can predict both the prizes and
 * what is left in the purse. The tests send requests through ask and compare the answers with the
 * player's goods and tokens. A refused draw is still answered, with an empty list of items.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_APPOINT_ITEM } from '@/network/protocol/ProtocolAppoint';
import equipment from '../equipment/equipment.feature';
import appoint from './appoint.feature';

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;
/** Ids of 赵云, of the drawing for his weapon, and of a stone. */
const [ZHAO_YUN, DRAWING, STONE] = [504, 1030, 26];
const TEN = 1;

function begin({ silver = 0, gold = 0, tokens = 0, level = 320, luck = 0 } = {}) {
  const { player, ask, logIn } = play([equipment, appoint]);
  vi.spyOn(player, 'level', 'get').mockReturnValue(level);
  const { goods } = player;
  // Adding the difference sets the balance exactly, whatever a new player starts with: with 300
  // silver at hand and 50 wanted, -250 is added.
  goods.add(Kind.COIN, silver - goods.get(Kind.COIN));
  goods.add(Kind.GOLD, gold - goods.get(Kind.GOLD));
  player.appointTokens = tokens;
  // The first prize of each pool is a stone or a piece of a drawing.
  vi.spyOn(Math, 'random').mockReturnValue(luck);
  const drawnAt = (answers: ReturnType<typeof ask>) =>
    answers.get(Protocol.S_2_C_APPOINT_ITEM) as Protocol_S2C_APPOINT_ITEM | undefined;
  const draw = (cost_type: number, is_auto = 0) =>
    drawnAt(ask(Protocol.C_2_S_APPOINT_ITEM, { cost_type, is_auto }));
  const load = () => drawnAt(ask(Protocol.C_2_S_LOAD_APPOINT_INFO, {}))?.items;
  const left = () => [goods.get(Kind.COIN), goods.get(Kind.GOLD), player.appointTokens];
  const wish = (costType: number, value: number) =>
    ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_APPOINT, { costType, value }).get(
      Protocol.S_2_C_APPOINT_EXWEAPON_GENERAL,
    );
  return { player, ask, logIn, draw, load, left, wish };
}

// Each row holds the pool, single or ten, the number of draws that succeed, the purse and what
// remains. Six silver draws are five free ones and one for 10,000.
test.each([
  ['silver: five a day for nothing', BT_SILVER, 0, 6, { silver: 10_000 }, [0, 0, 0]],
  ['ten for silver', BT_SILVER, TEN, 1, { silver: 90_000 }, [0, 0, 0]],
  ['gold: one a day for nothing', BT_GOLD, 0, 2, { gold: 50 }, [0, 0, 0]],
  ['ten for gold, dearer from the sixth time on', BT_GOLD, TEN, 6, { gold: 2731 }, [0, 1, 0]],
  ['final: free, by token, for gold', BT_FINAL, 0, 3, { gold: 100, tokens: 1 }, [0, 0, 0]],
  ['ten for tokens', BT_FINAL, TEN, 1, { gold: 899, tokens: 10 }, [0, 899, 0]],
  ['ten for gold with nine tokens', BT_FINAL, TEN, 1, { gold: 900, tokens: 9 }, [0, 0, 9]],
])('%s', (_case, pool, isTen, times, purse, rest) => {
  const { draw, left } = begin(purse);
  // A set with one value shows that every draw gave the same number of items; a missing answer
  // would add undefined to it.
  const counts = Array.from({ length: times }, () => draw(pool, isTen)?.items.length);
  expect(new Set(counts)).toEqual(new Set([isTen ? 10 : 1]));
  expect(left()).toEqual(rest);
  // One draw more than the purse and the free draws allow must give nothing.
  expect(draw(pool, isTen)?.items).toEqual([]);
});

test('the final pool is closed to small lords, and for gold it ends with the day', () => {
  expect(begin({ gold: 900, level: 229 }).draw(BT_FINAL)?.items).toEqual([]);
  const { player, draw, left } = begin({ gold: 1000 });
  // Nine draws for gold remain today, so ten are refused and the gold stays. Ten tokens then pay
  // for the same draw, because the daily limit holds for gold only.
  player.today.add('appoint.paid', CommonConfig.FINAL_APPOINT_MAX_NUM - 9);
  expect(draw(BT_FINAL, TEN)?.items).toEqual([]);
  expect(left()).toEqual([0, 1000, 0]);
  player.appointTokens = 10;
  expect(draw(BT_FINAL, TEN)?.items).toHaveLength(10);
});

test('full luck ends in the wish', () => {
  const { player, draw, wish } = begin({ gold: 100_000, luck: 0.99 });
  expect(wish(BT_GOLD, 2)).toEqual({ costType: BT_GOLD, value: 2 });
  // The second wish is refused, and the answer repeats the wish that still stands, 2.
  expect(wish(BT_GOLD, 3)).toEqual({ costType: BT_GOLD, value: 2 });
  // Fifty draws at this luck bring no stone; the next one must give the wished stone and set the
  // luck back to 0.
  for (let time = 0; time < 5; time++) draw(BT_GOLD, TEN);
  expect(player.goods.get(Kind.ATTSTONE, STONE)).toBe(0);
  expect(draw(BT_GOLD)).toMatchObject({
    goldenLuckValue: 0,
    items: [{ cost_type: Kind.ATTSTONE, item_id: STONE, value: 1 }],
  });
});

test('of the drawings many belong to the weapon that is wished', () => {
  const { draw, wish } = begin({ tokens: 10 });
  // A refused first wish leaves the value at 0.
  expect(wish(BT_FINAL, 5)).toMatchObject({ value: 0 });
  wish(BT_FINAL, ZHAO_YUN);
  const ids = draw(BT_FINAL, TEN)?.items.map(({ item_id }) => item_id);
  expect(new Set(ids)).toEqual(new Set([DRAWING + 1]));
});

test('a draw whose answer was lost with the link is told again, once', () => {
  const { ask, logIn, draw, load } = begin();
  const items = draw(BT_SILVER)?.items;
  logIn();
  // The first load after a login returns the lost items and the second has nothing left to tell.
  expect([load(), load()]).toEqual([items, undefined]);
  draw(BT_SILVER);
  // Two further requests after the draw show that the link held, so the next login repeats
  // nothing.
  for (const _time of [1, 2]) ask(Protocol.C_2_S_KEEP_ALIVE, {});
  logIn();
  expect(load()).toBeUndefined();
});
