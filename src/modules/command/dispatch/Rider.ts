import { Component, clock, ease, Picture, ref, stopTweens, tween } from '@/engine';

const HORSE = 'ui/scenes/dispatch/horse/';
/** Milliseconds of a step. */
const STEP = 300;
/** A general gets on from so far above. */
const MOUNT = { height: 30, seconds: 0.12 } as const;

/** A saddled horse, and the general who rides it once it is under way. */
export class Rider extends Component {
  private _head = ref(Picture, 'head');
  private _horse = ref(Picture, 'horse');

  private _headY = 0;
  private _isAway = false;

  override onLoad(): void {
    this._headY = this._head.node.y;
  }

  override update(): void {
    if (this._isAway) {
      this._horse.path = HORSE + (Math.floor(clock.now / STEP) % 2);
    }
  }

  wait(): void {
    this._isAway = false;
    this._head.path = '';
    this._horse.path = `${HORSE}still`;
  }

  /** Shows another general on the horse after a delay. */
  ride(head: string, after: number): void {
    const { node, path } = this._head;
    this._isAway = true;
    if (head === path) {
      return;
    }
    this._head.path = head;
    stopTweens(node);
    node.y = this._headY + MOUNT.height;
    node.opacity = 0;
    tween(node)
      .delay(after)
      .to(MOUNT.seconds, { y: this._headY, opacity: 255 }, ease.sineOut)
      .start();
  }
}
