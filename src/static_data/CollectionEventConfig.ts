import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface LevyOptionRow {
  label: string;
  /** What the one who has asked says to it. */
  reply: string;
  /** How it changes what the people think of their lord. */
  popularity: number;
  Reward: RewardRow[];
}

export interface LevyEventRow {
  ident: number;
  name: string;
  /** Who comes with it: one of the guests of the tavern. */
  npc: string;
  Content: TextContent[];
  Option: [LevyOptionRow, LevyOptionRow];
}

/** What may happen while taxes are levied. */
export class CollectionEventConfig extends BaseStaticDataJson<LevyEventRow> {
  static readonly FILE_NAME = 'LevyEventCfg';
  protected readonly topKey = 'Event';
}
