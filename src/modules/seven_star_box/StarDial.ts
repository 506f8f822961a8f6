import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { ease, Node, ref, stopTweens, tween } from '@/engine';

/** Degrees from one prize to the next, clockwise. */
const STEP = -36;
const TURNS = 2;
const SECONDS = 5;
/** Seconds for which a prize lights up as the pointer passes it. */
const GLIMMER = 0.08;

/** Dial whose pointer turns and stops at the prize that has been won. */
export class StarDial extends UIItem {
  private _bar = ref(Node, 'turnBar');
  private _pointer = ref(Node, 'effNode');
  private _glimmer = ref(Node, 'glimmer');

  /** Target of the turning pointer, and the callback for its end. */
  private _way: { slot: number; onEnd: () => void } | null = null;
  private _passed = 0;

  turnTo(slot: number, onEnd: () => void): void {
    this._way = { slot, onEnd };
    if (!this.isRunning) {
      this._arrive();
      return;
    }
    const { _pointer: pointer } = this;
    const angle = STEP * (TURNS * this._bar.children.length + slot);
    stopTweens(pointer);
    pointer.angle = 0;
    tween(pointer).to(SECONDS, { angle }, ease.quintOut).call(this._arrive).start();
  }

  override update(): void {
    const slots = this._bar.children;
    const passed = Math.round(this._pointer.angle / STEP) % slots.length;
    if (this._way && passed !== this._passed) {
      this._passed = passed;
      const { _glimmer: light } = this;
      stopTweens(light);
      Object.assign(light, { opacity: 255, position: slots[passed].position });
      tween(light).delay(GLIMMER).to(0.06, { opacity: 0 }).start();
    }
  }

  /** Ends the turn at once when the page is closed, so that the prize is still reported. */
  override onDisable(): void {
    this._arrive();
  }

  private readonly _arrive = (): void => {
    if (!this._way) {
      return;
    }
    const { slot, onEnd } = this._way;
    this._way = null;
    stopTweens(this._pointer);
    this._pointer.angle = STEP * slot;
    const prize = this._bar.children[slot];
    if (prize && this.isRunning) {
      pop(prize);
    }
    onEnd();
  };
}
