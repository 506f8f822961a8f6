import { Component, Node, type Point, ref, screen } from '@/engine';

/** How far below the aim the bow is held, and how far above the lower edge of the screen: the arm's end never shows. */
const BELOW_AIM = 220;
const HIGHEST = 184;
const LOWEST = 60;
/** Degrees by which it leans to the side where it aims. */
const LEAN = 12;
/** Seconds until the next arrow lies on the string. */
const NOCK = 0.25;

/** The bow in the hunter's hand. */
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
    this.node.angle = (-2 * LEAN * x) / width;
  }

  /** The arrow leaves the string; with none left it stays empty. */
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
