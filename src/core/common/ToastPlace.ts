import { Component, type Node } from '@/engine';

/** Marks where toast lines come in on a screen that is full of things to look at. They leave upwards. */
export class ToastPlace extends Component {
  static current: Node | null = null;

  override onEnable(): void {
    ToastPlace.current = this.node;
  }

  override onDisable(): void {
    if (ToastPlace.current === this.node) {
      ToastPlace.current = null;
    }
  }
}
