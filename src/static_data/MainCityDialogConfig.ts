import { MenuGroupData, type MenuGroupRow } from './MenuGroupData';
import { MenuItemData, type MenuItemRow } from './MenuItemData';
import { StaticDataInfo } from './StaticDataInfo';

/** An entry of a building's dialog. */
export interface DialogItemRow {
  id: number;
  label: string;
  /** The lord's level from which the entry is shown. */
  lvlLimit: number;
  /** The module type whose window it opens; absent where the building sees to it. */
  default?: number;
  menusId?: string;
  icon: string;
}

/** The dialog of a building of the main city. */
export interface DialogRow {
  id: number;
  title: string;
  /** The key of the building's description. */
  desc: string;
  icon: string;
  Item: DialogItemRow[];
}

interface MainCityDialogFile {
  Dialog: DialogRow[];
  MenuItem: MenuItemRow[];
  MenuGroup: MenuGroupRow[];
}

/** Modules of the game, those that share a window, and the modules of the buildings. */
export class MainCityDialogConfig extends StaticDataInfo<MainCityDialogFile> {
  static readonly FILE_NAME = 'MainCityDialog';

  private _menuItemMap?: Map<number, MenuItemData>;
  private _menuGroupMap?: Map<number, MenuGroupData>;

  get menuItemMap(): ReadonlyMap<number, MenuItemData> {
    this._menuItemMap ??= new Map(
      this._data.MenuItem.map((row) => [Number(row.id), new MenuItemData(row)]),
    );
    return this._menuItemMap;
  }

  get MenuGroupMap(): ReadonlyMap<number, MenuGroupData> {
    this._menuGroupMap ??= this._buildGroups();
    return this._menuGroupMap;
  }

  getDialogById(id: number | string): DialogRow | null {
    return this._data.Dialog.find((row) => Number(row.id) === Number(id)) ?? null;
  }

  getMenuItemById(id: number | string): MenuItemData | undefined {
    return this.menuItemMap.get(Number(id));
  }

  getFuncLimitLevelById(id: number | string): number {
    return this.getMenuItemById(id)?.lvl ?? 0;
  }

  /** Whether a module is open at a level; its own condition is not asked. */
  checkLevel(id: number | string, level: number): boolean {
    return level >= this.getFuncLimitLevelById(id);
  }

  getMenuItemPathById(id: number | string): string {
    return this.getMenuItemById(id)?.path ?? '';
  }

  /** The window that shows a module: its own, or else the first that lists it. */
  getMenuGroup(moduleType: number | string): MenuGroupData | undefined {
    const id = Number(moduleType);
    const groups = this.MenuGroupMap;
    return groups.get(id) ?? [...groups.values()].find((group) => group.hasType(id));
  }

  getGroupId(moduleType: number | string): number {
    return this.getMenuGroup(moduleType)?.id ?? Number(moduleType);
  }

  /** The tabs of the window that shows a module, as far as the player may open them. */
  getMenus<Id extends number | string>(id: Id): (number | Id)[] {
    return this.getMenuGroup(id)?.qualifiedItemIds ?? [id];
  }

  private _buildGroups(): Map<number, MenuGroupData> {
    const groups = this._data.MenuGroup.map((row) => new MenuGroupData(row));
    for (const group of groups) {
      group.generateMenuItemList(this.menuItemMap);
    }
    return new Map(groups.map((group) => [group.id, group]));
  }
}
