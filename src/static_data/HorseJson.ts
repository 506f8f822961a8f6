import { BaseStaticDataJson } from './BaseStaticDataJson';
import { HorseData, type HorseRow } from './HorseData';

/** The horses of the stable. */
export class HorseJson extends BaseStaticDataJson<HorseRow> {
  static readonly FILE_NAME = 'Horse';
  protected readonly topKey = 'Horse';

  private _horseList: readonly HorseData[] = [];

  init(): void {
    this._horseList = Object.values(this.json).map((row) => {
      const horse = new HorseData();
      horse.parse(row);
      return horse;
    });
  }

  /** Records of all rows, for reference; the stable keeps the player's own horses. */
  get horseList(): readonly HorseData[] {
    return this._horseList;
  }
}
