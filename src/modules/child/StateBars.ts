import { Component, Label, ProgressBar } from '@/engine';
import { outOf } from '@/utils/outOf';

/** Value and limit. */
export type State = readonly [value: number, most: number];

/** Share of the missing length by which a bar grows each second. */
const GROWTH_RATE = 9;
const BIT = 0.002;

/** Bars for a child's talents, from top to bottom. Gains are animated. */
export class StateBars extends Component {
  private _shares: readonly number[] = [];

  show(states: readonly State[]): void {
    const isFirst = this._shares.length === 0;
    this._shares = states.map(([value, most]) => (most > 0 ? value / most : 0));
    states.forEach(([value, most], index) => {
      const label = this.node.children[index]?.find('val')?.getComponent(Label);
      if (label) {
        label.text = outOf(rounded(value), rounded(most));
      }
    });
    if (isFirst) {
      this._fill(1);
    }
  }

  override update(seconds: number): void {
    this._fill(Math.min(1, seconds * GROWTH_RATE));
  }

  private _fill(part: number): void {
    this._shares.forEach((share, index) => {
      const bar = this.node.children[index]?.find('bar')?.getComponent(ProgressBar);
      const left = share - (bar?.progress ?? share);
      if (bar && left !== 0) {
        bar.progress = Math.abs(left) < BIT ? share : bar.progress + left * part;
      }
    });
  }
}

/** Value rounded to hundredths, against floating-point errors. */
const rounded = (value: number): number => Number(value.toFixed(2));
