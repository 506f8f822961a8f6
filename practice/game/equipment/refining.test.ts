/*
 * Takes one pendant through enchanting, washing, locking and replacing, and counts the copper
 * after each stage. Every paid step uses 2 of the 7 pieces.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { Protocol } from '@/network/protocol/Protocol';
import { endOf } from '../time';
import { addItem } from './items';
import refining from './refining.feature';

const [PENDANT, COPPER] = [711, 1403];

test('jewellery gets two attributes, of which the one without a lock can change', () => {
  const { player, ask } = play([refining]);
  vi.spyOn(player, 'level', 'get').mockReturnValue(240);
  const [pendant] = addItem(player, PENDANT);
  const [copper] = addItem(player, COPPER, 7);
  // What waits outside the bag is used up like all else.
  copper.expiresAt = endOf(60);
  const { refined } = pendant;
  const request = { eqId: pendant.id, effectType: 1 };
  // The size is the number of answers: 2 for the remaining copper and the new state, 0 for a
  // refusal.
  const enchant = () => ask(Protocol.C_2_S_EQUIPMENT_EXTRA_ENCHANTING, request).size;
  const wash = () => ask(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING, request).size;
  const lock = (pos: number) =>
    ask(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK, { eqId: pendant.id, pos });

  // Washing needs a full item, and a third attribute finds no place; two payments leave 3 copper.
  expect([wash(), enchant(), enchant(), enchant()]).toEqual([0, 2, 2, 0]);
  const [first, second] = refined;
  expect([copper.count, first.id === second.id, first.type]).toEqual([3, false, 1]);

  expect(wash()).toBe(0);
  lock(1);
  // The second wash meets an open offer and costs nothing.
  expect([wash(), wash(), copper.count]).toEqual([2, 0, 1]);
  const { offered } = pendant;
  expect([first.id, second.id, 0]).not.toContain(offered.id);
  // Changing the lock does not redirect the offer.
  lock(2);
  ask(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE, { eqId: pendant.id });
  // The offer lands in the second place, as lock 1 was still in force.
  expect([refined, pendant.offered.type]).toEqual([[first, offered], 0]);
  lock(2);
  // The lock can move again, but 1 copper is too little for a wash.
  expect([pendant.lockedAttribute, wash(), copper.count]).toEqual([2, 0, 1]);
});
