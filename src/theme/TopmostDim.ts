import { Component } from '@/engine';

/** Darkens the screen behind the topmost dialog only, so that several of them do not add up. */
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
