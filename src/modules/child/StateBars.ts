import { Component, Label, ProgressBar } from '@/engine';

/** What is reached, and what can be. */
export type State = readonly [value: number, most: number];

/** Bars that show how far each talent of a child has come, the first as the uppermost. */
export class StateBars extends Component {
  show(states: readonly State[]): void {
    states.forEach(([value, most], index) => {
      const row = this.node.children[index];
      const bar = row.find('bar')?.getComponent(ProgressBar);
      const label = row.find('val')?.getComponent(Label);
      if (bar && label) {
        bar.progress = most > 0 ? value / most : 0;
        label.text = `${plain(value)}/${plain(most)}`;
      }
    });
  }
}

/** Sums of hundredths are not quite hundredths. */
const plain = (value: number): string => String(Number(value.toFixed(2)));
