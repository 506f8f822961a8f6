import { marchSeconds } from '@/rules/newWorld';
import { RedLandMapJson } from '@/static_data/RedLandMapJson';
import { readTable } from '../../tables';

// The client turns the rows of its own copy round.
const map = new RedLandMapJson(structuredClone(readTable(RedLandMapJson.FILE_NAME)));

export const neighboursOf = (city: number): readonly number[] => map.getRoundCitysId(city);

/** Milliseconds in which a troop marches from one city to another; 0 when there is no way. */
export const marchTime = (from: number, to: number): number =>
  1000 * marchSeconds(map.getPath(from, to));

/** The cities on the shortest way to one that fits, which is the last of them. Those before it have to be open. */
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
