import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';

/** An attribute that refining can give. */
export interface EnchantEffectRow {
  effectType: number;
  name: string;
}

export interface EnchantRow {
  ident: number;
  /** The `ITEM_TYPE` that the row applies to. */
  equipmentType: number;
  /** The material that one refine consumes, and how many. */
  itemId1: number;
  itemNum1: number;
  Effect1: EnchantEffectRow[];
}

/** Prices and gains of refining, by kind of equipment. */
export class EnchantJson extends BaseStaticDataJson<EnchantRow> {
  static readonly FILE_NAME = 'Enchant';
  protected readonly topKey = 'Enchant';

  /** Kind of equipment to its row. */
  readonly dataMap = new Map<number, EnchantRow>();
  /** Kind of equipment to its attributes by effect type. */
  readonly enchantMap1 = new Map<number, Map<number, EnchantEffectRow>>();

  constructor(file: JsonFile) {
    super(file);
    for (const row of Object.values(this.json)) {
      this.dataMap.set(row.equipmentType, row);
      const effects = this.enchantMap1.get(row.equipmentType) ?? new Map();
      for (const effect of row.Effect1) {
        effects.set(effect.effectType, effect);
      }
      this.enchantMap1.set(row.equipmentType, effects);
    }
  }
}
