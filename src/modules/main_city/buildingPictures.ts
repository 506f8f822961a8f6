/*
 * Builds the paths of a building's standing, pressed and shadow pictures from its icon. The first
 * two lie in the folder of the season, the shadow in one that serves them all.
 */
import { GameData } from '@/cache/account/GameData';
import { VexaPath } from '@/config/VexaPath';
import type { CastleBuildingRow } from '@/static_data/CastleMap';
import { pictureName } from '@/static_data/picturePath';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

export interface BuildingPictures {
  standing: string;
  pressed: string;
  shadow: string;
}

/** Paths of a building's pictures in the present season. */
export function buildingPictures({ icon }: CastleBuildingRow): BuildingPictures {
  const folder = `${VexaPath.MODULES_UI}main_city/`;
  // Read at each call, so paths kept from before a change of season still point to the old folder.
  const season = StaticDataUtil.SEASON[GameData.instance.season];
  const name = pictureName(icon);
  return {
    standing: `${folder}${season}/${name}_1`,
    pressed: `${folder}${season}/${name}_2`,
    shadow: `${folder}shadow/${name}_3`,
  };
}
