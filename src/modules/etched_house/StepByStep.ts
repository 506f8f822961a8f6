import { CommonConfig } from '@/core/config/CommonConfig';
import { Component } from '@/engine';

const { DELAY_EQUIP_COUNT, DELAY_LOAD_TIME } = CommonConfig;

/** Makes the entries of a list: those in view at once, the others one after another, so that no frame has to wait. */
export class StepByStep extends Component {
  private _steps: (() => void)[] = [];

  /** Whatever is left of a former list is not made any more. */
  begin(steps: readonly (() => void)[], atOnce = DELAY_EQUIP_COUNT + 1): void {
    this.stop();
    for (const step of steps.slice(0, atOnce)) {
      step();
    }
    this._steps = steps.slice(atOnce);
    if (this._steps.length > 0) {
      this.schedule(this._next, DELAY_LOAD_TIME / 1000);
    }
  }

  stop(): void {
    this._steps = [];
    this.unschedule(this._next);
  }

  private readonly _next = (): void => {
    this._steps.shift()?.();
    if (this._steps.length === 0) {
      this.stop();
    }
  };
}
