import { Animator, Component, ref } from '@/engine';

const CLOSE = 'QT193_2';
const OPEN = 'QT193_1';

/** Clouds that close over the whole screen and part again; what happens behind them is not seen. */
export class PassingClouds extends Component {
  private _clouds = ref(Animator, 'clouds');

  private _behind: (() => void) | null = null;

  override onLoad(): void {
    this._clouds.node.on('animation-finished', this._onFinished, this);
  }

  pass(behind: () => void): void {
    this._behind?.();
    this._behind = behind;
    this.node.active = true;
    this._clouds.play(CLOSE);
  }

  private _onFinished(): void {
    const { _behind: behind } = this;
    this._behind = null;
    if (behind) {
      behind();
      this._clouds.play(OPEN);
    } else {
      this.node.active = false;
    }
  }
}
