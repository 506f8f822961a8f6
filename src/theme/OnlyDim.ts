import { Component } from '@/engine';

/** Of several that lie over one another only the latest darkens the screen: so it never gets black. */
export class OnlyDim extends Component {
  private static readonly _shown: OnlyDim[] = [];

  override onEnable(): void {
    OnlyDim._shown.push(this);
    OnlyDim._refresh();
  }

  override onDisable(): void {
    OnlyDim._shown.splice(OnlyDim._shown.indexOf(this), 1);
    OnlyDim._refresh();
  }

  private static _refresh(): void {
    for (const dim of OnlyDim._shown) {
      dim.node.opacity = dim === OnlyDim._shown.at(-1) ? 255 : 0;
    }
  }
}
