import type { CropInfo } from '@/cache/crops/CropInfo';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { AncientShopType } from '@/core/enum/AncientCityEnum';
import type { EventEnum } from '@/core/enum/EventEnum';
import type { ACTIVITY_TYPE, RED_BAG_STATUS_TYPE } from '@/core/enum/TypeEnum';
import type { Point, PointerInput } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { Protocol_C2S_APPOINT_ITEM } from '@/network/protocol/ProtocolAppoint';
import type { Protocol_C2S_FormationGenaralBattle } from '@/network/protocol/ProtocolFormation';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import type { MajestyHeadRow } from '@/static_data/MajestyHeadJson';

/** Data of each event in alphabetical order. An event that is missing here carries none. */
export interface EventPayloads {
  [EventEnum.ACTIVITY_DRAW_REWARD_UPDATE]: { ident: number; activity_type: ACTIVITY_TYPE };
  [EventEnum.ACTIVITY_POINT_CHECK]: ACTIVITY_TYPE;
  [EventEnum.ACTIVITY_REBUILD_GENERAL]: Answers['S_2_C_REBUILD_GENERAL'];
  [EventEnum.ACTIVITY_ROTARY_INFO_LOAD]: Answers['S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD'];
  [EventEnum.ACTIVITY_ROTARY_REWARD]: Answers['S_2_C_ACTIVITY_ROTARY_DRAW_THIRD'] & {
    activityType: ACTIVITY_TYPE;
  };
  [EventEnum.ACTIVITY_STATUS_INFO_UPDATE]: Answers['S_2_C_ACTIVITY_STATUS_INFO'];
  [EventEnum.ACTIVIT_DRAW_REWARD]: { index: number };
  [EventEnum.ARENA_INTEGRAL_LOAD_SUCCESS]: Pick<
    Answers['S_2_C_ATHLETICS_GET_INTEGRAL'],
    'integral' | 'exchange_times'
  >;
  /** Waiting rewards. */
  [EventEnum.ARENA_REWARD_LOAD_SUCCESS]: readonly import('@/cache/arena/Arena').ArenaReward[];
  /** Chores with nothing left to do for now. */
  [EventEnum.ASSISTANT_EXECUTABLE_INFO]: ReadonlyMap<number, 1>;
  [EventEnum.ASSISTANT_FINISH]: import('@/cache/assistant/AssistantFinishData').AssistantFinishData;
  /** Result as a `BattleResultEnum`. */
  [EventEnum.BATTLE_GROUP_EXIT]: { win_type: number };
  /** The lane that has been played. */
  [EventEnum.BATTLE_GROUP_INDEX]: import('@/modules/battle_group/BattleGroupTeam').BattleGroupTeam;
  [EventEnum.BATTLE_TIPS_SHOW]: import('@/modules/battle/BattleView').BattleTip;
  /** The goods, and how often they have just been taken. */
  [EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS]: import('@/network/protocol/ProtocolBorrowArrow').BorrowArrowExChangeInfo;
  [EventEnum.BORROW_ARROW_ON_BACK_BORROW]: import('@/cache/BorrowArrow').BoatReturn;
  [EventEnum.BORROW_ARROW_ON_START_BORROW]: import('@/cache/BorrowArrow').BoatCatch;
  /** The cell of the piece that has been taken up. */
  [EventEnum.BUSINESSMAN_EQUIPMENT_SELECT]: { node: import('@/engine').Node };
  /** Known data of the cup whose window is open. */
  [EventEnum.CHALLENGE_UPDATE_TIME]: Partial<import('@/cache/challenge/ChallengeCup').CupRecord>;
  /** Gained or lost amounts. */
  [EventEnum.CHARACTER_RES_UPDATE]: { money: number; gold: number } | undefined;
  /** Chat line whose speaker the player wants to talk to. */
  [EventEnum.CHAT_PRIVATE]: import('@/cache/chat/ChatLine').ChatLine;
  [EventEnum.CHILD_AWAKE_INFO]: Answers['S_2_C_GENERAL_SCHOOL_AWAKE_INFO'];
  /** The event that the player has chosen. */
  [EventEnum.CHILD_AWAKE_SEL_EVENT]: import('@/static_data/AwakeData').AwakeData;
  [EventEnum.CHILD_AWAKE_START_AUTO]: import('@/cache/child/ChildAwakeAutoData').ChildAwakeAutoData;
  [EventEnum.CHILD_CITY_AFFAIRS_TASK_STATUS]: { type: number; status: boolean };
  [EventEnum.CHILD_DATA_CHANGED]: import('@/cache/child/ChildData').ChildData;
  /** The skill under the player's finger. */
  [EventEnum.CHILD_DIG_SKILL_TOUCH_EVENT]: {
    status: boolean;
    skill_json?: import('@/static_data/SkillJson').SkillRow;
  };
  [EventEnum.CHILD_PROJECT_UPDATE]: Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO'];
  [EventEnum.CHILD_PURPLE_SKILL_SELECT_EVENT]: {
    readonly skillId: number;
    readonly skillJson: import('@/static_data/SkillJson').SkillRow | null;
    setSelectNodeStatus(isSelected: boolean): void;
  };
  [EventEnum.CHILD_PURPLE_WEAPON_SELECT_EVENT]: {
    readonly weaponId: number;
    readonly weaponJson: import('@/static_data/ExclusiveWeaponData').ExclusiveWeaponData | null;
    setSelectNodeStatus(isSelected: boolean): void;
  };
  [EventEnum.CHILD_SCHOOL_RENAME]: { pos: number };
  /** The child that the player has tapped in a list. */
  [EventEnum.CHILD_SCHOOL_SEL_ITEM]: import('@/cache/child/ChildData').ChildData;
  [EventEnum.CHILD_SCHOOL_SHOW_PANEL]: import('@/cache/child/SchoolPanel').SchoolPanel;
  /** Path of the effect. */
  [EventEnum.CHILD_SHOW_GLOABL_EFF]: string;
  /** General who shall teach. */
  [EventEnum.CHILD_TEACHER_SELECT_EVENT]: GeneralData;
  [EventEnum.CHILD_UPDATE_CITY_INFO]: { showAni: boolean };
  [EventEnum.COLLECT_GENERAL_USE_SKIN]: GeneralData;
  /** General who has been selected for a task, or deselected. */
  [EventEnum.COMMAND_DISPATCH_HERO_SELECT_EVENT]: import('@/modules/command/dispatch/CommandDispatchHeadItem').CommandDispatchHeadItem;
  /** The task. */
  [EventEnum.COMMAND_DISPATCH_SUCCESS_EVENT]: number;
  [EventEnum.COMPANY_WAREHOUSE_STAMP_SELECT_END]: {
    select_node: import('@/modules/etched_house/CompanyStampItem').CompanyStampItem;
  };
  [EventEnum.COMPETITION_ON_FIGHT]: Answers['S_2_C_COMPETITION_CHALLENGE'];
  [EventEnum.COMPETITION_ON_FIGHT_PAIR]: Answers['S_2_C_COMPETITION_FIGHT_PAIR'];
  /** The seat. */
  [EventEnum.COMPETITION_ON_HERO_SELECT]: number;
  [EventEnum.COMPETITION_ON_LIKE]: Answers['S_2_C_COMPETITION_LIKE'];
  [EventEnum.COMPETITION_ON_SELF_FIGHT_HISTROY]: Answers['S_2_C_COMPETITION_FIGHT_HISTORY'];
  [EventEnum.COMPETITION_ON_SIGNUP_NUM]: Answers['S_2_C_COMPETITION_SIGNUP_NUM'];
  [EventEnum.COMPETITION_ON_SINGLE_HERO]: Answers['S_2_C_COMPETITION_CHALLENGEINFO'];
  [EventEnum.COMPETITION_REMOVE_DISPLAY]: import('@/modules/competition/DisplayNodeType').DisplayNodeType;
  [EventEnum.CONFIDANT_BUILDINFO_UPDATE]: { wifeId: number; childNum: number };
  /** Whose head has been tapped, and in which list. */
  [EventEnum.CONFIDANT_CHOOSE_CONFIDANT]: import('@/cache/confidant/ConfidantPanel').ShownPerson;
  [EventEnum.CONFIDANT_FAMOUS_ITEM_SEL]: import('@/modules/confidant/gift/ConfidantFamousItem').ConfidantFamousItem;
  [EventEnum.CONFIDANT_FAMOUS_PANEL_SEL]: import('@/modules/confidant/gift/ConfidantFamousPanelItem').ConfidantFamousPanelItem;
  /** Whole days until the birth. */
  [EventEnum.CONFIDANT_HINT_PREGANT]: number;
  [EventEnum.CONFIDANT_PERSON_INFO_UPDATE]: import('@/static_data/ConfidantData').ConfidantData;
  [EventEnum.CONFIDANT_SHOW_BREAK_BTN]: boolean;
  [EventEnum.CONFIDANT_SHOW_PANEL]: import('@/cache/confidant/ConfidantPanel').ConfidantPanel;
  /** Number of meetings, and the people to meet: ids of the women table, each mapped to itself. */
  [EventEnum.CONFIDANT_START_AUTO_FIND]: {
    times: number;
    nMap: Map<number, number>;
    cMap: Map<number, number>;
  };
  /** The person who has given something; none after a talk. */
  [EventEnum.CONFIDANT_UPDATE_TALK_NUM]:
    | import('@/static_data/ConfidantData').ConfidantData
    | undefined;
  [EventEnum.CORP_BATTLE_HAS_SIGN_IN]: { world_area_id: number; has_sign_in: boolean };
  [EventEnum.CROPS_PAGE_INFO_UPDATE]: readonly CropInfo[];
  [EventEnum.CROP_ADD_CROP]: CropInfo;
  [EventEnum.CROSSBATTLE_ON_DROP]: Answers['S_2_C_CROSSBATTLE_DROP_ACK'];
  [EventEnum.CROSSBATTLE_ON_LIST_GENERAL_DRAG]: import('@/modules/crossbattle/fight/FormationItem').DroppedGeneral;
  [EventEnum.EQUIP_ADD_NEW_EQUIPMENT]: EquipmentData | undefined;
  [EventEnum.EQUIP_CAST_EQUIPMENT]: { former: EquipmentData; item: EquipmentData };
  [EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_END]: import('@/modules/equipment/solo/EquipmentComposeItem').EquipmentComposeItem;
  [EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_START]: import('@/modules/equipment/solo/EquipmentComposeItem').EquipmentComposeItem;
  /** Item that has left the bag, if it was there. */
  [EventEnum.EQUIP_DELETE_FINISHED]: EquipmentData | undefined;
  [EventEnum.EQUIP_FLAG_SELECTED]: import('@/modules/equipment/flag/EquipmentFlagIconItem').EquipmentFlagIconItem;
  [EventEnum.EQUIP_INSTALL_EQUIPMENT]: {
    equip_data: EquipmentData;
    type: number;
    general_id: number;
  };
  [EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT]: EquipmentData;
  [EventEnum.EQUIP_MEDAL_UPDATE]: Answers['S_2_C_MEDAL_INFO'];
  /** Sold item of the bag, and its number. */
  [EventEnum.EQUIP_SOLD]: { item: EquipmentData; count: number };
  [EventEnum.EQUIP_SOLO_WEAPON_CHANGED]: import('@/cache/equipment/SoloWeapons').SoloWeaponChange;
  [EventEnum.EQUIP_SOLO_WEAPON_SELECTED_END]: import('@/modules/equipment/solo/EquipmentSoloWeaponItem').EquipmentSoloWeaponItem;
  [EventEnum.EQUIP_SOLO_WEAPON_SELECTED_START]: import('@/modules/equipment/solo/EquipmentSoloWeaponItem').EquipmentSoloWeaponItem;
  /** `GENERAL_MAX_VALUE_ID` as id and type means that the general has taken off everything. */
  [EventEnum.EQUIP_UNINSTALL_EQUIPMENT]: {
    id: number;
    type: number;
    equip_data: EquipmentData;
    general_id: number;
  };
  [EventEnum.EQUIP_WEAPON_SELECTED]: import('@/modules/equipment/exclusive/EquipmentWeaponIconItem').EquipmentWeaponIconItem;
  /** A rate that is to stay, or no longer, while the others are rebuilt: 1 or -1. */
  [EventEnum.EQ_INTENSIFY_CLICK_CHECKBOX]: {
    num: number;
    type: import('@/core/enum/ItemEnum').ATTACK_TYPE;
  };
  [EventEnum.EQ_INTENSIFY_ITEM_SELECT]: { itemData: EquipmentData };
  [EventEnum.EQ_INTENSIFY_REBUILD_RIGHT_INFO]: {
    select_com: EquipmentData | null;
    data: import('@/modules/equipment/com/rates').RateOffer | null;
    isstone: boolean;
  };
  /** The item whose rates can be locked while they are rebuilt. */
  [EventEnum.EQ_INTENSIFY_SHOW_CHECKBOX]: EquipmentData | null;
  /** Item for the rebuilding slot. */
  [EventEnum.EQ_INTENSIFY_SHOW_MIDDLE_NODE]: EquipmentData;
  [EventEnum.EQ_INTENSIFY_UPDATE_ATTR]: { itemData: EquipmentData | null };
  [EventEnum.EQ_INTENSIFY_UPDATE_INFO]: { ep_level: number; dbid: number };
  [EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS]: Answers['S_2_C_EXCLUSIVE_WEAPON_INFOS'];
  /** Whether the festival is on. */
  [EventEnum.FESTIVAL_ACTIVITY_STAT_UPDATE]: boolean;
  /** The flag's new level. */
  [EventEnum.FLAG_UPDATE_INFO]: number;
  [EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_EVENT]: import('@/modules/general/arm/GeneralArmyIntensifyItem').GeneralArmyIntensifyItem;
  [EventEnum.GENERAL_ARMY_INTENSIFY_ITEM_WAY_EVENT]: import('@/modules/warehouse/ItemWayItem').ItemWayItem;
  [EventEnum.GENERAL_ATTR_COMPOSITIONS]: Answers['S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS'];
  /** The cell under the finger; addressed to the panels of one screen by their `HEAD_MODULE_TYPE`. */
  [EventEnum.GENERAL_BAG_BEGIN_SELECT_EQUIP]: import('@/modules/general/equipment/EquipCell').EquipCell;
  [EventEnum.GENERAL_BAG_CANCEL_SELECT_EQUIP]: import('@/modules/general/equipment/EquipCell').EquipCell;
  [EventEnum.GENERAL_BAG_END_SELECT_EQUIP]: import('@/modules/general/equipment/EquipCell').EquipCell;
  [EventEnum.GENERAL_BAG_MOVE_SELECT_EQUIP]: import('@/modules/general/equipment/EquipCell').EquipCell;
  [EventEnum.GENERAL_BEAUTY_FORMATION_POS_SELECT]: import('@/modules/formation/beauty/GeneralFormationBeautyItem').GeneralFormationBeautyItem;
  /** Dragged confidant, and whether she comes from a place of a formation. */
  [EventEnum.GENERAL_BEAUTY_MOVE_ID]: {
    beauty_data: import('@/static_data/ConfidantData').ConfidantData;
    is_foramtion: boolean;
  };
  [EventEnum.GENERAL_BEAUTY_SELECT_HEAD]: import('@/modules/formation/beauty/GeneralBeautyHeadItem').GeneralBeautyHeadItem;
  [EventEnum.GENERAL_BEAUTY_SELECT_HEAD_AUTO_SET]: import('@/modules/formation/beauty/GeneralBeautyHeadItem').GeneralBeautyHeadItem;
  /** The chosen slot of a general's body; addressed like the cells of the bag. */
  [EventEnum.GENERAL_DRESS_SELECT_EQUIP]: import('@/modules/general/equipment/GeneralEquipDressItem').GeneralEquipDressItem;
  [EventEnum.GENERAL_DRILL_LVL_UP_EVENT]: { general_id: number };
  [EventEnum.GENERAL_DRILL_STATUS_EVENT]: { general_id: number };
  [EventEnum.GENERAL_EQUIPMENT_INTENSIFY_COST]: { db_id: number; lvl: number };
  /** Tapped item, and whether a general wears it. */
  [EventEnum.GENERAL_EQUIP_ITEM_END_CLICK]: {
    equipData: import('@/cache/equipment/EquipmentData').EquipmentData;
    isEquip: boolean;
  };
  /** 0 stands for any. */
  [EventEnum.GENERAL_FLAG_FILTER]: { attrType: number; soldierType: number };
  [EventEnum.GENERAL_FORMATION_GENERAL_CHANGE]: import('./Formation').FormationData;
  [EventEnum.GENERAL_FORMATION_ITEM_SELECT]: {
    select_com: import('@/modules/formation/GeneralFormationItem').GeneralFormationItem;
  };
  [EventEnum.GENERAL_FORMATION_ITEM_SELECT_START]: {
    select_com: import('@/modules/formation/GeneralFormationItem').GeneralFormationItem;
  };
  /** A place of the formation was chosen; addressed like `GENERAL_LIST_SELECT_HEAD`. */
  [EventEnum.GENERAL_FORMATION_LOCATION_SELECT]: {
    select_com: import('@/modules/formation/GeneralFormationGeneralItem').GeneralFormationGeneralItem;
  };
  /** The request that puts a general into a formation, what sends it, and the screen that asks. */
  [EventEnum.GENERAL_FORMATION_UP_WITH_ARENA]: [
    request: Protocol_C2S_FormationGenaralBattle,
    send: (request: Protocol_C2S_FormationGenaralBattle) => void,
    screen: import('@/modules/formation/GeneralListFormationUI').GeneralListFormationUI,
  ];
  /** Id of a general who can be recruited now. */
  [EventEnum.GENERAL_GOT_NEW]: number;
  /** Dragged general, and whether he comes from a list. */
  [EventEnum.GENERAL_HEAD_MOVE_ID]: { general_id: number; is_list: boolean };
  /** Id of the general who has replaced another. */
  [EventEnum.GENERAL_INSIGHT_NET_BACK]: number;
  /** General to show, addressed to the panels of one tab by their `HEAD_MODULE_TYPE`. */
  [EventEnum.GENERAL_LIST_SELECT_HEAD]: { select_node: GeneralHolder };
  /** Id of a general who has joined or been updated. */
  [EventEnum.GENERAL_RECRUIT_CRUIT]: number;
  [EventEnum.GENERAL_RECRUIT_INFO_UPDATE]: GeneralData;
  [EventEnum.GENERAL_SEAL_LIST_SHARE_EVENT]: { name: string; id: number };
  [EventEnum.GENERAL_SEAL_SELECT_BIG_ITEM]: import('@/modules/general/seal/GeneralSealBigItem').GeneralSealBigItem;
  [EventEnum.GENERAL_SEAL_SELECT_HEAD]: import('@/modules/general/seal/GeneralSealItem').GeneralSealItem;
  [EventEnum.GENERAL_SEAL_SELECT_LEFT_BIG_ITEM]: import('@/modules/general/seal/GeneralSealLeftBigItem').GeneralSealLeftBigItem;
  [EventEnum.GENERAL_SELECT_ARMY_SKIN_ITEM_EVENT]: import('@/modules/general/arm/GeneralSkinItem').GeneralSkinItem;
  [EventEnum.GENERAL_SKILL_UPGRADE]: GeneralData;
  [EventEnum.GENERAL_SOUL_UPDATE]: Answers['S_2_C_GENERAL_SOUL_INFO'];
  /** Whose soldiers have been transferred. */
  [EventEnum.GENERAL_TRANSFER_REDPOINT_STATUS]: number;
  [EventEnum.GENERAL_UPDATE_SINGLE_GENERAL]: GeneralData;
  [EventEnum.GENERAL_UPDATE_SOLDIERS]: GeneralData;
  [EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT]: import('@/modules/general/weapon/GeneralWeaponHeadItem').GeneralWeaponHeadItem;
  [EventEnum.HOLY_BATTLE_ATTACK_GUARD]: Answers['S_2_C_HOLY_BATTLE_ATTACK_GUARD'];
  [EventEnum.HOLY_BATTLE_GET_REWARD]: Answers['S_2_C_HOLY_BATTLE_GET_REWARD'];
  [EventEnum.HOLY_BATTLE_TOUCH_ENEMY_BAR]: { type: number };
  [EventEnum.HUNTING_COUNT_INFO]: { need_change: boolean };
  [EventEnum.HUNTING_UPDATE_BENEFIT]: Answers['S_2_C_HUNTING_FINISH'];
  [EventEnum.INHERIT_GENERAL_SELECT]: { type: number; generalId: number };
  /** The row that has come into view; addressed to the list by its module type. */
  [EventEnum.LEGION_SCROLL_ITEM_ACTIVE]: number;
  [EventEnum.LOGIN_CHOOSE_ACCOUNT_ITEM]: import('@/cache/account/Account').AccountData;
  [EventEnum.LOGIN_DEL_ACCOUNT_ITEM]: import('@/cache/account/Account').AccountData;
  [EventEnum.MAIL_ITEM_SELECT]: { node: import('@/engine').Node };
  /** Whether it is the first time since the player has entered. */
  [EventEnum.MAINCITY_LOAD]: boolean;
  [EventEnum.MARKET_BUY_REFESH_EVENT]: { type: number; index: number };
  /** The gift under the player's finger, and the place below it on the screen. */
  [EventEnum.MARKET_SHOW_REWARDS_STATRT_EVENT]: {
    event: PointerInput;
    item_data: import('@/modules/discount_shop/MarketItemData').MarketItemData;
    pos: Point;
  };
  [EventEnum.MENU_BTN_ARENA_OPENED]: boolean;
  /** Whose fragments the player gives. */
  [EventEnum.MILITARY_BOOK_EXCHANGE_CHOOSE]: number;
  /** Answer of the server; undefined if the player only selects another book. */
  [EventEnum.MILITARY_BOOK_ITEM_CHOOSE]: object | undefined;
  [EventEnum.MILITARY_S2C_BOOK_INFO]: Answers['S_2_C_MILITARY_BOOK_INFO'];
  [EventEnum.NEW_WORLD_ATTACK_RETURN]: { data: Answers['S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM'] };
  [EventEnum.NEW_WORLD_ATTACK_SUC]: Answers['S_2_C_NEWWORLD_ATTACK_CITY_SUC'];
  [EventEnum.NEW_WORLD_ATTACK_WALL]: { data: Answers['S_2_C_NEWWORLD_ATTACK_WALL'] };
  [EventEnum.NEW_WORLD_BATTLE_PLAYER_UPDATE]: { city_id: number };
  [EventEnum.NEW_WORLD_CHANGE_CITY_MSG]: { legion_id: number; city_id: number };
  [EventEnum.NEW_WORLD_CHANGE_LEAVE_MSG]: { msg: string };
  /** The walls that have changed. */
  [EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH]: Answers['S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH'];
  [EventEnum.NEW_WORLD_CITY_INFO_BEGIN]: Answers['S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN'];
  [EventEnum.NEW_WORLD_DEFENSE_RETURN]: { data: Answers['S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM'] };
  [EventEnum.NEW_WORLD_FIGHT_HP_UPDATE]: { hp: number };
  /** The armies that have set out, changed or turned back. */
  [EventEnum.NEW_WORLD_MARCHES]: readonly import('@/cache/new_world/March').March[];
  [EventEnum.NEW_WORLD_PATH_FINISH]: { path_name: string };
  [EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE]: number;
  [EventEnum.NEW_WORLD_SPY_SUCCESS]: { city_id: number };
  [EventEnum.NEW_WORLD_WALL_HIT]: { team_index: number };
  [EventEnum.OFFICER_UPDATE]: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_INFO'];
  [EventEnum.ON_ANCIENT_BATTLE_RES]: Answers['S_2_C_ANCIENT_CITY_BATTLE_RES'];
  /** Number of the pass whose reward was taken. */
  [EventEnum.ON_ANCIENT_FIRST_PASS_REWARD]: number;
  [EventEnum.ON_ANCIENT_GUIDES]: Answers['S_2_C_ANCIENT_CITY_LOOKUP_GUIDE']['guides'];
  [EventEnum.ON_ANCIENT_INSPIRE]: Answers['S_2_C_ANCIENT_CITY_INSPIRE'];
  [EventEnum.ON_ANCIENT_LOSE_JADE]: Answers['S_2_C_ANCIENT_CITY_GET_LOSE_JADE'];
  [EventEnum.ON_ANCIENT_MEET_GOLD_MERCHANT]: AncientShopType;
  [EventEnum.ON_ANCIENT_MEET_MERCHANT]: AncientShopType;
  [EventEnum.ON_ANCIENT_MERCHANT_CHANGE]: { id: number; num: number };
  /** Explorations left. */
  [EventEnum.ON_ANCIENT_TIMES_CHANGE]: number;
  [EventEnum.ON_APPIONT_EXWEAPON]: Answers['S_2_C_APPOINT_EXWEAPON'];
  /** Id of the wished stone. */
  [EventEnum.ON_APPIONT_GOLD_CHOOSE]: number;
  /** The draw that has been answered, if it is known. */
  [EventEnum.ON_APPIONT_ITEM]: Protocol_C2S_APPOINT_ITEM | null;
  [EventEnum.ON_ARM_SKIN_SELECTED]: import('@/modules/general/older/ArmSkinItemLogic').ArmSkinItemLogic;
  [EventEnum.ON_CHALLENGE_BATTLE_PLAYING]: import('@/network/protocol/ProtocolChallengeCup').ChallengeBattleItem;
  /** Figure of the player to bet on. */
  [EventEnum.ON_CHALLENGE_CHIP_TARGET_SELECTED]: import('@/modules/challenge/ChallengeTopFightPlayerView').ChallengeTopFightPlayerView;
  [EventEnum.ON_CHALLENGE_DARE_CALLBACK]: Answers['S_2_C_DARE_CHALLENGER'];
  [EventEnum.ON_CHALLENGE_TOP16_LOAD_SUCCESS]: readonly import('@/cache/challenge/ChallengeCup').CupPlayer[];
  [EventEnum.ON_CHALLENGE_TOP1_LOAD_SUCCESS]: readonly import('@/cache/challenge/ChallengeCup').CupPlayer[];
  [EventEnum.ON_CHALLENGE_TOP2_LOAD_SUCCESS]: readonly import('@/cache/challenge/ChallengeCup').CupPlayer[];
  [EventEnum.ON_CHALLENGE_TOP32_LOAD_SUCCESS]: readonly import('@/cache/challenge/ChallengeCup').CupPlayer[];
  [EventEnum.ON_CHALLENGE_TOP4_LOAD_SUCCESS]: readonly import('@/cache/challenge/ChallengeCup').CupPlayer[];
  [EventEnum.ON_CHALLENGE_TOP64_LOAD_SUCCESS]: readonly import('@/cache/challenge/ChallengeCup').CupPlayer[];
  [EventEnum.ON_CHALLENGE_TOP8_LOAD_SUCCESS]: readonly import('@/cache/challenge/ChallengeCup').CupPlayer[];
  /** New chat line; undefined for the client's own lines. */
  [EventEnum.ON_CHAT_MESSAGE]: import('@/cache/chat/ChatLine').ChatLine | undefined;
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
  [EventEnum.ON_RESOURCE_UPDATE]: Answers['S_2_C_AREA_RES_INFO'];
  [EventEnum.ON_SET_MAIN_GENERAL]: { general_id: number };
  [EventEnum.ON_WORLD_DEVTYPE_CHANGE]: number;
  [EventEnum.ON_WORLD_MOVE_IN]: Answers['S_2_C_MOVEIN_RES'];
  /** Whether the activity is open. */
  [EventEnum.PAY_ACTIVITY_STATE_UPDATE]: boolean;
  [EventEnum.PLAYER_ACTIVITY_INFO]: Answers['S_2_C_LOAD_PLAYER_ACTIVITY_INFO'];
  [EventEnum.PURPLE_TO_ORANGE]: { exchangeNum: number };
  [EventEnum.PUSH_GIFT_GAIN]: Answers['S_2_C_ACTIVITY_PUSH_GIFT_GAIN'];
  [EventEnum.PUSH_GIFT_INFO]: import('@/cache/activity/ActivityPushGifts').PushGiftMap;
  [EventEnum.RED_BAG_STATUS_EVENT]: { status: RED_BAG_STATUS_TYPE };
  [EventEnum.ROOT_TOUCH_START]: PointerInput;
  /** The place of the goods in the shop. */
  [EventEnum.SACRIFICE_EXCHANGE_ITEM]: { id: number };
  [EventEnum.SCALE_DRAG_DELTA]: { data: Point };
  /** The goods chosen for some holds of the fleet. */
  [EventEnum.SEA_CHOOSE_GOOD_ITEM]: readonly { index: number; ident: number }[];
  /** Number of pieces for a hold, as typed. */
  [EventEnum.SEA_CHOOSE_GOOD_NUM]: { index: number; num: string };
  /** The member under the finger. */
  [EventEnum.SELF_TEAM_MEMBER_MOVE_ID]: {
    data: import('@/network/protocol/ProtocolMutiBattle').NpcMutiBattlePlayerInfo | null;
  };
  /** Whether the yard of the mansion is to be seen. */
  [EventEnum.SHOW_MANSION]: boolean;
  /** The middle of the window, in the units of the small map. */
  [EventEnum.SMALL_MAP_DRAG_DELTA]: Point;
  [EventEnum.STABEL_ON_SEL_HORSE]: import('@/static_data/HorseData').HorseData;
  [EventEnum.STABLE_FEED_FORAGE]: { blood: number; exp: number };
  /** The horse's id. */
  [EventEnum.STABLE_HORSE_INFO]: number;
  /** Number of successive rushes. */
  [EventEnum.STABLE_ONE_KEY_INTERACTABLE]: number;
  [EventEnum.STABLE_SEL_HORSE_INFO]: import('@/static_data/HorseData').HorseData;
  [EventEnum.STABLE_SPEEDUP]: {
    blood: number;
    exp: number;
    rushTrainNum: number;
    expAdd: number;
    rate: number;
  };
  [EventEnum.STABLE_TRAIN_HORSE]: { blood: number; isTrain: boolean };
  /** The horse's id. */
  [EventEnum.STABLE_UNLOCK_HORSE]: number;
  [EventEnum.STABLE_UPGRADE_STAR]: { curId: number; nextId: number };
  [EventEnum.SUPREMACY_ON_FIRST_INFO]: Answers['S_2_C_SUPREMACY_FIRST_INFO'];
  [EventEnum.SUPREMACY_ON_LIST_INFO]: Answers['S_2_C_SUPREMACY_LIST_INFO'];
  [EventEnum.SUPREMACY_ON_TAKE_REWAD]: Answers['S_2_C_SUPREMACY_DRAW_REWARD'];
  [EventEnum.TAVERN_GENERAL_ADD_ATTR]: { generalId: number };
  /** The talk that begins, or that one ends. */
  [EventEnum.TAVERN_SHOW_TALK]: {
    data?: import('@/cache/tavern/TavernTalkData').TavernTalkData;
    isShow: boolean;
  };
  /** Technologies by id, in the order of the list. */
  [EventEnum.TECH_LOAD_FINISH]: Map<number, import('@/cache/technology/TechInfo').TechInfo>;
  /** Whether the player forces his way there. */
  [EventEnum.TOWER_ENTER_NEXT_FLOOR]: { is_force: number };
  [EventEnum.TOWER_FLOOR_ITEM_CLICK]: { node: import('@/engine').Node };
  [EventEnum.TOWER_GENERAL_ITEM_SELECT]: {
    select_node: import('@/modules/tower/recruit/TowerGeneralChooseItem').TowerGeneralChooseItem;
  };
  /** The guard to attack. */
  [EventEnum.TOWER_HERO_MOVE]: import('@/modules/tower/TowerGuardItem').TowerAttack;
  /** Gains of the souls, or their values after a reset. */
  [EventEnum.TOWER_SOUL_RESET_BACK]:
    | Answers['S_2_C_GENERAL_SOUL_LEVEL_UP']
    | Answers['S_2_C_GENERAL_SOUL_RESET'];
  /** Contents of the nation's treasury after a largess. */
  [EventEnum.UNION_UPDATE_RESOURCE]: number;
  [EventEnum.UPDATE_MASTER_BOX_AVATAR]: readonly MajestyHeadRow[];
  [EventEnum.UPDATE_MASTER_BUY_AVATAR]: readonly MajestyHeadRow[];
}
