import { Component } from '@/engine';

type ShowChange = (from: number, to: number) => void;

/** Marks where the fight power counts on a screen that is full of things to look at. */
export class PowerPlace extends Component {
  static current: PowerPlace | null = null;

  /** The player shall look at the screen first: his power counts when it has closed. */
  isLater = false;

  private _held: { from: number; to: number; show: ShowChange } | null = null;

  /** Keeps a change for later; several become one. */
  hold(from: number, to: number, show: ShowChange): void {
    this._held = { from: this._held?.from ?? from, to, show };
  }

  override onEnable(): void {
    PowerPlace.current = this;
  }

  override onDisable(): void {
    if (PowerPlace.current === this) {
      PowerPlace.current = null;
    }
    if (this._held) {
      const { from, to, show } = this._held;
      this._held = null;
      show(from, to);
    }
  }
}
