import { Component, clock } from '@/engine';

/** Movements: the distance to each side, and the period in seconds. */
const HABITS = {
  /** Swaying of hanging or standing things in the wind. */
  angle: { by: 3, every: 2.4 },
  /** Drifting of floating things. */
  x: { by: 9, every: 18 },
  /** Hovering of precious things. */
  y: { by: 6, every: 3.6 },
  /** People breathe. */
  scaleY: { by: 0.006, every: 3.6 },
} as const;

/** Lets one value of its node swing round what it is otherwise: `<Wave of="angle" by={1.5} />`. No two nodes swing together. */
export class Wave extends Component {
  of: keyof typeof HABITS = 'angle';
  by?: number;
  every?: number;

  private _start = 0;
  private _shift = 0;

  override onEnable(): void {
    this._start = this.node.toWorld().x / 97;
  }

  override update(): void {
    const { by = HABITS[this.of].by, every = HABITS[this.of].every } = this;
    const phase = clock.now / 1000 / every + this._start;
    this._move(by * Math.sin(phase * 2 * Math.PI));
  }

  override onDisable(): void {
    this._move(0);
  }

  /** Adds only the change, since the node may be moving already. */
  private _move(shift: number): void {
    this.node[this.of] += shift - this._shift;
    this._shift = shift;
  }
}
