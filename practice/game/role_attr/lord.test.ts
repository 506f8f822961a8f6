/*
 * Plays the lord's feature through client messages and checks the answers and the player's state,
 * for the fight power, the choice of strategy and the gain of levels.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_RankPowerAttriInfo } from '@/network/protocol/ProtocolGeneral';
import lord from './lord.feature';

test('points in skills of battle raise the fight power, until they are taken back', () => {
  const { ask } = play([lord], true);
  const powerAfter = (answers: Map<number, object>) => {
    const { generalPowerInfos } = answers.get(
      Protocol.S_2_C_RANK_POWER_ATTRI_INFO,
    ) as Protocol_S2C_RankPowerAttriInfo;
    return generalPowerInfos[0].value;
  };
  const raise = (skill_type: MajestySkillTypeEnum, effect_type: EFFECT_TYPE) =>
    powerAfter(ask(Protocol.C_2_S_MASTER_ALLOC_SKILL, { skill_type, effect_type }));

  const { ATTACK, COMMON } = MajestySkillTypeEnum;
  // An allocation is answered with the power, so a point outside battle gives the value to compare
  // with.
  const before = raise(COMMON, EFFECT_TYPE.MILITARY_ORDERS_LIMIT);
  const after = raise(ATTACK, EFFECT_TYPE.PHYSICS_ATTACK_PERCENT);
  // One point of attack adds half a percent.
  expect(after / before).toBeCloseTo(1.005, 4);
  const reset = { skill_type: ATTACK, lock_friend: 0, lock_child: 0 };
  expect(powerAfter(ask(Protocol.C_2_S_MASTER_RESET_SKILL, reset))).toBe(before);
});

test('a strategy is used only by a lord who can know it', () => {
  const { player, ask } = play([lord], true);
  const use = (id: number) => {
    ask(Protocol.C_2_S_MASTER_SELECT_TAOLUE_SKILL, { id });
    return player.strategy;
  };
  player.lord.level = 60;
  // At level 60 strategy 2 is accepted, 3 is refused and leaves 2 in use, and 0 is accepted again.
  expect([2, 3, 0].map(use)).toEqual([2, 2, 0]);
});

test('victories and buildings raise the lord, and each level brings points for his skills', async () => {
  const { player, ask } = play([lord]);
  const points = () =>
    (
      ask(Protocol.C_2_S_MASTER_LOAD_ALL_INFO, {}).get(
        Protocol.S_2_C_MASTER_LOAD_ALL_INFO,
      ) as Answers['S_2_C_MASTER_LOAD_ALL_INFO']
    ).point_ary;
  const [before] = points();
  player.deeds.add('victory', 5);
  player.deeds.add('build');
  // Lets waiting microtasks run before the result is read.
  await null;
  // 5 victories at 20 and a building at 5 make 105, enough for two levels with 5 left.
  expect(player.lord).toEqual({ level: 3, exp: 5 });
  expect(points()).toEqual(Array(5).fill(before + 2));
});
