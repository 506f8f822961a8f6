/** Lists the files of a folder; lies in it. */
const LIST = 'files.json';

/** Files below one address. Their names are known beforehand, so that none is asked for in vain. */
export class AssetFolder {
  private readonly _addresses = new Map<string, string>();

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
}

async function request(address: string): Promise<Response> {
  const response = await fetch(address, { cache: 'no-cache' });
  if (!response.ok) {
    throw new Error(`${address}: ${response.status} ${response.statusText}`);
  }
  return response;
}
