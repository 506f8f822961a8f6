/*
 * Swaps the open building panel for another building's. The row is looked up first, so an id
 * without a row changes nothing; the level comes from the player's own city.
 */
import { Account } from '@/cache/account/Account';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { StaticData } from '@/static_data/StaticData';

/** Leads from one building's panel to that of another. */
export function goToBuilding(id: number): void {
  const row = StaticData.instance.castleMap.getBuildById(id);
  if (row) {
    const { BUILD_LEVEL_UP_VIEW } = ViewModule;
    UIManager.instance.hide(BUILD_LEVEL_UP_VIEW);
    const level = Account.get().role.mainCity.getBuildLevelById(id);
    UIManager.instance.open(BUILD_LEVEL_UP_VIEW, level, row);
  }
}
