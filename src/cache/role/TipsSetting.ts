import type { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';

/** The questions that the player has switched off, until a server is entered again. */
export class TipsSetting {
  private readonly _setCacheMap = new Map<ConsumeTipEnum, boolean>();

  /** Whether a question is no longer asked. */
  getResult(ident: ConsumeTipEnum): boolean {
    return this._setCacheMap.get(ident) ?? false;
  }

  setResult(ident: ConsumeTipEnum, state: boolean): void {
    this._setCacheMap.set(ident, state);
  }
}
