import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface LevyOptionRow {
  label: string;
  /** What the one who has asked says to it. */
  reply: string;
  /** Change of the lord's popularity. */
  popularity: number;
  Reward: RewardRow[];
}

export interface LevyEventRow {
  ident: number;
  name: string;
  /** Guest of the tavern who brings the event. */
  npc: string;
  Content: TextContent[];
  Option: [LevyOptionRow, LevyOptionRow];
}

/** What may happen while taxes are levied. */
export class CollectionEventConfig extends BaseStaticDataJson<LevyEventRow> {
  static readonly FILE_NAME = 'LevyEventCfg';
  protected readonly topKey = 'Event';
}
