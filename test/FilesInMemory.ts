import { AssetFolder } from '@/engine/assets/AssetFolder';

/** A folder for tests whose JSON files are given; all others are empty. */
export class FilesInMemory extends AssetFolder {
  constructor(private readonly _files: Readonly<Record<string, unknown>>) {
    super('', Object.keys(_files));
  }

  override readJson(file: string): unknown {
    return this._files[this.get(file, '')];
  }

  override async read(): Promise<Response> {
    return new Response('');
  }
}
