import { Button, Component, Node, ref } from '@/engine';

/** Lays a light ground under the dark seconds beside a button that rests. */
export class CdGround extends Component {
  private _ground = ref(Node, 'cd_ground');
  private _button = ref(Button, '.');

  override update(): void {
    this._ground.active = !this._button.interactable;
  }
}
