import { Component, ease } from '@/engine';

const SECONDS = 0.26;
const FOLDED = 0.2;

/** Opens like a leaf of a folding screen. Only the drawing moves: who touches its node finds it in its place. */
export class Unfold extends Component {
  private _passed = 1;

  play(after: number): void {
    this._passed = -after / SECONDS;
    this._draw();
  }

  override update(seconds: number): void {
    if (this._passed < 1) {
      this._passed = Math.min(1, this._passed + seconds / SECONDS);
      this._draw();
    }
  }

  private _draw(): void {
    const { node } = this;
    const share = ease.quintOut(Math.max(0, this._passed));
    node.view.scale.x = node.scaleX * (FOLDED + (1 - FOLDED) * share);
  }
}
