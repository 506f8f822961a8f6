import { CDTimeEnum } from '@/core/enum/GameEnum';
import { GeneralAvatarTypeEnum } from '@/core/enum/GeneralEnum';
import { WORLD_OBJECT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { AreaInfo } from '@/network/protocol/ProtocolArea';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { readTable, rowsOf } from '../tables';
import type { Service } from './feature';
import type { Player } from './Player';
import { endOf, secondsUntil } from './time';

/** Name of the daily counter for attacks. */
export const ATTACKED = 'attacked';
/** Seconds for which a city can be protected after an attack. */
const PROTECTION = 3600;

/** Cities of a server's lords; each has a slot on a page of an area. */

const areas = Object.values(rowsOf<WorldObjectRow>('WorldMap', 'Object')).filter(
  ({ type }) => type === WORLD_OBJECT_TYPE.CITY,
);

export const areaOf = (id: number): WorldObjectRow | undefined =>
  areas.find(({ ident }) => ident === id);

/** All lords with a city: players and simulated ones. */
export const neighbours = ({ everyone, lords }: Pick<Service, 'everyone' | 'lords'>): Player[] => [
  ...everyone().map(({ player }) => player),
  ...lords(),
];

export const portraitOf = ({ portrait, info }: Player) =>
  portrait ?? { img_type: GeneralAvatarTypeEnum.INIT_GENERAL, img_id: info.init_general_id };

/** City of a lord as others see it. */
export const cityOf = (player: Player): Draft<AreaInfo> => ({
  seq_no: player.citySlot,
  playerName: player.name,
  flagName: player.cityLook.flag,
  isRefuseFight: 0,
  appeance_type: 0,
  country_type: player.info.country_id,
  attackVal: player.today.get(ATTACKED),
  protectTime: secondsUntil(player.countdowns.get(CDTimeEnum.PROTECTED)),
  officer: player.office,
  city_skin: player.cityLook.skin,
  owner_lvl: player.level,
});

export const isProtected = ({ countdowns }: Player): boolean =>
  secondsUntil(countdowns.get(CDTimeEnum.PROTECTED)) > 0;

export function protect({ countdowns }: Player): void {
  countdowns.set(CDTimeEnum.PROTECTED, endOf(PROTECTION));
}

/** Sends a changed city to everybody. */
export function tellCity(player: Player, { everyone }: Pick<Service, 'everyone'>): void {
  const { world_area_id: area_id, area_id: area_page } = player.info;
  for (const { send } of everyone()) {
    send(Protocol.S_2_C_AREA_ZONE_ADD, { area_id, area_page, area_info: cityOf(player) });
  }
}

/** Gives a lord a city in an area for his level and country, with his family name on the flag. */
export function settle(player: Player, others: readonly Player[]): void {
  player.cityLook.flag ||= player.name[0];
  if (player.info.world_area_id === 0) {
    const homes = homesFor(player);
    takeSlot(player, homes[player.id % homes.length].ident, others);
  }
}

/** Moves a city to another area. Players who look at its old page see it leave. */
export function moveHome(player: Player, areaId: number, service: Service): void {
  const { world_area_id: area_id, area_id: page_id } = player.info;
  const gone = { area_id, page_id, seq_no: player.citySlot };
  takeSlot(player, areaId, neighbours(service));
  for (const { send } of service.everyone()) {
    send(Protocol.S_2_C_AREA_PLAYER_DEL, gone);
  }
}

/** Takes the first free slot of an area, whose number of pages is unlimited. */
function takeSlot(player: Player, areaId: number, others: readonly Player[]): void {
  const size = slotsOf(areaId);
  const taken = new Set(
    others
      .filter((other) => other !== player && other.info.world_area_id === areaId)
      .map(({ info, citySlot }) => (info.area_id - 1) * size + citySlot),
  );
  let place = 0;
  while (taken.has(place)) place++;
  player.info.world_area_id = areaId;
  player.info.area_id = 1 + Math.floor(place / size);
  player.citySlot = place % size;
}

function slotsOf(areaId: number): number {
  const { json } = readTable(`DQ${areaOf(areaId)?.areaMapId ?? 1}`);
  return Object.keys((json as { City: object }).City).length;
}

/** Areas for the player's level that belong to his country or to nobody. */
export function homesFor({ level, info }: Player): WorldObjectRow[] {
  const open = areas.filter(({ initCountryType: country }) =>
    [0, info.country_id].includes(country),
  );
  const bands = open.map(({ maxLevel }) => maxLevel);
  const band = Math.min(...bands.filter((top) => top >= level), Math.max(...bands));
  return open.filter(({ maxLevel }) => maxLevel === band);
}
