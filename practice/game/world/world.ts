import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { rowsOf } from '../../tables';
import { mapOf } from '../campaign/chapters';
import type { Corps } from '../crops/Corps';
import { corpsOf } from '../crops/CorpsHall';
import { FOUNDINGS } from '../crops/foundings';
import { roll } from '../dice';
import type { Player } from '../Player';
import { now } from '../time';

/** An area of a server's world as it stands. */
export interface Area {
  readonly row: WorldObjectRow;
  country: COUNTRY_TYPE;
  corps?: Corps;
  /** Whether its gate is. */
  isOpen: boolean;
  /** Corps will fight for it. */
  isBesieged: boolean;
  prosperity: number;
  weekProsperity: number;
  /** By the direction of development. */
  readonly development: number[];
}

const { CITY, FARMLAND, SILVER } = WorldObjectType;
const rows = Object.values(rowsOf<WorldObjectRow>('WorldMap', 'Object')).filter(({ type }) =>
  [CITY, FARMLAND, SILVER].includes(type),
);
/** Seconds until the next area changes hands. */
const PEACE = 60;
/** So many of the first corps take what belongs to others. */
const CONQUERORS = 10;

interface World {
  readonly areas: readonly Area[];
  changedAt: number;
}

/** By the lords of the server. */
const worlds = new WeakMap<readonly Player[], World>();

/**
 * The world of a server, which does not stand still: corps fight for what belongs to no country, but leave those alone
 * that have players among them, for whom there are battles.
 */
function stateOf(lords: readonly Player[]): World {
  const world = worlds.get(lords) ?? {
    areas: rows.map((row) => makeArea(row, lords)),
    changedAt: now(),
  };
  worlds.set(lords, world);
  if (now() - world.changedAt > PEACE) {
    world.changedAt = now();
    const isPlayed = (corps?: Corps) =>
      corps?.members.some(({ player }) => !lords.includes(player)) ?? false;
    const contested = world.areas.filter(
      ({ row, corps, isBesieged }) =>
        row.attackable && !row.initCountryType && !isBesieged && !isPlayed(corps),
    );
    const strongest = corpsOf(lords).corps.slice(0, CONQUERORS);
    const corps = strongest[roll(strongest.length)];
    take(contested[roll(contested.length)], corps);
  }
  return world;
}

/** A corps takes an area for its country. */
function take(area: Area | undefined, corps: Corps): void {
  if (area) Object.assign(area, { country: corps.country, corps });
}

/** A corps has won an area in a battle that players have fought in. */
export function conquer(lords: readonly Player[], area: Area, corps: Corps): void {
  take(area, corps);
  stateOf(lords).changedAt = now();
}

export const worldOf = (lords: readonly Player[]): readonly Area[] => stateOf(lords).areas;

/** When an area has last changed hands, in seconds since 1970. */
export const worldChangedAt = (lords: readonly Player[]): number => stateOf(lords).changedAt;

function makeArea(row: WorldObjectRow, lords: readonly Player[]): Area {
  const holder = FOUNDINGS.find(({ holds }) => holds.includes(row.name));
  const corps = holder && corpsOf(lords).find(holder.id);
  const size = 40_000 + 800 * row.maxLevel;
  return {
    row,
    country: row.initCountryType || (corps?.country ?? COUNTRY_TYPE.NEUTRAL),
    corps,
    isOpen: !corps,
    isBesieged: false,
    prosperity: 9 * size,
    weekProsperity: size / 10,
    development: [3, 2, 4].map((share) => share * size),
  };
}

/** A city is open to its own country, and once the chapter before it is passed. */
export function canMoveTo(player: Player, row: WorldObjectRow): boolean {
  const { initCountryType: country, premiseCampaignId: chapter } = row;
  const isWelcome = country === COUNTRY_TYPE.NEUTRAL || country === player.info.country_id;
  const beaten = player.beaten.get(chapter)?.size ?? 0;
  const needed = mapOf(chapter)?.getPassCounts() ?? Number.POSITIVE_INFINITY;
  return row.type === CITY && isWelcome && beaten >= needed;
}
