import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface LevyOptionRow {
  label: string;
  /** Reply of the person who has asked. */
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

/** Events during the levy of taxes. */
export class CollectionEventConfig extends BaseStaticDataJson<LevyEventRow> {
  static readonly FILE_NAME = 'LevyEventCfg';
  protected readonly topKey = 'Event';
}
