import type { MapObjectRow } from '@/static_data/InstanceMap';

const LEAST_RATE = 0.75;
/** The levels above the player from which on an enemy brings no more than a fixed part on top. */
const FAR_ABOVE = 10;
const RATE_OF_FAR = 1.5;

/** The merit of a victory over an enemy whom a team fights: bold lords get more, mighty ones less. */
export function meritOfTeamFight(
  { baseMerit = 0, level = 1 }: MapObjectRow,
  playerLevel: number,
): number {
  const rate = level > playerLevel + FAR_ABOVE ? RATE_OF_FAR : level / Math.max(1, playerLevel);
  return Math.floor(baseMerit * Math.max(LEAST_RATE, rate));
}
