/*
 * Draws a kit picture so that its body covers the node and its margin sticks out around it.
 * Setting the part loads a frame, the frame may give an unsized node its size, and each new frame
 * or resize lays the view out again.
 */
import type { SpriteFrame } from '@/engine/assets/SpriteFrame';
import { Sprite } from '@/engine/Sprite';
import type { KitPath } from './kit';
import { loadKitFrame, marginAround } from './kitFrames';

/** Fills the node with a part of the kit, whose shadow falls beyond it. A node without a size takes the part's. */
export class KitSprite extends Sprite {
  private _part: KitPath | null = null;

  override onAttach(): void {
    this.sizing = 'custom';
  }

  get part(): KitPath | null {
    return this._part;
  }
  set part(path: KitPath | null) {
    this._part = path;
    if (!path) {
      this.spriteFrame = null;
      return;
    }
    loadKitFrame(path, (frame) => {
      // Loads may finish out of order; a frame whose part has been replaced meanwhile is dropped.
      if (this._part === path) {
        this.spriteFrame = frame;
      }
    });
  }

  override copyFrom(other: KitSprite): void {
    super.copyFrom(other);
    this._part = other._part;
  }

  override get spriteFrame(): SpriteFrame | null {
    return super.spriteFrame;
  }
  override set spriteFrame(frame: SpriteFrame | null) {
    super.spriteFrame = frame;
    const { node } = this;
    // A picture of 120 × 60 with margin 10 makes the node 100 × 40.
    if (frame && node.width === 0 && node.height === 0) {
      const margin = 2 * marginAround(frame);
      const { width, height } = frame.originalSize;
      node.setSize(width - margin, height - margin);
    }
    this._spread();
  }

  override onResize(): void {
    super.onResize();
    this._spread();
  }

  /** Lets the picture's margin lie outside the node. */
  private _spread(): void {
    const { node, view, spriteFrame: frame } = this;
    const margin = frame && marginAround(frame);
    if (!view || !margin) {
      return;
    }
    const { width, height } = frame.originalSize;
    // Sliced borders keep their thickness, but a plain picture stretches with its margin: that of
    // 120 × 60 on a node 200 wide has 10 × 200 / 100 = 20 outside on either side, sliced only 10.
    const across = frame.slice ? margin : (margin * node.width) / (width - 2 * margin);
    const down = frame.slice ? margin : (margin * node.height) / (height - 2 * margin);
    view.setSize(node.width + 2 * across, node.height + 2 * down);
    // The view's y runs downward, so its upper edge is reckoned from 1 - anchorY.
    view.position.set(
      -node.width * node.anchorX - across,
      -node.height * (1 - node.anchorY) - down,
    );
  }
}
