import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { SimpleJsonData } from './SimpleJsonData';

/** A table whose rows become objects on the first look-up and stay so. */
export abstract class SimpleDataJson<
  Row extends object,
  Item extends SimpleJsonData<Row>,
> extends BaseStaticDataJson<Row> {
  /** Class of the records. */
  protected abstract readonly _dataClass: new (
    row: Row,
  ) => Item;

  private _dataMap?: Map<number, Item>;

  getSimpleDataById(id: number): Item | undefined {
    this._dataMap ??= this._buildDataMap();
    return this._dataMap.get(id);
  }

  private _buildDataMap(): Map<number, Item> {
    const items = Object.values(this.json).map((row) => new this._dataClass(row));
    return new Map(items.map((item) => [item.ident, item]));
  }
}
