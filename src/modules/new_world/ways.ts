import { Account } from '@/cache/account/Account';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { warn } from '@/utils/warn';

// Ways to the places of the new world, each of which replaces the whole screen.

export function goToMap(): void {
  UIManager.instance.show(ViewModule.PRELOADING_UI, ViewShowType.REPLACE_ALL);
  UIManager.instance.show(ViewModule.NEW_WORLD_VIEW);
}

/** Opens the houses of a city. */
export function goToCity(cityId: number): void {
  const { NEW_WORLD_AREA_VIEW: HOUSES } = ViewModule;
  UIManager.instance.show(HOUSES, ViewShowType.REPLACE_ALL, undefined, cityId);
}

/** Opens the houses of the city where the player lives, except during a war. */
export function goHome(): void {
  const { isWarOpening, myCityId } = Account.get().role.newWorld;
  if (isWarOpening) {
    warn('newworld.tip.23');
  } else if (!UIManager.instance.getView(ViewModule.NEW_WORLD_AREA_VIEW)) {
    goToCity(myCityId);
  }
}
