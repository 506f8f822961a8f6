import { BentPicture, Component, clock, type Point, ref } from '@/engine';

const PERIOD = 2.4;
/**
 * Movement of the edges of a slack and of a full sail as a share of its width, and the bulge of a
 * full one.
 */
const SLACK = 0.012;
const FULL = 0.03;
const BULGE = 0.07;
/** Seconds in which the wind fills it. */
const RISE = 1.4;

/** Lets the wind play in a sail that hangs from the middle of its picture. */
export class WindInSail extends Component {
  /** Whether the sail is full from the start. */
  isFull = false;

  private _picture = ref(BentPicture, '');
  private _wind = 0;
  private _phase = 0;

  override onLoad(): void {
    this._wind = Number(this.isFull);
    this._picture.bend = (point) => this._bend(point);
  }

  override update(seconds: number): void {
    const change = (seconds / RISE) * (this.isFull ? 1 : -1);
    this._wind = Math.min(1, Math.max(0, this._wind + change));
    this._phase = (clock.now / 1000 / PERIOD) * 2 * Math.PI + this.node.toWorld().x / 90;
  }

  /**
   * Moves a point of the sail: the edge at the mast stays, the cloth moves most at half its height.
   */
  private _bend(point: Point): void {
    const { width, height } = this.node;
    const aside = Math.min(1, Math.abs(point.x) / (width / 2));
    const belly = Math.cos((point.y / height) * Math.PI);
    const flutter = (SLACK + (FULL - SLACK) * this._wind) * Math.sin(this._phase + point.y / 70);
    point.x += width * aside * (flutter + BULGE * this._wind * belly);
  }
}
