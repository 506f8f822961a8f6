import { Account } from '@/cache/account/Account';
import type { ViewModule } from '@/core/enum/ViewModule';
import type { ParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';

const KEY = 'announce';

/** Waiting announcements with the player whom they are for. */
let waiting: { view: ViewModule; player: number; open(): void }[] = [];
/** The one opened last. */
let present: ViewModule | null = null;
/** Time up to which another announcement fills the screen, by the game's clock. */
let heldUntil = 0;

/**
 * Opens a screen that tells of something won. It waits until the player has seen how his fight ends, and has closed the
 * screen before.
 */
export function announce<V extends ViewModule>(view: V, ...params: ParamsOf<V>): void {
  const player = Account.get().role.accId;
  waiting.push({ view, player, open: () => UIManager.instance.open(view, ...params) });
  UpdateManager.instance.registerUpdate(KEY, openNext);
  openNext();
}

/** Keeps the screen free for a moment that plays by itself, or for what has to be read first. */
export function holdAnnouncements(seconds: number): void {
  heldUntil = Math.max(heldUntil, clock.now + seconds * 1000);
}

/** Whether the player is being told of something won, or will be as soon as he has seen how his fight ends. */
export const isAnnouncing = (): boolean => waiting.length > 0 || isOpen(present);

function openNext(): void {
  const { accId, battle } = Account.get().role;
  waiting = waiting.filter(({ player }) => player === accId);
  const [next] = waiting;
  const isHeld = battle.isAwaited || clock.now < heldUntil || isOpen(present);
  const isFree = Connection.get().connected && !isHeld;
  if (next && isFree && !isOpen(next.view)) {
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
