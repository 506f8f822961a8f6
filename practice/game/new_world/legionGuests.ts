import type { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { NEW_WORLD_LEVEL } from '@/rules/newWorld';
import { draw, roll } from '../dice';
import { makeLord } from '../lords';
import { makeName } from '../names';
import servers from './data/servers.json';
import type { Legion } from './Legion';
import { booksOf } from './LegionBooks';
import type { LegionTent } from './LegionTent';
import { identityOf } from './legionNews';
import type { Realm } from './Realm';
import { Warlord } from './Warlord';

/** Largest number of open applications to a legion. */
const MAX_APPLICANTS = 8;
/** First id for lords who arrive later. */
const FIRST_ID = 6001;
/** Range of a newcomer's level above the legion's limit, and of his rank among all lords. */
const LEVELS = 60;
const RANK = 0.7;
/** Public message on a newcomer's house. */
const DOOR = '行李还没拆，门槛先别踩。';

/** Lets a lord without a legion apply to one whose demands he meets; it may admit him at once. */
export function applyTo(legion: Legion, tent: LegionTent): void {
  const books = booksOf(legion);
  if (books.applicants.length >= MAX_APPLICANTS) return;
  const stranger = strangerTo(legion, tent.realm);
  if (stranger.level < legion.levelLimit || stranger.power < books.powerLimit) return;
  if (legion.isOpen && !books.isFull && !tent.isClosed) {
    tent.admit(stranger, legion);
    tent.tellDetails(legion);
    return;
  }
  books.applicants.push(stranger);
  const news = { legion_id: legion.id, ...identityOf(stranger) };
  tent.tellMembers(legion, (send) => send(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION_INFORM, news));
}

function strangerTo({ country }: Legion, realm: Realm): Warlord {
  const isWaiting = (one: Warlord) =>
    realm.legions.some((legion) => booksOf(legion).applicants.includes(one));
  const free = realm.warlords.filter(
    (one) => one.country === country && !one.legion && !one.send && !isWaiting(one),
  );
  return draw(free, 1)[0] ?? newcomerOf(realm, country);
}

/** Adds a new simulated lord of a country to the new world. */
function newcomerOf(realm: Realm, country: number): Warlord {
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
