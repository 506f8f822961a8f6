import type { MenuItemData } from './MenuItemData';
import { toInt } from './toInt';

export interface MenuGroupRow {
  /** The module type that heads the group. */
  id: number;
  default?: number;
  lvLimit?: number;
  passcam?: number;
  label?: string;
  /** The module types of the tabs, in their order, separated by ",". */
  menusId: string;
}

/** The tabs of one module window. */
export class MenuGroupData {
  readonly id: number;
  readonly default: number;
  readonly lvLimit: number;
  readonly passcam: number;
  readonly menusId: string;
  readonly label: string;
  readonly menuIdList: readonly number[];
  menuItems: MenuItemData[] = [];

  constructor(row: MenuGroupRow) {
    this.id = toInt(row.id);
    this.default = toInt(row.default ?? 0);
    this.lvLimit = toInt(row.lvLimit ?? 0);
    this.passcam = toInt(row.passcam ?? 0);
    this.menusId = row.menusId;
    this.label = row.label ?? '';
    this.menuIdList = row.menusId.split(',').map(toInt);
  }

  generateMenuItemList(itemMap: ReadonlyMap<number, MenuItemData>): void {
    this.menuItems = [];
    for (const id of this.menuIdList) {
      const item = itemMap.get(id);
      if (item) {
        this.menuItems.push(item);
      } else {
        console.error(`MenuGroupData generateMenuItemList: error  id: ${id}`);
      }
    }
  }

  hasType(moduleType: number): boolean {
    return this.menuIdList.includes(moduleType);
  }

  /** The tabs that the player may open now. */
  get qualifiedItems(): MenuItemData[] {
    return this.menuItems.filter((item) => item.isQualified);
  }

  get qualifiedItemIds(): number[] {
    return this.qualifiedItems.map((item) => item.id);
  }
}
