import { SettingOpTypeEnum } from '@/core/enum/Setting';
import { storage, visibility } from '@/engine';

const KEY = SettingOpTypeEnum.SCREEN_KEEP_OPEN;

/** Keeps the device from darkening its screen while the game is on it. */
class ScreenLight {
  private _isOn = storage.getItem(KEY) === 'true';
  private _lock: WakeLockSentinel | null = null;

  constructor() {
    // The browser takes the lock back whenever the page is left.
    visibility.on('shown', () => void this._hold());
    void this._hold();
  }

  get isSupported(): boolean {
    return typeof navigator !== 'undefined' && 'wakeLock' in navigator;
  }

  get isOn(): boolean {
    return this._isOn;
  }

  async turn(isOn: boolean): Promise<void> {
    this._isOn = isOn;
    if (isOn) {
      await this._hold();
    } else {
      await this._lock?.release();
      this._lock = null;
    }
    storage.setItem(KEY, String(this._isOn));
  }

  private async _hold(): Promise<void> {
    if (!this._isOn) {
      return;
    }
    try {
      this._lock = await navigator.wakeLock.request('screen');
    } catch {
      // A device that is low on power refuses.
      this._isOn = false;
    }
  }
}

export const screenLight = new ScreenLight();
