import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface TowerLayerRow {
  ident: number;
  /** The story that its guards tell. */
  name: string;
  /** The layer's background below the pictures' root, in any case. */
  icon: string;
  Reward: RewardRow[];
}

/** The layers of the trials tower. */
export class TowerConfig extends BaseStaticDataJson<
  TowerLayerRow,
  { Layer: KeyedRows<TowerLayerRow> }
> {
  static readonly FILE_NAME = 'Tower';
  protected readonly topKey = 'Layer';
}
