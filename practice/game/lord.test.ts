/*
 * Tests that a point in a skill of battle raises the fight power and that a reset takes it back.
 * Every request here is answered with the message about power, from which powerAfter reads the
 * first entry.
 */
import { expect, test } from 'vitest';
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_RankPowerAttriInfo } from '@/network/protocol/ProtocolGeneral';
import { play } from '../../test/playFeatures';
import lord from './features/lord';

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
  // A point in a skill that does not count in battle serves to learn the starting power.
  const before = raise(COMMON, EFFECT_TYPE.MILITARY_ORDERS_LIMIT);
  // One point adds 0.2 percent, so 10000 would become 10020.
  expect(raise(ATTACK, EFFECT_TYPE.PHYSICS_ATTACK_PERCENT)).toBe(Math.round(before * 1.002));
  const reset = { skill_type: ATTACK, lock_friend: 0, lock_child: 0 };
  expect(powerAfter(ask(Protocol.C_2_S_MASTER_RESET_SKILL, reset))).toBe(before);
});
