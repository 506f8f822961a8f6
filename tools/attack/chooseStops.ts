import { findWalks } from '@test/tour/findWalks';
import type { Stop } from '@test/tour/Stop';
import { nameOf } from '@test/tour/visit';

/** All screens, and those of them whose folder or name holds a text. */
export async function chooseStops(text: string): Promise<{ stops: Stop[]; chosen: Stop[] }> {
  const walks = await findWalks();
  return {
    stops: walks.flatMap(({ stops }) => stops),
    chosen: walks.flatMap(({ place, stops }) =>
      stops.filter((stop) => `${place} ${nameOf(stop)}`.includes(text)),
    ),
  };
}

/** Links and files get lost anywhere; the other attacks go to each screen once. */
export const isRandom = (attack: string): boolean => attack === 'cuts' || attack === 'files';
