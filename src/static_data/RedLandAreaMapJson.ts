import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';

/** Place of a member on a map of 1000 × 600, from its upper left corner. */
export interface RedLandAreaPlaceRow {
  ident: number;
  x: number;
  y: number;
}

interface RedLandAreaMap {
  /** The picture below the pictures' root. */
  background: string;
  Object: KeyedRows<RedLandAreaPlaceRow>;
}

/** The places on an area map of the new world, as many as one page shows members. */
export class RedLandAreaMapJson extends BaseStaticDataJson<RedLandAreaPlaceRow, RedLandAreaMap> {
  static readonly FILE_NAME = 'RedLandAreaMap';
  protected readonly topKey = 'Object';
}
