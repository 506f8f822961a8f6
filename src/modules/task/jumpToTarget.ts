import { Account } from '@/cache/account/Account';
import { menusOf } from '@/core/common/showModule';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { StaticData } from '@/static_data/StaticData';
import type { TaskRow } from '@/static_data/Task';
import { forwardToUI } from '@/utils/forwardToUI';
import { warn } from '@/utils/warn';

/** The kind of task that is done in a corps. */
const IN_CORPS = 16;
const CORPS_LEVEL = 11;

/** Default places for each type of task, rows of "Forward". */
const PLACES: Readonly<Record<number, number>> = {
  1: 1,
  4: 22,
  9: 22,
  10: 35,
  13: 26,
  19: 35,
  21: 35,
  28: 25,
  32: 35,
  34: 17,
};

/** Opens the place where a target is worked on. False when the player is refused. */
export function jumpToTarget({ taskType, forwardId, of, at }: TaskRow): boolean {
  if (taskType === IN_CORPS) {
    return openCorps();
  }
  forwardToUI(forwardId ?? PLACES[taskType], of, at);
  return true;
}

function openCorps(): boolean {
  const { level, crops } = Account.get().role;
  const type = MOUDLE_TYPE.MOUDLE_CROP_WORLD;
  if (level < CORPS_LEVEL) {
    warn('targettask.tips11');
    return false;
  }
  const isMember = crops.cropsState === CropsStateEnum.CROPS;
  const { mainCityDialogConfig: menus } = StaticData.instance;
  if (!isMember && !menus.checkLevel(type, level)) {
    warn('lk.campass.text8', menus.getFuncLimitLevelById(type));
    return false;
  }
  UIManager.instance.open(ViewModule.COMMON_VIEW, type, isMember ? menusOf(type) : String(type));
  return true;
}
