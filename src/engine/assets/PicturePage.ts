import { DOMAdapter, Rectangle, Texture, TextureSource } from 'pixi.js';
import type { Drawing } from '../Drawing';

/** Pictures that share a page lie so far apart that none shines into its neighbour. */
const GAP = 2;

interface Painting {
  name: string;
  drawing: Drawing;
  x: number;
  y: number;
}

/**
 * One texture for one or many painted pictures. They are laid out in rows and never moved; the page goes
 * when the last of them is given back, so a picture that is still seen somewhere never changes.
 */
export class PicturePage {
  readonly source: TextureSource<HTMLCanvasElement>;
  private readonly _paintings: Painting[] = [];
  private _canvas: HTMLCanvasElement | null = null;
  private _painted = 0;
  private _used = 0;
  private _x = 0;
  private _y = 0;
  private _rowHeight = 0;

  /** @param _density pixels of the screen for each design pixel */
  constructor(
    private readonly _width: number,
    private readonly _height: number,
    private _density: number,
  ) {
    this.source = new TextureSource({
      width: _width,
      height: _height,
      resolution: _density,
      autoGarbageCollect: true,
    });
  }

  /** A page of its own for a large picture. */
  static for(drawing: Drawing, density: number): PicturePage {
    return new PicturePage(even(drawing.width), even(drawing.height), density);
  }

  /** Gives the picture its place; its pixels come with the next `paint`. Null: the page is full. */
  add(name: string, drawing: Drawing): Texture | null {
    const width = even(drawing.width);
    const height = even(drawing.height);
    if (this._x + width > this._width) {
      this._x = 0;
      this._y += this._rowHeight;
      this._rowHeight = 0;
    }
    if (this._y + height > this._height) {
      return null;
    }
    const { _x: x, _y: y } = this;
    this._x += width + GAP;
    this._rowHeight = Math.max(this._rowHeight, height + GAP);
    this._paintings.push({ name, drawing, x, y });
    this._used++;
    return new Texture({
      source: this.source,
      frame: new Rectangle(x, y, drawing.width, drawing.height),
    });
  }

  /** Gives one picture back; says whether it was the last. */
  remove(): boolean {
    return --this._used === 0;
  }

  /** Frees the memory of the graphics card. A sprite that still shows a part of the page gets it again. */
  unload(): void {
    this.source.unload();
  }

  /** Paints what has been added since the last time; says whether there was anything. */
  paint(): boolean {
    if (this._painted === this._paintings.length) {
      return false;
    }
    this._canvas ??= this._open();
    const pen = this._canvas.getContext('2d')!;
    for (const painting of this._paintings.slice(this._painted)) {
      paintOne(pen, painting, this._density);
    }
    this._painted = this._paintings.length;
    this.source.update();
    return true;
  }

  /** Has everything painted anew, for a screen with other pixels. */
  setDensity(density: number): void {
    this._density = density;
    this._canvas = null;
    this._painted = 0;
  }

  private _open(): HTMLCanvasElement {
    const canvas = DOMAdapter.get().createCanvas(
      this._width * this._density,
      this._height * this._density,
    ) as HTMLCanvasElement;
    this.source.resource = canvas;
    this.source.resolution = this._density;
    this.source.uploadMethodId = 'image';
    return canvas;
  }
}

function paintOne(pen: CanvasRenderingContext2D, painting: Painting, density: number): void {
  const { name, drawing, x, y } = painting;
  pen.save();
  pen.scale(density, density);
  pen.translate(x, y);
  pen.beginPath();
  pen.rect(0, 0, drawing.width, drawing.height);
  pen.clip();
  try {
    drawing.paint(pen);
  } catch (error) {
    console.error(`The picture "${name}" cannot be painted:`, error);
  }
  pen.restore();
}

/** Even lengths fall on whole pixels at every density in use. */
function even(length: number): number {
  return Math.ceil(length / 2) * 2;
}
