/**
 * Texts under keys that outlive the page. Where the browser forbids it or has no room left, they live as long
 * as the page does, and the game goes on.
 */
class Storage {
  /** Entries that could not be written; null stands for a removed one. */
  private readonly _kept = new Map<string, string | null>();

  getItem(key: string): string | null {
    const kept = this._kept.get(key);
    return kept === undefined ? attempt(() => localStorage.getItem(key), null) : kept;
  }

  setItem(key: string, value: string): void {
    const isWritten = attempt(() => {
      localStorage.setItem(key, value);
      return true;
    }, false);
    if (isWritten) {
      this._kept.delete(key);
    } else {
      this._kept.set(key, value);
    }
  }

  removeItem(key: string): void {
    const isRemoved = attempt(() => {
      localStorage.removeItem(key);
      return true;
    }, false);
    if (isRemoved) {
      this._kept.delete(key);
    } else {
      this._kept.set(key, null);
    }
  }
}

/** Merely naming `localStorage` throws where it is forbidden. */
function attempt<T>(action: () => T, otherwise: T): T {
  try {
    return action();
  } catch {
    return otherwise;
  }
}

export const storage = new Storage();
