import { Account } from '@/cache/account/Account';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/**
 * Takes the player back to the world that he has come from. Once he is in no team any more he finds himself in the
 * lobby; before, it would lead him to the fight again.
 */
export function leaveFight(): void {
  const { instance: screens } = UIManager;
  const { playerStatus } = Account.get().role.newWorld;
  if (playerStatus === NEW_WORLD_PALYER_STATUS.OLD_WORLD) {
    screens.show(ViewModule.WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
  } else {
    screens.show(ViewModule.PRELOADING_UI, ViewShowType.REPLACE_ALL);
    screens.show(ViewModule.NEW_WORLD_VIEW);
  }
  if (!CrossBattle.instance.hasTeam()) {
    screens.open(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
  }
}
