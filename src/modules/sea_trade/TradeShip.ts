/*
 * Moves the player's ship between quay and open sea, and keeps sails, wind and water in step with
 * it. Leaving, coming home and mooring each set _isSailing first, because the end of a sail
 * animation calls _showSails, which picks the resting picture by that flag. Hiding the ship once
 * it is gone is left to the callback given to leave.
 */
import { AudioMgr } from '@/core/manager/AudioMgr';
import { Animator, Component, ease, ref, Sprite, stopTweens, tween, WrapMode } from '@/engine';
import { playPlistAsyncAni, showAsyncImage } from '@/utils/asyncPictures';
import { WindInSail } from './WindInSail';

const EFFECTS = 'effect/ui/sea_trade/';
/** Positions of the ship: at the quay, arriving, and gone. */
const [QUAY, HOMEWARDS, AWAY] = [0, -210, 845];
const DEPARTURE = 5;
const HOMECOMING = 2;
const FADE = 0.6;
/** The panels of a sail go up in half a second. */
const PANELS = 8;

/** The player's ship at the quay. */
export class TradeShip extends Component {
  /** The pictures of a sail that is up, and of one that is not. */
  _sailSp = '';
  _sailCloseSp = '';

  private _water = ref(Animator, 'water');
  private _sail = ref(Animator, 'sail');
  private _sailSmall = ref(Animator, 'sail_small');

  private _isSailing = false;

  override onLoad(): void {
    for (const { node } of this._sails) {
      node.on('animation-finished', this._showSails, this);
    }
    this._showSails();
  }

  /** Moves the ship to the quay at once, and ends its animation. */
  moor(): void {
    // A movement still running would carry the ship away from the quay again.
    stopTweens(this.node);
    this._isSailing = false;
    this._setWind(false);
    // No sail animation is started here, so the picture is set directly.
    this._showSails();
    this._water.node.active = false;
    Object.assign(this.node, { active: true, x: QUAY, opacity: 255 });
  }

  leave(onGone: () => void): void {
    void AudioMgr.instance.playSfx('39-Move');
    this._isSailing = true;
    this._setWind(true);
    this._startWater();
    this._playSails('open');
    tween(this.node).to(DEPARTURE, { x: AWAY }, ease.sineIn).call(onGone).start();
  }

  comeHome(): void {
    void AudioMgr.instance.playSfx('36-Inbound');
    stopTweens(this.node);
    this._isSailing = false;
    this._setWind(false);
    Object.assign(this.node, { active: true, x: HOMEWARDS, opacity: 0 });
    this._startWater();
    this._playSails('close');
    // Two tweens run side by side: the ship is fully visible after 0.6 seconds but takes 2 to
    // reach the quay, where the water stops.
    tween(this.node).to(FADE, { opacity: 255 }).start();
    tween(this.node)
      .to(HOMECOMING, { x: QUAY }, ease.sineOut)
      .call(() => {
        this._water.node.active = false;
      })
      .start();
  }

  private get _sails(): readonly Animator[] {
    return [this._sail, this._sailSmall];
  }

  private _setWind(isFull: boolean): void {
    for (const { node } of this._sails) {
      const wind = node.getComponent(WindInSail);
      if (wind) {
        // This sets the goal; WindInSail fills or slackens the sail over 1.4 seconds.
        wind.isFull = isFull;
      }
    }
  }

  private _startWater(): void {
    this._water.node.active = true;
    playPlistAsyncAni(this._water, `${EFFECTS}water`, undefined, { sample: 8 });
  }

  private _playSails(way: 'open' | 'close'): void {
    // Normal plays the frames once, so that the animation finishes and _showSails gets its turn.
    const options = { sample: PANELS, wrapMode: WrapMode.Normal };
    for (const sail of this._sails) {
      playPlistAsyncAni(sail, EFFECTS + way, undefined, options);
    }
  }

  private _showSails(): void {
    const picture = this._isSailing ? this._sailSp : this._sailCloseSp;
    for (const { node } of this._sails) {
      const sprite = node.getComponent(Sprite);
      if (sprite) {
        showAsyncImage(sprite, picture);
      }
    }
  }
}
