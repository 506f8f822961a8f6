import type { Drawing } from '../Drawing';
import { formationBoard } from '../formation';
import { battleground } from '../land/battlegrounds';
import { towerSky } from '../land/towerSky';
import { findScene } from '../scenes';
import { findCityPicture } from './cityPictures';
import { MARKS } from './marks';
import { pictureOf, pressed } from './pictureOf';
import { battlefield } from './scenes/Landscape';
import { areaMap } from './scenes/maps';
import { MOVERS, MOVING } from './scenes/movers';
import { garden } from './scenes/places';
import { titleLand, titleLogo, titleScene } from './scenes/title';
import { smallWorldMap, worldMap, worldTile } from './scenes/WorldMap';

/** Gets what the pattern's group matched: the name of the picture. */
type Painter = (name: string) => Drawing | undefined;

/** Places by the path of their picture; the first pattern that matches paints it. */
const PLACES: readonly (readonly [RegExp, Painter])[] = [
  [/^ui\/login\/title_bg$/, () => titleScene],
  [/^ui\/login\/title_land$/, () => titleLand],
  [/^ui\/login\/signin_logo$/, () => titleLogo],
  [/^ui\/world\/(\w+)$/, (name) => MOVERS[name]],
  [/^images\/modules\/main_city\/(.+)$/, findCityPicture],
  [/^images\/battle_bg\/demon$/, () => findScene('ui/scenes/boss/field')],
  [/^images\/battle_bg\/village$/, () => findScene('ui/scenes/first_minutes/village')],
  [/^images\/battle_bg\/(.+)$/, (name) => battleground(name) ?? battlefield(name)],
  [/^images\/MapBg\/world$/, () => worldMap],
  [/^images\/(?:MapBg|NewWorld)\/(area_\w+)$/, areaMap],
  [/^images\/NewWorld\/map_([1-6])$/, (number) => worldTile(Number(number))],
  [/^images\/NewWorld\/small_map$/, () => smallWorldMap],
  [/^images\/tower\/((?:ta|st)\d+)$/, towerSky],
  [/^images\/(?:tower|Formation)\/ui_a_140_(\d)$/, (id) => formationBoard(Number(id))],
  [/^images\/ConfidantScene\/(scene_\d+)$/, garden],
  [/^images\/common\/country\/(country_\d_[12])$/, mark],
  [/^images\/MapIcon\/((?:farm|silver)_.+)$/, resourcePoint],
  [/^images\/MapIcon\/WorldIcon\/(\w+)_1$/, mark],
  [/^images\/MapIcon\/WorldIcon\/(\w+)_2$/, (name) => mark(`${name}_pressed`)],
  [/^images\/(?:MapIcon|NewWorld|MapBg\/AreaIcon)\/(?:\w+\/)?(\w+)$/, mark],
];

/** "farm_3" and "farm_3_1" are a rich field at rest, "farm_3_2" shows it under a finger. */
function resourcePoint(name: string): Drawing | undefined {
  return findScene(`ui/scenes/area_resource/${name.replaceAll('_', '/')}`);
}

/** A mark at rest; "_1" behind its name says the same, "_2" or "_pressed" mean pressed. */
function mark(name: string): Drawing | undefined {
  const known = MARKS[name];
  if (known) return pictureOf(known);
  const bare = MARKS[name.replace(/_([12]|pressed)$/, '')];
  if (!bare) return undefined;
  const picture = pictureOf(bare);
  return /_(2|pressed)$/.test(name) ? pressed(picture) : picture;
}

/** Painted places, buildings and what moves before them; other pictures are left to other painters. */
export function findWorldPicture(path: string): Drawing | undefined {
  for (const [pattern, painter] of PLACES) {
    const match = pattern.exec(path);
    if (match) return painter(match[1] ?? path);
  }
  return undefined;
}

/** The frames of cranes and flags, below "ui/world/". */
export function findWorldFrames(path: string): Record<string, Drawing> | undefined {
  return MOVING[path.replace(/^ui\/world\//, '')];
}
