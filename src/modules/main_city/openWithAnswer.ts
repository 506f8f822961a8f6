import type { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { UIManager } from '@/core/manager/UIManager';
import { assets } from '@/engine';

/** Asks for what a screen opens with. While the game has no such screen yet, the player reads that. */
export function openWithAnswer(view: ViewModule, ask: () => void): void {
  if (assets.hasPrefab(view)) {
    ask();
  } else {
    UIManager.instance.showByLoadingInfo(new LoadingInfo(view));
  }
}
