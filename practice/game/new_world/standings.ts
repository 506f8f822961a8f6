import type { Realm } from './Realm';
import type { Warlord } from './Warlord';

/** Warlords with points in the war, the best first. */
export const ranked = ({ warlords }: Realm): Warlord[] =>
  warlords
    .filter(({ score, legion }) => score > 0 && legion)
    .toSorted((one, other) => other.score - one.score);

/** Rank of a warlord, from 1; 0 without points. */
export const placeOf = (warlord: Warlord | undefined, realm: Realm): number =>
  warlord ? ranked(realm).indexOf(warlord) + 1 : 0;
