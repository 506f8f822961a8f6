import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { AssetFolder } from './AssetFolder';

/** The assets folder of this repository, read from the disk: for tests and tools. */
export class DiskFolder extends AssetFolder {
  constructor(base = `${process.cwd()}/assets/`) {
    const entries = readdirSync(base, { recursive: true, withFileTypes: true });
    const files = entries.filter((entry) => entry.isFile());
    super(
      base,
      files.map((file) => `${file.parentPath}/${file.name}`.slice(base.length)),
    );
  }

  override async read(address: string): Promise<Response> {
    return new Response(await readFile(address));
  }
}
