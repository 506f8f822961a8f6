import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

const { BATTLE_VIEW, BATTLE_RESULT_VIEW } = ViewModule;

/** Whether a battle lies over the map of the raid: the player sees it to its end before anything else. */
export const isWatching = (): boolean =>
  [BATTLE_VIEW, BATTLE_RESULT_VIEW].some((view) => UIManager.instance.getView(view));
