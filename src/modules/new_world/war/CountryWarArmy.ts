import { BaseUnit } from '@/core/common/BaseUnit';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { refs } from '@/engine';

/** One army of a troop in the country war: nine soldiers who do the same. */
export class CountryWarArmy extends UIItem {
  static readonly SOLDIER_NUM = 9;

  _soldiers = refs(BaseUnit);

  private _isLoad = false;

  /** Whether its pictures have been asked for. */
  get isLoad(): boolean {
    return this._isLoad;
  }

  set flipX(flip: boolean) {
    for (const soldier of this._soldiers) {
      soldier.setFilp(flip);
    }
  }

  /** Dresses the soldiers; until `reset` they keep what they wear. */
  load(path: string): void {
    if (this._isLoad) {
      return;
    }
    this._isLoad = true;
    for (const soldier of this._soldiers) {
      soldier.setDefaultAction(ActionEnum.IDLE);
      soldier.load(path);
    }
  }

  reset(): void {
    this._isLoad = false;
  }

  /** The callback runs once, when the first soldier has ended. */
  playAction(action: ActionEnum, callback: (() => void) | null = null): void {
    this._soldiers.forEach((soldier, index) => {
      soldier.play(action, index === 0 ? callback : null);
    });
  }
}
