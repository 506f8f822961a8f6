import type { ITEM_TYPE } from '@/core/enum/ItemEnum';
import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Model } from './Model';

/** What other models read of an item. */
export interface EquipmentData {
  dbId: number;
  type: ITEM_TYPE;
  /** Who wears it, 0 for nobody. */
  generalId: number;
  effectType: EFFECT_TYPE;
  /** The effect that the table gives it. */
  effectJsonVal: number;
}

type Items = Map<number, EquipmentData>;

/** The equipment and items that the player owns, by their own ids. */
export class Equipment extends Model {
  readonly allEquipList: Items = new Map();
  /** What each general wears, by item type. */
  readonly equipWearList = new Map<number, Items>();
  readonly equipBagList: Items = new Map();
  /** The battle flags in the bag. */
  readonly flagsBagList: Items = new Map();
  /** What the bag shows. */
  readonly storeItemsList: Items = new Map();

  constructor() {
    super('Equipment');
  }

  getEquipsByGeneralID(id: number): Items | undefined {
    return this.equipWearList.get(id);
  }

  deleteItem(dbId: number): void {
    for (const items of [this.allEquipList, this.equipBagList, this.storeItemsList]) {
      items.delete(dbId);
    }
  }
}
