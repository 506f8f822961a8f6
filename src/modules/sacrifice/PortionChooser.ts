import { UIView } from '@/core/common/UIView';

/** Bounds of the number, and the step of the plus and minus buttons. */
export interface Bounds {
  readonly perVal?: number;
  readonly minVal?: number;
}

/** Base of the dialogs that ask for a number of portions. */
export abstract class PortionChooser extends UIView {
  protected _curVal = 0;
  protected _maxVal = -1;
  private _minVal = 0;
  private _perVal = 1;

  /** Shows the number and its total. */
  abstract setNum(num: number): void;

  /** Sets the bounds, and starts with one step. */
  protected _begin(max: number, { perVal, minVal }: Bounds): void {
    this._perVal = perVal || 1;
    this._minVal = minVal || 0;
    this._maxVal = max;
    this.setNum(Math.min(this._perVal, max));
  }

  protected _choose(num: number): void {
    this.setNum(Math.max(this._minVal, Math.min(this._maxVal, num)));
  }

  /** Changes the number; a held button repeats this. */
  _doChangeTimes(_touch: unknown, direction: string): void {
    this._choose(this._curVal + Number(direction) * this._perVal);
  }
}
