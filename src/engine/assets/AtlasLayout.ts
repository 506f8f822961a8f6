import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import type { Size } from '../Point';
import type { Slice } from './SpriteFrame';

/** Format of an atlas file, as packing tools write it, in pixels. */
export interface AtlasFile {
  frames: Record<string, PictureEntry>;
  meta?: { scale?: number | string };
}

interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

interface PictureEntry {
  /** The path of a picture that looks the same. */
  like?: string;
  /** Position on the page; undefined for a picture with a file of its own. */
  frame?: Box;
  /** The page, counted from 1. */
  page?: number;
  rotated?: boolean;
  spriteSourceSize?: Box;
  sourceSize?: { w: number; h: number };
  borders?: { left: number; top: number; right: number; bottom: number };
}

/** Description of a folder's pictures: sizes on the screen, borders, and shared pages. */
export class AtlasLayout {
  /** Pixels of a page for one of the design. */
  readonly scale: number;
  private readonly _entries: ReadonlyMap<string, PictureEntry>;

  constructor({ frames, meta }: AtlasFile) {
    this.scale = Number(meta?.scale ?? 1);
    this._entries = new Map(Object.entries(frames));
  }

  get names(): string[] {
    return [...this._entries.keys()];
  }

  /** The page that a picture lies on, counted from 1; 0 when it lies on none. */
  pageOf(name: string): number {
    const entry = this._entries.get(name);
    return entry?.frame ? (entry.page ?? 1) : 0;
  }

  /** The path of the picture that stands for one, where it has none of its own. */
  likeOf(name: string): string | null {
    return this._entries.get(name)?.like ?? null;
  }

  sizeOf(name: string): Size | null {
    const entry = this._entries.get(name);
    const size = entry?.sourceSize ?? entry?.frame;
    return size ? { width: size.w / this.scale, height: size.h / this.scale } : null;
  }

  sliceOf(name: string): Slice | null {
    const borders = this._entries.get(name)?.borders;
    if (!borders) {
      return null;
    }
    const { left, top, right, bottom } = borders;
    return [left / this.scale, top / this.scale, right / this.scale, bottom / this.scale];
  }

  /** Cuts a picture out of its page: its place there is in pixels, its size on the screen is not. */
  cut(name: string, page: TextureSource): Texture {
    const { frame, rotated, spriteSourceSize: trim } = this._entries.get(name)!;
    const { x, y, w, h } = frame!;
    const { width, height } = this.sizeOf(name)!;
    const { scale } = this;
    return new Texture({
      source: page,
      frame: rotated ? new Rectangle(x, y, h, w) : new Rectangle(x, y, w, h),
      orig: new Rectangle(0, 0, width, height),
      trim: trim && new Rectangle(trim.x / scale, trim.y / scale, trim.w / scale, trim.h / scale),
      rotate: rotated ? 2 : 0,
    });
  }
}
