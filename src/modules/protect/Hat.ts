import { Component, Picture, ref } from '@/engine';
import { hatPicture, restOf } from './hats';

/** A hat on somebody's head, or lying there. */
export class Hat extends Component {
  /** Rests on its lower edge. */
  lies = false;

  private _picture = ref(Picture, 'picture');

  /** Shows a hat by its place among all, or none. */
  show(hat: number | null): void {
    this.node.active = hat !== null;
    if (hat !== null) {
      this._picture.path = hatPicture(hat);
      this._picture.node.y = this.lies ? restOf(hat) : 0;
    }
  }
}
