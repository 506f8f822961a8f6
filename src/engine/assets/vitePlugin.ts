import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { LIST } from './AssetFolder';
import { listAssetFiles } from './diskFolder';

/**
 * Lays the files of the assets folder beside the program, as they are and under their own names, so that whoever
 * runs the game can edit or replace them. Their list tells the client what there is.
 */
export function assetFiles(folder = 'assets'): Plugin {
  return {
    name: 'asset-files',
    configureServer(server) {
      server.middlewares.use(`/${folder}/${LIST}`, (_request, response) => {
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
      this.emitFile({ type: 'asset', fileName: `${folder}/${LIST}`, source });
    },
  };
}
