import { Component, ease, Mask, Node, ref, tween } from '@/engine';

const SECONDS = 0.5;
const CLOSED = 40;

/** The edict is unrolled to both sides when it is laid on the desk. */
export class SilkScroll extends Component {
  private _silk = ref(Mask, 'silk');
  private _rods = ['left', 'right'].map((side) => ref(Node, side));

  override start(): void {
    const { node } = this._silk;
    const { width } = node;
    node.width = CLOSED;
    tween(node)
      .to(SECONDS, { width }, ease.quintOut)
      // It would be drawn with care for nothing.
      .call(() => {
        this._silk.enabled = false;
      })
      .start();
    for (const rod of this._rods) {
      const { x } = rod;
      rod.x = (Math.sign(x) * CLOSED) / 2;
      tween(rod).to(SECONDS, { x }, ease.quintOut).start();
    }
  }
}
