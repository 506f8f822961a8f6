import type { Drawing } from '@/engine/Drawing';
import { findCityPicture } from './cityPictures';

const CITY = 'images/modules/main_city/';

/** Painted places and buildings; other pictures are left to other painters. */
export function findWorldPicture(path: string): Drawing | undefined {
  if (path.startsWith(CITY)) return findCityPicture(path.slice(CITY.length));
  return undefined;
}
