import { CDTimeEnum } from '@/core/enum/GameEnum';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { NationalWarCityMember } from '@/network/protocol/ProtocolNewWorld';
import type { Service } from '../feature';
import { ATTACKED } from '../homes';
import type { Player } from '../Player';
import { clockOf } from './news';
import { type Realm, realmOf, warlordOf } from './Realm';
import type { Warlord } from './Warlord';

/** Part of a city, for one legion or for the lords of a country without one. */
interface Quarter {
  readonly id: number;
  readonly name: string;
  readonly icon: number;
  readonly members: readonly Warlord[];
}

/** Quarters of a city, at least one. The player's own comes first, and in it his house. */
export function quartersOf(city: number, realm: Realm, self?: Warlord): Quarter[] {
  const legions = realm.legions.filter((legion) => legion.city === city);
  const country = realm.cities.get(city)?.country ?? 0;
  const free = realm.warlords.filter((one) => !one.legion && realm.homeOf(one) === city);
  const quarters: Quarter[] =
    free.length || !legions.length
      ? [...legions, { id: country, name: '', icon: 0, members: free }]
      : legions;
  return beginWith(quarters, ({ members }) => members.some((one) => one === self)).map(
    ({ id, name, icon, members }) => ({
      ...{ id, name, icon },
      members: beginWith(members, (one) => one === self),
    }),
  );
}

const beginWith = <Item>(items: readonly Item[], isFirst: (item: Item) => boolean): Item[] =>
  items.toSorted((one, other) => Number(isFirst(other)) - Number(isFirst(one)));

/** City and quarter of a player in the new world. */
export function addressOf(player: Player, service: Service) {
  const warlord = player.isAbroad ? warlordOf(player, service) : undefined;
  if (!warlord) return undefined;
  const realm = realmOf(player, service);
  const area_id = realm.homeOf(warlord);
  const quarters = quartersOf(area_id, realm, warlord);
  const area_page = quarters.findIndex(({ members }) => members.includes(warlord));
  return { area_id, area_page, seq_no: quarters[area_page]?.members.indexOf(warlord) ?? 0 };
}

/** Record of a house for its quarter's list. */
export function memberIn(warlord: Warlord, place: number): Draft<NationalWarCityMember> {
  const { id, name, level, server, player } = warlord;
  return {
    member_id: place + 1,
    level,
    acc_id: id,
    server_id: server.id,
    name,
    server_name: server.name,
    flag_name: player.cityLook.flag || name.slice(0, 1),
    attack_val: player.today.get(ATTACKED),
    protect_time: clockOf(player.countdowns.get(CDTimeEnum.PROTECTED) ?? 0),
    officer: 0,
    city_skin: player.cityLook.skin,
    appearanceType: 0,
  };
}
