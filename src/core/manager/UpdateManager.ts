import { Component, clock, guard } from '@/engine';

/** The per-frame hub: callbacks under a key, and callbacks a number of frames ahead. */
export class UpdateManager extends Component {
  /** Instance, set when the start scene has loaded. */
  static instance: UpdateManager;

  private _updates = new Map<string, (seconds: number) => void>();
  private _frameUpdates = new Map<number, (() => void)[]>();

  override onLoad(): void {
    UpdateManager.instance = this;
  }

  /** A map visits what a callback adds and leaves out what it removes, so callbacks may do both. */
  override update(seconds: number): void {
    for (const callback of this._updates.values()) {
      guard(() => callback(seconds));
    }
    for (const callback of this._frameUpdates.get(clock.frame) ?? []) {
      guard(callback);
    }
    this._frameUpdates.delete(clock.frame);
  }

  /** Calls back every frame. A key that is taken moves to the end with its new callback. */
  registerUpdate(key: string, callback: (seconds: number) => void): void {
    this._updates.delete(key);
    this._updates.set(key, callback);
  }

  unRegisterUpdate(key: string): void {
    this._updates.delete(key);
  }

  /** Calls back once after some frames. */
  registerFrameUpdate(frames: number, callback: () => void): void {
    const target = clock.frame + frames;
    const callbacks = this._frameUpdates.get(target);
    if (callbacks) {
      callbacks.push(callback);
    } else {
      this._frameUpdates.set(target, [callback]);
    }
  }
}
