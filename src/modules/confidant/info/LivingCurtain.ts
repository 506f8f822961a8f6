import { BentPicture, Component, clock, type Point, ref } from '@/engine';

/** Distance of the loose part below the sash, from the middle, and its height. */
const SASH = 10;
const LOOSE = 240;
const SWAY = { by: 12, every: 2.8 } as const;

/** Curtain tied to a column at its left, whose loose part sways. */
export class LivingCurtain extends Component {
  private _picture = ref(BentPicture, '');
  private _shift = 0;

  override onLoad(): void {
    const half = this.node.width / 2;
    this._picture.bend = (point: Point) => {
      const depth = Math.max(0, (SASH - point.y) / LOOSE);
      point.x += this._shift * depth * ((point.x + half) / half);
    };
  }

  override update(): void {
    const phase = clock.now / 1000 / SWAY.every + this.node.x / 97;
    this._shift = SWAY.by * Math.sin(phase * 2 * Math.PI);
  }
}
