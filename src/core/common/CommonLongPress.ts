import { Component } from '@/engine';
import { StringUtil } from '@/utils/StringUtil';

/** Tells a held finger from a tap: calls back when the hold begins, on every frame of it, and at its end. */
export class CommonLongPress extends Component {
  /** Seconds after which a touch is no tap any more. */
  interval = 1;
  startLongPress: (() => void) | null = null;
  longPressUpdate: (() => void) | null = null;
  endLongPress: (() => void) | null = null;

  private _startTick = false;
  private _singleTouchTime = 0;
  private _isStartCalled = false;

  override onLoad(): void {
    StringUtil.convertLanguage(this.node);
    this.node.on('touch-start', this._onTouchStart, this);
    this.node.on('touch-end', this._onTouchEnd, this);
    this.node.on('touch-cancel', this._onTouchEnd, this);
  }

  override update(seconds: number): void {
    if (!this._startTick) {
      return;
    }
    this._singleTouchTime += seconds;
    if (this._singleTouchTime <= this.interval) {
      return;
    }
    if (!this._isStartCalled) {
      this._isStartCalled = true;
      this.startLongPress?.();
    }
    this.longPressUpdate?.();
  }

  override onDestroy(): void {
    this.node.off('touch-start', this._onTouchStart, this);
    this.node.off('touch-end', this._onTouchEnd, this);
    this.node.off('touch-cancel', this._onTouchEnd, this);
  }

  private _onTouchStart(): void {
    this._startTick = true;
    this._singleTouchTime = 0;
  }

  private _onTouchEnd(): void {
    const wasLong = this._isStartCalled;
    this._startTick = false;
    this._singleTouchTime = 0;
    this._isStartCalled = false;
    if (wasLong) {
      this.endLongPress?.();
    }
  }
}
