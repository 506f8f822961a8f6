// Writes the places of all buildings into the game's tables, after a change of the city's plan or of
// a building's shape: npx tsx art/world/city/placeBuildings.ts
import { readFileSync, writeFileSync } from 'node:fs';
import { tablePlace } from './tables';

const TABLES = 'assets/static_data/cn/';

/** Changes numbers in the rows of a table, whose lines hold one row each, and nothing else. */
function rewrite(file: string, placeOf: (row: { ident: number }) => object | undefined): void {
  const path = `${TABLES}${file}.json`;
  const lines = readFileSync(path, 'utf8').split('\n');
  const changed = lines.map((line) => {
    const match = /^"\d+": (\{.*\})(,?)$/.exec(line);
    const place = match && placeOf(JSON.parse(match[1]!));
    return Object.entries(place ?? {}).reduce(
      (text, [key, value]) => text.replace(new RegExp(`("${key}": )-?\\d+`), `$1${value}`),
      line,
    );
  });
  writeFileSync(path, changed.join('\n'));
}

const { Object: rows } = JSON.parse(readFileSync(`${TABLES}CastleMap.json`, 'utf8'));
const nameOf = (ident: number) => /(\w+)\.png$/.exec(rows[ident].icon)![1]!;

rewrite('CastleMap', ({ ident }) => {
  const { x, y } = tablePlace(nameOf(ident));
  return { x, y };
});
rewrite('H5Cfg', ({ ident }) => tablePlace(nameOf(ident)));
