import { CommonConfig } from '@/core/config/CommonConfig';
import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import { handedIn } from './handedIn';
import { toInt } from './toInt';

export interface TechRow {
  ident: number;
  name: string;
  desc: string;
  /** Attribute that grows, in a word or two. */
  gain?: string;
  /** Teacher, a guest of the tavern, and his words. */
  npc?: string;
  Talk?: TextContent[];
  icon: string;
  initLevel: number;
  Cost: { costType: number; increase: number }[];
  LevelLimit: {
    /** The building whose level limits the technology, and its levels for each step. */
    buildingType: number;
    increase: number;
    /** The lord's level from which the navy technology is listed. */
    baseLevel?: number;
  }[];
  Effect: { effectType: number; baseValue: number; increase: number }[];
}

/** The technologies. */
export class TechJson extends BaseStaticDataJson<TechRow> {
  static readonly FILE_NAME = 'Tech';
  protected readonly topKey = 'Tech';

  getTechCostByLevel(techId: number, level: number): number {
    return (this.getItemById(techId)?.Cost[0].increase ?? 0) * level;
  }

  isMaxLevel(techId: number, level: number): boolean {
    const player = handedIn.player();
    if (techId === CommonConfig.NAVY_TECH_ID) {
      return level >= player.level;
    }
    const limit = this.getItemById(techId)?.LevelLimit[0];
    if (!limit) {
      return false;
    }
    return (
      (level + 1) * toInt(limit.increase) > player.mainCity.getBuildLevelById(limit.buildingType)
    );
  }
}
