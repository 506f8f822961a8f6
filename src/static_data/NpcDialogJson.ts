import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { BaseStaticDataJson, type KeyedRows, type TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';

export interface NpcDialogRow {
  ident: number;
  /** A `TAVERN_NPC_TYPE`. */
  npcType: number;
  name: string;
  icon: string;
  tooltip: string;
  Content: TextContent[];
  Reward?: RewardRow[];
  /** Temporary bonuses of a talk. */
  Effect?: { Attr: { effectType: number; effectValue: number }[] }[];
  /** The lord's level from which a special guest comes. */
  levelLimit?: number;
}

/** The guests of the tavern. */
export class NpcDialogJson extends BaseStaticDataJson<NpcDialogRow> {
  static readonly FILE_NAME = 'NPCDialog';
  protected readonly topKey = 'Dialog';

  private _specialGuests?: NpcDialogRow[];

  getNpcInfosByType(npcType: number): KeyedRows<NpcDialogRow> {
    return Object.fromEntries(
      Object.entries(this.json).filter(([, row]) => row.npcType === npcType),
    );
  }

  getInfosByType(npcType: number): NpcDialogRow[] {
    return Object.values(this.json).filter((row) => row.npcType === npcType);
  }

  /** The special guests, permanent ones and those of activities. */
  getSpeGetGenerals(): readonly NpcDialogRow[] {
    this._specialGuests ??= Object.values(this.json).filter(
      ({ npcType }) =>
        npcType === TAVERN_NPC_TYPE.PERMANENT || npcType === TAVERN_NPC_TYPE.ACTIVITY,
    );
    return this._specialGuests;
  }
}
