import { CampaignSoldierSkillEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { CampaignRow } from './CampaignRow';

/** The chapters of the campaign, normal, hard and of every other kind. */
export class CampaignJson extends BaseStaticDataJson<CampaignRow> {
  static readonly FILE_NAME = 'Campaign';
  protected readonly topKey = 'Campaign';

  readonly campaigns: readonly CampaignRow[] = Object.values(this.json);
  /** Chapters by the id of their map. */
  readonly campaignsMap = new Map(this.campaigns.map((row) => [row.mapId, row]));

  get firstCampaign(): CampaignRow {
    return this.campaigns[0];
  }

  getById(id: number | string): CampaignRow | null {
    return this.getItemById(id);
  }

  /** The chapter that leads to this one; for a hard chapter, its hard twin. */
  getPreCampagin(id: number): CampaignRow | null {
    const row = this.getById(id);
    if (row?.type !== CampaignTypeEnum.HARD) {
      return this.getById(row?.parentId ?? 0);
    }
    return this._hardTwinOf(this.getById(row.parentId)?.parentId) ?? null;
  }

  /** Background of a chapter's battles; empty for open ground. */
  landOf(id: number): string {
    return this._normalOf(id)?.land ?? '';
  }

  /** Path of the painting in the selection of chapters; empty if there is none. */
  viewOf(id: number): string {
    return this._normalOf(id)?.view ?? '';
  }

  getNextCampagins(id: number): CampaignRow[] {
    return this.campaigns.filter(
      (row) => row.type === CampaignTypeEnum.NORMAL && row.parentId === id,
    );
  }

  /** The hard twins of the chapters that follow a hard chapter's normal one. */
  getNextHardCampagins(id: number): CampaignRow[] {
    const normalId = this.getById(id)?.parentId ?? 0;
    return this.getNextCampagins(normalId)
      .map((row) => this._hardTwinOf(row.ident))
      .filter((row) => row !== undefined);
  }

  /** The chapter behind a hidden entrance on a map. */
  getCampaignByBindObjectId(objectId: number): CampaignRow | undefined {
    return this.campaigns.find((row) => row.bindObjectId === objectId);
  }

  /** The NPCs whose defeat is scored. */
  getCampaignChallengeById(id: number) {
    return this.getById(id)?.Challenge ?? [];
  }

  /** The NPCs whose defeat is graded. */
  getCampaignRecordById(id: number) {
    return this.getById(id)?.Record ?? [];
  }

  /** Reward for the chapter's score. */
  getCampaignRewardById(id: number) {
    return this.getById(id)?.Reward ?? [];
  }

  /** The soldiers, or else the skills, that the chapter's enemies show for the first time. */
  getCampaignSoldierOrSkillInfo(id: number, soldiers = true) {
    const row = this.getById(id);
    return (soldiers ? row?.Soldier : row?.Skill) ?? [];
  }

  getCampaignIsHaveSoldierOrSkill(id: number): CampaignSoldierSkillEnum {
    const hasSoldiers = this.getCampaignSoldierOrSkillInfo(id).length > 0;
    const hasSkills = this.getCampaignSoldierOrSkillInfo(id, false).length > 0;
    if (hasSoldiers && hasSkills) {
      return CampaignSoldierSkillEnum.BOTH;
    }
    if (hasSoldiers) {
      return CampaignSoldierSkillEnum.SOLDIER;
    }
    return hasSkills ? CampaignSoldierSkillEnum.SKILL : CampaignSoldierSkillEnum.NONE;
  }

  /** A difficulty of the eight troops, counted from 1. */
  getShibingByLevel(level: number): CampaignRow | undefined {
    return this.campaigns.filter((row) => row.type === CampaignTypeEnum.SHI_BING)[level - 1];
  }

  /** Hard chapters lie where the normal ones do. */
  private _normalOf(id: number): CampaignRow | null {
    const row = this.getById(id);
    return row?.type === CampaignTypeEnum.HARD ? this.getById(row.parentId) : row;
  }

  private _hardTwinOf(normalId: number | undefined): CampaignRow | undefined {
    return this.campaigns.find(
      (row) => row.type === CampaignTypeEnum.HARD && row.parentId === normalId,
    );
  }
}
