import { BaseStaticDataJson, type KeyedRows, rowOf } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';

/** A resource point of an area. */
export interface AreaResRow {
  ident: number;
  /** A `WorldObjectType`: farmland, or else a silver mine. */
  type: number;
  /** Kind of yield, an `AreaYieldRow`, for pages without yields of their own. */
  yieldType: number;
  /** Position on the screen. */
  nx?: number;
  ny?: number;
}

/** A grade of yields: 1 to 3 for farmland, 101 to 103 for silver mines. */
export interface AreaYieldRow {
  ident: number;
  name: string;
  icon: string;
}

/** Result of `getByName` for "ResourceMap". */
export interface ResourceMapFile {
  Object: KeyedRows<AreaResRow>;
  Yield: KeyedRows<AreaYieldRow>;
}

/** The places of the resource points 1 to 20 on the screen. */
export const RES_POS = [
  [542, -40],
  [767, 58],
  [192, 97],
  [877, -21],
  [1050, 73],
  [920, 143],
  [1084, 192],
  [25, 140],
  [-104, 334],
  [-160, 494],
  [654, 200],
  [796, 279],
  [960, 358],
  [454, 253],
  [586, 341],
  [750, 427],
  [237, 316],
  [386, 402],
  [551, 489],
  [173, 452],
] as const;

/**
 * The resource points of an area. Its readers take the loaded file by name, so the places are
 * written into that file and not into the table's own copy.
 */
export class AreaResJson extends BaseStaticDataJson<AreaResRow> {
  static readonly FILE_NAME = 'ResourceMap';
  protected readonly topKey = 'Map';

  constructor(file: JsonFile) {
    super(file);
    const points = (file.json as ResourceMapFile).Object;
    RES_POS.forEach(([nx, ny], index) => {
      const point = rowOf(points, index + 1);
      if (point) {
        Object.assign(point, { nx, ny });
      }
    });
  }
}
