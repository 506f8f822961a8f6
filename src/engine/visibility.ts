type VisibilityEvent = 'hidden' | 'shown';

/** Tells when the player leaves the game for another page or app, and comes back. */
class Visibility {
  /** False from the start for a page that was opened behind another one. */
  isShown = true;

  private readonly _listeners = { hidden: new Set<() => void>(), shown: new Set<() => void>() };

  constructor() {
    if (typeof document !== 'undefined') {
      this.isShown = !document.hidden;
      document.addEventListener('visibilitychange', () => this.set(!document.hidden));
    }
  }

  on(event: VisibilityEvent, callback: () => void): void {
    this._listeners[event].add(callback);
  }

  off(event: VisibilityEvent, callback: () => void): void {
    this._listeners[event].delete(callback);
  }

  /** @internal Tests call it in place of the browser. */
  set(isShown: boolean): void {
    this.isShown = isShown;
    for (const callback of [...this._listeners[isShown ? 'shown' : 'hidden']]) {
      callback();
    }
  }
}

export const visibility = new Visibility();
