import { Component, clock } from '@/engine';

/** Milliseconds for half a ladder. */
const HALF = 1200;

/** Soldier who repeatedly climbs one half of a ladder; a second one continues where he ends. */
export class Climber extends Component {
  /** Offset from the foot of the ladder to its top. */
  way: readonly [x: number, y: number] = [0, 0];
  isAbove = false;

  private _foot = { x: 0, y: 0 };
  private _start = 0;

  override onLoad(): void {
    this._foot = this.node.position;
    this._start = this.node.toWorld().x * 7;
  }

  override update(): void {
    const part = (((clock.now + this._start) / HALF) % 1) / 2 + (this.isAbove ? 0.5 : 0);
    this.node.setPosition(this._foot.x + part * this.way[0], this._foot.y + part * this.way[1]);
  }
}
