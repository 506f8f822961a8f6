import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface AncientTroopRow {
  name: string;
  /** 1 to 7, shown by the colour of the name. */
  difficulty: number;
  /** Pairs of a formation place from 1 and its soldiers, all joined by ",". */
  armys: string;
  formationId: number;
}

export interface AncientLayerRow {
  /** The number of the layer. */
  hard: number;
  /** Level of its troops. */
  level: number;
  icon: string;
  /** Goods that they guard. */
  Reward: RewardRow[];
  Troop: AncientTroopRow[];
}

export interface AncientCityRow {
  ident: number;
  name: string;
  Layer: AncientLayerRow[];
  /** Possible hidden finds. */
  Treasure: RewardRow[];
  /** For the first time through. */
  Reward: RewardRow[];
}

/** The ancient cities that can be explored. */
export class AncientCityJson extends BaseStaticDataJson<AncientCityRow> {
  static readonly FILE_NAME = 'Ancient';
  protected readonly topKey = 'Ancient';

  getNpc(cityId: number, layer: number): AncientLayerRow | null {
    return this.getItemById(cityId)?.Layer.find((row) => row.hard === layer) ?? null;
  }

  /** The troop at a place of the layer, counted from 0. */
  getTroop(cityId: number, layer: number, position: number): AncientTroopRow | null {
    return this.getNpc(cityId, layer)?.Troop[position] ?? null;
  }

  getFirstPassReward(cityId: number): RewardRow[] {
    return [...(this.getItemById(cityId)?.Reward ?? [])];
  }
}
