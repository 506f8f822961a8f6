import type { Realm } from './Realm';
import type { Warlord } from './Warlord';

/** Those who have done something in the war for their legion, the best ones first. */
export const ranked = ({ warlords }: Realm): Warlord[] =>
  warlords
    .filter(({ score, legion }) => score > 0 && legion)
    .toSorted((one, other) => other.score - one.score);

/** The place of one of them, from 1; 0 for anybody else. */
export const placeOf = (warlord: Warlord | undefined, realm: Realm): number =>
  warlord ? ranked(realm).indexOf(warlord) + 1 : 0;
