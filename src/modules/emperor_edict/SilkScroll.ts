import { Component, ease, Mask, Node, ref, tween } from '@/engine';

const SECONDS = 0.5;
const CLOSED = 40;

/** Animation that unrolls the scroll to both sides. */
export class SilkScroll extends Component {
  private _silk = ref(Mask, 'silk');
  private _rods = ['left', 'right'].map((side) => ref(Node, side));

  override start(): void {
    const { node } = this._silk;
    const { width } = node;
    node.width = CLOSED;
    tween(node)
      .to(SECONDS, { width }, ease.quintOut)
      // The mask is needed only while the scroll moves.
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
