/*
 * Plays the stamp and caravan features for a player and checks both the answers and what is left
 * in the bag. Each test starts from begin, which sets the attack stamps and the gold, then sends
 * requests through ask and reads the reply by its protocol number. A refused request shows as a
 * missing reply, so the tests compare with undefined or an empty size.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { ETCH_QUALITY, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { addItem } from '../equipment/items';
import caravan from './caravan.feature';
import etchedHouse from './etchedHouse.feature';

const HALBERD = 111;
const SWORD_WITHOUT_SLOTS = 101;
const { ATTACK, DEFENSE, GOLD, COIN, ORANGE_JADE } = Kind;
/** Offset of the ids of quality 2; those of quality 1 are the levels. */
const ENGRAVED = 10;

function begin(stamps: Record<number, number> = {}) {
  const game = play([etchedHouse, caravan]);
  const { goods } = game.player;
  for (const [id, count] of Object.entries(stamps)) goods.add(ATTACK, count, Number(id));
  // Adding the difference sets the gold to exactly 1000, whatever the player starts with.
  goods.add(GOLD, 1000 - goods.get(GOLD));
  // Kinds used up may stay listed with a count of 0, so these are left out.
  const stampsNow = () => Object.fromEntries(goods.thingsOf(ATTACK).filter(([, count]) => count));
  return { ...game, goods, stampsNow };
}

test('a stamp is on an item or in the bag, never in both places', () => {
  const { player, ask, stampsNow } = begin({ 1: 1, 3: 1 });
  const [item] = addItem(player, HALBERD);
  const [plain] = addItem(player, SWORD_WITHOUT_SLOTS);
  const brand = (epId: number, level: number, etchedType = ATTACK) =>
    ask(Protocol.C_2_S_ETCHED_HOUSE_BRAND, { epId, etchedType, level }).get(
      Protocol.S_2_C_ETCHED_HOUSE_BRAND,
    );
  // Refused in turn: an item without slots, a stamp that is not in the bag, and a stamp of a kind
  // of which the bag has none.
  expect([brand(plain.id, 1), brand(item.id, 2), brand(item.id, 1, DEFENSE)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  // Stamp 3 then takes the place of stamp 1, which must come back to the bag.
  brand(item.id, 1);
  expect(brand(item.id, 3)).toEqual({ epId: item.id, etchedType: ATTACK, level: 3 });
  expect([item.stamps, stampsNow()]).toEqual([[3, 0, 0], { 1: 1 }]);
  const unbrand = { epId: item.id, etchedType: ATTACK };
  // The second request finds an empty slot and must not give another stamp 3.
  for (let time = 0; time < 2; time++) ask(Protocol.C_2_S_ETCHED_HOUSE_UNBRAND, unbrand);
  expect([item.stamps, stampsNow()]).toEqual([[0, 0, 0], { 1: 1, 3: 1 }]);
  expect(
    ask(Protocol.C_2_S_ETCHED_HOUSE_INFO, {}).get(Protocol.S_2_C_ETCHED_HOUSE_MIX),
  ).toMatchObject({
    etchedInfo: [
      { type: ATTACK, level: 1, num: 1 },
      { type: ATTACK, level: 3, num: 1 },
    ],
  });
});

test('two stamps are one of the next level, and come apart again', () => {
  const { ask, goods, stampsNow } = begin({ 1: 7, [ENGRAVED + 8]: 1, [ENGRAVED + 9]: 1 });
  ask(Protocol.C_2_S_ETCHED_HOUSE_AUTO_UPGRADE, { quality: ETCH_QUALITY.ETCH });
  // Seven of id 1 make three of id 2 with one left, and two of those make one of id 3. Ids 18 and
  // 19 have the other quality and stay.
  expect(stampsNow()).toEqual({ 1: 1, 2: 1, 3: 1, 18: 1, 19: 1 });
  // Only id 3 comes apart, raising id 2 from 1 to 3: id 1 has no level below it, and id 19 is not
  // of quality ETCH.
  for (const level of [3, 1, ENGRAVED + 9]) {
    ask(Protocol.C_2_S_ETCHED_HOUSE_DECOMPOSE, { etchedType: ATTACK, level });
  }
  expect(stampsNow()).toEqual({ 1: 1, 2: 3, 18: 1, 19: 1 });

  const degrade = (id: number) =>
    ask(Protocol.C_2_S_ETCHED_HOUSE_STAMP_DEGRADE, { etched_type: ATTACK, id });
  // Taking id 19 apart costs 90 jade, so 89 is just too little.
  goods.add(ORANGE_JADE, 89 - goods.get(ORANGE_JADE));
  expect([degrade(19).size, degrade(18).size, degrade(2).size]).toEqual([0, 0, 0]);
  goods.add(ORANGE_JADE, 1);
  degrade(19);
  // The two parts of id 19 join the one 18 already there, and the 90 jade are used up.
  expect([stampsNow(), goods.get(ORANGE_JADE)]).toEqual([{ 1: 1, 2: 3, 18: 3 }, 0]);
});

test('engraving takes silver and jade, wherever the stamp is', () => {
  const { player, ask, goods, stampsNow } = begin({ 2: 1 });
  const [item] = addItem(player, HALBERD);
  item.stamps[0] = 2;
  const engrave = (epId: number) =>
    ask(Protocol.C_2_S_ETCHED_HOUSE_STAMP_UPGRADE, { epId, etched_type: ATTACK, id: 2 }).get(
      Protocol.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE,
    );
  goods.add(COIN, 240_000 - goods.get(COIN));
  goods.add(ORANGE_JADE, 100 - goods.get(ORANGE_JADE));
  // The loose stamp is engraved once and is then gone from the bag; the worn one is engraved once,
  // after which its slot holds 12 and no longer matches id 2.
  expect([0, 0, item.id, item.id].map(engrave)).toEqual([
    { epId: 0, etched_type: ATTACK, new_id: 12 },
    undefined,
    { epId: item.id, etched_type: ATTACK, new_id: 12 },
    undefined,
  ]);
  expect([stampsNow(), item.stamps[0]]).toEqual([{ 12: 1 }, 12]);
  // Two engravings at 80,000 coins and 40 jade each were paid; the two refused ones cost nothing.
  expect([goods.get(COIN), goods.get(ORANGE_JADE)]).toEqual([80_000, 20]);
});

test('the first refresh of a day and five journeys are free, then each costs more', () => {
  const { player, ask, goods } = begin();
  const info = Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO;
  const found = Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_DISPATCH;
  // The first refresh brings one businessman, the second all.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValue(0.99);
  expect(ask(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO, {}).get(info)).toMatchObject({
    caravanInfo: 1,
  });
  for (let time = 0; time < 2; time++) ask(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH, {});
  const journeys = Array.from({ length: 6 }, () =>
    ask(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH, {}).get(found),
  );
  expect(journeys.filter(Boolean)).toHaveLength(5);
  expect(journeys[0]).toMatchObject({ etchedInfo: { num: 6 } });
  // Neither the refreshes nor the journeys, including the refused sixth, have touched the gold.
  expect(goods.get(GOLD)).toBe(1000);

  player.info.vip_level = 5;
  const bought = Array.from({ length: 11 }, () =>
    ask(Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_BUY, {}).get(found),
  );
  expect(bought.filter(Boolean)).toHaveLength(10);
  // 55 is the sum of 1 to 10, which fits ten prices rising from 5 to 50 in steps of 5: 275 gold in
  // all, and nothing for the eleventh try.
  expect(goods.get(GOLD)).toBe(1000 - 5 * 55);
});
