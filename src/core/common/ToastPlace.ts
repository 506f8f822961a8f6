import { Component } from '@/engine';

/** Marks where toast lines come in on a screen that is full of things to look at. They leave upwards. */
export class ToastPlace extends Component {
  static current: ToastPlace | null = null;

  /** Most by which a line comes in below this place while there are others above it. */
  sinks?: number;

  override onEnable(): void {
    ToastPlace.current = this;
  }

  override onDisable(): void {
    if (ToastPlace.current === this) {
      ToastPlace.current = null;
    }
  }
}
