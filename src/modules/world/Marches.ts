import { Component, type Node, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/** Speed in pixels a second. */
const MARCH_SPEED = 10;
/** Seconds in which a column comes out of a gate, or goes in. */
const FADE = 2;

/** Columns on the roads of their country, to the right as they are painted: for the eye alone. */
export class Marches extends Component {
  /** The towns between which each child marches, by their ids in the table. */
  roads: readonly (readonly [from: number, to: number])[] = [];

  override onLoad(): void {
    this.roads.forEach((road, index) => {
      this._march(this.node.children[index], ...road);
    });
  }

  private _march(column: Node, from: number, to: number): void {
    const { worldMap } = StaticData.instance;
    const [start, end] = [worldMap.getItemById(from), worldMap.getItemById(to)];
    if (!start || !end) {
      return;
    }
    const seconds = Math.hypot(end.x - start.x, end.y - start.y) / MARCH_SPEED;
    column.opacity = 0;
    tween(column)
      .to(0, { x: start.x, y: start.y })
      .parallel(
        tween(column).to(seconds, { x: end.x, y: end.y }),
        tween(column)
          .to(FADE, { opacity: 255 })
          .delay(seconds - 2 * FADE)
          .to(FADE, { opacity: 0 }),
      )
      .forever()
      .start();
  }
}
