import {
  ExtensionType,
  extensions,
  type Renderer,
  type Texture,
  type TextureSource,
} from 'pixi.js';
import type { Drawing } from '../Drawing';
import { screen } from '../Screen';
import { PicturePage } from './PicturePage';

const PAGE_SIZE = 1024;
/** Larger pictures get a page of their own. */
const LARGEST_SHARED = 300;
const DENSITIES = [1, 1.5, 2, 3];

/** Paints pictures into textures; small ones share one, so that the renderer draws many in one go. */
class PicturePages {
  private _pages: PicturePage[] = [];
  private _shared: PicturePage | null = null;
  private _density = 1;

  /** How many textures are held: for leak tests. */
  get count(): number {
    return this._pages.length;
  }

  /** Whether a picture of that size shares a page with others. */
  takes(width: number, height: number): boolean {
    return Math.max(width, height) <= LARGEST_SHARED;
  }

  /** Gives the picture's texture and the way to give it back. */
  add(name: string, drawing: Drawing): { texture: Texture; free: () => void } {
    const isSmall = this.takes(drawing.width, drawing.height);
    let page = isSmall ? this._shared : null;
    let texture = page?.add(name, drawing);
    if (!page || !texture) {
      page = this._open(
        isSmall
          ? new PicturePage(PAGE_SIZE, PAGE_SIZE, this._density)
          : PicturePage.for(drawing, this._density),
      );
      texture = page.add(name, drawing)!;
      this._shared = isSmall ? page : this._shared;
    }
    return { texture, free: () => this._free(page) };
  }

  /**
   * Paints what is new, as sharp as the screen shows it, and hands it to the graphics card at once: a screen
   * whose pictures have been loaded before opens the sooner. Runs before each frame is drawn.
   */
  paint(upload?: (source: TextureSource) => void): void {
    const density = DENSITIES.find((step) => step >= screen.density - 0.1) ?? DENSITIES.at(-1)!;
    for (const page of this._pages) {
      if (density !== this._density) {
        page.setDensity(density);
      }
      if (page.paint()) {
        upload?.(page.source);
      }
    }
    this._density = density;
  }

  /** Paints everything anew, for letters whose font has come late. */
  refresh(): void {
    for (const page of this._pages) {
      page.setDensity(this._density);
    }
  }

  private _open(page: PicturePage): PicturePage {
    this._pages.push(page);
    return page;
  }

  private _free(page: PicturePage): void {
    if (!page.remove()) {
      return;
    }
    page.unload();
    this._pages.splice(this._pages.indexOf(page), 1);
    if (this._shared === page) {
      this._shared = null;
    }
  }
}

export const picturePages = new PicturePages();

/** Joins every renderer, which calls it before it draws. */
class PicturePainter {
  static extension = {
    type: [ExtensionType.WebGLSystem, ExtensionType.WebGPUSystem],
    name: 'picturePainter',
  } as const;

  constructor(private readonly _renderer: Renderer) {}

  prerender(): void {
    picturePages.paint((source) => this._renderer.texture.initSource(source));
  }
}

extensions.add(PicturePainter);
