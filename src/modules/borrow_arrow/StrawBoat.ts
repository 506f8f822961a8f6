import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { loadFor } from '@/core/manager/loadFor';
import {
  ease,
  Node,
  type Point,
  ref,
  refs,
  Sprite,
  SpriteFrame,
  stopTweens,
  tween,
} from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { ArrowRain, RAIN } from './ArrowRain';
import { boatScale } from './straw';

/** Tilt under the arrows of one side, and under too many. */
const LEAN = 6;
const LIST = -9;
/** Seconds of a way, and of a turn in its harbour. */
const WAY = 0.9;
const TURN = 0.3;
/** Width of the boat seen from the front. */
const FROM_AHEAD = 0.16;

type Direction = 1 | -1;

/** The picture of a boat of that level: as it lies in its harbour, or with all the arrows that it brings. */
export const boatPicture = (level: number, isShot = false): string =>
  `${VexaPath.IMAGES_UI}BorrowArrow/ship/ui_boat_${level}${isShot ? '' : '_1'}`;

/** The player's boat of straw. Its bow looks to the left, where the fog is, and on its way home to the right. */
export class StrawBoat extends UIItem {
  _rains = refs(ArrowRain);

  private _body = ref(Node, 'sway/body');
  private _picture = ref(Sprite, 'sway/body/picture');
  private _flag = ref(Node, 'sway/body/rig/flag');
  private _rig = ref(Node, 'sway/body/rig');
  private _straw = ref(Node, 'sway/body/straw');

  private _level = 0;

  /** Shows the boat in its harbour. */
  rest(level: number): void {
    if (level !== this._level) {
      this._level = level;
      this._rig.scale = boatScale(level);
      this._straw.scale = boatScale(level);
      // Loads the full boat's picture in advance.
      loadFor(this, boatPicture(level, true), SpriteFrame, () => {});
    }
    showAsyncImage(this._picture, boatPicture(level));
  }

  sailTo(place: Point, scale: number, onEnd: () => void): void {
    tween(this.node)
      .to(WAY, { ...place, scale }, ease.sineInOut)
      .call(onEnd)
      .start();
  }

  /** Leans under the arrows until the other side is turned to the camp; too many arrows let it tip over. */
  standFire(isTooMuch: boolean): void {
    this._lean(RAIN.side, LEAN, () => {
      this._turn(-1, RAIN.turn);
      this._lean(RAIN.turn, 0, () => this._lean(RAIN.side, isTooMuch ? LIST : 0));
    });
  }

  /** Plays the drum on board. */
  drum(): void {
    for (const rain of this._rains) {
      rain.hurry();
    }
  }

  /** Turns its bow home, with arrows all over it. */
  turnHome(): void {
    showAsyncImage(this._picture, boatPicture(this._level, true));
    this._turn(-1, TURN);
  }

  /** Back in its harbour it turns its bow to the fog again; the arrows are taken from it meanwhile. */
  moor(onEnd: () => void): void {
    this._lean(TURN, 0, onEnd);
    this._turn(1, TURN, () => showAsyncImage(this._picture, boatPicture(this._level)));
  }

  private _lean(seconds: number, angle: number, onEnd = () => {}): void {
    stopTweens(this._body, 'lean');
    tween(this._body).to(seconds, { angle }, ease.sineInOut).call(onEnd).tag('lean').start();
  }

  /** The letter on its flag can be read from both sides. */
  private _turn(direction: Direction, seconds: number, onHalf = () => {}): void {
    if (Math.sign(this._body.scaleX) === direction) {
      return;
    }
    stopTweens(this._body, 'turn');
    tween(this._body)
      .to(seconds / 2, { scaleX: -direction * FROM_AHEAD }, ease.sineIn)
      .call(() => {
        this._body.scaleX = direction * FROM_AHEAD;
        this._flag.scaleX = direction;
        onHalf();
      })
      .to(seconds / 2, { scaleX: direction }, ease.sineOut)
      .tag('turn')
      .start();
  }
}
