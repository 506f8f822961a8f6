import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface LevyOptionRow {
  label: string;
  Reward: RewardRow[];
}

export interface LevyEventRow {
  ident: number;
  name: string;
  Content: TextContent[];
  Option: [LevyOptionRow, LevyOptionRow];
}

/** What may happen while taxes are levied. */
export class CollectionEventConfig extends BaseStaticDataJson<LevyEventRow> {
  static readonly FILE_NAME = 'LevyEventCfg';
  protected readonly topKey = 'Event';
}
