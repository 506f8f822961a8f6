import { assets, BlockInput, Component, clock, Node, Still } from '@/engine';
import type { PassingClouds } from '../../common/PassingClouds';

/** Frames without a load after which a place is complete: its bars follow it one by one. */
const QUIET_FRAMES = 6;
/** Milliseconds after which the picture disappears even if files are still loading. */
const LOAD_TIMEOUT = 3000;

/** The picture of the place that the player leaves. It stays until the next one is there; then clouds pass over both. */
export class LeftPlace extends Component {
  /** Clouds over the picture of the left place; null until they have loaded. */
  clouds: PassingClouds | null = null;

  private readonly _start = clock.now;
  private _quietFrames = 0;

  /** Takes the picture of all that is seen now. */
  static make(): LeftPlace {
    const node = new Node('left_place');
    node.addComponent(Still);
    node.addComponent(BlockInput);
    return node.addComponent(LeftPlace);
  }

  override update(): void {
    this._quietFrames = assets.isLoading ? 0 : this._quietFrames + 1;
    if (this._quietFrames > QUIET_FRAMES || clock.now - this._start > LOAD_TIMEOUT) {
      this.enabled = false;
      this._go();
    }
  }

  private _go(): void {
    const end = () => this.node.destroy();
    if (this.clouds) {
      this.clouds.pass(end);
    } else {
      end();
    }
  }
}
