import type { KeyedRows } from './BaseStaticDataJson';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';
import { toInt } from './toInt';

export interface CastleBuildingRow {
  ident: number;
  name: string;
  /** A `BuildEnum`. */
  type: number;
  x: number;
  y: number;
  icon: string;
  /** Level n takes `buildTime` + 4 × `coefficient` × n² seconds; `cost` scales its money. */
  buildTime: number;
  coefficient: number;
  cost: number;
}

/** The buildings of the main city. */
export class CastleMap extends StaticDataInfo<{ Object: KeyedRows<CastleBuildingRow> }> {
  static readonly FILE_NAME = 'CastleMap';

  private readonly _builds: ReadonlyMap<number, CastleBuildingRow>;

  constructor(file: JsonFile) {
    super(file);
    this._builds = new Map(Object.values(this._data.Object).map((row) => [toInt(row.ident), row]));
  }

  getBuildById(id: number): CastleBuildingRow | undefined {
    return this._builds.get(id);
  }
}
