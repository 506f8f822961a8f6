import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';

export interface ItemCompositeRow {
  ident: number;
  itemId1: number;
  toItemId: number;
}

/** Compositions of solo weapons. */
export class ItemCompositeJson extends BaseStaticDataJson<ItemCompositeRow> {
  static readonly FILE_NAME = 'ItemComposite';
  protected readonly topKey = 'Composite';

  /** Item composed to the item it turns into. */
  readonly itemtMap: ReadonlyMap<number, number>;

  constructor(file: JsonFile) {
    super(file);
    this.itemtMap = new Map(Object.values(this.json).map((row) => [row.itemId1, row.toItemId]));
  }
}
