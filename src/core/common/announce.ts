import type { ViewModule } from '@/core/enum/ViewModule';
import type { ParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';

const KEY = 'announce';

const waiting: { view: ViewModule; open(): void }[] = [];
/** The one opened last. */
let present: ViewModule | null = null;

/** Opens a screen that tells of something won. Several wait until the player has closed the one before. */
export function announce<V extends ViewModule>(view: V, ...params: ParamsOf<V>): void {
  waiting.push({ view, open: () => UIManager.instance.open(view, ...params) });
  UpdateManager.instance.registerUpdate(KEY, openNext);
  openNext();
}

function openNext(): void {
  const [next] = waiting;
  if (next && !isOpen(present) && !isOpen(next.view)) {
    waiting.shift();
    present = next.view;
    next.open();
  }
  if (waiting.length === 0) {
    UpdateManager.instance.unRegisterUpdate(KEY);
  }
}

function isOpen(view: ViewModule | null): boolean {
  return view !== null && UIManager.instance.isOpenOrDue(view);
}
