import { BaseStaticDataJson } from './BaseStaticDataJson';
import { toInt } from './toInt';

export interface WeaponRankRow {
  ident: number;
  /** The drawings that lead to this rank. */
  unlockCost: number;
  /** Levels from 0, and the stones that lead to each. */
  Level: { ident: number; cost: number }[];
}

/** Prices of the ranks and levels of exclusive weapons. */
export class ExclusiveWeaponStructJson extends BaseStaticDataJson<WeaponRankRow> {
  static readonly FILE_NAME = 'ExclusiveWeaponStruct';
  protected readonly topKey = 'Rank';

  readonly dataMap = new Map(Object.values(this.json).map((row) => [toInt(row.ident), row]));
  /** The stones by rank and level. */
  readonly costMap = new Map(
    [...this.dataMap].map(([rank, row]) => [
      rank,
      new Map(row.Level.map((level) => [toInt(level.ident), toInt(level.cost)])),
    ]),
  );
  private readonly _maxRank = Math.max(0, ...this.dataMap.keys());

  getCostByLvl(rank: number, level: number): number {
    return this.costMap.get(rank)?.get(level) ?? 0;
  }

  /** The drawings that lead from a rank to the next. */
  getBreakCostByRank(rank: number): number {
    return toInt(this.dataMap.get(toInt(rank) + 1)?.unlockCost ?? 0);
  }

  getMaxLevel(rank: number): number | undefined {
    const levels = this.costMap.get(rank);
    return levels && Math.max(0, ...levels.keys());
  }

  isLevelFull(rank: number, level: number): boolean {
    const maxLevel = this.getMaxLevel(rank);
    return maxLevel !== undefined && level >= maxLevel;
  }

  isFull(rank: number, level: number): boolean {
    return rank >= this._maxRank && this.isLevelFull(rank, level);
  }
}
