import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import type { JsonFile } from './StaticDataInfo';

export interface DigRewardRow {
  ident: number;
  /** Goods of the dig; only the first entry counts. */
  Reward: RewardRow[];
}

/** Finds of digging in a child's city. */
export class DigForTreasureJson extends BaseStaticDataJson<DigRewardRow> {
  static readonly FILE_NAME: string = 'DigForTreasure';
  protected readonly topKey = 'DigReward';

  /** Every kind of reward once, as key and value, in the order of the rows. */
  readonly rewardsMap: ReadonlyMap<number, number>;

  constructor(file: JsonFile) {
    super(file);
    const kinds = Object.values(this.json).map((row) => row.Reward[0].costType);
    this.rewardsMap = new Map(kinds.map((kind) => [kind, kind]));
  }
}
