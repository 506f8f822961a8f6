import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';

export interface IntensifyRow {
  ident: number;
  qualityType: number;
  /** An `ITEM_TYPE`. */
  itemType: number;
  increase: number;
}

/** Bonus of each intensify level for the main attribute, by quality and kind of item. */
export class IntensifyJson extends BaseStaticDataJson<IntensifyRow> {
  static readonly FILE_NAME = 'Intensify';
  protected readonly topKey = 'Type';

  /** Quality to kind of item to increase. */
  readonly intensifyMap = new Map<number, Map<number, number>>();

  constructor(file: JsonFile) {
    super(file);
    for (const row of Object.values(this.getIntensify())) {
      const increases = this.intensifyMap.get(row.qualityType) ?? new Map<number, number>();
      this.intensifyMap.set(row.qualityType, increases.set(row.itemType, row.increase));
    }
  }

  getIntensify(): KeyedRows<IntensifyRow> {
    return this.json ?? {};
  }
}
