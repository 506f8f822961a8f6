/*
 * Checks how chests hand out skins and generals, and what a skin adds to its wearer. One stack of
 * two chests covers a new skin, a duplicate and an empty stack. Attributes and power are compared
 * with values taken just before each change, so the order of the statements matters.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { addItem } from '../equipment/items';
import { powerOf } from '../power';
import generalChests from './generalChests.feature';
import { makeGeneral } from './generals';
import generals from './generals.feature';
import heroLooks from './heroLooks.feature';

/** Ids of 吕布 in two qualities, of his skin for the higher one, and of the chest with it. */
const [RED, PURPLE, GOD_OF_WAR, CHEST] = [461, 561, 611, 1497];

test('a look comes from a chest, is worn by who is good enough, and makes him stronger', () => {
  const { player, ask } = play([heroLooks]);
  // The same hero at the same level in two qualities, so quality alone decides who may wear the
  // skin.
  const [red, lvbu] = [makeGeneral(RED, 100), makeGeneral(PURPLE, 100)];
  player.generals.push(red, lvbu);
  const [chest] = addItem(player, CHEST, 2);
  const wear = (skinId: number, generalId: number) =>
    ask(Protocol.C_2_S_GENERAL_EXTRA_SKIN_USE, { skinId, generalId }).get(
      Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE,
    );
  const open = () =>
    ask(Protocol.C_2_S_USE_GENERAL_SKIN_CHEST, { ep_db_id: chest.id, index: 0 }).get(
      Protocol.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE,
    );
  // He is good enough, but the skin has not been collected yet.
  expect(wear(GOD_OF_WAR, PURPLE)).toBeUndefined();

  const [power, gold] = [powerOf(player, lvbu), player.goods.get(Kind.GOLD)];
  expect(open()).toEqual({ skin_id: GOD_OF_WAR, is_skin: 1 });
  // The collection gives 30 force and 800 soldiers, even while another skin is worn.
  expect(powerOf(player, lvbu) - power).toBe(380);
  // The second chest holds a skin that is now known, so it is reported with 0 and replaced by
  // goods, here 200 gold.
  expect(open()).toEqual({ skin_id: GOD_OF_WAR, is_skin: 0 });
  // The gold is read before the third opening, which gets no answer because both chests are used
  // up.
  expect([player.goods.get(Kind.GOLD) - gold, open()]).toEqual([200, undefined]);

  // Level 100 without rebirths gives 12 + 100 * 0.52 = 64 more attack once the skin is on.
  const { attack } = lvbu;
  expect([wear(GOD_OF_WAR, RED), wear(GOD_OF_WAR, PURPLE)]).toEqual([
    undefined,
    { skinId: GOD_OF_WAR, generalId: PURPLE },
  ]);
  // 12 at once, and 0.52 for each level.
  expect(lvbu.attack - attack).toBe(64);
  // Skin 0 takes it off, and the attack must return exactly to its former value.
  wear(0, PURPLE);
  expect(lvbu.attack).toBe(attack);
});

test('a chest gives a general, or souls for one whom the player has met', () => {
  const { player, ask } = play([generals, generalChests]);
  const [[first], [known]] = [addItem(player, 1492), addItem(player, 1491)];
  // Puts 132 into service first, so that the chest with him yields 1000 souls instead.
  player.generals.push(makeGeneral(132, 1));
  const open = (ep_db_id: number, index: number) =>
    ask(Protocol.C_2_S_USE_GENERAL_CHEST, { ep_db_id, index }).get(
      Protocol.S_2_C_USE_GENERAL_CHEST,
    );
  const souls = player.goods.get(Kind.SOULWILL);
  expect(open(known.id, 0)).toMatchObject({ num: 1000 });
  expect(player.goods.get(Kind.SOULWILL) - souls).toBe(1000);
  // A choice that the chest does not offer gets no reply and leaves it unopened, as the next line
  // shows. For a new general `num` is 0, meaning no souls.
  expect(open(first.id, 1)).toBeUndefined();
  expect(open(first.id, 0)).toMatchObject({ num: 0 });
});
