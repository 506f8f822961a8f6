import { Component, screen } from '@/engine';

/** Reaches from the upper to the lower edge of the window, from whose middle its node is placed. */
export class TallAsWindow extends Component {
  override onEnable(): void {
    screen.onResize(this._fit);
    this._fit();
  }

  override onDisable(): void {
    screen.offResize(this._fit);
  }

  private readonly _fit = (): void => {
    this.node.height = screen.visibleSize.height;
  };
}
