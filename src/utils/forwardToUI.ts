import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { isPeaceful, WAR_BAND } from '@/rules/areas';
import { BUSINESSMAN_CHAPTER } from '@/rules/businessman';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** Function that leads to a place; some take a building or an enemy, and his chapter. */
type Way = (of?: number, at?: number) => void;

const openModule =
  (type: MOUDLE_TYPE): Way =>
  () =>
    UIManager.instance.showMoudle(type);
const openView =
  (view: ViewModule): Way =>
  () =>
    UIManager.instance.open(view);
/** Leads to what the city shows only from a level of its main hall on. */
const openFrom =
  (level: number, view: ViewModule): Way =>
  () => {
    if (Account.get().role.level < level) {
      warn('build.needs.hall', level);
    } else {
      UIManager.instance.open(view);
    }
  };
/** Places of the world stand alone. A map that is open may show another place. */
const goTo =
  (view: ViewModule, params = (): unknown[] => []): Way =>
  () => {
    UIManager.instance.hide(view);
    UIManager.instance.showByLoadingInfo(
      new LoadingInfo(view, ViewShowType.REPLACE_ALL, null, params()),
    );
  };

/**
 * Leads to the old world only if the player is there; the new one has lords and lands of its own.
 */
const atHome =
  (way: Way): Way =>
  () => {
    const { newWorld } = Account.get().role;
    if (newWorld.isInOldWorld) {
      way();
    } else {
      newWorld.enterNewWorld();
    }
  };

/** Leads to lords whom the player may attack, or to where he can move to meet any. */
function seekFoes(): void {
  const { worldAreaId, areaPage } = Account.get().role;
  const { worldMap } = StaticData.instance;
  const home = worldMap.getItemById(worldAreaId);
  if (home && isPeaceful(home.maxLevel)) {
    goTo(ViewModule.WORLD_MAP_VIEW)();
    inform('area.moveToWar', home.name, worldMap.getHomes(WAR_BAND)[0]?.name);
    return;
  }
  const target = worldMap.getRaidTarget(worldAreaId);
  goTo(ViewModule.AREA_MAP_VIEW, () => [target, target === worldAreaId ? areaPage : 1])();
}

/** Leads to the secret businessman, who comes to town after a chapter. */
function seekBusinessman(): void {
  if (Account.get().role.campaign.isPassInstance(BUSINESSMAN_CHAPTER)) {
    UIManager.instance.open(ViewModule.SECRET_BUSINESSMAN_VIEW);
  } else {
    const chapter = StaticData.instance.campaign.getById(BUSINESSMAN_CHAPTER);
    warn('superbusiness.absent', chapter?.name ?? '');
  }
}

/** Places by the ids of the "Forward" rows. */
const WAYS: Partial<Record<number, Way>> = {
  1: (_npc, chapter) => enterCampaign(chapter),
  2: openModule(MOUDLE_TYPE.MOUDLE_MARKET),
  3: openModule(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY),
  4: openModule(MOUDLE_TYPE.MODULE_WORK_SHOP),
  5: openModule(MOUDLE_TYPE.MOUDLE_LEVY),
  6: openModule(MOUDLE_TYPE.MOUDLE_ITEM_SHOP),
  7: openFrom(CommonConfig.ARENA_OPEN_LEVEL, ViewModule.ARENA_VIEW),
  8: () => Account.get().role.tavern.enter(),
  9: openModule(MOUDLE_TYPE.MODULE_TOWER),
  10: openView(ViewModule.HIT_TANK_VIEW),
  11: openFrom(CommonConfig.ELITE_INSTANCE_OPEN_LEVEL, ViewModule.ELITE_VIEW),
  12: openView(ViewModule.RECHARGE_VIEW),
  13: openView(ViewModule.DAILY_ACTIVITY_VIEW),
  14: openModule(MOUDLE_TYPE.MODULE_VITALITY),
  15: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL),
  16: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT),
  17: openModule(MOUDLE_TYPE.MOUDLE_TECHNOLOGY),
  18: seekBusinessman,
  19: openFrom(CommonConfig.EXPLORE_SECRETS_OPEN_LEVEL, ViewModule.ANCIENT_CITY),
  20: openFrom(CommonConfig.HOLY_BATTLE_OPEN_LEVEL, ViewModule.HOLY_BATTLE_VIEW),
  21: openView(ViewModule.HUNTING_VIEW),
  22: atHome(goTo(ViewModule.WORLD_MAP_VIEW)),
  23: openModule(MOUDLE_TYPE.MOUDLE_CROP_WORLD),
  24: openView(ViewModule.MANSION_VIEW),
  25: openModule(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED),
  26: (building = BuildEnum.MAIN_CITY) => Account.get().role.mainCity.showBuildLevelView(building),
  27: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT),
  28: openModule(MOUDLE_TYPE.MOUDLE_DRAFT),
  29: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION),
  30: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST),
  31: openModule(MOUDLE_TYPE.MOUDLE_EQUIP_REBUILD),
  32: openModule(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK),
  33: openView(ViewModule.PATROL_VIEW),
  34: openView(ViewModule.BUY_ORDER_VIEW),
  35: openModule(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
  36: atHome(seekFoes),
  37: atHome(goTo(ViewModule.AREA_RESOURCE_VIEW, () => [Account.get().role.worldAreaId])),
  38: openModule(MOUDLE_TYPE.MOUDLE_SEA_PORT),
  39: openModule(MOUDLE_TYPE.MOUDLE_SMELTING),
  40: openModule(MOUDLE_TYPE.MOUDLE_DISPATCH),
  // The server's answer opens the hall.
  41: () => Connection.get().send(Protocol.C_2_S_LOAD_MAIN_INFO),
  42: openModule(MOUDLE_TYPE.MOUDLE_UNDERLINGS),
  43: openView(ViewModule.PROTECT_VIEW),
  44: openModule(MOUDLE_TYPE.MOUDLE_ETCH_CARAVAN),
  45: openModule(MOUDLE_TYPE.MODULE_EQUIP_CAST),
  46: openModule(MOUDLE_TYPE.MOUDLE_EQUIP_PRIVATE_WEAPON),
  47: openModule(MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG),
  48: openModule(MOUDLE_TYPE.MOUDLE_MILITARY_BOOK),
  49: openModule(MOUDLE_TYPE.MODULE_EQUIP_REFINE),
  50: () => Account.get().role.knightTower.enterKnightTower(),
};

/** Opens the screen that a way to obtain something leads to. */
export function forwardToUI(forwardId: number, of?: number, at?: number): void {
  WAYS[forwardId]?.(of, at);
}

/** Whether a task has a place; some can be done anywhere. */
export const hasWay = (forwardId = 0): boolean => forwardId in WAYS;

/** Opens a chapter; a later one than the player has reached opens the newest. */
export function enterCampaign(chapter = 0): void {
  const { campaign } = Account.get().role;
  if (chapter) {
    campaign.enterInstance(chapter, CampaignTypeEnum.NORMAL);
  } else {
    campaign.enterCurCampagin();
  }
  if (UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)) {
    closeWindows();
  }
}

/** The windows of features cover the map on which they were opened. */
function closeWindows(): void {
  const window = UIManager.instance.getView(ViewModule.COMMON_VIEW);
  if (window) {
    UIManager.instance.closeView(window);
    closeWindows();
  }
}
