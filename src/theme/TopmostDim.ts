import { BlockInput, Component } from '@/engine';

/**
 * Keeps fingers and mouse from everything below a dialog, and darkens it: behind the topmost one only, so that several
 * do not add up.
 */
export class TopmostDim extends Component {
  private static readonly _shown: TopmostDim[] = [];

  /** Whether a dialog is open. */
  static get isShown(): boolean {
    return TopmostDim._shown.length > 0;
  }

  override onLoad(): void {
    this.node.parent?.addComponent(BlockInput);
  }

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
