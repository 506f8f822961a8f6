import { Component, clock } from '@/engine';

/** Seconds of a glow, and the distance moved meanwhile. */
const GLOW = 3.4;
const STRAY = { x: 22, y: 14 } as const;

/** Lets the children of its node glow and move, each at its own time. */
export class Fireflies extends Component {
  private _places: readonly { x: number; y: number }[] = [];

  override onLoad(): void {
    this._places = this.node.children.map(({ position }) => position);
  }

  override update(): void {
    for (const [index, fly] of this.node.children.entries()) {
      const time = clock.now / 1000 / GLOW + index * 0.37;
      const { x, y } = this._places[index];
      fly.setPosition(x + STRAY.x * Math.sin(time * 2.1), y + STRAY.y * Math.sin(time * 3.3));
      fly.opacity = 255 * Math.max(0, Math.sin(time * 2 * Math.PI));
    }
  }
}
