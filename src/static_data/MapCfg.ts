import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

export interface MapRow {
  ident: number;
  /** The map file below "instance/" or "elite/". */
  file: string;
}

type MapKind = 'Campaign' | 'Elite' | 'Raid';

/** Files with the maps of campaigns, elite chapters and raids. */
export class MapCfg extends StaticDataInfo<Record<MapKind, Group<'Map', KeyedRows<MapRow>>>> {
  static readonly FILE_NAME = 'MapCfg';

  getEliteMapName(eliteId: number): string | undefined {
    return this.getMapName('Elite', eliteId);
  }

  getCampaignMapName(mapId: number): string | undefined {
    return this.getMapName('Campaign', mapId);
  }

  getMapName(kind: MapKind, id: number): string | undefined {
    return rowOf(this._data[kind][0].Map, id)?.file;
  }
}
