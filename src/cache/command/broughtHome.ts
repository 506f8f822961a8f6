import { Account } from '@/cache/account/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { withOffice } from '@/rules/dispatch';

/** What generals bring home of a prize: the player's army office adds to it. */
export function broughtHome(count: number): number {
  const { mainCity } = Account.get().role;
  const office = mainCity.getBuildIdByBuildType(BuildEnum.ARMY_OFFICE);
  return withOffice(count, mainCity.getBuildLevelById(office));
}
