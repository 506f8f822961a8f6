import type { KeyedRows } from './BaseStaticDataJson';

/** Kind of weather round a floor. */
export type TowerWeather = 'petal' | 'leaf' | 'rain' | 'storm' | 'snow' | 'spark' | 'star';

export interface TowerGuardRow {
  ident: number;
  /** Id of the general who leads the guard's troop. */
  generalId: number;
  soldierId: number;
  /** The item that he loses when he is beaten for the first time. */
  itemId?: number;
}

export interface TowerTroopRow {
  /** Name of the formation, which tells its purpose. */
  name: string;
  level: number;
  formationId: number;
  /** A place and the arm that stands there, in turn, separated by ",". The leader's is the first. */
  armys: string;
  /** Share of the usual number of soldiers. */
  men?: number;
  /** Bonus of weapon souls for attack and defence, as shares. */
  dragonSoul?: number;
  basaltSoul?: number;
}

/** Floor of the trials tower, as in the files "tower/lv_1" and so on. */
export interface TowerFloor {
  /** The picture stands behind "tower/". */
  background: string;
  weather?: TowerWeather;
  /** The guards, the lowest one first; the last one guards the floor. */
  Object: KeyedRows<TowerGuardRow>;
  /** The men of the last guard. */
  Troop: TowerTroopRow[];
}
