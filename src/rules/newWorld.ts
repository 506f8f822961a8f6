import type { CityPath, CityPathPoint } from '@/static_data/CityPath';

/** The level from which on a lord may set out for the new world. */
export const NEW_WORLD_LEVEL = 210;

/** How often a troop can be beaten in one country war. */
export const MAX_LIFE = 20;

/** What a troop covers in a second, in the units of the map. */
const MARCH_SPEED = 8;

/** How long a troop marches along a route. */
export function marchSeconds(route: readonly CityPath[]): number {
  return Math.ceil(lengthOf(pointsOf(route)) / MARCH_SPEED);
}

/** Where a troop is that has covered a share of its route, and whereto it looks. */
export function placeOnRoute(route: readonly CityPath[], share: number) {
  const points = pointsOf(route);
  let left = lengthOf(points) * Math.min(1, Math.max(0, share));
  for (let index = 1; index < points.length; index++) {
    const [from, to] = [points[index - 1], points[index]];
    const length = distance(from, to);
    if (left <= length || index === points.length - 1) {
      const part = length ? Math.min(1, left / length) : 0;
      const [dx, dy] = [to.x - from.x, to.y - from.y];
      return { x: from.x + dx * part, y: from.y + dy * part, looksLeft: dx < 0 };
    }
    left -= length;
  }
  return null;
}

const pointsOf = (route: readonly CityPath[]) => route.flatMap(({ path }) => path);

const distance = (from: CityPathPoint, to: CityPathPoint) =>
  Math.hypot(to.x - from.x, to.y - from.y);

const lengthOf = (points: readonly CityPathPoint[]) =>
  points.reduce((length, to, index) => length + (index ? distance(points[index - 1], to) : 0), 0);
