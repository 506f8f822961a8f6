// The new world of a server: `realmOf(player, service)` gives it, with its calendar, cities, legions and warlords.
// `warlordOf(player, service)` is the player in it, if he has set out: his legion, his post, his score. `realm.tell`
// reaches all who play there. Legions that are founded or dissolved are added to or taken from `realm.legions`.
import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import type { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import type { RedLandCityRow } from '@/static_data/RedLandMapJson';
import { Dice } from '../../battle/Dice';
import type { PracticeLink } from '../../link/PracticeLink';
import { homeNameOf, servers } from '../../servers';
import { rowsOf } from '../../tables';
import type { Service } from '../feature';
import { makeLord } from '../lords';
import type { Player } from '../Player';
import { Calendar } from './Calendar';
import { City } from './City';
import cityRows from './data/cities.json';
import lastWar from './data/lastWar.json';
import legionRows from './data/legions.json';
import lordRows from './data/lords.json';
import serverRows from './data/servers.json';
import { Legion } from './Legion';
import { Warlord } from './Warlord';

const HOME = servers[0].id;
const HIGHEST = Math.max(...lordRows.map(({ level }) => level));

/** The new world as its players share it. */
export class Realm {
  readonly cities: ReadonlyMap<number, City>;
  readonly legions: Legion[];
  /** All who are there, also those whom nobody plays. */
  readonly warlords: Warlord[];
  /** The points of the countries in the last war, or in the one that is fought. */
  readonly scores = new Map<number, number>(
    lastWar.map(({ country, cityScore }) => [country, cityScore]),
  );

  constructor(readonly calendar: Calendar) {
    this.legions = legionRows.map(foundLegion);
    this.warlords = makeWarlords(this.legions);
    const rows = Object.values(rowsOf<RedLandCityRow>('RedLandMap', 'Object'));
    this.cities = new Map(rows.map((row) => [row.ident, new City(row)]));
    for (const { city: id, country, legions } of cityRows) {
      const city = this.cities.get(id);
      if (!city) continue;
      city.country = country;
      for (const share of legions) {
        const legion = this.legions.find((one) => one.id === share.id);
        if (legion) city.shares.set(legion, share.score);
      }
    }
  }

  find(player: Player): Warlord | undefined {
    return this.warlords.find((one) => one.player === player);
  }

  /** A player sets out: from now on he is one of the warlords. */
  enter(player: Player, serverId: string, send: PracticeLink['send']): Warlord {
    const warlord = new Warlord(player, { id: serverId, name: homeNameOf(serverId) }, send);
    this.warlords.push(warlord);
    player.isAbroad = true;
    return warlord;
  }

  leave(warlord: Warlord): void {
    this.warlords.splice(this.warlords.indexOf(warlord), 1);
    warlord.player.isAbroad = false;
  }

  /** Where somebody is at home: in the city of his legion, or in his country's capital. */
  homeOf({ legion, country }: Warlord): number {
    return legion?.city || capitalOf(country);
  }

  /** Says something to everybody who plays here. */
  tell(say: (send: PracticeLink['send']) => void): void {
    for (const { send } of this.warlords) if (send) say(send);
  }
}

/** The capitals are the first cities of their countries. */
const capitalOf = (country: number): number => 100 * country + 1;

function foundLegion(row: (typeof legionRows)[number]): Legion {
  const legion = new Legion(row.id, row.name, row.country, row);
  const { icon, level, city, declaration, notice, levelLimit } = row;
  const isOpen = row.autoApply > 0;
  return Object.assign(legion, { icon, level, city, declaration, notice, levelLimit, isOpen });
}

function makeWarlords(legions: readonly Legion[]): Warlord[] {
  const dice = new Dice(lordRows.length);
  return lordRows.map((row) => {
    const { id, name, country, level, contribute, score, door } = row;
    const rank = (level / HIGHEST) ** (2 / 3);
    const player = makeLord({ id, name, country: country as COUNTRY_TYPE, level, rank }, dice);
    const server = serverRows.find((one) => one.id === row.server) ?? serverRows[0];
    const warlord = Object.assign(new Warlord(player, server), { score, door });
    legions.find((legion) => legion.id === row.legion)?.enroll(warlord, row.post);
    return Object.assign(warlord, { contribute });
  });
}

const realms = new WeakMap<readonly Player[], Realm>();

/** The new world that a player shares with all of his server. Where somebody is from the start, there is war. */
export function realmOf(player: Player, { lords }: Pick<Service, 'lords'>): Realm {
  const known = realms.get(lords());
  if (known) return known;
  const isWar = player.isAbroad || !!process.env.PRACTICE_WAR;
  const realm = new Realm(new Calendar(isWar ? Calendar.WAR : Calendar.EVE));
  realms.set(lords(), realm);
  return realm;
}

/** The player as one of the warlords, once he has set out. */
export function warlordOf(player: Player, service: Service): Warlord | undefined {
  const realm = realmOf(player, service);
  const known = realm.find(player);
  if (known || !player.isAbroad) return known;
  // Who is there from the start leads the first legion of his country.
  const warlord = enter(player, service);
  const legion = realm.legions.find(({ country }) => country === warlord.country);
  if (legion?.leader) legion.leader.post = Post.NORMAL;
  legion?.enroll(warlord, Post.COMMANDER);
  return warlord;
}

/** The player sets out. */
export function enter(player: Player, service: Service): Warlord {
  const seat = service.everyone().find((one) => one.player === player);
  return realmOf(player, service).enter(player, seat?.serverId ?? HOME, service.send);
}
