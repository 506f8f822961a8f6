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

/** Area of a server's world. */
export interface Area {
  readonly row: WorldObjectRow;
  country: COUNTRY_TYPE;
  corps?: Corps;
  /** Whether other countries can move there. */
  isOpen: boolean;
  /** Whether corps have declared a battle for it. */
  isBesieged: boolean;
  prosperity: number;
  weekProsperity: number;
  /** Levels by direction of development. */
  readonly development: number[];
}

const { CITY, FARMLAND, SILVER } = WorldObjectType;
const rows = Object.values(rowsOf<WorldObjectRow>('WorldMap', 'Object')).filter(({ type }) =>
  [CITY, FARMLAND, SILVER].includes(type),
);
/** Seconds between two changes of ownership. */
const CHANGE_INTERVAL = 60;
/** Number of the best corps that conquer areas. */
const CONQUERORS = 10;

interface World {
  readonly areas: readonly Area[];
  changedAt: number;
}

/** Worlds by server. */
const worlds = new WeakMap<readonly Player[], World>();

/**
 * World of a server with its simulated changes: corps conquer areas that belong to no country,
 * except from corps with players, who fight battles.
 */
function stateOf(lords: readonly Player[]): World {
  const world = worlds.get(lords) ?? {
    areas: rows.map((row) => makeArea(row, lords)),
    changedAt: now(),
  };
  worlds.set(lords, world);
  if (now() - world.changedAt > CHANGE_INTERVAL) {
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

/** Gives an area to a corps and its country. */
function take(area: Area | undefined, corps: Corps): void {
  if (area) Object.assign(area, { country: corps.country, corps });
}

/** Gives an area to the winner of a battle with players. */
export function conquer(lords: readonly Player[], area: Area, corps: Corps): void {
  take(area, corps);
  stateOf(lords).changedAt = now();
}

export const worldOf = (lords: readonly Player[]): readonly Area[] => stateOf(lords).areas;

/** Time of the last change of ownership, in seconds since 1970. */
export const worldChangedAt = (lords: readonly Player[]): number => stateOf(lords).changedAt;

function makeArea(row: WorldObjectRow, lords: readonly Player[]): Area {
  const holder = FOUNDINGS.find(({ holds }) => holds.includes(row.name));
  const corps = holder && corpsOf(lords).find(holder.id);
  const size = 40_000 + 800 * row.maxLevel;
  return {
    row,
    country: row.initCountryType || (corps?.country ?? COUNTRY_TYPE.NEUTRAL),
    corps,
    // Those that nobody can conquer take in everybody.
    isOpen: !corps || !row.attackable,
    isBesieged: false,
    prosperity: 9 * size,
    weekProsperity: size / 10,
    development: [3, 2, 4].map((share) => share * size),
  };
}

/**
 * Whether a player can move his city to an area: his country is welcome, the gate is open to others
 * than its holders, and the chapter before it is complete.
 */
export function canMoveTo(player: Player, { row, country, isOpen }: Area): boolean {
  const { initCountryType: founder, premiseCampaignId: chapter } = row;
  const { country_id: own } = player.info;
  const isWelcome = [COUNTRY_TYPE.NEUTRAL, own].includes(founder) && (isOpen || country === own);
  const beaten = player.beaten.get(chapter)?.size ?? 0;
  const needed = mapOf(chapter)?.getPassCounts() ?? Number.POSITIVE_INFINITY;
  return row.type === CITY && isWelcome && beaten >= needed;
}
