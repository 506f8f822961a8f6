import { fileURLToPath } from 'node:url';
import { normalizePath, type Rolldown } from 'vite';

type Group = Rolldown.CodeSplittingGroup;

const fileOf = (path: string) =>
  normalizePath(fileURLToPath(new URL(`../${path}`, import.meta.url)));
const prefab = (path: string) => fileOf(`assets/prefabs/${path}.tsx`);

/** Files that the page starts with, and those that are shown after the login. */
const PAGE = [fileOf('src/main.ts')];
const CITY = [
  prefab('scenes/Main'),
  prefab('modules/main_city/main_city_view'),
  prefab('modules/main_city/menu_view'),
  prefab('modules/main_city/right_top_bar_view'),
];
/** Number of prefabs from which on shared code is loaded with the first of them. */
const MANY = 4;

/**
 * Groups of scripts. Without them thousands of small modules, each shared by several prefabs, would
 * become scripts of their own, and a phone waits longer for a hundred requests than for their
 * contents.
 */
export const scriptGroups: Group[] = [
  { name: neededBy(PAGE, 'page'), priority: 2 },
  { name: neededBy(CITY, 'city'), priority: 1 },
  { name: 'common', minShareCount: MANY },
];

/**
 * Group name for everything that some files need, except for prefabs, which are loaded by their own
 * paths.
 */
function neededBy(files: readonly string[], name: string): Group['name'] {
  let needed: Set<string> | undefined;
  return (id, graph) => {
    needed ??= collect(files, graph);
    return needed.has(id) && !files.includes(id) && !id.includes('/prefabs/') ? name : null;
  };
}

function collect(files: readonly string[], graph: Rolldown.ChunkingContext): Set<string> {
  const found = new Set(files);
  for (const id of found) {
    for (const imported of graph.getModuleInfo(id)?.importedIds ?? []) found.add(imported);
  }
  return found;
}
