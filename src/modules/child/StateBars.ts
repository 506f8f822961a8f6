import { Component, Label, ProgressBar } from '@/engine';
import { outOf } from '@/utils/outOf';

/** What is reached, and what can be. */
export type State = readonly [value: number, most: number];

/** A bar covers this share of what is left of its way each second, and the last bit at once. */
const PACE = 9;
const BIT = 0.002;

/** Bars that show how far each talent of a child has come, the first as the uppermost. What has grown fills up. */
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
    this._fill(Math.min(1, seconds * PACE));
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

/** Sums of hundredths are not quite hundredths. */
const rounded = (value: number): number => Number(value.toFixed(2));
