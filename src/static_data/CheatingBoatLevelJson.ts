import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface BoatLevelRow {
  ident: number;
  /** The experience at which the boat reaches the level. */
  exp: number;
  /** The arrows that it carries. */
  loadage: number;
}

/** The levels of the boat that borrows arrows. */
export class CheatingBoatLevelJson extends BaseStaticDataJson<BoatLevelRow> {
  static readonly FILE_NAME = 'CheatingBoatLevel';
  protected readonly topKey = 'Level';

  getLevelExps(): number[] {
    return Object.values(this.json).map((row) => Number(row.exp));
  }

  getExpByLevel(level: number): number {
    return this.json[level].exp;
  }

  getArrowByLevel(level: number): number {
    return this.json[level].loadage;
  }
}
