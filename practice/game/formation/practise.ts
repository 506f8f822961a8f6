import { BuildEnum } from '@/core/enum/BuildEnum';
import type { Player } from '../Player';
import { formationIds, placesOf } from '../places';

const TOP_LEVEL = 50;
/** Levels of the drill ground between two new formations. */
const LEVELS_APART = 4;

/** Sets all formations to the level of the drill ground, adds new ones, and returns the level. */
export function practise({ formations, generals, buildings }: Player): number {
  const level = Math.min(buildings.get(BuildEnum.GROUND) ?? 1, TOP_LEVEL);
  if (formations.get(formationIds[0])?.level !== level) {
    for (const id of formationIds.slice(0, 1 + Math.floor(level / LEVELS_APART))) {
      const places = placesOf(id, level).slice(0, generals.length);
      const members = new Map(places.map((place, i) => [place, generals[i].id]));
      formations.set(id, { level, generals: formations.get(id)?.generals ?? members });
    }
  }
  return level;
}
