import { Component, ease, Node, Picture, ref, stopTweens, tween } from '@/engine';
import { STALL } from './levels';

/** Faces of the jars, and their tilt, by index; neighbours always differ. */
const FACES =
  'grin smug laugh tongue smug laugh tongue grin smug tongue smug grin tongue laugh smug grin'.split(
    ' ',
  );
const LEANS = [-4, 3, -2, 5, -3, 3, -4, -5, 2, -3, 4, -2, 5, -3, 2, 3];
/** Seconds for which it teases a player who has missed his turn. */
const TEASING_TIME = 1.6;

/** A jar with a face of its own: it asks for a blow, and is sorry when one comes. */
export class TankJar extends Component {
  /** 1 once it is broken. */
  ishit = 0;

  private _body = ref(Node);
  private _shadow = ref(Node);
  private _face = ref(Picture, 'body/face');
  private _hood = ref(Node, 'body/hood');
  private _rest = ref(Picture);

  private _index = 0;
  private _mood = '';
  private _isThreatened = false;

  get isCalm(): boolean {
    return this._mood === FACES[this._index];
  }

  /** @param broken what is left of it when it breaks */
  initData(index: number, broken: string, ishit: number): void {
    this._index = index;
    this._rest.path = broken;
    this.ishit = ishit;
    this._show();
    this.calm();
  }

  // Moods

  calm(): void {
    this._pose(FACES[this._index]);
  }

  /** The player's hand is over it, or has gone: only who has a mallet over him goes on fearing. */
  look(isHandNear: boolean): void {
    if (this.ishit === 0 && !this._isThreatened) {
      if (isHandNear) {
        this.fear();
      } else {
        this.calm();
      }
    }
  }

  /** The mallet is over it. */
  threaten(): void {
    this._isThreatened = true;
    this.fear();
  }

  fear(): void {
    this._pose('dread');
    tween(this._body).to(0.04, { x: 2 }).to(0.04, { x: -2 }).forever().start();
  }

  /** The mallet comes down. */
  wince(): void {
    this._pose('wince');
    tween(this._body).to(0.08, { scaleX: 1.06, scaleY: 0.9 }).start();
  }

  /** Ends a threat without a blow; the jar teases the player. */
  mock(): void {
    this._isThreatened = false;
    this._pose('tongue');
    this.rock();
    this.unscheduleAll();
    this.scheduleOnce(() => this.calm(), TEASING_TIME);
  }

  // Actions

  hop(): void {
    tween(this._body)
      .to(0.11, { y: 8, scaleX: 0.98, scaleY: 1.03 }, ease.sineOut)
      .to(0.11, { y: 0, scaleX: 1.04, scaleY: 0.96 }, ease.sineIn)
      .to(0.1, { scaleX: 1, scaleY: 1 })
      .start();
  }

  rock(): void {
    const lean = LEANS[this._index];
    tween(this._body)
      .to(0.16, { angle: lean + 6 }, ease.sineOut)
      .to(0.26, { angle: lean - 6 }, ease.sineInOut)
      .to(0.16, { angle: lean }, ease.sineIn)
      .start();
  }

  /** Leans away from a struck neighbour, by an angle in degrees. */
  shrinkBack(by: number): void {
    const lean = LEANS[this._index];
    tween(this._body)
      .to(0.08, { angle: lean + by }, ease.sineOut)
      .to(0.4, { angle: lean }, ease.sineInOut)
      .start();
  }

  /** Plays the breaking of the jar. */
  burst(): void {
    this.unscheduleAll();
    stopTweens(this._body);
    this.ishit = 1;
    const hood = this._hood;
    this.node.addChild(hood);
    this._show();
    tween(hood)
      .by(0.3, { y: 96, x: 30 * Math.sign(LEANS[this._index]), angle: 90 }, ease.sineOut)
      .by(0.3, { y: -40, angle: 60, opacity: -255 }, ease.sineIn)
      .start();
  }

  private _pose(face: string): void {
    this._mood = face;
    this.unscheduleAll();
    stopTweens(this._body);
    const rest = { x: 0, y: 0, scaleX: 1, scaleY: 1, angle: LEANS[this._index] };
    Object.assign(this._body, rest);
    this._face.path = `${STALL}face/${face}`;
  }

  private _show(): void {
    const isWhole = this.ishit === 0;
    this._body.active = isWhole;
    this._shadow.active = isWhole;
    this._rest.node.active = !isWhole;
  }
}
