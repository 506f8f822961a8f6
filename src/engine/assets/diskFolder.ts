import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join, relative, sep } from 'node:path';
import { AssetFolder } from './AssetFolder';

/** The files that the client loads by their path; code in the assets folder is part of the program. */
export function listAssetFiles(folder: string): string[] {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/^\.|\.tsx?$/.test(entry.name))
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll(sep, '/'))
    .sort();
}

/** An assets folder on the disk: for tests and tools. */
export class DiskFolder extends AssetFolder {
  constructor(folder = 'assets') {
    super(`${folder}/`, listAssetFiles(folder));
  }

  override async read(address: string): Promise<Response> {
    return new Response(await readFile(address));
  }
}
