import type { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { NEW_WORLD_LEVEL } from '@/rules/newWorld';
import { draw, roll } from '../dice';
import { makeLord } from '../lords';
import { makeName } from '../names';
import servers from './data/servers.json';
import type { Realm } from './Realm';
import { Warlord } from './Warlord';

/** The ids of those who come later begin here. */
const FIRST_ID = 6001;
/** So many levels above the lowest one they are at most, and so far up among all lords. */
const LEVELS = 60;
const RANK = 0.7;
/** The door of somebody who has just moved in. */
const DOOR = '行李还没拆，门槛先别踩。';

/** Somebody of a country who has just been let into the new world, and looks for a legion. */
export function newcomerOf(realm: Realm, country: number): Warlord {
  const id =
    Math.max(FIRST_ID - 1, ...realm.warlords.filter(({ send }) => !send).map((one) => one.id)) + 1;
  const name = makeName();
  const level = NEW_WORLD_LEVEL + roll(LEVELS);
  const [server] = draw(
    servers.filter((one) => one.country === country),
    1,
  );
  const lord = makeLord(
    { id, name, country: country as COUNTRY_TYPE, level, rank: RANK },
    realm.dice,
  );
  const warlord = Object.assign(new Warlord(lord, server), { door: DOOR });
  realm.warlords.push(warlord);
  realm.station(warlord, realm.homeOf(warlord));
  return warlord;
}
