import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { KeyedRows } from '@/static_data/BaseStaticDataJson';
import type { JsonFile } from '@/static_data/StaticDataInfo';

const FOLDER = fileURLToPath(new URL('../assets/static_data/cn/', import.meta.url));

const files = new Map<string, JsonFile>();

/** A file of the client's static data, such as "General" or "instance/chapter_1". */
export function readTable(name: string): JsonFile {
  const file = files.get(name) ?? {
    name,
    json: JSON.parse(readFileSync(`${FOLDER}${name}.json`, 'utf8')),
  };
  files.set(name, file);
  return file;
}

/** Every file that the client loads while a server is entered, and the boot table. */
export function readAllTables(): JsonFile[] {
  return readdirSync(FOLDER)
    .filter((file) => file.endsWith('.json'))
    .map((file) => readTable(file.replace('.json', '')));
}

/** The rows of a table by id; the way to them is that of the table's class: `topKey`. */
export function rowsOf<Row>(name: string, topKey: string): KeyedRows<Row> {
  const rows = topKey
    .split('.')
    .reduce<unknown>((found, step) => Object(found)[step], readTable(name).json);
  return rows as KeyedRows<Row>;
}
