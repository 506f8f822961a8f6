import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

/** Positions of a building, its shadow and its name plate, and its drawing order. */
export interface BuildingLayoutRow {
  ident: number;
  x: number;
  y: number;
  shadow_x: number;
  shadow_y: number;
  name_x: number;
  name_y: number;
  zIndex: number;
}

/** The layout of the main city on this client. */
export class H5CfgJson extends StaticDataInfo<{
  Map: Group<'Object', KeyedRows<BuildingLayoutRow>>;
}> {
  static readonly FILE_NAME = 'H5Cfg';

  getBuildById(buildId: number): BuildingLayoutRow | null {
    return rowOf(this._data.Map[0].Object, buildId);
  }

  getBuildZindexById(buildId: number): number {
    return this.getBuildById(buildId)?.zIndex ?? 0;
  }
}
