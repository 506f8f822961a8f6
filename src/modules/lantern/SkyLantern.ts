import { Component } from '@/engine';

/** Speed in pixels a second. */
const RISE_SPEED = 8;
/** Height of the far bank, from which it starts. */
const BANK = -20;
/** On its first and on its last way it can hardly be seen. */
const FADE = 50;

/** A wish of somebody else: it rises over the river again and again. */
export class SkyLantern extends Component {
  /** Height at which it is out of sight. */
  _top = 0;

  override update(seconds: number): void {
    const { node } = this;
    const y = node.y + RISE_SPEED * seconds;
    node.y = y > this._top ? BANK : y;
    const way = Math.min(node.y - BANK, this._top - node.y);
    node.opacity = 255 * Math.max(0, Math.min(1, way / FADE));
  }
}
