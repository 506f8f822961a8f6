import type { CityPath } from '@/static_data/CityPath';
import { Way } from './Way';

/** The level from which on a lord may set out for the new world. */
export const NEW_WORLD_LEVEL = 210;

/** Number of defeats that a troop can take in a war. */
export const MAX_LIFE = 20;

/** Speed of a troop, in units of the map a second. */
const MARCH_SPEED = 8;

/** Seconds of a march along a route. */
export const marchSeconds = (route: readonly CityPath[]): number =>
  Math.ceil(new Way(route).length / MARCH_SPEED);
