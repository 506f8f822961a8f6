import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite, stopTweens, tween, withCommas } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { boatPicture } from './StrawBoat';

/** Opacity of a bank with the boat in it, and the seconds of the change. */
const THIN = 50;
const FADE_TIME = 0.6;
/** Rise of the number of arrows, and the seconds for which it is shown. */
const RISE = 50;
const READ_TIME = 2;

/** A bank of fog into which the boat can be sent. */
export class FogBank extends UIItem {
  private _bank = ref(Node, 'bank');
  private _shipFade = ref(Sprite, 'ship_fade');
  private _num = ref(Label, 'num');

  override onLoad(): void {
    super.onLoad();
    this._num.node.active = false;
    const { node } = this._shipFade;
    node.opacity = 0;
    tween(node).to(1, { opacity: 40 }).to(1, { opacity: 160 }).forever().start();
  }

  /** The shade of the player's boat shows where it can go. */
  set boatLevel(level: number) {
    showAsyncImage(this._shipFade, boatPicture(level));
  }

  showMarker(isShown: boolean): void {
    this._shipFade.node.active = isShown;
  }

  /** Opens round the boat, and closes behind it. */
  part(isOpen: boolean): void {
    stopTweens(this._bank);
    tween(this._bank)
      .to(FADE_TIME, { opacity: isOpen ? THIN : 255 })
      .start();
  }

  /** Shows the number of arrows from this bank. */
  showCatch(arrows: number): void {
    const { node } = this._num;
    this.node.zIndex = 1;
    this._num.text = `+${withCommas(arrows)}`;
    stopTweens(node);
    node.setPosition(0, 0);
    node.opacity = 255;
    node.active = true;
    tween(node)
      .to(READ_TIME, { y: RISE, opacity: 0 })
      .call(() => {
        node.y = 0;
        node.opacity = 255;
        node.active = false;
        this.node.zIndex = 0;
      })
      .start();
  }
}
