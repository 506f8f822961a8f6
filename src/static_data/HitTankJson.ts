import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface JarTierRow {
  /** 1 to 3: common, advanced and super jars. */
  ident: number;
  /** The lord's level from which the tier is offered. */
  beginLv: number;
  state: number;
  /** Rewards of the sixteen jars, in their order. */
  Reward: RewardRow[];
  /** Words of each jar to the player, and those after a hit. */
  Talk: TextContent[];
  Hit: TextContent[];
}

/** The tiers of the jar game. */
export class HitTankJson extends BaseStaticDataJson<JarTierRow> {
  static readonly FILE_NAME = 'Jug';
  protected readonly topKey = 'Range';

  getRewardByState(state: number): RewardRow[] | undefined {
    return Object.values(this.json).find((row) => row.state === state)?.Reward;
  }
}
