import { EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import type { HolyBattleSecretGuard } from '@/network/protocol/ProtocolHolyBattle';
import { HolyBattleEnemyJson } from '@/static_data/HolyBattleEnemyJson';
import type { Army } from '../../battle/Army';
import { armyOfPlaces } from '../../battle/armies';
import { placesOf } from '../places';
import { table } from '../table';

export const guardTable = table(HolyBattleEnemyJson);

const FORMATIONS: Readonly<Record<Type, number>> = {
  [Type.NORMAL]: 1,
  [Type.MIDDLE]: 2,
  [Type.SENIOR]: 3,
  [Type.DEMON]: 5,
  [Type.STONE]: 4,
};
/**
 * Strength of a guard as a share of the lord's army: at equal level, and for each further level.
 */
const STRENGTH = { equal: 0.92, eachLevel: 0.008 };

/** Ids of the guards among the generals. */
const LEADERS: Readonly<Record<Type, number>> = {
  [Type.NORMAL]: 1466,
  [Type.MIDDLE]: 1467,
  [Type.SENIOR]: 1468,
  [Type.DEMON]: 1461,
  [Type.STONE]: 1469,
};

/** Army of a guard: soldiers like the lord's own, but without a strategy. */
export function armyOfGuard({ guardType, level }: HolyBattleSecretGuard, lord: Army): Army {
  const formationId = FORMATIONS[guardType as Type];
  const { name = '' } = guardTable.getEnemyByIdent(guardType) ?? {};
  const strength = STRENGTH.equal + STRENGTH.eachLevel * (level - lord.level);
  const usual = (of: 'leader' | 'attack' | 'mental' | 'maxSoldierNum') =>
    (strength * lord.units.reduce((sum, unit) => sum + unit[of], 0)) / lord.units.length;
  const men = Math.ceil(usual('maxSoldierNum'));
  const armys = placesOf(formationId).map((place) => `${place},${men}`);
  const army = armyOfPlaces({ name, formationId, armys: armys.join() }, level);
  const might = { leader: usual('leader'), attack: usual('attack'), mental: usual('mental') };
  const [leader, ...others] = army.units.map((unit) => ({ ...unit, ...might }));
  const generalId = LEADERS[guardType as Type];
  return { ...army, effects: lord.effects, units: [{ ...leader, generalId, name }, ...others] };
}
