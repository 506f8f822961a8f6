/*
 * Reads asset files from the local disk through Node; the folder is listed once, on construction,
 * so a file written later is not in the list.
 */
import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { AssetFolder } from './AssetFolder';
import { listAssetFiles } from './vitePlugin';

/** An assets folder on the disk: for tests and tools. */
export class DiskFolder extends AssetFolder {
  constructor(folder = 'assets') {
    super(`${folder}/`, listAssetFiles(folder));
  }

  override async read(address: string): Promise<Response> {
    return new Response(await readFile(address));
  }

  override readJson(file: string): unknown {
    // Reads synchronously, so JSON can be had within the call.
    return JSON.parse(readFileSync(this.get(file, ''), 'utf8'));
  }
}
