import { VexaPath } from '@/config/VexaPath';
import { shine } from '@/core/common/shine';
import { Component, clock, ease, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { showAsyncImage } from '@/utils/asyncPictures';

const BREATH_MS = 2600;
const BREATH = 0.008;
/** Size of a soldier while he is presented; then he steps back. */
const SHOWN_SCALE = 1.16;

/** A soldier who stands large on the ground, his soles at 0, 0: the node "figure". */
export class SoldierFigure extends Component {
  private _figure = ref(Node, 'figure');
  private _size = 1;

  override onLoad(): void {
    this._size = this.node.scale;
  }

  override update(): void {
    this._figure.scaleY = 1 + (BREATH / 2) * (1 + Math.sin((clock.now / BREATH_MS) * 2 * Math.PI));
  }

  show(soldier: SoldierRow | null): void {
    const sprite = this._figure.getComponent(Sprite);
    this.node.active = soldier !== null;
    if (sprite && soldier) {
      showAsyncImage(sprite, largePicture(soldier));
    }
  }

  /** Lets everybody see him: he has just joined, or risen. */
  present(sound = ''): void {
    const { node, _size: scale } = this;
    shine(this._figure, sound);
    stopTweens(node);
    tween(node)
      .to(0.18, { scale: scale * SHOWN_SCALE }, ease.sineOut)
      .delay(0.5)
      .to(0.3, { scale }, ease.sineInOut)
      .start();
  }
}

/** Large pictures are named like the small ones, but for the first two letters. */
export const largePicture = ({ file }: SoldierRow): string =>
  `${VexaPath.IMAGES_SOLDIER_ICON}yt${file.slice(2)}`;
