import { Account } from '@/cache/account/Account';
import { GeneralExWeapinPopView } from '@/modules/general/weapon/GeneralExWeapinPopView';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';

/** Card of a child's weapon, with the levels of its owner or as a new one. */
export class ChildPurpleWeaponInfoPopView extends GeneralExWeapinPopView {
  override init(weapon: ExclusiveWeaponData): void {
    const { child, exclusiveWeapon } = Account.get().role;
    // Several children can have the same weapon; the selected child's comes first.
    const children = [child.curChildInfo, ...child.childDataArr];
    const owner = children.find((one) => one?.weaponId === weapon.ident);
    const state = exclusiveWeapon.exclusiveWeaponMap.get(owner?.generalId ?? 0);
    const { ex_rank: currentRank = 1, ex_level: currentLevel = 0 } = state ?? {};
    super.init(Object.assign(weapon.copy(), { currentRank, currentLevel }));
  }
}
