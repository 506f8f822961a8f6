/*
 * Plays a short scene once: `start` launches five overlapping tweens whose delays set their order,
 * and the last one removes the node.
 */
import { Component, ease, Node, ref, tween } from '@/engine';

/** Seconds of the entrance, of the pause and of the exit. */
const [ENTRANCE_TIME, SHOWN_TIME, EXIT_TIME] = [0.4, 0.7, 0.3];

/** The moves of `triumph`. */
export class TriumphScene extends Component {
  private _spot = ref(Node, 'spot');
  private _ring = ref(Node, 'ring');
  private _ink = ref(Node, 'stroke/ink');
  private _words = ref(Node, 'stroke/words');

  override start(): void {
    tween(this._spot).to(0.15, { opacity: 255 }).start();
    tween(this._ring).to(ENTRANCE_TIME, { scale: 1, opacity: 0 }, ease.quintOut).start();
    tween(this._ink).delay(0.1).to(0.2, { scaleX: 1 }, ease.sineOut).start();
    tween(this._words).delay(0.24).to(0.16, { scale: 1, opacity: 255 }, ease.sineIn).start();
    // Counts from the start, not from the other tweens: the fade begins at 1.1 s (0.4 + 0.7),
    // while the words have landed at 0.4 s (0.24 + 0.16).
    tween(this.node)
      .delay(ENTRANCE_TIME + SHOWN_TIME)
      .to(EXIT_TIME, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }
}
