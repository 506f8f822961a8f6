/*
 * Converts the bloodline rows into sorted records on first request and keeps the list for later
 * calls.
 */
import { BaseStaticDataJson } from './BaseStaticDataJson';
import { HorseBloodData, type HorseBloodRow } from './HorseBloodData';

/** The bloodlines of the stable. */
export class HorseBloodJson extends BaseStaticDataJson<HorseBloodRow> {
  static readonly FILE_NAME = 'HorseBlood';
  protected readonly topKey = 'Blood';

  private _horseBloodList?: HorseBloodData[];

  /** Blood lines in the order of the stable's list. */
  getHorseBloodList(): readonly HorseBloodData[] {
    // Every caller gets the same array and records, so a changed record shows everywhere.
    this._horseBloodList ??= this._buildList();
    return this._horseBloodList;
  }

  private _buildList(): HorseBloodData[] {
    const bloods = Object.values(this.json).map((row) => {
      const blood = new HorseBloodData();
      blood.parse(row);
      return blood;
    });
    // Ascending; equal orders keep their row sequence.
    return bloods.sort((a, b) => a.order - b.order);
  }
}
