import { Account } from '@/cache/account/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { menusOf, showModule } from '@/modules/main_city/showModule';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';

const CORPS_LEVEL = 11;

/** The modules in which targets are worked on, by the kind of task. */
const MODULES: Readonly<Record<number, MOUDLE_TYPE>> = {
  10: MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
  19: MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
  21: MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
  28: MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED,
  32: MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
  34: MOUDLE_TYPE.MOUDLE_TECHNOLOGY,
};

/** Opens the place where a target of a kind is worked on. False when the player is refused. */
export function jumpToTarget(taskType: number): boolean {
  const module = MODULES[taskType];
  if (module) {
    showModule(module);
    return true;
  }
  switch (taskType) {
    case 1:
      UIManager.instance.open(ViewModule.COPY_VIEW);
      return true;
    case 4:
    case 9:
      UIManager.instance.show(ViewModule.WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
      return true;
    case 13:
      openMainHall();
      return true;
    case 16:
      return openCorps();
    default:
      return true;
  }
}

function openMainHall(): void {
  const row = StaticData.instance.castleMap.getBuildById(BuildEnum.MAIN_CITY);
  if (row) {
    UIManager.instance.open(ViewModule.BUILD_LEVEL_UP_VIEW, Account.get().role.level, row);
  }
}

function openCorps(): boolean {
  const { level, crops } = Account.get().role;
  const type = MOUDLE_TYPE.MOUDLE_CROP_WORLD;
  if (level < CORPS_LEVEL) {
    warn('targettask.tips11');
    return false;
  }
  const isMember = crops.cropsState === CropsStateEnum.CROPS;
  if (!isMember && !StaticData.instance.mainCityDialogConfig.checkLevel(type, level)) {
    warn('lk.campass.text8');
    return false;
  }
  UIManager.instance.open(ViewModule.COMMON_VIEW, type, isMember ? menusOf(type) : String(type));
  return true;
}
