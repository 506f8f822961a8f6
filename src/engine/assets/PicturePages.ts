import { ImageSource, TextureSource } from 'pixi.js';
import { screen } from '../Screen';
import type { AssetFolder } from './AssetFolder';
import { IN_STRIPS } from './uploadInStrips';
import { yieldToPage } from './yieldToPage';

/** Number of pixels kept on the graphics card after their pictures have been returned. */
const IDLE_PIXELS = 16_000_000;

/** An image file on the graphics card: one picture, or many that share it. */
export interface PicturePage {
  readonly address: string;
  readonly source: TextureSource;
  holders: number;
}

/**
 * The image files that are in use. Each is decoded beside the main thread and uploaded once. It stays for a while
 * when nobody shows it any more, since a closed window is often opened again.
 */
class PicturePages {
  private readonly _pages = new Map<string, PicturePage>();
  private readonly _opening = new Map<string, Promise<PicturePage>>();
  /** Pages without holders, the longest unused first. */
  private readonly _idle = new Set<PicturePage>();

  /** Number of held pages, for leak tests. */
  get count(): number {
    return this._pages.size - this._idle.size;
  }

  /** Gives the page at once when it is there, or without a browser, where pictures are blank. */
  open(address: string, folder: AssetFolder): PicturePage | Promise<PicturePage> {
    const page = this._pages.get(address);
    if (page) {
      return page;
    }
    if (typeof createImageBitmap === 'undefined') {
      return this._add(address, new TextureSource({ width: 1, height: 1 }));
    }
    let opening = this._opening.get(address);
    if (!opening) {
      opening = this._read(address, folder).finally(() => this._opening.delete(address));
      this._opening.set(address, opening);
    }
    return opening;
  }

  hold(page: PicturePage): void {
    page.holders++;
    this._idle.delete(page);
  }

  giveBack(page: PicturePage): void {
    if (--page.holders > 0) {
      return;
    }
    this._idle.add(page);
    let pixels = 0;
    for (const idle of [...this._idle].reverse()) {
      pixels += idle.source.pixelWidth * idle.source.pixelHeight;
      if (pixels > IDLE_PIXELS) {
        this._drop(idle);
      }
    }
  }

  private async _read(address: string, folder: AssetFolder): Promise<PicturePage> {
    const response = await folder.read(address);
    const resource = await createImageBitmap(await response.blob());
    await yieldToPage();
    const source = new ImageSource({ resource, autoGarbageCollect: true });
    source.uploadMethodId = IN_STRIPS;
    screen.renderer?.texture.initSource(source);
    return this._add(address, source);
  }

  private _add(address: string, source: TextureSource): PicturePage {
    const page = { address, source, holders: 0 };
    this._pages.set(address, page);
    this._idle.add(page);
    return page;
  }

  /** Frees the memory of the graphics card. A sprite that still shows a part of the page gets it again. */
  private _drop(page: PicturePage): void {
    this._idle.delete(page);
    this._pages.delete(page.address);
    page.source.unload();
  }
}

export const picturePages = new PicturePages();
