type VisibilityEvent = 'hidden' | 'shown';

/** Tells when the player leaves the game for another page or app, and comes back. */
class Visibility {
  private readonly _listeners = { hidden: new Set<() => void>(), shown: new Set<() => void>() };

  constructor() {
    if (typeof document !== 'undefined') {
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
    for (const callback of [...this._listeners[isShown ? 'shown' : 'hidden']]) {
      callback();
    }
  }
}

export const visibility = new Visibility();
