/*
 * Drives the general features through client messages and checks both the replies and the state
 * left on the player. Each test builds a fresh player with the features it needs through `play`,
 * then sends requests with `ask` and picks one reply by its protocol number. A refusal shows
 * either as `res: 1` or as a reply that is missing altogether. Several expectations list calls in
 * an array; they run from left to right on the same player, so their order is part of the
 * scenario.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_ExtraAttrCompositions } from '@/network/protocol/ProtocolGeneral';
import { sum } from '@/utils/sum';
import { duelistOf } from '../../battle/armies';
import { addItem } from '../equipment/items';
import formations from '../formation/formations.feature';
import bonds from './bonds.feature';
import generalSkills from './generalSkills.feature';
import { learn, makeGeneral } from './generals';
import generals from './generals.feature';

test('generals come for merit, go unless they are needed, and come back as they were', () => {
  const { player, ask } = play([formations, generals]);
  const [first] = player.generals;
  const recruit = (general_id: number) =>
    ask(Protocol.C_2_S_RECRUIT_GENRAL, { general_id }).get(Protocol.S_2_C_CRUITEGENERAL_RES);
  const dismiss = (general_id: number) =>
    ask(Protocol.C_2_S_DISMISSGENERAL, { general_id }).get(Protocol.S_2_C_DISMISSGENERAL_RES);

  // Refusals are `res: 1`: the first general may not go, and id 9999 cannot be recruited. General
  // 27 can, and joins as `player.generals[1]`, which the next steps rely on.
  expect([dismiss(first.id), recruit(9999), recruit(27)]).toMatchObject([
    { res: 1 },
    { res: 1 },
    { res: 0 },
  ]);
  expect(player.goods.get(Kind.MILITARY)).toBe(500);
  // The two marks are meant to fare differently: level 40 must survive dismissal and return, while
  // the elite force must be reset to 0.
  Object.assign(player.generals[1], { level: 40, military_id: 1 });
  expect([dismiss(27), recruit(27), recruit(65)]).toMatchObject([
    { res: 0 },
    { res: 0 },
    { res: 1 },
  ]);
  // Somebody else may command his elite force by now.
  expect(player.generals.map((one) => [one.id, one.level, one.military_id])).toEqual([
    [first.id, 1, 0],
    [27, 40, 0],
  ]);
  // Coming back does not give 27 a place in the formation; the first general stands there alone.
  expect([...player.formations.get(1)!.generals.values()]).toEqual([first.id]);
});

test('a prize that is a general whom the lord has met comes as souls, with a letter', () => {
  // The empty function only satisfies the compiler until the inline feature below replaces it with
  // one that uses the real `gain`.
  let give: (id: number) => void = () => {};
  const { player } = play([
    generals,
    (_player, { gain }) => {
      give = (value) => gain({ costType: Kind.GENERAL, value, num: 1 });
    },
  ]);
  const letters = () => player.mailbox.mails.map(({ goods }) => goods);
  give(504);
  // Someone new becomes available among the recruits, and no letter is written.
  expect([player.recruits.has(504), letters()]).toEqual([true, []]);
  give(504);
  // The two repeats cover both ways of having met a general: 504 waits among the recruits, while
  // `generals[0]` already serves. Each brings one letter with 1000 souls.
  give(player.generals[0].id);
  const souls = [{ costType: Kind.SOULWILL, value: 1000 }];
  expect(letters()).toEqual([souls, souls]);
});

test('a duel is fought with the force that is shown before it, weapons for duels included', () => {
  const { player, ask } = play([generals], true);
  const [{ id }] = player.generals;
  // Taken before the weapons are put on, as the baseline for the comparison at the end.
  const plain = duelistOf(player, id);
  const weapons = [8104, 9104, 10104].flatMap((kind) => addItem(player, kind));
  // The weapons are equipped by writing their ids straight into the lord's info, so no equipment
  // feature is needed here.
  player.info.gf_item_id = weapons.map((weapon) => weapon.id);
  const { attr } = ask(Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id }).get(
    Protocol.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS,
  ) as Protocol_S2C_ExtraAttrCompositions;
  // The three weapons together add 450 to the hurt that the attribute message lists, 450 edge and
  // 4500 blood flow. Spreading `plain` also proves that they change nothing else.
  expect(duelistOf(player, id)).toEqual({
    ...plain,
    hurt: sum(attr[1].vals) + 450,
    edge: 450,
    bloodFlow: plain.bloodFlow + 4500,
  });
});

test('slots are sold by tens up to their price', () => {
  const { player, ask } = play([generals]);
  const buy = () => ask(Protocol.C_2_S_ADD_GENERAL_NUMS, {}).get(Protocol.S_2_C_ADD_GENERAL_NUMS);
  // Without enough gold there is no reply at all, rather than one with an error code.
  expect(buy()).toBeUndefined();
  player.goods.add(Kind.GOLD, 4900);
  // The added gold lasts for three purchases of ten slots, from 20 up to 40; the fourth request
  // goes unanswered.
  expect([buy(), buy(), buy(), buy()]).toEqual([
    { generalNums: 20 },
    { generalNums: 30 },
    { generalNums: 40 },
    undefined,
  ]);
});

test('experience lifts a general to what his rebirths allow, and a rebirth takes nothing from him', () => {
  const general = makeGeneral(5, 59);
  // Far more experience than needed, so the limit decides: without rebirths he stops at 60
  // although his lord is at 100. `learn` then leaves `current_exp` at the full amount for that
  // level.
  learn(100, general, 1e9);
  expect(general.level).toBe(60);
  const { leader } = general;
  // A rebirth done by hand: one more rebirth, and back to level 1.
  general.reincarnation_times = 1;
  general.level = 1;
  // Zero experience still recalculates the attributes, because `learn` ends with `strengthen`. The
  // experience kept from the cap may lift him some levels first, hence the check for at least the
  // old value.
  learn(100, general, 0);
  expect(general.leader).toBeGreaterThanOrEqual(leader);
});

test('skills take cards; bonds open with quality, levels and feasts', () => {
  const { player, ask } = play([generalSkills, bonds], true);
  const [general] = player.generals;
  // One step below the top: the first raise reaches 100, and the second still gets an answer but
  // stays there.
  general.skill_level = 99;
  const raise = () =>
    ask(Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP, { general_id: general.id, is_spec: 1 }).get(
      Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP,
    );
  expect([raise(), raise()]).toMatchObject([{ skill_level: 100 }, { skill_level: 100 }]);

  // The skill of his skin takes other cards than his own.
  const dressed = Object.assign(makeGeneral(544, 1), { general_skin_id: 441 });
  player.generals.push(dressed);
  // Stocks of two sorts of skill card: sort 3 serves the skill of the skin, sort 4 the general's
  // own.
  const cards = () => [3, 4].map((card) => player.goods.get(Kind.SKILL_CARD, card));
  const [his, own] = cards();
  ask(Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP, { general_id: dressed.id, is_spec: 0 });
  expect([dressed.skill_level, cards()]).toEqual([2, [his - 1, own]]);

  const progress = () =>
    ask(Protocol.C_2_S_SWORN_CONDITION_INFO, { general_id: general.id }).get(
      Protocol.S_2_C_SWORN_CONDITION_INFO,
    );
  // After a rebirth he keeps his values.
  general.level = 1;
  expect(progress()).toHaveProperty('items.0.progress', 4);
  // Without his army level he meets less of the first bond's demands, so progress falls from 4 to
  // 3, whereas the drop to level 1 cost nothing.
  general.countrol_level = 0;
  expect(progress()).toHaveProperty('items.0.progress', 3);
});
