import type { Texture } from 'pixi.js';
import type { Size } from '../Point';
import { Asset } from './Asset';

/** Insets of a border that keeps its size when the picture is stretched: left, top, right, bottom. */
export type Slice = readonly [left: number, top: number, right: number, bottom: number];

/** A picture, or a part of a larger one. */
export class SpriteFrame extends Asset {
  static override readonly typeName = 'SpriteFrame';

  constructor(
    name: string,
    readonly texture: Texture,
    readonly slice: Slice | null = null,
  ) {
    super(name);
  }

  /** The size before transparent edges were cut off. */
  get originalSize(): Size {
    const { width, height } = this.texture.orig;
    return { width, height };
  }

  /** The size of what is left without the transparent edges. */
  get trimmedSize(): Size {
    const { width, height } = this.texture.trim ?? this.texture.orig;
    return { width, height };
  }
}
