/**
 * Loads the JSON tables under this folder in parallel as the module is imported; the top-level
 * await makes importers wait, so textsOf can search them synchronously. A rejected fetch or
 * unreadable JSON rejects the import.
 */
const FOLDER = 'static_data/cn/';

/** The game's tables by their names. */
export const tables: ReadonlyMap<string, unknown> = await readTables();

async function readTables(): Promise<Map<string, unknown>> {
  const files = (await read('files.json')) as string[];
  const names = files.filter((file) => file.startsWith(FOLDER) && file.endsWith('.json'));
  // Cuts the folder and the five characters of ".json", so "static_data/cn/hero.json" gets the key
  // "hero".
  return new Map(
    await Promise.all(
      names.map(async (file) => [file.slice(FOLDER.length, -5), await read(file)] as const),
    ),
  );
}

async function read(file: string): Promise<unknown> {
  return (await fetch(`/assets/${file}`)).json();
}

/** Different texts in a table under the given keys, without file extensions. */
export function textsOf(table: string, ...keys: readonly string[]): string[] {
  const texts = new Set<string>();
  const collect = (value: unknown, key: string): void => {
    if (typeof value === 'string' && keys.includes(key)) {
      texts.add(value.replace(/\.\w+$/, ''));
    } else if (typeof value === 'object' && value !== null) {
      for (const [name, entry] of Object.entries(value)) {
        // List entries inherit the list's key, so nested lists still match.
        collect(entry, Array.isArray(value) ? key : name);
      }
    }
  };
  collect(tables.get(table), '');
  return [...texts].filter(Boolean);
}
