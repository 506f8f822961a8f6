import { Component } from '@/engine';

/** Of several that lie over one another only the latest darkens the screen: so it never gets black. */
export class TopmostDim extends Component {
  private static readonly _shown: TopmostDim[] = [];

  override onEnable(): void {
    TopmostDim._shown.push(this);
    TopmostDim._refresh();
  }

  override onDisable(): void {
    TopmostDim._shown.splice(TopmostDim._shown.indexOf(this), 1);
    TopmostDim._refresh();
  }

  private static _refresh(): void {
    for (const dim of TopmostDim._shown) {
      dim.node.opacity = dim === TopmostDim._shown.at(-1) ? 255 : 0;
    }
  }
}
