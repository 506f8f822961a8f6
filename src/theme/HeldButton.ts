import { Button, type PointerInput } from '@/engine';

/** Seconds until a held button repeats its press, and between two repetitions. */
const [REPEAT_DELAY, REPEAT_INTERVAL] = [1, 0.05];

/** Presses itself again and again while a finger holds it. Letting go is one press more, as with any button. */
export class HeldButton extends Button {
  private _touch: PointerInput | null = null;

  override onEnable(): void {
    super.onEnable();
    this.node.on('touch-start', this._hold, this);
    this.node.on('touch-end', this._release, this);
    this.node.on('touch-cancel', this._release, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.node.off('touch-start', this._hold, this);
    this.node.off('touch-end', this._release, this);
    this.node.off('touch-cancel', this._release, this);
    this._release();
  }

  private _hold(event: PointerInput): void {
    this._release();
    this._touch = event;
    this.schedule(this._repeat, REPEAT_INTERVAL, Number.POSITIVE_INFINITY, REPEAT_DELAY);
  }

  private _release(): void {
    this._touch = null;
    this.unschedule(this._repeat);
  }

  private readonly _repeat = (): void => {
    if (this._touch && this.interactable) {
      this._press(this._touch);
    }
  };
}
