import { ScaleDrag } from '@/core/common/ScaleDrag';
import { UIItem } from '@/core/common/UIItem';
import { type Box, Mask, Node, ref, screen } from '@/engine';

/** Margin of the light round the button. */
const MARGIN = 10;
/** Least distance of the light from the edge of the window, so that its frame is whole. */
const EDGE = 6;
/** Distance from the light to the arrow, and the arrow's height. */
const ARROW_GAP = 40;
const ARROW_ROOM = 70;

/** Darkens the screen but for one button, which alone can be tapped. */
export class NewGuideTouchItem extends UIItem {
  private _invertedMask = ref(Mask, 'invertedMask');
  private _circle = ref(Node, 'circle');
  private _oblong = ref(Node, 'oblong');
  private _effArrow = ref(Node, 'effArrow');

  private _target: Node | null = null;
  private _isCircle = false;

  get light(): Box {
    return this._invertedMask.node.ownWorldBox;
  }

  showCircleGuide(target: Node): void {
    this._show(target, true);
  }

  showOblongGuide(target: Node): void {
    this._show(target, false);
  }

  /** Follows the button, which may still be moving to its place. */
  override update(): void {
    const target = this._target;
    if (!target?.isValid || !target.activeInScene) {
      this.node.active = false;
      return;
    }
    const { width, height, ...place } = this._lightOn(target);
    const hole = this._invertedMask.node;
    const frame = this._isCircle ? this._circle : this._oblong;
    for (const node of [hole, frame]) {
      node.setSize(width, height);
      node.position = place;
    }
    // The arrow stands below buttons at the upper edge.
    const side = place.y + height / 2 + ARROW_ROOM > this.node.height / 2 ? -1 : 1;
    this._effArrow.setPosition(place.x, place.y + side * (height / 2 + ARROW_GAP));
    this._effArrow.scaleY = side;
  }

  private _show(target: Node, isCircle: boolean): void {
    this._target = target;
    this._isCircle = isCircle;
    this._invertedMask.shape = isCircle ? 'ellipse' : 'rectangle';
    this._circle.active = isCircle;
    this._oblong.active = !isCircle;
    this.node.active = true;
    bringIntoWindow(target);
    this.update();
  }

  /** Middle and size of the light on a button and its caption. */
  private _lightOn(target: Node): Box {
    const box = target.worldBox;
    const middle = this.node.toLocal({ x: box.x + box.width / 2, y: box.y + box.height / 2 });
    if (this._isCircle) {
      const side = Math.max(box.width, box.height) + 2 * MARGIN;
      return { ...middle, width: side, height: side };
    }
    const [x, width] = spanInWindow(middle.x, box.width, this.node.width);
    const [y, height] = spanInWindow(middle.y, box.height, this.node.height);
    return { x, y, width, height };
  }
}

/** Middle and length of the light along one axis. */
function spanInWindow(middle: number, length: number, window: number): [number, number] {
  const most = window / 2 - EDGE;
  const low = Math.max(-most, middle - length / 2 - MARGIN);
  const high = Math.min(most, middle + length / 2 + MARGIN);
  return [(low + high) / 2, Math.max(0, high - low)];
}

/** A map moves to the button by itself, since the player can no longer drag it. */
function bringIntoWindow(target: Node): void {
  for (let node = target; node.parent; node = node.parent) {
    const drag = node.parent.getComponent(ScaleDrag);
    if (drag?.map === node) {
      const { width, height } = screen.visibleSize;
      drag.moveToTarget({ x: width / 2, y: height / 2 }, target.toWorld(target.middle));
      return;
    }
  }
}
