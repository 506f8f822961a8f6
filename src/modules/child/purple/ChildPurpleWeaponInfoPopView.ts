import { Account } from '@/cache/account/Account';
import { GeneralExWeapinPopView } from '@/modules/general/weapon/GeneralExWeapinPopView';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';

/** A weapon of a purple child: as far as it has come or, for nobody's yet, as it is when it is new. */
export class ChildPurpleWeaponInfoPopView extends GeneralExWeapinPopView {
  override init(weapon: ExclusiveWeaponData): void {
    const { child, exclusiveWeapon } = Account.get().role;
    // Brothers can bear the same: then it is that of the one in view.
    const children = [child.curChildInfo, ...child.childDataArr];
    const owner = children.find((one) => one?.weaponId === weapon.ident);
    const state = exclusiveWeapon.exclusiveWeaponMap.get(owner?.generalId ?? 0);
    const { ex_rank: currentRank = 1, ex_level: currentLevel = 0 } = state ?? {};
    super.init(Object.assign(weapon.copy(), { currentRank, currentLevel }));
  }
}
