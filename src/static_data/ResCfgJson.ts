import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ResZoneRow {
  ident: number;
  /** The page of an area. */
  zoneIndex: number;
  Yield: { resourceId: number; yieldType: number }[];
}

/** What the resource points yield on the pages that differ from the common yields. */
export class ResCfgJson extends BaseStaticDataJson<ResZoneRow> {
  static readonly FILE_NAME = 'ResCfg';
  protected readonly topKey = 'Resource';
}
