import { UIView } from '@/core/common/UIView';

/** Between which bounds the number lies, and by how much a press changes it. */
export interface Bounds {
  readonly perVal?: number;
  readonly minVal?: number;
}

/** Asks how many portions the player gives or takes. */
export abstract class PortionChooser extends UIView {
  protected _curVal = 0;
  protected _maxVal = -1;
  private _minVal = 0;
  private _perVal = 1;

  /** Shows a number, and what it comes to. */
  abstract setNum(num: number): void;

  /** Begins with a single press. */
  protected _begin(max: number, { perVal, minVal }: Bounds): void {
    this._perVal = perVal || 1;
    this._minVal = minVal || 0;
    this._maxVal = max;
    this.setNum(Math.min(this._perVal, max));
  }

  protected _choose(num: number): void {
    this.setNum(Math.max(this._minVal, Math.min(this._maxVal, num)));
  }

  /** A held button goes on by itself. */
  _doChangeTimes(_touch: unknown, direction: string): void {
    this._choose(this._curVal + Number(direction) * this._perVal);
  }
}
