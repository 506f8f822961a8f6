import { Component, Label, Node, optionalRef, Picture, ref, stopTweens, tween } from '@/engine';
import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';
import { KitButton, QUALITY_INK } from '@/theme';
import { cityLook } from './cityLook';

const FADE = 0.16;
/** Seconds in which the clouds close or part. */
const CLOUDS = 0.26;
const INKS = [0, 1, 2, 7].map((quality) => QUALITY_INK[quality]);

/** Place of an offered city at the end of its road. */
export class CitySlot extends Component {
  private _picture = ref(Picture, 'sp');
  private _name = ref(Label, 'plate/lb');
  private _light = ref(Node, 'light');
  private _clouds = optionalRef(Node, 'clouds');
  private _button = optionalRef(KitButton, 'btnChoose');

  private _city: ChildCityRow | null = null;

  /** Offered city; null for an empty place. */
  get city(): ChildCityRow | null {
    return this._city;
  }

  /** Shows another city behind parting clouds. */
  show(city: ChildCityRow): void {
    const { _clouds: clouds } = this;
    const isOther = this._city !== null && this._city !== city;
    this._city = city;
    if (!clouds || !isOther) {
      this._draw();
      return;
    }
    stopTweens(clouds);
    tween(clouds)
      .to(CLOUDS, { opacity: 255 })
      .call(() => this._draw())
      .to(CLOUDS, { opacity: 0 })
      .start();
  }

  private _draw(): void {
    if (this._city) {
      const { name, quality } = this._city;
      this._picture.path = `images/CityIcon/${cityLook(this._city).icon}`;
      this._name.text = name;
      this._name.node.color = INKS[quality] ?? INKS[0];
    }
  }

  /** Highlights the selected city. */
  mark(isChosen: boolean): void {
    stopTweens(this._light);
    tween(this._light)
      .to(FADE, { opacity: isChosen ? 255 : 0 })
      .start();
    if (this._button) {
      this._button.colour = isChosen ? 'gold' : 'green';
    }
  }
}
