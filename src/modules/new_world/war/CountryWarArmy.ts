import { BaseUnit } from '@/core/common/BaseUnit';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { refs } from '@/engine';

/** Army of nine soldiers with a common animation. */
export class CountryWarArmy extends UIItem {
  static readonly SOLDIER_NUM = 9;

  _soldiers = refs(BaseUnit);

  private _isLoad = false;

  /** Whether the pictures have been requested. */
  get isLoad(): boolean {
    return this._isLoad;
  }

  set flipX(flip: boolean) {
    for (const soldier of this._soldiers) {
      soldier.setFilp(flip);
    }
  }

  /** Loads the soldiers' pictures, which stay until `reset`. */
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

  /** Plays an animation; the callback is called once, when the first soldier has finished. */
  playAction(action: ActionEnum, callback: (() => void) | null = null): void {
    this._soldiers.forEach((soldier, index) => {
      soldier.play(action, index === 0 ? callback : null);
    });
  }
}
