import { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import { ExclusiveWeaponAttrsJson } from '@/static_data/ExclusiveWeaponAttrsJson';
import { ExclusiveWeaponData, type ExclusiveWeaponRow } from '@/static_data/ExclusiveWeaponData';
import { sum } from '@/utils/sum';
import { rowsOf } from '../../tables';
import type { Child } from '../child/Child';
import type { Player } from '../Player';
import { table } from '../table';

const steps = table(ExclusiveWeaponAttrsJson);
const weapons = Object.values(rowsOf<ExclusiveWeaponRow>('ExclusiveWeapon', 'Weapon')).map(
  (row) => {
    const weapon = new ExclusiveWeaponData();
    weapon.parse(row);
    return weapon;
  },
);

/** Exclusive weapon of a general; for one of the player's children the one it has chosen. */
export function weaponOf(generalId: number, children: readonly Child[] = []) {
  const child = children.find(({ general }) => general?.id === generalId);
  const isWanted = ({ ident, weaponType, generalId: owner }: ExclusiveWeaponData) =>
    child ? ident === child.life.weapon : weaponType === 0 && owner === generalId;
  return weapons.find(isWanted);
}

/** Forged weapons of the present generals: the client lets the player upgrade whatever it is told of. */
export const weaponsInUse = ({ weapons: forged, generals }: Player): exclusiveWeaponInfo[] =>
  [...forged.values()].filter(({ general_id }) => generals.some(({ id }) => id === general_id));

/** Sets a weapon's rank and level. A skill is on when it is first reached, and then keeps its switch. */
export function forge(
  { weapons: forged, children }: Player,
  general_id: number,
  ex_rank: number,
  ex_level: number,
): void {
  const known = forged.get(general_id);
  const weapon = weaponOf(general_id, children);
  const skillAt = (track: 1 | 2, currentRank = 0, currentLevel = 0) =>
    weapon &&
    Object.assign(weapon.copy(), { currentRank, currentLevel }).getCurrentSkillData(track)?.skillId;
  const skillOf = (track: 1 | 2) => {
    const isOff = known?.[`skillId${track}`] === 0 && skillAt(track, known.ex_rank, known.ex_level);
    return isOff ? 0 : (skillAt(track, ex_rank, ex_level) ?? 0);
  };
  const [skillId1, skillId2] = [skillOf(1), skillOf(2)];
  const info = { general_id, ex_rank, ex_level, skillId1, skillId2 };
  forged.set(general_id, Object.assign(new exclusiveWeaponInfo(), info));
}

/** Fight power that a general gets from his weapon. */
export function powerOfWeapon({ weapons: forged, children }: Player, generalId: number): number {
  const info = forged.get(generalId);
  const weapon = info && weaponOf(generalId, children);
  if (!weapon) return 0;
  const { attrs, effs } = steps.getEffectsByRankLvlType(
    weapon.attackType,
    info.ex_rank,
    info.ex_level,
  );
  const [first, second, soldiers] = attrs;
  return 10 * (first + second) + soldiers / 10 + sum(effs.values());
}
