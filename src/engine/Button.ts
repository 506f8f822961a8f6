import type { SpriteFrame } from './assets/SpriteFrame';
import { Component } from './Component';
import { isOver, type PointerInput } from './PointerInput';
import { PressShrink } from './PressShrink';
import { setGrey } from './pixi/grey';
import { callPrefabHandler, type PrefabHandler } from './prefabHandler';
import { Sprite } from './Sprite';

/** Largest number of pixels by which a pressed button shrinks. */
const MAX_SHRINK = 10;

/**
 * A node that can be pressed. A tap runs the method that the prefab names in `click`, with the touch event and
 * the text behind the colon; then the node announces 'click'.
 */
export class Button extends Component {
  click: PrefabHandler = '';
  /** Scale while pressed; 1 for no change. */
  pressScale = 0.95;

  private _interactable = true;
  private _pressedPicture: SpriteFrame | null = null;
  private _disabledPicture: SpriteFrame | null = null;
  /** The picture that is shown in place of the normal one, which waits in `_covered`. */
  private _cover: SpriteFrame | null = null;
  private _covered: SpriteFrame | null = null;
  private _isGrey = false;
  private _isHeld = false;
  private _isDown = false;
  private _shrink: PressShrink | null = null;

  /** Off: it takes no taps and shows its disabled picture or, without one, is drawn grey. */
  get interactable(): boolean {
    return this._interactable;
  }
  set interactable(value: boolean) {
    if (value !== this._interactable) {
      this._interactable = value;
      this._letGo();
      this._refresh();
    }
  }

  /** Picture of its sprite while it is not pressed. */
  get normalPicture(): SpriteFrame | null {
    return this._cover ? this._covered : (this.getComponent(Sprite)?.spriteFrame ?? null);
  }
  set normalPicture(value: SpriteFrame | null) {
    const sprite = this.getComponent(Sprite);
    if (this._cover) {
      this._covered = value;
    } else if (sprite) {
      sprite.spriteFrame = value;
    }
  }

  get pressedPicture(): SpriteFrame | null {
    return this._pressedPicture;
  }
  set pressedPicture(value: SpriteFrame | null) {
    this._pressedPicture = value;
    this._refresh();
  }

  get disabledPicture(): SpriteFrame | null {
    return this._disabledPicture;
  }
  set disabledPicture(value: SpriteFrame | null) {
    this._disabledPicture = value;
    this._refresh();
  }

  override prefabHandlers(): readonly PrefabHandler[] {
    return [this.click];
  }

  override onEnable(): void {
    const { node } = this;
    node.on('touch-start', this._onTouchStart, this);
    node.on('touch-move', this._onTouchMove, this);
    node.on('touch-end', this._onTouchEnd, this);
    node.on('touch-cancel', this._onTouchCancel, this);
    this._refresh();
  }

  override onDisable(): void {
    const { node } = this;
    node.off('touch-start', this._onTouchStart, this);
    node.off('touch-move', this._onTouchMove, this);
    node.off('touch-end', this._onTouchEnd, this);
    node.off('touch-cancel', this._onTouchCancel, this);
    this._letGo();
    this._shrink?.end();
  }

  override copyFrom(other: Button): void {
    this._pressedPicture = other._pressedPicture;
    this._disabledPicture = other._disabledPicture;
    this.interactable = other._interactable;
  }

  /** Runs the action of a tap. */
  protected _press(event: PointerInput): void {
    callPrefabHandler(this.node, this.click, event);
    this.node.emit('click', this);
  }

  private _onTouchStart(event: PointerInput): void {
    if (this._interactable) {
      event.stopPropagation();
      this._isHeld = true;
      this._setDown(true);
    }
  }

  private _onTouchMove(event: PointerInput): void {
    if (this._isHeld) {
      event.stopPropagation();
      this._setDown(isOver(this.node, event.touch));
    }
  }

  private _onTouchEnd(event: PointerInput): void {
    if (this._isHeld) {
      event.stopPropagation();
      this._letGo();
      this._press(event);
    }
  }

  private _onTouchCancel(event: PointerInput): void {
    if (this._isHeld) {
      event.stopPropagation();
      this._letGo();
    }
  }

  private _letGo(): void {
    this._isHeld = false;
    this._setDown(false);
  }

  private _setDown(value: boolean): void {
    if (value === this._isDown) {
      return;
    }
    this._isDown = value;
    this._refresh();
    const { width, height } = this.node;
    const smallest = Math.max(this.pressScale, 1 - MAX_SHRINK / Math.max(width, height, 1));
    this._shrink ??= new PressShrink(this);
    this._shrink.to(value ? smallest : 1);
  }

  /** Shows the picture and the colours of the present state. */
  private _refresh(): void {
    if (!this._interactable) {
      this._coverWith(this._disabledPicture);
    } else {
      this._coverWith(this._isDown ? this._pressedPicture : null);
    }
    const isGrey = !this._interactable && !this._disabledPicture;
    if (isGrey !== this._isGrey) {
      this._isGrey = isGrey;
      setGrey(this.node, isGrey);
    }
  }

  private _coverWith(cover: SpriteFrame | null): void {
    const sprite = cover === this._cover ? null : this.getComponent(Sprite);
    if (!sprite) {
      return;
    }
    if (!this._cover || sprite.spriteFrame !== this._cover) {
      // The sprite shows its normal picture, or one that has arrived meanwhile.
      this._covered = sprite.spriteFrame;
    }
    this._cover = cover;
    sprite.spriteFrame = cover ?? this._covered;
  }
}
