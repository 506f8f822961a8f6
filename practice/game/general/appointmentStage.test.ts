/*
 * Plays the appointment stage as a veteran account, whose first posts are already filled, and
 * checks who may be seated, what he gains and what he keeps on leaving. begin puts one weak
 * general at the end of the list, who is too weak to be a model and whose higher forms are free.
 * Its seat helper returns the server's answer, or undefined after a refusal.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { GeneralPosTypeEnum } from '@/core/enum/GeneralEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Feature } from '../feature';
import appointmentStage from './appointmentStage.feature';
import { makeGeneral, strengthen } from './generals';
import generals from './generals.feature';

const { GENERAL } = GeneralPosTypeEnum;
const [ENTRY, UP, DOWN, UPGRADE] = [
  Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY,
  Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
  Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN,
  Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
];
/** Id of 马岱 in white quality. */
const MA_DAI = 16;
/** A free post. */
const POST = { type: GENERAL, pos: 3 };

function begin() {
  const { player, ask } = play([appointmentStage], true);
  const others = player.generals.filter(({ name }) => name !== '马岱');
  const maDai = Object.assign(makeGeneral(MA_DAI, 30), { countrol_level: 7 });
  // Replaced in place, because the feature already holds this very array. Other forms of the hero
  // are taken out, or they could stop his rise in quality.
  player.generals.splice(0, player.generals.length, ...others, maDai);
  // Gives him an item, to see it follow each change of his id.
  player.items[0].generalId = MA_DAI;
  const seat = (general_id: number, post = POST) =>
    ask(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, { ...post, general_id }).get(UP);
  return { player, ask, maDai, seat };
}

test('a seated general is as strong as the weakest model; he leaves as he came, but for what he has learned', () => {
  const { player, ask, maDai, seat } = begin();
  const stage = ask(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {}).get(ENTRY);
  expect(seat(MA_DAI)).toMatchObject({
    inherit_cell: { ...POST, old_general_id: MA_DAI, old_level: 30 },
    general_info: { level: 320, quality_type: 6, countrol_level: 7, tavern_add_attack: 75 },
  });
  expect(stage).toMatchObject({ quality: 6, level: 320, attack: 75 });
  expect(player.items[0].generalId).toBe(maDai.id);
  expect(maDai.id).not.toBe(MA_DAI);

  // Raised while he is seated; this value is not among those restored on leaving.
  maDai.countrol_level = 9;
  const { type: pos_type, pos } = POST;
  expect(ask(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, POST).get(DOWN)).toMatchObject({
    general_info: { id: MA_DAI, level: 30, countrol_level: 9, tavern_add_attack: 0 },
  });
  expect(player.items[0].generalId).toBe(MA_DAI);

  // The post rests after he has left, until gold ends the wait.
  expect(seat(MA_DAI)).toBeUndefined();
  const gold = player.goods.get(Kind.GOLD);
  const place = { pos_type, pos };
  ask(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, place);
  expect(player.goods.get(Kind.GOLD)).toBeLessThan(gold);
  expect(seat(MA_DAI)).toBeDefined();
});

test('who stands on the stage in a higher quality cannot be won once more as he was', () => {
  let win = (_id: number) => {};
  const prizes: Feature = (_player, { gain }) => {
    win = (value) => gain({ costType: Kind.GENERAL, value, num: 1 });
  };
  const { player } = play([appointmentStage, generals, prizes], true);
  // The values of this map are the ids from before the seating.
  const [before] = player.seated.values();
  win(before);
  expect(player.recruits.has(before)).toBe(false);
});

test('a child on the stage keeps the skill that it has learnt', () => {
  const { player, seat } = begin();
  const [CHILD, SKILL] = [703, 803];
  // The id stays the same on the stage, so the skill from the table must not replace the learnt
  // one, while the level still rises from 30 to 320.
  player.generals.push(Object.assign(makeGeneral(CHILD, 30), { skill_id: SKILL }));
  expect(seat(CHILD)).toMatchObject({ general_info: { id: CHILD, skill_id: SKILL, level: 320 } });
});

test('who cannot be seated', () => {
  const { player, seat } = begin();
  const best = [...player.generals].sort(
    (one, other) => other.quality_type - one.quality_type || other.level - one.level,
  );
  // Refused in turn are a model or someone already seated, a post of the other type, a post held
  // since the start, and an army of four, which has too few models.
  expect(seat(best[0].id)).toBeUndefined();
  expect(seat(MA_DAI, { type: GeneralPosTypeEnum.ADVISER, pos: 3 })).toBeUndefined();
  expect(seat(MA_DAI, { type: GENERAL, pos: 0 })).toBeUndefined();
  player.generals.splice(0, player.generals.length, ...player.generals.slice(-4));
  expect(seat(MA_DAI)).toBeUndefined();
});

test('each level of the stage takes its price once', () => {
  const { player, ask } = begin();
  const raise = () => ask(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, {}).get(UPGRADE);
  const vouchers = player.goods.get(Kind.IRON_VOUCHER);
  // The step from 4 to 5 takes 25 vouchers; without coins the next one fails and the level stays
  // 5.
  expect(raise()).toEqual({ level: 5, ret: 0 });
  expect(player.goods.get(Kind.IRON_VOUCHER)).toBe(vouchers - 25);
  player.goods.add(Kind.COIN, -player.goods.get(Kind.COIN));
  expect(raise()).toEqual({ level: 5, ret: 2 });
});

test('the soldiers that the tavern has given a veteran belong to his generals from the start', () => {
  const { generals } = play([appointmentStage], true).player;
  const soldiers = generals.map(({ max_soldiers }) => max_soldiers);
  // Strengthening again leaves the numbers unchanged only if the gifts were already counted in.
  for (const general of generals) strengthen(general);
  expect(generals.map(({ max_soldiers }) => max_soldiers)).toEqual(soldiers);
});
