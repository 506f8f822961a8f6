/*
 * Joins a battle with the map row of its place and a ready time label, so that the sign-up page
 * can sort and show it without further lookups.
 */
import { CORP_BATTLE_TYPE_ENUM } from '@/core/enum/GameEnum';
import type { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';
import { StaticData } from '@/static_data/StaticData';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { timeOf } from './timeOf';

/** A battle of the player's corps, as the page lists it. */
export interface CropBattleSignInEntry {
  world_area_id: number;
  is_city: boolean;
  battle_info: ProtocolCorpBattle;
  city_obj: WorldObjectRow | null;
  show_label: string;
}

export function entryOf(
  world_area_id: number,
  battle_info: ProtocolCorpBattle,
): CropBattleSignInEntry {
  const city_obj = StaticData.instance.worldMap.getItemById(world_area_id);
  // The type is converted before comparing; a place without a row gives NaN and so counts as a
  // resource, not a city.
  const is_city = Number(city_obj?.type) === CORP_BATTLE_TYPE_ENUM.CITY;
  return { world_area_id, is_city, battle_info, city_obj, show_label: timeOf(battle_info) };
}
