import type { KeyedRows, TextContent } from './BaseStaticDataJson';

/** A flag that can fall to one of the victors. */
export interface RaidRewardRow {
  costType: number;
  value: number;
  num?: number;
}

/** Target on the map of a raid. */
export interface RaidObjectRow {
  ident: number;
  name: string;
  /** Upper left corner on a plane of 1000 by 600. */
  x: number;
  y: number;
  /** Row among the troops. */
  troops: number;
  headIcon: string;
  Reward: RaidRewardRow[];
  Talk: TextContent[];
}

export interface RaidTroopRow {
  ident: number;
  Army: { generalId: number; index: number }[];
}

/** The file of a raid's map. An object's index is its place in the order of the idents. */
export interface RaidMap {
  background: string;
  Object: KeyedRows<RaidObjectRow>;
  Troop: KeyedRows<RaidTroopRow>;
}
