import { ExclusiveWeaponLevelData } from './ExclusiveWeaponLevelData';
import { toInt } from './toInt';

export interface ExclusiveWeaponRow {
  ident: number;
  name: string;
  desc?: string;
  /** Whose weapon it is. */
  generalId?: number;
  /** The drawing that it is made from. */
  drawingId?: number;
  uiMovie?: string;
  icon?: string;
  /** Kind of a weapon that belongs to no general; otherwise 0. */
  weaponType?: number;
  /** The key of its effects in the table of weapon attributes. */
  attackType?: number;
  /** The effect types that its three attribute slots raise. */
  attr1?: number;
  attr2?: number;
  attr3?: number;
  /** The `COUNTRY_TYPE` that it is shown to, 0 for every one. */
  country?: number;
  Rank?: {
    ident: number;
    unlockCost?: number;
    movie?: string;
    Level?: Partial<ExclusiveWeaponLevelData>[];
  }[];
}

/** A rank of a weapon, with the animation that shows it. */
export interface ExclusiveWeaponRankData {
  ident: number;
  unlockCost: number;
  movie: string;
}

/** Exclusive weapon with the player's progress. */
export class ExclusiveWeaponData {
  ident = 0;
  name = '';
  desc = '';
  uiMovie = '';
  icon = '';
  weaponType = 0;
  generalId = 0;
  drawingId = 0;
  attackType = 0;
  attr1 = 0;
  attr2 = 0;
  attr3 = 0;
  country = 0;
  rankArr: ExclusiveWeaponRankData[] = [];
  /** The two skill tracks, by rising rank and level. */
  skillArr1: ExclusiveWeaponLevelData[] = [];
  skillArr2: ExclusiveWeaponLevelData[] = [];

  /** 0: not activated. */
  currentRank = 0;
  currentLevel = 0;
  /** The skill of each track that is switched on, 0 for none. */
  skillStat1 = 0;
  skillStat2 = 0;
  hasGeneral = false;
  /** Whose weapon a child's is. */
  generalName?: string;

  parse(row: ExclusiveWeaponRow): void {
    this.ident = toInt(row.ident);
    this.name = row.name;
    this.desc = row.desc ?? '';
    this.uiMovie = row.uiMovie ?? '';
    this.icon = row.icon ?? '';
    this.weaponType = toInt(row.weaponType ?? 0);
    this.generalId = this.weaponType > 0 ? 0 : toInt(row.generalId ?? 0);
    this.drawingId = toInt(row.drawingId ?? 0);
    this.attackType = toInt(row.attackType ?? 0);
    this.attr1 = toInt(row.attr1 ?? 0);
    this.attr2 = toInt(row.attr2 ?? 0);
    this.attr3 = toInt(row.attr3 ?? 0);
    this.country = toInt(row.country ?? 0);
    for (const rank of row.Rank ?? []) {
      this._parseRank(rank.ident, rank.unlockCost, rank.movie);
      for (const level of rank.Level ?? []) {
        const skill = new ExclusiveWeaponLevelData(level, toInt(rank.ident));
        (skill.skillPos === 2 ? this.skillArr2 : this.skillArr1).push(skill);
      }
    }
  }

  getRankById(rank: number): ExclusiveWeaponRankData | undefined {
    return this.rankArr.find((entry) => entry.ident === rank);
  }

  /** The animation of the weapon as it is now. */
  getMovie(): string {
    return this.getRankById(Math.max(this.currentRank, 1))?.movie ?? '';
  }

  /** Present level of a skill track. */
  getCurrentSkillData(track: number): ExclusiveWeaponLevelData | undefined {
    const skills = track === 2 ? this.skillArr2 : this.skillArr1;
    const next = skills.findIndex((skill) => !this._hasReached(skill));
    return next < 0 ? skills[skills.length - 1] : skills[next - 1];
  }

  /** Notes which tracks are switched on, given the skills that are. */
  updateSkillStats(skillIds: readonly number[]): void {
    this.skillStat1 = this._switchedOn(1, skillIds);
    this.skillStat2 = this._switchedOn(2, skillIds);
  }

  /** Copy without the player's progress; ranks and skills are shared. */
  copy(): ExclusiveWeaponData {
    const { ident, weaponType, name, desc, generalId, drawingId, uiMovie, icon, attackType } = this;
    const { attr1, attr2, attr3, rankArr, skillArr1, skillArr2 } = this;
    return Object.assign(new ExclusiveWeaponData(), {
      ...{ ident, weaponType, name, desc, generalId, drawingId, uiMovie, icon, attackType },
      ...{ attr1, attr2, attr3, rankArr, skillArr1, skillArr2 },
    });
  }

  private _parseRank(ident: number, unlockCost = 0, movie = ''): void {
    const rank = { ident: toInt(ident), unlockCost: toInt(unlockCost), movie };
    const known = this.getRankById(rank.ident);
    if (known) {
      Object.assign(known, rank);
    } else {
      this.rankArr.push(rank);
    }
  }

  private _hasReached(skill: ExclusiveWeaponLevelData): boolean {
    const { currentRank, currentLevel } = this;
    return skill.rank < currentRank || (skill.rank === currentRank && skill.ident <= currentLevel);
  }

  private _switchedOn(track: number, skillIds: readonly number[]): number {
    const skillId = this.getCurrentSkillData(track)?.skillId ?? 0;
    return skillIds.includes(skillId) ? skillId : 0;
  }
}
