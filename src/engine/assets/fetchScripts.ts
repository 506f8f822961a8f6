import { fetchFile } from './fetchFile';
import { SCRIPT_LIST, type ScriptList } from './scriptList';

const fetched = new Map<string, Promise<unknown>>();

/**
 * Brings the scripts of a prefab into the browser's cache, or fails. An import whose request gets lost fails or waits for
 * ever, and so does every later one; a file can be asked for again.
 */
export async function fetchScripts(path: string): Promise<void> {
  if (!import.meta.env.PROD) {
    return;
  }
  const { scripts, prefabs } = await fetchOnce(SCRIPT_LIST, readList);
  await Promise.all((prefabs[path] ?? []).map((place) => fetchOnce(scripts[place], fetchToEnd)));
}

/** What does not come is asked for anew the next time. */
function fetchOnce<Content>(
  address: string,
  read: (address: string) => Promise<Content>,
): Promise<Content> {
  const known = (fetched.get(address) as Promise<Content> | undefined) ?? read(address);
  fetched.set(address, known);
  known.catch(() => fetched.delete(address));
  return known;
}

async function readList(address: string): Promise<ScriptList> {
  const response = await fetchFile(address);
  return response.json();
}

async function fetchToEnd(script: string): Promise<void> {
  // The name changes with the content, so the cache is always right.
  const response = await fetchFile(script, 'default');
  await response.blob();
}
