import { Component, Sprite, type SpriteFrame, setGrey } from '@/engine';

/** A picture on a map that can be pressed, and from which the map can still be dragged. */
export class MapButton extends Component {
  private _normal: SpriteFrame | null = null;
  private _pressed: SpriteFrame | null = null;
  private _isDown = false;

  set normalPicture(value: SpriteFrame | null) {
    this._normal = value;
    this._refresh();
  }

  set pressedPicture(value: SpriteFrame | null) {
    this._pressed = value;
    this._refresh();
  }

  /** Off: it is drawn grey, and leads nowhere yet. */
  set interactable(value: boolean) {
    setGrey(this.node, !value);
  }

  override onEnable(): void {
    const { node } = this;
    node.on('touch-start', this._press, this);
    node.on('touch-end', this._release, this);
    node.on('touch-cancel', this._release, this);
  }

  override onDisable(): void {
    const { node } = this;
    node.off('touch-start', this._press, this);
    node.off('touch-end', this._release, this);
    node.off('touch-cancel', this._release, this);
  }

  private _press(): void {
    this._isDown = true;
    this._refresh();
  }

  private _release(): void {
    this._isDown = false;
    this._refresh();
  }

  private _refresh(): void {
    const sprite = this.getComponent(Sprite);
    if (sprite) {
      sprite.spriteFrame = (this._isDown && this._pressed) || this._normal;
    }
  }
}
