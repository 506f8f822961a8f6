/*
 * Builds one ordered list of exclusive weapons out of the server's records, the children of the
 * role and the static table. Weapons with a record come first, then those of children whom no
 * record names, then the rest of the table, split by whether the role has the general. A set of
 * general ids links the steps, so that a later step leaves out what an earlier one has listed.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { StaticData } from '@/static_data/StaticData';

/**
 * Exclusive weapons of interest for the player: finished ones, those of his children and other
 * generals, and finally those of generals whom he lacks.
 */
export function listWeapons(records: Iterable<exclusiveWeaponInfo>): ExclusiveWeaponData[] {
  const { exclusiveWeapon } = StaticData.instance;
  const { child: children, general: roster } = Account.get().role;
  const weapons: ExclusiveWeaponData[] = [];
  for (const { general_id, ex_rank, ex_level, skillId1, skillId2 } of records) {
    // A general id without an entry in the table may belong to a child; a record that fits neither
    // is dropped.
    const weapon =
      exclusiveWeapon.getWeaponByGid(general_id) ??
      weaponOfChild(children.getChildDataByGeneralId(general_id));
    if (weapon) {
      weapon.currentRank = ex_rank;
      weapon.currentLevel = ex_level;
      weapon.skillStat1 = skillId1;
      weapon.skillStat2 = skillId2;
      weapon.hasGeneral = true;
      weapons.push(weapon);
    }
  }
  const listed = new Set(weapons.map(({ generalId }) => generalId));
  for (const child of children.childDataArr) {
    const weapon = listed.has(child.generalId) ? undefined : weaponOfChild(child);
    if (weapon) {
      // Added within the loop, so that two children with the same general id give one weapon.
      listed.add(child.generalId);
      weapons.push(weapon);
    }
  }
  const others = exclusiveWeapon.myWeaponsMap
    .filter(({ generalId }) => !listed.has(generalId))
    .map((weapon) => {
      const hasGeneral = roster.getGeneralById(weapon.generalId) !== undefined;
      // The flag is written to what copy() returns, not to the entry of the map itself.
      return Object.assign(weapon.copy(), { hasGeneral });
    });
  // Filtering keeps the order, so both groups follow the order of myWeaponsMap.
  const [owned, absent] = [true, false].map((has) =>
    others.filter((one) => one.hasGeneral === has),
  );
  return [...weapons, ...owned, ...absent];
}

/** The weapon that a child has been given. */
function weaponOfChild(child: ChildData | undefined): ExclusiveWeaponData | undefined {
  // Without a child id 0 is looked up, but the check of child below makes the result undefined
  // whatever is found.
  const weapon = StaticData.instance.exclusiveWeapon.getWeaponById(child?.weaponId ?? 0);
  return (
    child &&
    weapon &&
    Object.assign(weapon, {
      generalId: child.generalId,
      generalName: child.name,
      hasGeneral: true,
    })
  );
}
