import { readdirSync, readFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import type { Plugin } from 'vite';
import { packNames, packOf, writePack } from './packs.ts';

/**
 * Lays the files of the assets folder beside the program, as they are and under their own names, so that whoever
 * runs the game can replace them. Their list, "files.json", tells the client what there is. Small JSON files are
 * read from packs; whoever edits one of them beside a built program deletes its pack from the list.
 */
export function assetFiles(folder = 'assets'): Plugin {
  return {
    name: 'asset-files',
    configureServer(server) {
      server.middlewares.use(`/${folder}`, (request, response, next) => {
        const content = madeFiles(folder).get(request.url?.split('?')[0]?.slice(1) ?? '');
        if (content) {
          response.setHeader('Content-Type', 'text/plain; charset=utf-8');
          response.end(content());
        } else {
          next();
        }
      });
    },
    generateBundle() {
      for (const file of listAssetFiles(folder)) {
        const fileName = `${folder}/${file}`;
        this.emitFile({ type: 'asset', fileName, source: readFileSync(fileName) });
      }
      for (const [file, content] of madeFiles(folder)) {
        this.emitFile({ type: 'asset', fileName: `${folder}/${file}`, source: content() });
      }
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

/** What is made from the files: their list, and the packs. */
function madeFiles(folder: string): Map<string, () => string> {
  const list = () => JSON.stringify([...listAssetFiles(folder), ...packNames], null, 1);
  const pack = (name: string) => () =>
    writePack(
      listAssetFiles(folder)
        .filter((file) => packOf(file) === name)
        .map((file) => [file, JSON.parse(readFileSync(join(folder, file), 'utf8'))]),
    );
  return new Map([['files.json', list], ...packNames.map((name) => [name, pack(name)] as const)]);
}
