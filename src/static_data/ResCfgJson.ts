import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ResZoneRow {
  ident: number;
  /** The page of an area. */
  zoneIndex: number;
  Yield: { resourceId: number; yieldType: number }[];
}

/** Yields of the resource points on pages that differ from the common yields. */
export class ResCfgJson extends BaseStaticDataJson<ResZoneRow> {
  static readonly FILE_NAME = 'ResCfg';
  protected readonly topKey = 'Resource';
}
