/*
 * Plays one shared pair of pictures at the jar that breaks; a new call moves both there and starts
 * them afresh, cutting short an earlier burst.
 */
import { onScreen } from '@/core/common/onScreen';
import { Component, ease, Node, Picture, ref, stopTweens, tween } from '@/engine';
import { STALL } from './levels';
import { STANDS } from './shelves';

const SECONDS = 0.3;
/** Height of a jar's middle. */
const MIDDLE = 72;

/** Light behind a jar that breaks, and what flies off it. */
export class JarBurst extends Component {
  private _flash = ref(Node);
  private _shards = ref(Picture);

  play(index: number, level: string): void {
    const { x, y } = STANDS[index];
    this.node.position = onScreen(x, y - MIDDLE);
    this.node.active = true;
    this._shards.path = `${STALL}shards/${level}`;
    this._grow(this._flash, 0.4, 1.05);
    this._grow(this._shards.node, 0.5, 1.15);
  }

  private _grow(node: Node, from: number, to: number): void {
    // Without this, a burst still running would go on changing the scale and opacity set below.
    stopTweens(node);
    Object.assign(node, { scale: from, opacity: 255 });
    // The flash grows from 0.4 to 0.725 in 0.15 seconds, then to 1.05 while fading for 0.3.
    tween(node)
      .to(SECONDS / 2, { scale: (from + to) / 2 }, ease.sineOut)
      .to(SECONDS, { scale: to, opacity: 0 })
      .start();
  }
}
