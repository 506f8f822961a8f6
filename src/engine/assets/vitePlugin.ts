import { readdirSync, readFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import type { Plugin } from 'vite';

/**
 * Lays the files of the assets folder beside the program, as they are and under their own names, so that whoever
 * runs the game can edit or replace them. Their list, "files.json", tells the client what there is.
 */
export function assetFiles(folder = 'assets'): Plugin {
  return {
    name: 'asset-files',
    configureServer(server) {
      server.middlewares.use(`/${folder}/files.json`, (_request, response) => {
        response.setHeader('Content-Type', 'application/json');
        response.end(JSON.stringify(listAssetFiles(folder)));
      });
    },
    generateBundle() {
      const files = listAssetFiles(folder);
      for (const file of files) {
        const fileName = `${folder}/${file}`;
        this.emitFile({ type: 'asset', fileName, source: readFileSync(fileName) });
      }
      const source = JSON.stringify(files, null, 1);
      this.emitFile({ type: 'asset', fileName: `${folder}/files.json`, source });
    },
  };
}

/** The files that the client loads by their path; code in the assets folder is part of the program. */
export function listAssetFiles(folder: string): string[] {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/^\.|\.tsx?$/.test(entry.name))
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll(sep, '/'))
    .sort();
}
