import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import { ExclusiveWeaponAttrsJson } from '@/static_data/ExclusiveWeaponAttrsJson';
import { ExclusiveWeaponData, type ExclusiveWeaponRow } from '@/static_data/ExclusiveWeaponData';
import { rowsOf } from '../../tables';
import { table } from '../table';

const steps = table(ExclusiveWeaponAttrsJson);
const weapons = Object.values(rowsOf<ExclusiveWeaponRow>('ExclusiveWeapon', 'Weapon'))
  .map((row) => {
    const weapon = new ExclusiveWeaponData();
    weapon.parse(row);
    return weapon;
  })
  .filter(({ weaponType }) => weaponType === 0);

/** The weapon that only this general can wield, as it is at a rank and level. */
export function weaponOf(generalId: number, rank = 0, level = 0): ExclusiveWeaponData | undefined {
  const weapon = weapons.find((one) => one.generalId === generalId)?.copy();
  return weapon && Object.assign(weapon, { currentRank: rank, currentLevel: level });
}

/** What his weapon adds to a general's fight power. */
export function powerOfWeapon(info: exclusiveWeaponInfo | undefined): number {
  const weapon = info && weaponOf(info.general_id);
  if (!weapon) return 0;
  const { attrs, effs } = steps.getEffectsByRankLvlType(
    weapon.attackType,
    info.ex_rank,
    info.ex_level,
  );
  const [first, second, soldiers] = attrs;
  return 10 * (first + second) + soldiers / 10 + [...effs.values()].reduce((a, b) => a + b, 0);
}
