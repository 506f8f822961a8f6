import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

const FOLDER = fileURLToPath(new URL('../../../assets/static_data/cn/', import.meta.url));

/** A row of up to this many characters stands on one line, with all the rows that lie in it. */
const LINE = 1000;

/** Writes a table file with one row a line, to be edited and compared like any text. */
export function writeTable(name: string, table: object): void {
  const path = `${FOLDER}${name}.json`;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, `${format(table)}\n`);
}

/** Rows by their `ident`. */
export function byIdent<Row extends { ident: number }>(rows: Row[]): Record<string, Row> {
  return Object.fromEntries(rows.map((row) => [row.ident, row]));
}

function format(value: unknown): string {
  if (typeof value !== 'object' || value === null) return JSON.stringify(value);
  const line = join(value, toLine, ', ');
  const isColumn = (item: unknown) => typeof item !== 'object';
  const items = Object.values(value);
  if (items.every(isColumn) || (items.some(isColumn) && line.length <= LINE)) return line;
  return join(value, format, ',\n');
}

const toLine = (value: unknown): string =>
  typeof value === 'object' && value !== null ? join(value, toLine, ', ') : JSON.stringify(value);

function join(value: object, write: (item: unknown) => string, separator: string): string {
  const edge = separator.includes('\n') ? '\n' : '';
  const parts = Array.isArray(value)
    ? value.map(write)
    : Object.entries(value)
        .filter(([, item]) => item !== undefined)
        .map(([key, item]) => `${JSON.stringify(key)}: ${write(item)}`);
  const [open, close] = Array.isArray(value) ? '[]' : '{}';
  return parts.length ? open + edge + parts.join(separator) + edge + close : open + close;
}
