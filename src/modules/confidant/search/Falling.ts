import { Component, clock, type Point, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { FIELD, type Weather } from '../places';

/** Speed of the weather's particles in pixels a second, to the right and up. */
const WAYS: Readonly<Record<Weather, Point>> = {
  rain: { x: -180, y: -900 },
  petals: { x: -34, y: -46 },
  leaves: { x: -44, y: -60 },
  snow: { x: -14, y: -52 },
  light: { x: 9, y: 14 },
};

/** Rain, snow or petals; hidden without any weather. */
export class Falling extends Component {
  what?: Weather;
  /** Factor of the speed, smaller for distant layers. */
  speed = 1;

  private _field = ref(Sprite, 'field');

  override onLoad(): void {
    this.show(this.what);
  }

  show(what?: Weather): void {
    this.what = what;
    this._field.node.active = what !== undefined;
    if (what) {
      showAsyncImage(this._field, `ui/scenes/confidant_search/falling/${what}`);
    }
  }

  override update(): void {
    if (this.what) {
      const way = WAYS[this.what];
      const time = (clock.now / 1000) * this.speed;
      const [width, height] = FIELD;
      this._field.node.setPosition((way.x * time) % width, (way.y * time) % height);
    }
  }
}
