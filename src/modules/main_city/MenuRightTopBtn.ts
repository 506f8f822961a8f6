/*
 * Three pictures load independently, and one method puts a loaded frame on the button or on its
 * caption. Touch events swap the two frames on the button's own sprite, while the caption is a
 * separate child that keeps its picture.
 */
import { VexaPath } from '@/config/VexaPath';
import { loadFor } from '@/core/manager/loadFor';
import { Component, type Node, Sprite, SpriteFrame } from '@/engine';

/** A button made of pictures that are loaded by their names: at rest, touched, and its caption. */
export class MenuRightTopBtn extends Component {
  private _normal: SpriteFrame | null = null;
  private _pressed: SpriteFrame | null = null;

  get isActive(): boolean {
    return this.node.active;
  }
  set isActive(value: boolean) {
    this.node.active = value;
  }

  override onLoad(): void {
    this.node.on('touch-start', () => this._show(this._pressed));
    this.node.on('touch-end', () => this._show(this._normal));
    this.node.on('touch-cancel', () => this._show(this._normal));
  }

  setSpriteFramePath(normal: string, pressed: string, caption: string): void {
    this._load(normal, (frame) => {
      this._normal = frame;
      this._show(frame);
    });
    this._load(pressed, (frame) => {
      this._pressed = frame;
    });
    this._load(caption, (frame) => this._show(frame, this.node.find('txt')));
  }

  private _load(name: string, onLoaded: (frame: SpriteFrame) => void): void {
    loadFor(this, `${VexaPath.IMAGES_UI}MenuIcon/${name}`, SpriteFrame, onLoaded);
  }

  /**
   * A frame that is still null leaves the present picture in place, so a touch before the pressed
   * picture has arrived changes nothing.
   */
  private _show(frame: SpriteFrame | null, node: Node | null = this.node): void {
    const sprite = node?.getComponent(Sprite);
    if (sprite && frame) {
      sprite.spriteFrame = frame;
    }
  }
}
