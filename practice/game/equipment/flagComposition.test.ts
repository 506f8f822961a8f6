/*
 * Checks the level limit, the price and the handling of a full flag store in one run.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { roomForFlags } from '@/rules/items';
import flagComposition from './flagComposition.feature';
import { addItem } from './items';

const [SHIELDS, ROW] = [1101, 1];

test('cloth becomes a flag; what has no room waits for some', () => {
  const { player, ask } = play([flagComposition]);
  const level = vi.spyOn(player, 'level', 'get').mockReturnValue(219);
  player.goods.add(Kind.CLOTH, 250 - player.goods.get(Kind.CLOTH));
  // Leaves room for exactly one more flag at level 220.
  addItem(player, SHIELDS, roomForFlags(220) - 1);
  const compose = (ident = ROW) =>
    ask(Protocol.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE, { ident }).has(
      Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE,
    );
  expect(compose()).toBe(false);
  level.mockReturnValue(220);
  // Row 99 does not exist. At 100 cloth a flag, 250 pays for two, and the third request fails.
  expect([compose(99), compose(), compose(), compose()]).toEqual([false, true, true, false]);
  const made = player.items.slice(-2);
  // The first flag takes the last place; the second exceeds it and becomes temporary.
  expect(made.map(({ isTemporary, isNew }) => [isTemporary, isNew])).toEqual([
    [false, true],
    [true, true],
  ]);
  expect(player.goods.get(Kind.CLOTH)).toBe(50);
});
