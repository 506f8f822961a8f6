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
import { secondsUntil } from './time';

/** Counts the attacks of a day. */
export const ATTACKED = 'attacked';

/** Where the lords of a server live: each has a slot on a page of an area of the world. */

const areas = Object.values(rowsOf<WorldObjectRow>('WorldMap', 'Object')).filter(
  ({ type }) => type === WORLD_OBJECT_TYPE.CITY,
);

export const areaOf = (id: number): WorldObjectRow | undefined =>
  areas.find(({ ident }) => ident === id);

/** Everybody who has a city: those who play and those whom nobody plays. */
export const neighbours = ({ everyone, lords }: Pick<Service, 'everyone' | 'lords'>): Player[] => [
  ...everyone().map(({ player }) => player),
  ...lords(),
];

export const portraitOf = ({ portrait, info }: Player) =>
  portrait ?? { img_type: GeneralAvatarTypeEnum.INIT_GENERAL, img_id: info.init_general_id };

/** How others see his city on its page. */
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

/** Shows everybody what has changed about a city. */
export function tellCity(player: Player, { everyone }: Pick<Service, 'everyone'>): void {
  const { world_area_id: area_id, area_id: area_page } = player.info;
  for (const { send } of everyone()) {
    send(Protocol.S_2_C_AREA_ZONE_ADD, { area_id, area_page, area_info: cityOf(player) });
  }
}

/** Gives a lord who has no home yet one that fits his level and country, and a flag with his family's name. */
export function settle(player: Player, others: readonly Player[]): void {
  player.cityLook.flag ||= player.name[0];
  if (player.info.world_area_id === 0) {
    const homes = homesFor(player);
    takeSlot(player, homes[player.id % homes.length].ident, others);
  }
}

/** Moves a city to another area. Whoever looks at its old page sees it go. */
export function moveHome(player: Player, areaId: number, service: Service): void {
  const { world_area_id: area_id, area_id: page_id } = player.info;
  const gone = { area_id, page_id, seq_no: player.citySlot };
  takeSlot(player, areaId, neighbours(service));
  for (const { send } of service.everyone()) {
    send(Protocol.S_2_C_AREA_PLAYER_DEL, gone);
  }
}

/** The first free slot of an area; its pages never end. */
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

/** The areas of his level band that his country holds, or nobody. */
export function homesFor({ level, info }: Player): WorldObjectRow[] {
  const open = areas.filter(({ initCountryType: country }) =>
    [0, info.country_id].includes(country),
  );
  const bands = open.map(({ maxLevel }) => maxLevel);
  const band = Math.min(...bands.filter((top) => top >= level), Math.max(...bands));
  return open.filter(({ maxLevel }) => maxLevel === band);
}
