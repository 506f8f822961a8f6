import { UIItem } from '@/core/common/UIItem';
import { Button, Node, ref } from '@/engine';
import { freeSide } from './freeSide';

/** Distance from the light to the arrow, and the arrow's height. */
const ARROW_GAP = 4;
const ARROW_ROOM = 56;

/** A glow and an arrow on a button that is worth a tap; they go with that tap, and hide while it is off. */
export class NewGuideWeakItem extends UIItem {
  private _circle = ref(Node, 'circle');
  private _oblong = ref(Node, 'oblong');
  private _effArrow = ref(Node, 'effArrow');

  private _target: Node | null = null;
  private _key = '';
  private _finish: ((key: string) => void) | null = null;

  showCircleGuide(target: Node, key: string, finish: (key: string) => void): void {
    const side = Math.max(target.width, target.height) + 16;
    this._show(this._circle, side, side, target, key, finish);
  }

  showOblongGuide(target: Node, key: string, finish: (key: string) => void): void {
    this._show(this._oblong, target.width + 12, target.height + 12, target, key, finish);
  }

  override update(): void {
    this.node.opacity = this._isOff ? 0 : 255;
  }

  override onDestroy(): void {
    this._target?.off('touch-end', this._onTap, this);
  }

  private get _isOff(): boolean {
    return this._target?.getComponent(Button)?.interactable === false;
  }

  private _show(
    frame: Node,
    width: number,
    height: number,
    target: Node,
    key: string,
    finish: (key: string) => void,
  ): void {
    this._circle.active = frame === this._circle;
    this._oblong.active = frame === this._oblong;
    frame.setSize(width, height);
    // The caption of a round sign begins within the ring.
    this.node.zIndex = frame === this._circle ? -1 : 0;
    const side = freeSide(target, ARROW_ROOM);
    this._effArrow.setPosition(side.x * (width / 2 + ARROW_GAP), side.y * (height / 2 + ARROW_GAP));
    this._effArrow.angle = side.angle;
    this.node.position = target.middle;
    this._target = target;
    this._key = key;
    this._finish = finish;
    target.on('touch-end', this._onTap, this);
  }

  private _onTap(): void {
    if (this._isOff) {
      return;
    }
    this.node.destroy();
    this._finish?.(this._key);
  }
}
