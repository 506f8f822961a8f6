/*
 * Maps the names of the menu's buttons to what a tap does, in three tables for the board, for
 * things to do and for places. Places are opened through goTo, which replaces all other views, and
 * several entries first ask whether the player is in the old or the new world. Going to the
 * general's screen or to the main city also advances the guide, after loading where a view has to
 * load first.
 */
import { Account } from '@/cache/account/Account';
import { menusOf, showModule } from '@/core/common/showModule';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import type { ParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';

type Actions = Readonly<Record<string, () => void>>;

/** The tabs that buttons of the board open. */
export const BOARD_MODULES = {
  btnEquip: MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE,
  btnStrengthen: MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY,
  btnTechnology: MOUDLE_TYPE.MOUDLE_TECHNOLOGY,
  btnCrops: MOUDLE_TYPE.MOUDLE_CROP_WORLD,
} as const;

/** The buttons of the board. */
export const BOTTOM_ACTIONS: Actions = {
  btnGeneral: () => {
    const type = MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL;
    const info = new LoadingInfo(ViewModule.COMMON_VIEW, null, null, [type, menusOf(type)]);
    info.loadCall = advanceGuide;
    UIManager.instance.showByLoadingInfo(info);
  },
  btnEquip: () => showModule(BOARD_MODULES.btnEquip),
  btnStrengthen: () => showModule(BOARD_MODULES.btnStrengthen),
  btnTechnology: () => showModule(BOARD_MODULES.btnTechnology),
  // The module is chosen at the tap, because it depends on the player's world and on whether he
  // has a legion at that moment.
  btnCrops: () => UIManager.instance.showMoudle(corpsModule()),
  btnMansion: () => UIManager.instance.open(ViewModule.MANSION_VIEW),
};

/** The buttons that turn up when there is something to do. */
export const MIDDLE_ACTIONS: Actions = {
  add_point_btn: () => showModule(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK),
  btnRedBag: () => UIManager.instance.open(ViewModule.RED_BAG_POP_VIEW),
};

/** The buttons that lead from place to place. */
export const PLACE_ACTIONS: Actions = {
  fightBtn: () => Account.get().role.campaign.enterCurCampagin(),
  worldBtn: () => {
    if (isInOldWorld()) {
      goTo(ViewModule.WORLD_MAP_VIEW);
    } else {
      Account.get().role.newWorld.enterNewWorld();
    }
  },
  mainCityBtn: goToMainCity,
  rightMainCityBtn: goToMainCity,
  resBtn: () => {
    if (isInOldWorld()) {
      const map = UIManager.instance.getView(ViewModule.AREA_MAP_VIEW);
      // An open area map decides which area's resources are shown; without one it is the area
      // stored for the role.
      goTo(ViewModule.AREA_RESOURCE_VIEW, map?.areaId ?? Account.get().role.worldAreaId);
    } else {
      goTo(ViewModule.NEW_WORLD_RESOURCE_VIEW);
    }
  },
  areaBtn: () => {
    const { worldAreaId, areaPage } = Account.get().role;
    const resources = UIManager.instance.getView(ViewModule.AREA_RESOURCE_VIEW);
    // Coming from the resources, the map opens at their area on page 1; otherwise it opens at the
    // role's stored area and page. Outside the old world the values go unused and the tap does
    // nothing.
    const [area, page] = resources ? [resources.areaId, 1] : [worldAreaId, areaPage];
    if (isInOldWorld()) {
      goTo(ViewModule.AREA_MAP_VIEW, area, page);
    }
  },
};

function goTo<V extends ViewModule>(place: V, ...params: ParamsOf<V>): void {
  // A place that is already open is left as it is, so a repeated tap neither rebuilds it nor
  // applies new parameters.
  if (!UIManager.instance.getView(place)) {
    UIManager.instance.show(place, ViewShowType.REPLACE_ALL, undefined, ...params);
  }
}

/**
 * PLACE_ACTIONS refers to this function further up, which works because function declarations are
 * hoisted; a const arrow function here would throw when the module loads.
 */
function goToMainCity(): void {
  goTo(ViewModule.MAIN_CITY_VIEW);
  // With the menu present the guide can go on at once. Otherwise the menu is loaded first and the
  // guide advances from its loadCall.
  if (UIManager.instance.getView(ViewModule.MENU_VIEW)) {
    advanceGuide();
    return;
  }
  const info = new LoadingInfo(ViewModule.MENU_VIEW);
  info.loadCall = advanceGuide;
  UIManager.instance.showByLoadingInfo(info);
}

function advanceGuide(): void {
  NewGuideMgr.instance.doNextGuide();
}

function isInOldWorld(): boolean {
  return Account.get().role.newWorld.isInOldWorld;
}

function corpsModule(): MOUDLE_TYPE {
  if (isInOldWorld()) {
    return MOUDLE_TYPE.MOUDLE_CROP_WORLD;
  }
  return Account.get().role.newWorld.hasLegion
    ? MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO
    : MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK;
}
