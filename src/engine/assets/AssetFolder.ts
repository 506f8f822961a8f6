import { type AtlasFile, AtlasLayout } from './AtlasLayout';
import { goOn } from './goOn';

/** Lists the files of a folder; lies in it. */
const LIST = 'files.json';
const LAYOUT = '.atlas.json';

/** Files below one address. Their names are known beforehand, so that none is asked for in vain. */
export class AssetFolder {
  private readonly _addresses = new Map<string, string>();
  private readonly _layouts = new Map<string, AtlasLayout | Promise<AtlasLayout>>();

  constructor(
    readonly base: string,
    files: readonly string[] = [],
  ) {
    for (const file of files) {
      this._addresses.set(file, base + file);
    }
  }

  static async open(base: string): Promise<AssetFolder> {
    const response = await request(base + LIST);
    return new AssetFolder(base, (await response.json()) as string[]);
  }

  /** Adds a file that lies elsewhere. */
  add(file: string, address: string): void {
    this._addresses.set(file, address);
  }

  /** The address of the file for a path without extension: the first of the endings that exists. */
  find(path: string, ...endings: readonly string[]): string | null {
    for (const ending of endings) {
      const address = this._addresses.get(path + ending);
      if (address) {
        return address;
      }
    }
    return null;
  }

  /** The same for a file that must exist. */
  get(path: string, ...endings: readonly string[]): string {
    const address = this.find(path, ...endings);
    if (!address) {
      throw new Error(`There is no file "${path}${endings[0]}"`);
    }
    return address;
  }

  /** Reads a file; its newest state, since whoever runs the game may edit it. */
  async read(address: string): Promise<Response> {
    return request(address);
  }

  hasAtlas(path: string): boolean {
    return this.find(path, LAYOUT) !== null;
  }

  /** The path of the atlas that a picture belongs to: that of the nearest folder around it. */
  findAtlas(path: string): string | null {
    for (let end = path.lastIndexOf('/'); end > 0; end = path.lastIndexOf('/', end - 1)) {
      const atlas = path.slice(0, end);
      if (this.hasAtlas(atlas)) {
        return atlas;
      }
    }
    return null;
  }

  /** How an atlas is laid out: inside the call once it has been read. */
  layoutOf(atlas: string): AtlasLayout | Promise<AtlasLayout> {
    const known = this._layouts.get(atlas);
    if (known) {
      return known;
    }
    const layout = goOn(this.readJson(this.get(atlas, LAYOUT)), (file) => {
      const read = new AtlasLayout(file as AtlasFile);
      this._layouts.set(atlas, read);
      return read;
    });
    this._layouts.set(atlas, layout);
    if (layout instanceof Promise) {
      layout.catch(() => this._layouts.delete(atlas));
    }
    return layout;
  }

  /** The content of a JSON file. On a disk it is there inside the call. */
  readJson(address: string): unknown {
    return this.read(address).then((response) => response.json());
  }
}

async function request(address: string): Promise<Response> {
  const response = await fetch(address, { cache: 'no-cache' });
  if (!response.ok) {
    throw new Error(`${address}: ${response.status} ${response.statusText}`);
  }
  return response;
}
