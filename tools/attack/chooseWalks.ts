import { findWalks } from '@test/tour/findWalks';
import type { Stop } from '@test/tour/Stop';
import { nameOf } from '@test/tour/visit';

/** Screens of one feature. */
export interface Walk {
  readonly place: string;
  readonly stops: readonly Stop[];
}

/** All screens, and by feature those whose folder or name contains a text. */
export async function chooseWalks(text: string): Promise<{ all: Stop[]; chosen: Walk[] }> {
  const walks = await findWalks();
  const isChosen = (place: string) => (stop: Stop) => `${place} ${nameOf(stop)}`.includes(text);
  return {
    all: walks.flatMap(({ stops }) => stops),
    chosen: walks
      .map(({ place, stops }) => ({ place, stops: stops.filter(isChosen(place)) }))
      .filter(({ stops }) => stops.length > 0),
  };
}
