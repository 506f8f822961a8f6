import { onScreen } from '@/core/common/onScreen';
import { Component, ease, Label, Picture, type Point, ref, stopTweens, tween } from '@/engine';

const MOON = onScreen(752, 226);
/** Seconds: the flame catches, the lantern lifts off, it rises a little more, and it flies to the moon. */
const CATCH = 0.5;
const LIFT = 1.2;
const RISE = 0.8;
const FLIGHT = 2;
const FAR = 0.05;

/** A lantern: it waits for a wish, carries it up, and flies to the moon with it. */
export class WishLantern extends Component {
  /** Height after the start, and the height for each further point. */
  _lift = 0;
  _perPoint = 0;

  private _out = ref(Picture);
  private _lit = ref(Picture);
  private _wish = ref(Label);

  private _ground: Point = { x: 0, y: 0 };
  private _isLit = false;

  override onLoad(): void {
    this._ground = this.node.position;
  }

  /** Sets the pictures without and with a flame. */
  dress([out, lit]: readonly string[]): void {
    this._out.path = out;
    this._lit.path = lit;
  }

  /** Shows a lantern with a wish that is already on its way. */
  float(points: number, wish: string): void {
    this._light(wish);
    this._out.node.active = false;
    this.node.y = this._heightOf(points);
  }

  /** The flame catches, and it lifts off. */
  takeOff(points: number, wish: string): void {
    this._light(wish);
    this._lit.node.opacity = 0;
    tween(this._lit.node)
      .to(CATCH, { opacity: 255 })
      .call(() => {
        this._out.node.active = false;
      })
      .start();
    tween(this.node)
      .delay(CATCH)
      .to(LIFT, { y: this._heightOf(points) }, ease.sineInOut)
      .start();
  }

  rise(points: number): void {
    stopTweens(this.node);
    tween(this.node)
      .to(RISE, { y: this._heightOf(points) }, ease.sineInOut)
      .start();
  }

  /** Flies to the moon, and leaves an empty lantern. */
  fly(onArrived: () => void): void {
    this._isLit = false;
    stopTweens(this.node);
    tween(this.node)
      .to(FLIGHT, { ...MOON, scale: FAR }, ease.sineIn)
      .call(() => {
        onArrived();
        this.wait();
      })
      .start();
  }

  /** Shows an empty lantern without a wish. */
  wait(): void {
    stopTweens(this.node);
    stopTweens(this._lit.node);
    this._isLit = false;
    this._lit.node.active = false;
    this._lit.node.opacity = 255;
    this._out.node.active = true;
    this._wish.text = '';
    this.node.position = this._ground;
    this.node.scale = 1;
  }

  /** Whether it carries a wish that has not arrived. */
  get isLit(): boolean {
    return this._isLit;
  }

  private _light(wish: string): void {
    this.wait();
    this._isLit = true;
    this._lit.node.active = true;
    this._wish.text = wish;
  }

  private _heightOf(points: number): number {
    return this._ground.y + this._lift + this._perPoint * points;
  }
}
