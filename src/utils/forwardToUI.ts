import { Account } from '@/cache/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { isModuleBuilt } from '@/core/manager/assistant/screenRules';
import { UIManager } from '@/core/manager/UIManager';
import { assets } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

interface Way {
  open(): void;
  /** Whether the game has the screen already. */
  isBuilt(): boolean;
}

const openModule = (type: MOUDLE_TYPE): Way => ({
  open: () => UIManager.instance.showMoudle(type),
  isBuilt: () => isModuleBuilt(type),
});
const openView = (view: ViewModule): Way => ({
  open: () => UIManager.instance.open(view),
  isBuilt: () => assets.hasPrefab(view),
});

/** Where the ways to obtain something lead; the numbers are the ids of the "Forward" rows. */
const WAYS: Partial<Record<number, Way>> = {
  1: {
    open: () => Account.get().role.campaign.enterCurCampagin(),
    isBuilt: () => assets.hasPrefab(ViewModule.CAMPAIGN_VIEW),
  },
  2: openModule(MOUDLE_TYPE.MOUDLE_MARKET),
  3: openModule(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY),
  4: openModule(MOUDLE_TYPE.MODULE_WORK_SHOP),
  5: openModule(MOUDLE_TYPE.MOUDLE_LEVY),
  6: openModule(MOUDLE_TYPE.MOUDLE_ITEM_SHOP),
  7: openView(ViewModule.ARENA_VIEW),
  8: openView(ViewModule.TAVERN_VIEW),
  9: openModule(MOUDLE_TYPE.MODULE_TOWER),
  10: openView(ViewModule.HIT_TANK_VIEW),
  11: openView(ViewModule.ELITE_VIEW),
  12: openView(ViewModule.RECHARGE_VIEW),
  13: openView(ViewModule.DAILY_ACTIVITY_VIEW),
  14: openModule(MOUDLE_TYPE.MODULE_VITALITY),
  15: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL),
  16: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT),
  17: openModule(MOUDLE_TYPE.MOUDLE_TECHNOLOGY),
  18: openView(ViewModule.SECRET_BUSINESSMAN_VIEW),
  19: openView(ViewModule.ANCIENT_CITY),
  20: openView(ViewModule.HOLY_BATTLE_VIEW),
  21: openView(ViewModule.HUNTING_VIEW),
  22: openView(ViewModule.WORLD_MAP_VIEW),
  23: openModule(MOUDLE_TYPE.MOUDLE_CROP_WORLD),
  24: openView(ViewModule.MANSION_VIEW),
  25: openModule(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED),
  26: { open: openMainCityBuilding, isBuilt: () => true },
};

/** Opens the screen that a way to obtain something leads to. */
export function forwardToUI(forwardId: number): void {
  WAYS[forwardId]?.open();
}

/** Ways that lead nowhere yet are grey. */
export function isWayBuilt(forwardId: number): boolean {
  return WAYS[forwardId]?.isBuilt() ?? false;
}

function openMainCityBuilding(): void {
  const building = StaticData.instance.castleMap.getBuildById(BuildEnum.MAIN_CITY);
  if (building) {
    UIManager.instance.open(ViewModule.BUILD_LEVEL_UP_VIEW, Account.get().role.level, building);
  }
}
