/*
 * Checks the spoils of a single enemy with chance replaced by a fixed number.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { dropsOf } from './drops';

// Gives `Math.random` back after each case, so a fixed dice value cannot reach the next one.
afterEach(() => vi.restoreAllMocks());

/** Enemy with two kinds of merit, a skill card and an occasional item. */
const npc: MapObjectRow = {
  ident: 1,
  name: '波才',
  type: 3,
  x: 0,
  y: 0,
  premiseObjectId: 0,
  troops: 1,
  headIcon: '',
  baseMerit: 70,
  Reward: [
    { costType: Kind.MILITARY, value: 30 },
    { costType: Kind.SKILL_CARD, value: 4, num: 1 },
    { costType: Kind.EQUIPMENT, value: 202, num: 1 },
  ],
};
/**
 * The base merit of 70 and the 30 from the reward list are expected as one row of 100.
 */
const merit = { costType: Kind.MILITARY, value: 100 };
const [, card, item] = npc.Reward ?? [];

// With dice 0 the equipment is left as well, with 0.9 it is not; the card and the merit come
// either way.
test.each([
  ['luck', 0, [card, merit, item]],
  ['no luck', 0.9, [card, merit]],
])('with %s an enemy leaves what he promised', (_, dice, left) => {
  vi.spyOn(Math, 'random').mockReturnValue(dice);
  expect(dropsOf(npc)).toEqual(left);
});
