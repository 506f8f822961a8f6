import { marchSeconds } from '@/rules/newWorld';
import { RedLandMapJson } from '@/static_data/RedLandMapJson';
import { readTable } from '../../tables';

// The client's code changes the rows while it reads them, so it gets a copy.
const map = new RedLandMapJson(structuredClone(readTable(RedLandMapJson.FILE_NAME)));

export const neighboursOf = (city: number): readonly number[] => map.getRoundCitysId(city);

/** Milliseconds of a march between two cities; 0 without a road. */
export const marchTime = (from: number, to: number): number =>
  1000 * marchSeconds(map.getPath(from, to));

/**
 * Cities on the shortest way to a matching one, which comes last. The way leads only through open
 * cities.
 */
export function wayTo(
  from: number,
  fits: (city: number) => boolean,
  isOpen: (city: number) => boolean,
): readonly number[] {
  const seen = new Set([from]);
  const ways: number[][] = [[]];
  for (const way of ways) {
    for (const next of neighboursOf(way.at(-1) ?? from)) {
      if (seen.has(next)) continue;
      seen.add(next);
      if (fits(next)) return [...way, next];
      if (isOpen(next)) ways.push([...way, next]);
    }
  }
  return [];
}
