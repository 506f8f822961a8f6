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
/** The strength of a guard of the lord's own level, as a share of his army's, and what each level more adds. */
const STRENGTH = { equal: 0.92, eachLevel: 0.008 };

/** Among the generals he stands in person, so that the player sees whom he fights. */
const DEMON_KING = 1461;

/** Clay takes after whoever wakes it: the men of a guard are like those who come, but nobody plans for them. */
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
  const units = army.units.map((unit) => ({ ...unit, ...might }));
  if (guardType === Type.DEMON) {
    units[0] = { ...units[0], generalId: DEMON_KING, name };
  }
  return { ...army, effects: lord.effects, units };
}
