import { ItemCastData, type ItemCastRow } from './ItemCastData';
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

/** Castings of items into others. */
export class ItemCastJson extends StaticDataInfo<{ Cast: ItemCastRow[] }> {
  static readonly FILE_NAME = 'ItemCast';

  /** Castings by the id of the original item. */
  readonly castJson: ReadonlyMap<number, ItemCastData>;

  constructor(file: JsonFile) {
    super(file);
    const casts = this._data.Cast.map((row) => new ItemCastData(row));
    this.castJson = new Map(casts.map((cast) => [cast.originItemId, cast]));
  }

  getItemByOriginalId(itemId: number): ItemCastData | undefined {
    return this.castJson.get(itemId);
  }
}
