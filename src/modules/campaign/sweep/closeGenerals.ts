import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** Makes way for the screen that the player is led to from the list of those who leave what his generals lack. */
export function closeGenerals(): void {
  UIManager.instance.hide(ViewModule.GENERAL_SWEEP_VIEW);
  UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DEFAULT);
}
