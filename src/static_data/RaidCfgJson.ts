import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';
import { toInt } from './toInt';

export interface RaidRow {
  ident: number;
  name: string;
  need_level: number;
  mapId: number;
  type: number;
  /** "true" marks a sea map. */
  isSea?: string;
  /** The country that the map belongs to, for maps that are not everyone's. */
  countryType?: number;
}

/** The maps of the cross-server raid. */
export class RaidCfgJson extends BaseStaticDataJson<RaidRow> {
  static readonly FILE_NAME = 'RaidCfg';
  protected readonly topKey = 'Layer';

  /** Raids by map id. */
  readonly campaignsMap: ReadonlyMap<number, RaidRow>;

  constructor(file: JsonFile) {
    super(file);
    this.campaignsMap = new Map(Object.values(this.json).map((row) => [toInt(row.mapId), row]));
  }
}
