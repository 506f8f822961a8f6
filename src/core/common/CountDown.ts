import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { Component } from '@/engine';

/** Tells a component every second how many seconds are left until a moment of the server, and when that has come. */
export class CountDown {
  private _until = 0;

  constructor(
    private readonly _owner: Component,
    private readonly _onSecond: (left: number) => void,
    private readonly _onEnd: () => void,
  ) {}

  /** Begins at once. Says whether there is any time left; if not, that is no end. */
  run(until: number): boolean {
    this._owner.unschedule(this._tick);
    this._until = until;
    const isRunning = this._left > 0;
    if (isRunning) {
      this._owner.schedule(this._tick, 1);
      this._tick();
    }
    return isRunning;
  }

  private get _left(): number {
    return this._until - KeepAlive.instance.serverUTCTime;
  }

  private readonly _tick = (): void => {
    if (this._left > 0) {
      this._onSecond(Math.trunc(this._left));
    } else {
      this._owner.unschedule(this._tick);
      this._onEnd();
    }
  };
}

/** Earliest of several moments; 0 means none. */
export const firstOf = (moments: readonly number[]): number =>
  moments.filter((moment) => moment > 0).sort((one, other) => one - other)[0] ?? 0;
