import { Account } from '@/cache/account/Account';
import type { View } from '@/core/common/View';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';

/** Leads from a screen of the knight tower back into the world that the player is in. */
export function leaveTower(screen: View): void {
  const { newWorld } = Account.get().role;
  if (newWorld.isInOldWorld) {
    goTo(ViewModule.WORLD_MAP_VIEW, screen);
  } else if (!newWorld.inSeason()) {
    goTo(ViewModule.MAIN_CITY_VIEW, screen);
  } else if (UIManager.instance.getView(ViewModule.NEW_WORLD_VIEW)) {
    screen.disposeSelf();
  } else {
    Connection.get().send(Protocol.C_2_S_NEWWORLD_ENTER);
  }
}

/** Opens another place. If it lies below the tower, only the tower closes. */
function goTo(place: ViewModule.WORLD_MAP_VIEW | ViewModule.MAIN_CITY_VIEW, screen: View): void {
  if (UIManager.instance.getView(place)) {
    screen.disposeSelf();
  } else {
    UIManager.instance.show(place, ViewShowType.REPLACE_ALL);
  }
}
