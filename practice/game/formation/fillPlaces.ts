import type { Player } from '../Player';
import { placesOf } from '../places';

/** Nobody marches out with a free place: generals who stand nowhere take those of the player's formation. */
export function fillPlaces({ formations, defaultFormation, generals }: Player): void {
  const formation = formations.get(defaultFormation);
  if (!formation) return;
  const { level, generals: members } = formation;
  const idle = generals.filter(({ id }) => ![...members.values()].includes(id));
  for (const place of placesOf(defaultFormation, level)) {
    if (members.has(place)) continue;
    const next = idle.shift();
    if (next) members.set(place, next.id);
  }
}
