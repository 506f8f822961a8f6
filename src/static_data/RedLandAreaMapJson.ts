import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';

/** Where a member stands on a map of 1000 × 600, measured from its top left corner. */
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
