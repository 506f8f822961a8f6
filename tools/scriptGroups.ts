import { fileURLToPath } from 'node:url';
import { normalizePath, type Rolldown } from 'vite';

type Group = Rolldown.CodeSplittingGroup;

const fileOf = (path: string) =>
  normalizePath(fileURLToPath(new URL(`../${path}`, import.meta.url)));
const prefab = (path: string) => fileOf(`assets/prefabs/${path}.tsx`);

/** What the page begins with, and what stands before the player when he has logged in. */
const PAGE = [fileOf('src/main.ts')];
const CITY = [
  prefab('scenes/Main'),
  prefab('modules/main_city/main_city_view'),
  prefab('modules/main_city/menu_view'),
  prefab('modules/main_city/right_top_bar_view'),
];
/** Code of so many prefabs comes with the first of them. */
const MANY = 4;

/**
 * Thousands of small modules are shared, each by other prefabs, and would come as a script of their own: a phone waits
 * longer for a hundred requests than for what they bring.
 */
export const scriptGroups: Group[] = [
  { name: neededBy(PAGE, 'page'), priority: 2 },
  { name: neededBy(CITY, 'city'), priority: 1 },
  { name: 'common', minShareCount: MANY },
];

/** Names the group for all that some files cannot run without, but for prefabs, which are loaded by their own path. */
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
