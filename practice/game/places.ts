import { FormationJson } from '@/static_data/FormationJson';
import { table } from './table';

const formations = table(FormationJson);

export const formationIds = Object.values(formations.json).map(({ ident }) => ident);

/** Places of a formation that are open at a level. */
export function placesOf(formationId: number, level = Number.MAX_VALUE): number[] {
  const places = formations.getItemById(formationId)?.Location ?? [];
  return places.filter((place) => place.level <= level).map(({ index }) => index);
}
