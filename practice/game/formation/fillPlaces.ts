/*
 * Puts idle generals, in the order of the player's list, into the open places without moving
 * anyone already placed.
 */
import type { Player } from '../Player';
import { placesOf } from '../places';

/** Fills free places in the player's formation with unplaced generals. */
export function fillPlaces({ formations, defaultFormation, generals }: Player): void {
  const formation = formations.get(defaultFormation);
  if (!formation) return;
  const { level, generals: members } = formation;
  // The filter makes a new array, so taking from it leaves the player's list intact.
  const idle = generals.filter(({ id }) => ![...members.values()].includes(id));
  for (const place of placesOf(defaultFormation, level)) {
    if (members.has(place)) continue;
    const next = idle.shift();
    if (next) members.set(place, next.id);
  }
}
