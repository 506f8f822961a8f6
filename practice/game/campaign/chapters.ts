/*
 * Reads chapter maps and answers two questions about them: who an enemy is and which chapters a
 * set of victories opens. Both go through `mapOf`, which loads a map at its first use and then
 * hands out the same object to every caller. Unknown chapters or enemies give undefined or an
 * empty list, not an error.
 */
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { CampaignJson } from '@/static_data/CampaignJson';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { InstanceMap, type MapObjectRow } from '@/static_data/InstanceMap';
import type { Army } from '../../battle/Army';
import { armyOfTroop } from '../../battle/armies';
import { readTable } from '../../tables';
import { table } from '../table';

const { NORMAL, HARD } = CampaignTypeEnum;
const { campaigns } = table(CampaignJson);
const maps = new Map<number, InstanceMap>();

export interface Enemy {
  readonly npc: MapObjectRow;
  /** Army of the enemy himself. */
  readonly army: Army;
  /** All armies that he uses against a team. */
  readonly armies: readonly Army[];
}

/** Enemy on a chapter's map, with his armies. */
export function findEnemy(chapter: number, npcId: number): Enemy | undefined {
  const map = mapOf(chapter);
  const npc = map?.getObjectById(npcId);
  // Just the first group of buffs is used; a chapter without any leaves `buffs` undefined.
  const [group] = campaigns.find(({ ident }) => ident === chapter)?.Buffs ?? [];
  const buffs = group?.Buff.flatMap(({ buffType }) => buffType ?? []);
  // `troops` may be a single number or a list such as "4,5", so it is made a string first. Ids
  // without a troop on the map are skipped.
  const armies = `${npc?.troops}`.split(',').flatMap((id) => {
    const troop = map?.getTroopById(id);
    return troop ? { ...armyOfTroop(troop), buffs } : [];
  });
  // An object on the map without any army does not count as an enemy, so `armies[0]` exists
  // whenever an enemy is returned.
  return npc && armies.length > 0 ? { npc, army: armies[0], armies } : undefined;
}

/**
 * Chapters that open when these enemies are beaten: the next ones, and side chapters on the map.
 */
export function chaptersAfter(chapter: number, beaten: ReadonlySet<number>): number[] {
  const map = mapOf(chapter);
  if (!map) return [];
  const isPassed = beaten.size >= map.getPassCounts();
  // A chapter bound to a map object opens with the enemy in front of that object, even before the
  // whole chapter is passed. If the object is not on this map, the id becomes NaN and matches no
  // enemy.
  const isOpen = ({ parentId, type, bindObjectId }: CampaignRow) =>
    bindObjectId
      ? beaten.has(Number(map.getObjectById(bindObjectId)?.premiseObjectId))
      : isPassed && parentId === chapter && (type === NORMAL || type === HARD);
  return campaigns.filter(isOpen).map(({ ident }) => ident);
}

export function mapOf(chapter: number): InstanceMap | undefined {
  const row = campaigns.find(({ ident }) => ident === chapter);
  if (!row) return;
  const known = maps.get(chapter);
  if (known) return known;
  const map = new InstanceMap();
  map.setMapjson(readTable(`instance/${row.map.file}`));
  // Stored after it is filled, so a failed read leaves no empty map behind for the next call.
  maps.set(chapter, map);
  return map;
}
