import { UIManager } from '@/core/manager/UIManager';
import { Component } from '@/engine';

/** Marks where the fight power counts on a screen that is full of things to look at. */
export class PowerPlace extends Component {
  static current: PowerPlace | null = null;

  /** The player shall look at the screen first: his power counts when it has closed. */
  isLater = false;

  private _held: { from: number; to: number } | null = null;

  /** Keeps a change for later; several become one. */
  hold(from: number, to: number): void {
    this._held = { from: this._held?.from ?? from, to };
  }

  override onEnable(): void {
    PowerPlace.current = this;
  }

  override onDisable(): void {
    if (PowerPlace.current === this) {
      PowerPlace.current = null;
    }
    if (this._held) {
      UIManager.instance.showChangeFightForce(this._held.from, this._held.to);
      this._held = null;
    }
  }
}
