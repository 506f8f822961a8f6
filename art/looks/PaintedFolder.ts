/*
 * Answers asset requests with drawings painted on the spot, without any stored files. A single
 * lookup function decides in folder and layout alike whether a picture exists, how large it is and
 * how it is sliced. Call find before read, because read takes for granted that the path has a
 * drawing.
 */
import { AssetFolder } from '@/engine/assets/AssetFolder';
import { AtlasLayout } from '@/engine/assets/AtlasLayout';
import type { Drawing } from '../Drawing';
import { paintSheet } from '../paint/paintSheet';

type FindDrawing = (path: string) => Drawing | undefined;

/** A folder whose pictures are painted when they are asked for, so that a page shows every change at once. */
export class PaintedFolder extends AssetFolder {
  constructor(private readonly _findDrawing: FindDrawing) {
    super('');
  }

  override find(path: string, ...endings: readonly string[]): string | null {
    return endings.includes('.webp') && this._findDrawing(path) ? path : null;
  }

  override async read(path: string): Promise<Response> {
    const { canvas } = paintSheet(this._findDrawing(path)!, devicePixelRatio);
    return new Response(await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve)));
  }

  override findAtlas(path: string): string {
    // The folder stands in for the atlas: "ui/kit/star" gives "ui/kit", to which sizeOf and
    // sliceOf later add the name again.
    return path.slice(0, path.lastIndexOf('/'));
  }

  override layoutOf(folder: string): AtlasLayout {
    return new PaintedLayout(folder, this._findDrawing);
  }
}

class PaintedLayout extends AtlasLayout {
  constructor(
    private readonly _folder: string,
    private readonly _findDrawing: FindDrawing,
  ) {
    // The frames stay empty because both overrides below ask the drawings instead.
    super({ frames: {} });
  }

  override sizeOf(name: string) {
    return this._findDrawing(`${this._folder}/${name}`) ?? null;
  }

  override sliceOf(name: string) {
    return this._findDrawing(`${this._folder}/${name}`)?.slice ?? null;
  }
}
