import { Component, ease, Picture, ref, stopTweens, tween } from '@/engine';

const HEIGHT = 30;
const FALL = 0.22;

/** Something that stands in a child's town. */
export class TownPiece extends Component {
  /** The name of its picture. */
  look = '';
  /** It is there from this stage of prosperity on. */
  stage = 1;

  private _picture = ref(Picture, '');

  private _y = 0;

  override onLoad(): void {
    this._y = this.node.y;
  }

  show(season: string): void {
    this._picture.path = `ui/scenes/child_city/town/${season}/${this.look}`;
  }

  /** Comes down from above, and settles. */
  drop(after: number): void {
    const { node, _y: y } = this;
    stopTweens(node);
    Object.assign(node, { y: y + HEIGHT, opacity: 0 });
    tween(node).delay(after).to(FALL, { y, opacity: 255 }, ease.sineIn).start();
  }
}
