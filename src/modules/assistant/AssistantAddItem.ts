/*
 * Lets the player change a number with two buttons. A touch starts a timer that repeats the step,
 * and letting go stops it and makes one step more, so a short tap counts exactly once. Both
 * directions end in setNum, which stores the number, shows it and tells the owner.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';

/** Seconds until a held button begins to repeat its step, and those between two steps. */
const REPEAT_DELAY = 1;
const GAP = 0.05;
/**
 * As maxVal it switches the upper limit off; _stepUp tests for it before clipping.
 */
const NO_LIMIT = -1;

interface Options {
  perVal?: number;
  curVal?: number;
  maxVal?: number;
  minVal?: number;
  callFunc?: (value: number) => void;
}

/** A number that goes up and down by steps, faster while a button is held. */
export class AssistantAddItem extends UIItem {
  private _times = ref(Label, 'lbTimes');
  private _add = ref(Node, 'btnAdd');
  private _sub = ref(Node, 'btnSub');

  perVal = 1;
  curVal = 0;
  maxVal = NO_LIMIT;
  minVal = 0;
  private _callFunc: ((value: number) => void) | null = null;

  initData({ perVal, curVal, maxVal, minVal, callFunc }: Options): void {
    // With || a step of 0 also becomes 1, so the buttons always have an effect on an unlimited
    // number.
    this.perVal = perVal || 1;
    this.curVal = curVal || 0;
    this.maxVal = maxVal || NO_LIMIT;
    this.minVal = minVal || 0;
    this._callFunc = callFunc ?? null;
  }

  override onLoad(): void {
    super.onLoad();
    // initData does not write the label, so a value given before loading appears here.
    this._times.text = this.curVal;
    for (const [button, step] of [
      [this._add, () => this._stepUp()],
      [this._sub, () => this._stepDown()],
    ] as const) {
      button.on('touch-start', () => this._hold(step), this);
      button.on('touch-end', () => this._release(step), this);
      // A cancelled touch stops the repetition without the final step.
      button.on('touch-cancel', () => this.unscheduleAll(), this);
    }
  }

  setNum(value: number): void {
    this.curVal = value;
    this._times.text = value;
    this._callFunc?.(value);
  }

  private _hold(step: () => void): void {
    this.unscheduleAll();
    this.schedule(step, GAP, Infinity, REPEAT_DELAY);
  }

  private _release(step: () => void): void {
    this.unscheduleAll();
    step();
  }

  private _stepUp(): void {
    const value = this.curVal + this.perVal;
    // Clips the last step: 95 + 10 with a maximum of 100 gives 100.
    this.setNum(this.maxVal === NO_LIMIT ? value : Math.min(value, this.maxVal));
  }

  private _stepDown(): void {
    this.setNum(Math.max(this.curVal - this.perVal, this.minVal));
  }
}
