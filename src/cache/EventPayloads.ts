import type { EventEnum } from '@/core/enum/EventEnum';
import type { ACTIVITY_TYPE, RED_BAG_STATUS_TYPE } from '@/core/enum/TypeEnum';
import type { Point, PointerInput } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import type { MajestyHeadRow } from '@/static_data/MajestyHeadJson';

/** What each event carries, a line each in alphabetical order. An event that is not here carries nothing. */
export interface EventPayloads {
  [EventEnum.ACTIVITY_POINT_CHECK]: ACTIVITY_TYPE;
  [EventEnum.ACTIVITY_REBUILD_GENERAL]: Answers['S_2_C_REBUILD_GENERAL'];
  [EventEnum.BATTLE_TIPS_SHOW]: import('@/modules/battle/BattleView').BattleTip;
  /** What the player has gained, or lost. */
  [EventEnum.CHARACTER_RES_UPDATE]: { money: number; gold: number } | undefined;
  [EventEnum.COLLECT_GENERAL_USE_SKIN]: GeneralData;
  [EventEnum.CONFIDANT_BUILDINFO_UPDATE]: { wifeId: number; childNum: number };
  /** Whole days until the birth. */
  [EventEnum.CONFIDANT_HINT_PREGANT]: number;
  [EventEnum.GENERAL_ATTR_COMPOSITIONS]: Answers['S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS'];
  [EventEnum.GENERAL_DRILL_LVL_UP_EVENT]: { general_id: number };
  [EventEnum.GENERAL_DRILL_STATUS_EVENT]: { general_id: number };
  /** Whom the player can recruit now. */
  [EventEnum.GENERAL_GOT_NEW]: number;
  /** Who has taken the place of another. */
  [EventEnum.GENERAL_INSIGHT_NET_BACK]: number;
  /** Who has joined, or was told anew. */
  [EventEnum.GENERAL_RECRUIT_CRUIT]: number;
  [EventEnum.GENERAL_RECRUIT_INFO_UPDATE]: GeneralData;
  [EventEnum.GENERAL_SKILL_UPGRADE]: GeneralData;
  [EventEnum.GENERAL_SOUL_UPDATE]: Answers['S_2_C_GENERAL_SOUL_INFO'];
  [EventEnum.GENERAL_UPDATE_SINGLE_GENERAL]: GeneralData;
  [EventEnum.GENERAL_UPDATE_SOLDIERS]: GeneralData;
  [EventEnum.LOGIN_CHOOSE_ACCOUNT_ITEM]: import('./Account').AccountData;
  [EventEnum.LOGIN_DEL_ACCOUNT_ITEM]: import('./Account').AccountData;
  /** Whether it is the first time since the player has entered. */
  [EventEnum.MAINCITY_LOAD]: boolean;
  [EventEnum.OFFICER_UPDATE]: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_INFO'];
  [EventEnum.ON_CITY_DEFENSE_CREDIT_UPDATE]: number;
  [EventEnum.ON_CITY_INFO_CHANGE]: Answers['S_2_C_AREA_ZONE_ADD'];
  [EventEnum.ON_CITY_SKIN_CHANGE]: Answers['S_2_C_CITY_SKIN_SELECT'];
  /** An entry of a building that has no window of its own. */
  [EventEnum.ON_COMMON_EVENT]: {
    json: import('@/static_data/MainCityDialogConfig').DialogRow;
    id: number;
  };
  [EventEnum.ON_COMMON_MENU_CREATE]: number;
  [EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE]: { menu_id: number; is_show: boolean };
  [EventEnum.ON_DELETE_CD_TIME]: Answers['S_2_C_DELETE_CD_TIME'];
  [EventEnum.ON_INHERIT_GENERAL_SUCCESS]: Answers['S_2_C_Inherit'];
  [EventEnum.ON_PATROL_NPC_ADD]: Answers['S_2_C_PATROL_NPC_ADD']['npcInfo'];
  [EventEnum.ON_PATROL_NPC_REMOVE]: Answers['S_2_C_PATROL_NPC_CHOOSE'];
  [EventEnum.ON_REBUILD_GENERAL_SUCCESS]: { data: Answers['S_2_C_REBUILD_GENERAL_BY_ITEM'] };
  [EventEnum.ON_SET_MAIN_GENERAL]: { general_id: number };
  [EventEnum.ON_WORLD_MOVE_IN]: Answers['S_2_C_MOVEIN_RES'];
  [EventEnum.PUSH_GIFT_INFO]: ReadonlyMap<number, readonly unknown[]>;
  [EventEnum.RED_BAG_STATUS_EVENT]: { status: RED_BAG_STATUS_TYPE };
  [EventEnum.ROOT_TOUCH_START]: PointerInput;
  [EventEnum.SCALE_DRAG_DELTA]: { data: Point };
  [EventEnum.SUPREMACY_ON_FIRST_INFO]: Answers['S_2_C_SUPREMACY_FIRST_INFO'];
  [EventEnum.SUPREMACY_ON_LIST_INFO]: Answers['S_2_C_SUPREMACY_LIST_INFO'];
  [EventEnum.SUPREMACY_ON_TAKE_REWAD]: Answers['S_2_C_SUPREMACY_DRAW_REWARD'];
  [EventEnum.UPDATE_MASTER_BOX_AVATAR]: readonly MajestyHeadRow[];
  [EventEnum.UPDATE_MASTER_BUY_AVATAR]: readonly MajestyHeadRow[];
}
