import { Component, Node, ref } from '@/engine';

/** Lays a light ground under the dark seconds beside a button that rests. */
export class CdGround extends Component {
  private _ground = ref(Node, 'cd_ground');

  override update(): void {
    this._ground.active = this.node.find('labelCd')?.active === true;
  }
}
