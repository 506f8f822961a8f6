import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { StaticData } from '@/static_data/StaticData';

/** Opens the window that holds a module, whatever the player's level. */
export function showModule(type: MOUDLE_TYPE): void {
  UIManager.instance.open(ViewModule.COMMON_VIEW, type, menusOf(type));
}

/** The tabs of the window that holds a module, as the table lists them. */
export function menusOf(type: MOUDLE_TYPE): string {
  return StaticData.instance.mainCityDialogConfig.getMenuGroup(type)?.menusId ?? '';
}
