import { Component, type Ease, ease } from '@/engine';

interface Entrance {
  seconds: number;
  /** Scale and distance below its place at the beginning. */
  scale: number;
  below: number;
  easing: Ease;
}

const ENTRANCES = {
  pop: { seconds: 0.2, scale: 0.88, below: 0, easing: ease.backOut },
  rise: { seconds: 0.18, scale: 1, below: 12, easing: ease.sineOut },
  /** For a picture in a frame that pops up: one seems to walk up to what it shows. */
  near: { seconds: 0.3, scale: 1.12, below: 0, easing: ease.quintOut },
} satisfies Record<string, Entrance>;

/**
 * Animates the entrance of its node whenever it is shown. Only the drawing moves: position and size
 * of the node are final from the start, so that it can be measured and touched.
 */
export class Appear extends Component {
  way: keyof typeof ENTRANCES = 'pop';
  /** Seconds that it waits. */
  after = 0;

  private _passed = 0;

  override onEnable(): void {
    this._passed = -this.after / ENTRANCES[this.way].seconds;
    this._draw();
  }

  override update(seconds: number): void {
    if (this._passed < 1) {
      this._passed = Math.min(1, this._passed + seconds / ENTRANCES[this.way].seconds);
      this._draw();
    }
  }

  override onDisable(): void {
    this._passed = 1;
    this._draw();
  }

  private _draw(): void {
    const { node } = this;
    const passed = Math.max(0, this._passed);
    const { scale, below, easing } = ENTRANCES[this.way];
    const missing = 1 - easing(passed);
    const factor = 1 - (1 - scale) * missing;
    node.view.scale.set(node.scaleX * factor, node.scaleY * factor);
    node.view.y = -node.y + below * missing;
    node.view.alpha = (node.opacity / 255) * Math.min(1, passed * 1.6);
  }
}
