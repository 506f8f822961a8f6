import { Component } from '@/engine';

/** Lines up the visible children in columns: down from its origin, then further to the left. */
export class ColumnGrid extends Component {
  rows = 5;
  stepX = 84;
  stepY = 84;
  /** Where the middle of the first child lies. */
  first: readonly [x: number, y: number] = [0, 0];

  override onEnable(): void {
    this.onChildrenChange();
  }

  override onChildrenChange(): void {
    const shown = this.node.children.filter(({ active }) => active);
    shown.forEach((child, index) => {
      const column = Math.floor(index / this.rows);
      const [x, y] = this.first;
      child.setPosition(x - column * this.stepX, y - (index % this.rows) * this.stepY);
    });
  }
}
