import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { rowsOf } from '../../tables';
import { mapOf } from '../campaign/chapters';
import { roll } from '../dice';
import type { Player } from '../Player';
import { now } from '../time';

const { SHU, WU, WEI, NEUTRAL } = COUNTRY_TYPE;

interface Corps {
  readonly id: number;
  readonly name: string;
  readonly flag: string;
  readonly level: number;
}

/** An area of a server's world as it stands. */
export interface Area {
  readonly row: WorldObjectRow;
  country: COUNTRY_TYPE;
  corps?: Corps;
  /** Whether its gate is. */
  isOpen: boolean;
  prosperity: number;
  weekProsperity: number;
  /** By the direction of development. */
  readonly development: number[];
}

const TIGERS: Corps = { id: 9001, name: '虎豹骑', flag: '虎', level: 5 };
const FEATHERS: Corps = { id: 9002, name: '白毦兵', flag: '汉', level: 4 };
const RESCUERS: Corps = { id: 9003, name: '解烦营', flag: '吴', level: 3 };

const CONQUERORS = [
  [WEI, TIGERS],
  [SHU, FEATHERS],
  [WU, RESCUERS],
] as const;

/** Who has taken what belonged to nobody. */
const CONQUESTS = new Map<string, readonly [COUNTRY_TYPE, Corps?]>([
  ['长安', [WEI]],
  ['洛阳', [WEI, TIGERS]],
  ['邺城', [WEI]],
  ['晋阳', [WEI]],
  ['南皮', [WEI]],
  ['下邳', [WEI]],
  ['合肥', [WEI]],
  ['襄阳', [WEI, TIGERS]],
  ['江陵', [SHU, FEATHERS]],
  ['江州', [SHU]],
  ['会稽', [WU, RESCUERS]],
  ['江汉良田', [SHU, FEATHERS]],
  ['太行银场', [WEI, TIGERS]],
  ['会稽银矿', [WU, RESCUERS]],
]);

const { CITY, FARMLAND, SILVER } = WorldObjectType;
const rows = Object.values(rowsOf<WorldObjectRow>('WorldMap', 'Object')).filter(({ type }) =>
  [CITY, FARMLAND, SILVER].includes(type),
);
/** Seconds until the next area changes hands. */
const PEACE = 60;

interface World {
  readonly areas: readonly Area[];
  changedAt: number;
}

/** By the lords of the server. */
const worlds = new WeakMap<readonly Player[], World>();

/** The world of a server, which does not stand still: corps fight for what belongs to no country. */
function stateOf(lords: readonly Player[]): World {
  const world = worlds.get(lords) ?? { areas: rows.map(makeArea), changedAt: now() };
  worlds.set(lords, world);
  if (now() - world.changedAt > PEACE) {
    world.changedAt = now();
    const contested = world.areas.filter(({ row }) => row.attackable && !row.initCountryType);
    const [country, corps] = CONQUERORS[roll(CONQUERORS.length)];
    Object.assign(contested[roll(contested.length)], { country, corps });
  }
  return world;
}

export const worldOf = (lords: readonly Player[]): readonly Area[] => stateOf(lords).areas;

/** When an area has last changed hands, in seconds since 1970. */
export const worldChangedAt = (lords: readonly Player[]): number => stateOf(lords).changedAt;

function makeArea(row: WorldObjectRow): Area {
  const [country, corps] = CONQUESTS.get(row.name) ?? [NEUTRAL];
  const size = 40_000 + 800 * row.maxLevel;
  return {
    row,
    country: row.initCountryType || country,
    corps,
    isOpen: !corps,
    prosperity: 9 * size,
    weekProsperity: size / 10,
    development: [3, 2, 4].map((share) => share * size),
  };
}

/** A city is open to its own country, and once the chapter before it is passed. */
export function canMoveTo(player: Player, row: WorldObjectRow): boolean {
  const { initCountryType: country, premiseCampaignId: chapter } = row;
  const isWelcome = country === NEUTRAL || country === player.info.country_id;
  const beaten = player.beaten.get(chapter)?.size ?? 0;
  const needed = mapOf(chapter)?.getPassCounts() ?? Number.POSITIVE_INFINITY;
  return row.type === CITY && isWelcome && beaten >= needed;
}
