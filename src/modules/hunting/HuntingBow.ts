import { Component, Node, type Point, ref, screen } from '@/engine';

/**
 * Distance of the bow below the aim, and its smallest height over the lower screen edge, which
 * hides the end of the arm.
 */
const BELOW_AIM = 220;
const HIGHEST = 184;
const LOWEST = 60;
/** Largest tilt towards the aim, in degrees. */
const MOST_TILT = 12;
/** Seconds until the next arrow is ready. */
const NOCK = 0.25;

/** Bow in the hunter's hand, which follows the aim. */
export class HuntingBow extends Component {
  private _drawn = ref(Node);
  private _loose = ref(Node);

  get isReady(): boolean {
    return this._drawn.active;
  }

  aimAt({ x, y }: Point): void {
    const { width, height } = screen.visibleSize;
    const held = Math.max(LOWEST, Math.min(HIGHEST, y - BELOW_AIM + height / 2));
    this.node.setPosition(x, held - height / 2);
    this.node.angle = (-2 * MOST_TILT * x) / width;
  }

  /** Shoots the arrow; after the last one the string stays empty. */
  release(isLast: boolean): void {
    this._show(false);
    if (!isLast) {
      this.scheduleOnce(this.nock, NOCK);
    }
  }

  readonly nock = (): void => this._show(true);

  private _show(isDrawn: boolean): void {
    this._drawn.active = isDrawn;
    this._loose.active = !isDrawn;
  }
}
