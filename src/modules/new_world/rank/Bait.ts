import { countryOf } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { ease, Node, Picture, ref, stopTweens, tween } from '@/engine';

/** Offsets of the chest: in the climber's hand, and out of sight behind the rod. */
const [CAUGHT, PULLED_UP] = [-46, 420];
const [FALL, GRASP, LOWER] = [0.25, 0.3, 0.5];

/** Next reward on a fishing rod above the climbers. */
export class Bait extends UIItem {
  private _scene = ref(Picture, 'view/scene');
  private _chest = ref(Node, 'view/line');

  private _height = 0;

  override onLoad(): void {
    super.onLoad();
    this._height = this._chest.y;
  }

  show(country: number): void {
    const { name, seal } = countryOf(country);
    this._scene.path = seal && `ui/scenes/war_rank/bait/${name}`;
  }

  /** Drops the chest into the climber's hand, and lowers another one. */
  take(): void {
    stopTweens(this._chest);
    tween(this._chest)
      .to(FALL, { y: this._height + CAUGHT }, ease.sineIn)
      .delay(GRASP)
      .to(0, { y: this._height + PULLED_UP })
      .to(LOWER, { y: this._height }, ease.backOut)
      .start();
  }
}
