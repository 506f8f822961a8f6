import { fetchFile } from './fetchFile';
import { SCRIPT_LIST, type ScriptList } from './scriptList';

let list: Promise<ScriptList> | undefined;
const fetched = new Map<string, Promise<void>>();

/**
 * Brings the scripts of a prefab into the browser's cache. An import whose request gets lost waits for ever, and so does
 * every later one; a file can be asked for again.
 */
export async function fetchScripts(path: string): Promise<void> {
  if (!import.meta.env.PROD) return;
  list ??= fetchFile(SCRIPT_LIST).then((response) => response.json());
  try {
    const { scripts, prefabs } = await list;
    await Promise.all((prefabs[path] ?? []).map((place) => fetchOnce(scripts[place])));
  } catch (error) {
    console.warn(`The scripts of "${path}" do not come:`, (error as Error).message);
  }
}

function fetchOnce(script: string): Promise<void> {
  const known = fetched.get(script) ?? fetchToEnd(script);
  fetched.set(script, known);
  return known;
}

async function fetchToEnd(script: string): Promise<void> {
  // The name changes with the content, so the cache is always right.
  const response = await fetchFile(script, 'default');
  await response.blob();
}
