import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { StaticData } from '@/static_data/StaticData';
import { AudioMgr } from '../AudioMgr';

/** Screens that open only once a function of the game is open to the player. */
const GATES: Partial<Record<ViewModule, SUPREMACY_FUNTION_TYPE>> = {
  [ViewModule.HIT_TANK_VIEW]: SUPREMACY_FUNTION_TYPE.PLAY_JAR,
  [ViewModule.MANSION_VIEW]: SUPREMACY_FUNTION_TYPE.RACETRACK,
  [ViewModule.STABLE_VIEW]: SUPREMACY_FUNTION_TYPE.RACETRACK,
  [ViewModule.CONFIDANT_VIEW]: SUPREMACY_FUNTION_TYPE.CONFIDANT,
  [ViewModule.CHILD_SCHOOL_VIEW]: SUPREMACY_FUNTION_TYPE.CONFIDANT,
  [ViewModule.CONFIDANT_WIFE_VIEW]: SUPREMACY_FUNTION_TYPE.CONFIDANT,
  [ViewModule.GENERAL_SKILL_UPGRADE_VIEW]: SUPREMACY_FUNTION_TYPE.SKILL_UPREADE,
  [ViewModule.ROLE_ATTR_POINT_VIEW]: SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL,
};

/** Tabs of the module window that open only once a function of the game is open to the player. */
const TAB_GATES: Partial<Record<MOUDLE_TYPE, SUPREMACY_FUNTION_TYPE>> = {
  [MOUDLE_TYPE.MODULE_TOWER]: SUPREMACY_FUNTION_TYPE.TOWER,
  [MOUDLE_TYPE.MOUDLE_HARD_ACHIEVEMENT]: SUPREMACY_FUNTION_TYPE.HARD_INSTANCE,
  [MOUDLE_TYPE.MOUDLE_MASTER_STRATEGY]: SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL,
};

/** The music of the screens that replace all others. */
const MUSIC: Partial<Record<ViewModule, string>> = {
  [ViewModule.MAIN_CITY_VIEW]: 'zhucheng',
  [ViewModule.CAMPAIGN_VIEW]: 'fuben',
  [ViewModule.TOWER_FIGHT_VIEW]: 'shilianta',
  [ViewModule.WORLD_MAP_VIEW]: 'tianxia',
  [ViewModule.AREA_MAP_VIEW]: 'tianxia',
  [ViewModule.AREA_RESOURCE_VIEW]: 'tianxia',
  [ViewModule.NEW_WORLD_VIEW]: 'tianxia',
  [ViewModule.NEW_WORLD_AREA_VIEW]: 'tianxia',
  [ViewModule.NEW_WORLD_RESOURCE_VIEW]: 'tianxia',
};

/** Between these the player travels. */
const PLACES: readonly ViewModule[] = [
  ViewModule.MAIN_CITY_VIEW,
  ViewModule.CAMPAIGN_VIEW,
  ViewModule.WORLD_MAP_VIEW,
  ViewModule.AREA_MAP_VIEW,
  ViewModule.AREA_RESOURCE_VIEW,
  ViewModule.PRELOADING_UI,
  ViewModule.NEW_WORLD_VIEW,
  ViewModule.NEW_WORLD_AREA_VIEW,
  ViewModule.NEW_WORLD_RESOURCE_VIEW,
];

export const isPlace = (viewModule: ViewModule): boolean => PLACES.includes(viewModule);

/** Whether the player has come far enough for a screen; if not, he is told what he lacks. */
export function isScreenOpen(viewModule: ViewModule, parameter: unknown): boolean {
  const gate =
    viewModule === ViewModule.COMMON_VIEW
      ? TAB_GATES[Number(parameter) as MOUDLE_TYPE]
      : GATES[viewModule];
  return gate === undefined || Account.get().role.supremacy.isFunctionOpen(gate);
}

/** Whether a tab of the module window can be seen: the retainers stay behind in the old world. */
export function isTabSeen(menuId: number): boolean {
  return (
    menuId !== CommonConfig.UNDERLINGS_PANEL ||
    Account.get().role.newWorld.playerStatus === NEW_WORLD_PALYER_STATUS.OLD_WORLD
  );
}

/** Whether a tap opens a tab that can be seen; if not, the player is told what he lacks. */
export function isTabOpen(menuId: number): boolean {
  return (
    menuId !== MOUDLE_TYPE.MOUDLE_HARD_ACHIEVEMENT ||
    Account.get().role.supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.HARD_INSTANCE)
  );
}

/** The tab with which the module window opens. Who asks for a whole group gets its first tab. */
export function firstTabOf(type: number): number {
  const menus = StaticData.instance.mainCityDialogConfig;
  const isGroup = menus.getGroupId(type) === type;
  return (isGroup && menus.getMenus(type)[0]) || type;
}

export function playScreenMusic(viewModule: ViewModule): void {
  const music = MUSIC[viewModule];
  if (music) {
    AudioMgr.instance.playBgm(music);
  }
}
