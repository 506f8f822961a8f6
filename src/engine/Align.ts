import { Component } from './Component';
import type { Node } from './Node';
import { screen } from './Screen';

/**
 * Keeps the node at a distance from the edges of its parent; two opposite edges also set its size. It does so from
 * the moment the node has a parent, so that a screen can measure itself in `init` and `onLoad`. What is kept at one
 * side of the window stays clear of a phone's notch.
 */
export class Align extends Component {
  private _left: number | null = null;
  private _right: number | null = null;
  private _top: number | null = null;
  private _bottom: number | null = null;
  private _clearsNotch = false;
  private _parent: Node | null = null;

  get left(): number | null {
    return this._left;
  }
  set left(value: number | null) {
    this._left = value;
    this.apply();
  }

  get right(): number | null {
    return this._right;
  }
  set right(value: number | null) {
    this._right = value;
    this.apply();
  }

  get top(): number | null {
    return this._top;
  }
  set top(value: number | null) {
    this._top = value;
    this.apply();
  }

  get bottom(): number | null {
    return this._bottom;
  }
  set bottom(value: number | null) {
    this._bottom = value;
    this.apply();
  }

  /** For bars that hold buttons: they stay clear of the notch as well, though they reach from side to side. */
  get clearsNotch(): boolean {
    return this._clearsNotch;
  }
  set clearsNotch(value: boolean) {
    this._clearsNotch = value;
    this.apply();
  }

  /** Takes the whole size of the parent. */
  stretch(): void {
    this._left = 0;
    this._right = 0;
    this._top = 0;
    this._bottom = 0;
    this.apply();
  }

  override onAttach(): void {
    this.onParentChange();
  }

  override onParentChange(): void {
    this._leaveParent();
    this._parent = this.node.parent;
    this._parent?.on('resized', this.apply, this);
    this.apply();
  }

  override onEnable(): void {
    this.apply();
  }

  override onDetach(): void {
    this._leaveParent();
  }

  apply(): void {
    const { _parent: parent } = this;
    if (!parent || !this.enabled) {
      return;
    }
    const { node } = this;
    const isClear = this._clearsNotch || (this._left === null) !== (this._right === null);
    const notch = isClear && parent.width >= screen.visibleSize.width ? screen.notch : 0;
    const across = align(
      this._left === null ? null : this._left + notch,
      this._right === null ? null : this._right + notch,
      parent.width,
      parent.anchorX,
      node.width,
      node.anchorX,
    );
    const up = align(
      this._bottom,
      this._top,
      parent.height,
      parent.anchorY,
      node.height,
      node.anchorY,
    );
    node.setSize(across.size, up.size);
    node.setPosition(across.at ?? node.x, up.at ?? node.y);
  }

  private _leaveParent(): void {
    this._parent?.off('resized', this.apply, this);
    this._parent = null;
  }
}

/** Size and position along one axis, given the distances from the low and the high edge. */
function align(
  low: number | null,
  high: number | null,
  parentSize: number,
  parentAnchor: number,
  ownSize: number,
  anchor: number,
): { size: number; at: number | null } {
  const size = low !== null && high !== null ? parentSize - low - high : ownSize;
  const origin = -parentSize * parentAnchor;
  if (low !== null) {
    return { size, at: origin + low + size * anchor };
  }
  if (high !== null) {
    return { size, at: origin + parentSize - high - size * (1 - anchor) };
  }
  return { size, at: null };
}
