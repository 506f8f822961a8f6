/*
 * Checks that the client's generalPower, given an older power report and newer shared bonuses,
 * arrives at the figures that tellPower would send now. The client's role is imitated by a plain
 * object with only the fields set here.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { Protocol_S2C_RankPowerAttriInfo } from '@/network/protocol/ProtocolGeneral';
import { generalPower } from '@/utils/fightPower';
import { tellPower } from './power';

test('the client follows a change of the shares to the same figures', () => {
  const { player } = play([], true);
  const told = () => {
    let info: unknown;
    // Stands in for the link and keeps the values of the message instead of sending them.
    tellPower(player, (_id, values) => {
      info = values;
    });
    return info as Protocol_S2C_RankPowerAttriInfo;
  };
  player.skillPoints.set(EFFECT_TYPE.PHYSICS_ATTACK_PERCENT, 40);
  const before = told();
  // Changes one rate and one fixed amount after the first report, so both parts of the formula are
  // tested.
  Object.assign(player.powerShares, { wifeRate: 0, confidantVal: 9000 });
  const { medalVal, medalRate, generalSoulVal, houseRate } = before;
  const role = {
    general: {
      generalForceMap: new Map(
        before.generalPowerInfos.map((info) => [info.generalId, info.value]),
      ),
      getGeneralById: () => undefined,
      reportedForceAttrs: before,
      fightForceAttrs: { ...before, ...player.powerShares },
      soulForceValue: generalSoulVal,
    },
    medal: { forceValue: medalVal, forceRate: medalRate },
    militaryBook: { forceValue: 0, forceRate: 0 },
    cityShape: { forceValue: houseRate },
  };
  // The client starts from values that were already rounded, so its results can differ slightly
  // from a fresh calculation.
  const errors = told().generalPowerInfos.map(({ generalId, value }) =>
    Math.abs(generalPower(role, generalId) - value),
  );
  // Only what rounding makes.
  expect(Math.max(...errors)).toBeLessThanOrEqual(1);
});
