import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** The windows that name sources of things: there the player fights enemies of any chapter. */
const SOURCES = [ViewModule.GENERAL_SWEEP_VIEW, ViewModule.ITEM_WAY_VIEW];

/** Whether a fight that ends now was begun in a window above this screen, and is none of its own. */
export function isFoughtAbove(screen: ViewModule): boolean {
  const height = heightOf(screen);
  return SOURCES.some((source) => heightOf(source) > height);
}

const heightOf = (screen: ViewModule): number =>
  UIManager.instance.getView(screen)?.node.zIndex ?? 0;
