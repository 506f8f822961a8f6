import { type AtlasFile, AtlasLayout } from './AtlasLayout';
import { fetchFile } from './fetchFile';
import { goOn } from './goOn';
import { packOf, readPack } from './packs';
import { yieldToPage } from './yieldToPage';

/** Lists the files of a folder; lies in it. */
const LIST = 'files.json';
const LAYOUT = '.atlas.json';

/** Files below one address. Their names are known beforehand, so that none is asked for in vain. */
export class AssetFolder {
  private readonly _addresses = new Map<string, string>();
  private readonly _packs = new Map<string, Promise<Map<string, Uint8Array>>>();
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

  /** The address of a file that must exist. */
  get(path: string, ...endings: readonly string[]): string {
    const address = this.find(path, ...endings);
    if (!address) {
      throw new Error(`There is no file "${path}${endings[0]}"`);
    }
    return address;
  }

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

  /** Layout of an atlas, returned at once if it has been read. */
  layoutOf(atlas: string): AtlasLayout | Promise<AtlasLayout> {
    const known = this._layouts.get(atlas);
    if (known) {
      return known;
    }
    const layout = goOn(this.readJson(atlas + LAYOUT), (file) => {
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
  readJson(file: string): unknown {
    const pack = packOf(file);
    return pack && this._addresses.has(pack) ? this._readPacked(file, pack) : this._readAlone(file);
  }

  private async _readAlone(file: string): Promise<unknown> {
    const response = await this.read(this.get(file, ''));
    return response.json();
  }

  private async _readPacked(file: string, name: string): Promise<unknown> {
    const pack = this._packs.get(name) ?? this._openPack(name);
    this._packs.set(name, pack);
    const bytes = (await pack).get(file);
    if (!bytes) {
      return this._readAlone(file);
    }
    await yieldToPage();
    return JSON.parse(new TextDecoder().decode(bytes));
  }

  /** A pack that does not arrive is empty: its files can be had one by one. */
  private async _openPack(name: string): Promise<Map<string, Uint8Array>> {
    try {
      const response = await this.read(this.get(name, ''));
      return readPack(new Uint8Array(await response.arrayBuffer()));
    } catch (error) {
      console.warn(`The pack "${name}" cannot be read:`, (error as Error).message);
      return new Map();
    }
  }
}

async function request(address: string): Promise<Response> {
  await yieldToPage();
  const response = await fetchFile(address);
  if (!response.ok) {
    throw new Error(`${address}: ${response.status} ${response.statusText}`);
  }
  return response;
}
