import { Component, ease, Picture, ref, stopTweens, tween } from '@/engine';

const HEIGHT = 30;
const FALL = 0.22;

/** House or other object in the town. */
export class TownPiece extends Component {
  /** Name of its picture. */
  look = '';
  /** Stage of prosperity from which it is shown. */
  stage = 1;

  private _picture = ref(Picture, '');

  private _y = 0;

  override onLoad(): void {
    this._y = this.node.y;
  }

  show(season: string): void {
    this._picture.path = `ui/scenes/child_city/town/${season}/${this.look}`;
  }

  /** Drops into its place after a delay in seconds. */
  drop(after: number): void {
    const { node, _y: y } = this;
    stopTweens(node);
    Object.assign(node, { y: y + HEIGHT, opacity: 0 });
    tween(node).delay(after).to(FALL, { y, opacity: 255 }, ease.sineIn).start();
  }
}
