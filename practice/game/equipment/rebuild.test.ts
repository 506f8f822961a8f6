/*
 * Plays the rebuild and stone features through real requests and checks the answers, the goods
 * spent and the rates of the item. Each test starts from begin, which sets up a rich player and
 * returns short helpers for the usual requests. The steps within a test build on each other, so
 * the daily counter, the offer and the goods carry over from one expectation to the next.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import attributeStones from './attributeStones.feature';
import { addItem } from './items';
import rebuild from './rebuild.feature';

const { CRIT, DEC_INJURE } = ATTACK_TYPE;
const { GOLD_REBUILD, EQUIPMENT_REBUILD } = RebuildType;
const HALBERD = 111;
const RED_SWORD = 107;
/**
 * Expected for rates without an offer; a locked rate gives 0 instead.
 */
const NONE = { epcritrate: -100, epbeatbackrate: -100, epdecinjurerate: -100 };

/** Logs in a lord of level 150 and VIP 8, with a halberd in the slot. */
function begin() {
  const game = play([rebuild, attributeStones]);
  const { player, ask } = game;
  // The level is a getter, so it is replaced by a spy instead of being assigned.
  vi.spyOn(player, 'level', 'get').mockReturnValue(150);
  player.info.vip_level = 8;
  player.buildings.set(BuildEnum.SHOP, 150);
  // Adds the difference to what the player starts with, so that there is exactly 1000 gold and the
  // sums below can be absolute.
  player.goods.add(Kind.GOLD, 1000 - player.goods.get(Kind.GOLD));
  player.goods.add(Kind.COIN, 1_000_000);
  const [item] = addItem(player, HALBERD);
  const put = (epid: number) =>
    ask(Protocol.C_2_S_REBUILD_EQUIPMENT_PUT, { epid, type: 1 }).get(
      Protocol.S_2_C_REBUILD_EQUIPMENT_PUT_RET,
    );
  const look = () =>
    ask(Protocol.C_2_S_REBUILD_EQUIPMENT_LOAD_INFO, {}).get(
      Protocol.S_2_C_REBUILD_EQUIPMENT_LOAD_INFO,
    );
  // An id of an item to sacrifice selects that route; without one the rebuild is paid in gold.
  const roll = (locks: number[], oblation_epid = 0) =>
    ask(Protocol.C_2_S_REBUILD_EQUIPMENT_REBUILD, {
      epid: item.id,
      rebuild_type: oblation_epid ? EQUIPMENT_REBUILD : GOLD_REBUILD,
      oblation_epid,
      lockAttri1: locks[0] ?? 0,
      lockAttri2: locks[1] ?? 0,
    }).get(Protocol.S_2_C_REBUILD_EQUIPMENT_REBUILD_RET);
  const update = () =>
    ask(Protocol.C_2_S_REBUILD_EQUIPMENT_UPDATE, {}).get(
      Protocol.S_2_C_REBUILD_EQUIPMENT_UPDATE_RET,
    );
  put(item.id);
  return { ...game, item, put, look, roll, update };
}

test('an offer stays with its item until it is taken or refused, and locked rates stay as they are', () => {
  const { player, ask, item, put, look, roll, update } = begin();
  // The sword is refused and the halberd stays in the slot, which the rolls below depend on.
  expect(put(addItem(player, RED_SWORD)[0].id)).toEqual({ ret: 1 });
  Object.assign(item.rates, { crit: 40, beatBack: 40, decInjure: 40 });
  // The only free offer, then two locks, and none; an invalid request costs nothing.
  const offer = [[], [CRIT, DEC_INJURE], [CRIT, CRIT], [3], []].map((locks) => roll(locks));
  // The third request repeats a lock and the fourth names an unknown kind. Neither raises the
  // counter, so the fifth brings it from 2 to 3.
  expect(offer).toMatchObject([
    { ret: 0, goldRebuildNum: 1 },
    { ret: 0, goldRebuildNum: 2, epcritrate: 0, epdecinjurerate: 0 },
    { ret: 1 },
    { ret: 1 },
    { ret: 0, goldRebuildNum: 3 },
  ]);
  expect(player.goods.get(Kind.GOLD)).toBe(1000 - 300 - 100);
  // A day later the counter starts again: the roll is number 1 and free, so the gold stays at 600.
  vi.setSystemTime(Date.now() + 24 * 3600 * 1000);
  expect([roll([]), player.goods.get(Kind.GOLD)]).toMatchObject([{ goldRebuildNum: 1 }, 600]);

  const offered = look();
  ask(Protocol.C_2_S_REBUILD_EQUIPMENT_UNLOAD, { type: 1 });
  // The empty slot tells no offer, yet the same offer returns with the item.
  expect(look()).toMatchObject({ epid: 0, ...NONE });
  put(item.id);
  expect(look()).toEqual(offered);
  const { epcritrate } = offered as { epcritrate: number };
  // The elements are evaluated from left to right: the first update takes the offer, the second
  // finds none, and the rate is read after both.
  expect([update(), update(), item.rates.crit]).toEqual([{ ret: 0 }, { ret: 1 }, 40 + epcritrate]);

  const victim = addItem(player, HALBERD)[0];
  // The item can't be sacrificed for itself, and the victim can't be used a second time.
  expect([roll([], item.id), roll([], victim.id), roll([], victim.id)]).toMatchObject([
    { ret: 1 },
    { ret: 0 },
    { ret: 1 },
  ]);
  expect(player.items).not.toContain(victim);
});

test('silver raises one rate as far as the shop can, and draws the others after it', () => {
  const { player, ask, item } = begin();
  const raise = (rebuild_type: number, count: number) =>
    ask(Protocol.C_2_S_REBUILD_EQUIPMENT_NORMAL_REBUILD, {
      epid: item.id,
      rebuild_type,
      count,
    }).get(Protocol.S_2_C_REBUILD_EQUIPMENT_NORMAL_REBUILD_RET);
  Object.assign(item.rates, { crit: 20, beatBack: 10, decInjure: 30 });
  const silver = player.goods.get(Kind.COIN);
  // Crit goes from 20 to 30, while beatBack rises from 10 to 24 and decInjure falls from 30 to 24.
  const raised = { epcritresult: 30, epbeatbackresult: 24, epdecinjureresult: 24 };
  expect(raise(CRIT, 10)).toEqual({ ret: 0, ...raised });
  // Measured as a difference, because begin adds silver to whatever the player had.
  expect(silver - player.goods.get(Kind.COIN)).toBe(20_000);
  // Refused are a raise to 61, a raise by nothing and an unknown kind. The rates in the answers
  // show that none of them changed anything.
  expect([raise(CRIT, 31), raise(CRIT, 0), raise(7, 1)]).toEqual(
    Array(3).fill({ ret: 1, ...raised }),
  );
});

test('a stone gives one point, if it is the right one and the lord is great enough', () => {
  const { player, ask, item, look, update } = begin();
  const [FIFTH_OF_CRIT, FIRST_OF_BEAT_BACK] = [5, 11];
  for (const stone of [FIFTH_OF_CRIT, FIRST_OF_BEAT_BACK])
    player.goods.add(Kind.ATTSTONE, 2, stone);
  const inject = (stoneId: number) =>
    ask(Protocol.C_2_S_REBUILD_EQUIPMENT_ATT_STONE, { stoneId }).get(
      Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE,
    );
  // One point below the value at which this stone stops being accepted.
  item.rates.crit = 59;
  // The second stone applies the first one's point. The third request is refused because the
  // pending point already counts, which makes crit 60.
  expect([FIRST_OF_BEAT_BACK, FIFTH_OF_CRIT, FIFTH_OF_CRIT].map(inject)).toEqual(
    [FIRST_OF_BEAT_BACK, FIFTH_OF_CRIT, 0].map((stoneId) => ({ eqId: item.id, stoneId })),
  );
  // An offer from a stone is applied by the next action at the latest.
  expect([item.rates, look()]).toMatchObject([
    { crit: 59, beatBack: 1 },
    { ...NONE, epcritrate: 1 },
  ]);
  // Taking the offer brings the last point into the rate, and nothing is left for another update.
  expect([update(), item.rates.crit, update()]).toEqual([{ ret: 0 }, 60, { ret: 1 }]);
});

test('stones become one of the next grade, the best of them only for great lords', () => {
  const { player, ask } = begin();
  const mix = (id: number, num: number) => ask(Protocol.C_2_S_ATT_STONE_MIX, { id, num });
  const counts = () => [1, 2, 4, 5].map((stone) => player.goods.get(Kind.ATTSTONE, stone));
  player.goods.add(Kind.ATTSTONE, 9, 1);
  player.goods.add(Kind.ATTSTONE, 8, 4);
  // Four stones make one of the next: 3 would need 12 of the 9 and -1 is refused, so just the last
  // request works, using 8 for 2.
  for (const num of [3, -1, 2]) mix(1, num);
  mix(4, 1);
  expect(counts()).toEqual([1, 2, 8, 0]);
  // At level 150 the fourth stone couldn't be mixed; at 230 all 8 become 2 of the fifth.
  vi.spyOn(player, 'level', 'get').mockReturnValue(230);
  const told = mix(4, 2).get(Protocol.S_2_C_ATT_STONE_INFO);
  expect(told).toMatchObject({ attStone: expect.arrayContaining([{ ident: 5, count: 2 }]) });
});
