import { Component, ease, Node, ref, tween } from '@/engine';

/** Seconds until all is there, for which it is held, and in which it goes. */
const [COMES, STAYS, GOES] = [0.4, 0.7, 0.3];

/** The moves of `triumph`. */
export class TriumphScene extends Component {
  private _spot = ref(Node, 'spot');
  private _ring = ref(Node, 'ring');
  private _ink = ref(Node, 'stroke/ink');
  private _words = ref(Node, 'stroke/words');

  override start(): void {
    tween(this._spot).to(0.15, { opacity: 255 }).start();
    tween(this._ring).to(COMES, { scale: 1, opacity: 0 }, ease.quintOut).start();
    tween(this._ink).delay(0.1).to(0.2, { scaleX: 1 }, ease.sineOut).start();
    tween(this._words).delay(0.24).to(0.16, { scale: 1, opacity: 255 }, ease.sineIn).start();
    tween(this.node)
      .delay(COMES + STAYS)
      .to(GOES, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }
}
