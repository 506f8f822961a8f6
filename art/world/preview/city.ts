// Puts the main city together as the game does, from its tables, to see whether it is beautiful:
// npx tsx art/world/preview/city.ts FILE.png [season]
import { readFileSync, writeFileSync } from 'node:fs';
import type { Drawing } from '../../Drawing';
import { sheet } from '../../onNode';
import { findWorldPicture } from '..';
import { MAP } from '../city/plan';
import type { TablePlace } from '../city/tables';

const [file = '/tmp/city.png', season = 'spring'] = process.argv.slice(2);
const { pen, png } = sheet(MAP.width, MAP.height);

/** Shows a picture round its middle, with y running up from the middle of the map. */
function show(path: string, x: number, y: number): void {
  const picture: Drawing = findWorldPicture(`images/modules/main_city/${path}`)!;
  pen.save();
  pen.translate(MAP.width / 2 + x - picture.width / 2, MAP.height / 2 - y - picture.height / 2);
  pen.beginPath();
  pen.rect(0, 0, picture.width, picture.height);
  pen.clip();
  picture.paint(pen);
  pen.restore();
}

const table = (name: string) =>
  JSON.parse(readFileSync(`assets/static_data/cn/${name}.json`, 'utf8'));
const places: Record<number, TablePlace> = table('H5Cfg').Map[0].Object;
const rows: { ident: number; icon: string }[] = Object.values(table('CastleMap').Object);
const buildings = rows
  .filter(({ ident }) => ident < 40)
  .map(({ ident, icon }) => ({ name: /(\w+)\.png$/.exec(icon)![1], ...places[ident]! }))
  .sort((one, other) => one.zIndex - other.zIndex);

for (let tile = 0; tile < 6; tile++) {
  const y = (tile < 3 ? 0.5 : -0.5) * MAP.tileHeight;
  show(`${season}/nc_2_${tile + 1}`, ((tile % 3) - 1) * MAP.tileWidth, y);
}
for (const building of buildings) {
  show(`shadow/${building.name}_3`, building.shadow_x, building.shadow_y);
}
for (const building of buildings) {
  show(`${season}/${building.name}_1`, building.x, building.y);
}
writeFileSync(file, png());
