import { readdirSync, readFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import type { Plugin, ResolveModulePreloadDependenciesFn, Rolldown } from 'vite';
import { packNames, packOf, writePack } from './packs.ts';
import { fetchScriptsFirst } from './pageStart.ts';
import { SCRIPT_LIST, type ScriptList } from './scriptList.ts';

/**
 * Copies the files of the assets folder beside the program under their own names, so that they can
 * be replaced later. Their list, "files.json", is for the client. Small JSON files are read from
 * packs; to edit one of them in a built client, delete its pack from the list.
 */
export function assetFiles(folder = 'assets'): Plugin {
  return {
    name: 'asset-files',
    config: () => ({ build: { modulePreload: { resolveDependencies: preloadForPage } } }),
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
    transformIndexHtml: {
      order: 'post',
      handler: (page, { bundle }) =>
        bundle ? fetchScriptsFirst(page, firstScripts(bundle)) : page,
    },
    generateBundle(_options, bundle) {
      const scripts = JSON.stringify(listScripts(bundle, folder));
      this.emitFile({ type: 'asset', fileName: SCRIPT_LIST, source: scripts });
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

/** Generated files: the list of all files, and the packs. */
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

/** The client fetches the scripts of prefabs by itself. */
const preloadForPage: ResolveModulePreloadDependenciesFn = (file, needed, { hostType }) =>
  hostType === 'html' || file.includes('Renderer') ? needed : [];

/** Adds a script and all that it cannot run without. */
function collect(file: string, bundle: Rolldown.OutputBundle, found: Set<string>): Set<string> {
  const chunk = bundle[file];
  if (chunk?.type === 'chunk' && !found.has(file)) {
    found.add(file);
    for (const needed of chunk.imports) {
      collect(needed, bundle, found);
    }
  }
  return found;
}

/** The program's own script first, then the others without which the page shows nothing. */
function firstScripts(bundle: Rolldown.OutputBundle): Set<string> {
  const found = new Set<string>();
  for (const file of Object.values(bundle)) {
    if (file.type === 'chunk' && file.isEntry) {
      collect(file.fileName, bundle, found);
    }
  }
  const isAtOnce = (file: string) => /\b(WebGLRenderer|game)-/.test(file);
  for (const file of Object.keys(bundle).filter(isAtOnce)) {
    collect(file, bundle, found);
  }
  return found;
}

/** Scripts of each prefab, without those that the page starts with. */
function listScripts(bundle: Rolldown.OutputBundle, folder: string): ScriptList {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
  const begun = firstScripts(bundle);
  const scripts = chunks.map(({ fileName }) => fileName).filter((file) => !begun.has(file));
  const places = new Map(scripts.map((file, place) => [file, place]));
  const prefabs: Record<string, number[]> = {};
  for (const { fileName, moduleIds } of chunks) {
    for (const id of moduleIds) {
      const [, path] = id.split(`/${folder}/`);
      if (path?.startsWith('prefabs/') && !begun.has(fileName)) {
        const needed = [...collect(fileName, bundle, new Set(begun))].slice(begun.size);
        prefabs[path.replace(/\.tsx$/, '')] = needed.map((file) => places.get(file)!);
      }
    }
  }
  return { scripts, prefabs };
}
