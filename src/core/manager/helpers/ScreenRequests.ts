import type { ViewModule } from '@/core/enum/ViewModule';
import type { LoadingInfo } from './LoadingInfo';

/** Requests for screens: one is served at a time, the others wait in their order. */
export class ScreenRequests {
  private _current: LoadingInfo | null = null;
  private readonly _waiting: LoadingInfo[] = [];

  /** @param _serve opens the screen, and calls `end` when it is done with the request */
  constructor(private readonly _serve: (info: LoadingInfo, end: () => void) => void) {}

  /** A repeat of the request that is being served, or of one that waits, is dropped. */
  add(info: LoadingInfo): void {
    if (!this._current) {
      this._current = info;
      this._serve(info, () => this._end());
    } else if (!this.has(info.viewModule)) {
      this._waiting.push(info);
    }
  }

  has(viewModule: ViewModule): boolean {
    return [this._current, ...this._waiting].some((info) => info?.viewModule === viewModule);
  }

  private _end(): void {
    this._current = null;
    const next = this._waiting.shift();
    if (next) {
      this.add(next);
    }
  }

  /** Forgets those that wait. */
  clear(): void {
    this._waiting.length = 0;
  }
}
