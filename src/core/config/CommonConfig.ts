import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';

/** The numbers and texts that features share, and the few choices that outlive a screen. */
export class CommonConfig {
  /** Whether the bars of the main menu are shown. */
  static IS_EYE = true;
  /** The battle speed last chosen, a `BattleSpeedEnum`. */
  static BATTLE_SPEED = 1;

  // Units
  static readonly DAY = 86400;
  static readonly HOUR = 3600;
  static readonly MINUTE = 60;
  static readonly WAN_NUM = 10_000;
  static readonly YI_NUM = 100_000_000;
  static readonly PERCENT_COUNT = 100;

  // Client
  static readonly GAME_VERSION = '3.0.1.0';
  static readonly DESIGN_WIDTH = 1280;
  static readonly DESIGN_HEIGHT = 720;
  /** Root of the resource server. Pictures for one operating system lie under its name and "/UI/". */
  static readonly RES_URL = '/';
  /** Local-storage key of the mark that the opening film has been seen. */
  static readonly FIRST_LOGIN = 'first_login';
  /** Local-storage key of the search paths that a hot update leaves. */
  static readonly HOT_UPDATE_CACHE_KEY = 'hot_update_search_paths';
  /** Longest time between the taps of a double tap, in ms. */
  static readonly DOUBLE_CLICK_TIME = 300;
  /** Press time that begins a drag, in ms. */
  static readonly DRAG_LIMIT = 300;
  /** Time between two entries of a list that fills step by step, in ms. */
  static readonly DELAY_LOAD_TIME = 50;
  /** Entries of such a list that are there at once. */
  static readonly DELAY_EQUIP_COUNT = 20;

  // Player levels from which a feature shows or opens
  static readonly TAVERN_SHOW_LV = 7;
  static readonly CHANGE_NAME_OPEN_LEVEL = 1;
  static readonly ARENA_OPEN_LEVEL = 10;
  static readonly SMASH_OPEN_LEVEL = 10;
  static readonly SOLDIER_LIMIT_LEVEL = 16;
  static readonly MANSION_SHOW_LV = 100;
  static readonly ASSISTANT_SHOW_LV = 20;
  static readonly OFFICE_OPEN_LEVEL = 20;
  static readonly CHALLENGE_OPEN_LEVEL = 30;
  static readonly ACTIVITY_COPY_OPEN_LEVEL = 30;
  static readonly KING_CHALLENGE_OPEN_LEVEL = 50;
  static readonly EXPLORE_SECRETS_OPEN_LEVEL = 50;
  static readonly GENERAL_SWORN_OPEN_LEVEL = 60;
  static readonly ELITE_INSTANCE_OPEN_LEVEL = 60;
  static readonly QUN_XIONG_OPEN_LEVEL = 80;
  static readonly STAMP_OPEN_LEVEL = 90;
  static readonly CAST_OPEN_LEVEL = 100;
  static readonly GENERAL_SOUL_OPEN_LEVEL = 100;
  static readonly TIGER_PRISON_PASS_OPEN_LEVEL = 100;
  static readonly CONFIDANT_LIMIT = 100;
  static readonly FRIEND_OPEN_LEVEL = CommonConfig.CONFIDANT_LIMIT;
  static readonly HOLY_BATTLE_OPEN_LEVEL = 120;
  static readonly STABLE_LIMIT = 160;
  static readonly EXCLUSIVE_WEAPON_OPEN_LEVEL = 200;
  static readonly PARCTICE_LIMIT = 200;
  static readonly BATTLE_FLAG_OPEN_LEVEL = 220;
  static readonly PURPLE_CHILD_OPEN_LV = 230;
  static readonly REFINE_EQUIPMENT_OPEN_LEVEL = 240;
  static readonly REFINE_OPEN_LEVEL = 240;
  /** Level from which generals can command elite forces. */
  static readonly COMMAND_OPEN_LVL = 240;
  /** Level from which the search for confidants meets the very rich. */
  static readonly JUFU_OPEN_LV = 240;
  static readonly FINAL_APPOINT_LIMIT_LEVEL = 240;
  static readonly PROTECT_OPEN_LEVEL = 250;
  /** The level of what never opens. */
  static readonly CLOSE_LEVEL = 999;

  // Player
  static readonly MAX_VIP_LEVEL = 15;
  /** Highest cap of military orders. */
  static readonly MAX_MILITY = 250;
  static readonly UNDERLINGS_PANEL = MOUDLE_TYPE.MOUDLE_UNDERLINGS;

  // Shares of the fight power; the total counts once all of them have been reported
  static readonly COMPUTE_FIGHT_EFFECT_OFFICER = 0;
  static readonly COMPUTE_FIGHT_EFFECT_CITY_SKIN = 1;
  static readonly COMPUTE_FIGHT_EFFECT_FRIEND = 2;
  static readonly COMPUTE_FIGHT_EFFECT_SWORN = 3;
  static readonly COMPUTE_FIGHT_EFFECT_SOUL = 4;
  static readonly COMPUTE_FIGHT_EFFECT_MEDAL = 5;
  static readonly COMPUTE_FIGHT_EFFECT_STABLE = 6;
  static readonly COMPUTE_FIGHT_EFFECT_BOOK = 7;

  // Full values in the list of ways to more fight power
  static readonly MAX_TRANS_TIMES = 5;
  static readonly MAX_GENERAL_SOUL_LEVEL = 500;
  static readonly MAX_WEAR_NUMS = 7;
  static readonly SINGLE_MEDAL_MAX_LEVEL = 250;
  static readonly KAOSHANG_MAX_LEVEL = 1500;
  static readonly BOSOM_FRIEND_MAX_LEVEL = 1000;
  static readonly BOSOM_FRIEND_ADDING_STORY = 100;
  static readonly MAX_SKILL_LEVEL_TOTAL = 500;

  // Formation
  /** The places of the ground; a formation uses five of them. */
  static readonly GENERAL_SEAT_COUNT = 9;
  static readonly FORMATION_MAX_GENERAL = 5;
  static readonly FORMATION_POS_MAX_COUNT = 5;
  /** Pieces that a general wears besides the flag. */
  static readonly GENERAL_MAX_EQUIP = 7;

  // Generals
  /** "No general" and "no time" in unsigned 32-bit fields. */
  static readonly GENERAL_MAX_VALUE_ID = 0xffffffff;
  static readonly MAX_GENERAL_POS_COUNT = 50;
  /** `train_time` of a general in drill. */
  static readonly DRILL_TIME = 1;
  /** VIP and player levels at which each drill mode opens, lowest mode first. */
  static readonly DRILL_VIP_LIMIT: readonly number[] = [1, 3, 5, 7, 9];
  static readonly DRILL_LVL_LIMIT: readonly number[] = [1, 50, 100, 150, 200];
  /** Endings of the effect columns of the seal table. */
  static readonly SEAL_EFFECT_INDEX_ARRAY: readonly string[] = ['1', '2', '3', '4'];
  /** The skill card that serves every skill. */
  static readonly COMMON_SKILL_BOOK_ID = 17;

  // Items
  /** Item types that the bag can use or open. */
  static readonly CAN_USED_TYPE: readonly ITEM_TYPE[] = [
    ITEM_TYPE.ITEM_BOX,
    ITEM_TYPE.ITEM_CAST_TOKEN,
    ITEM_TYPE.ITEM_LUCKY_BAG,
    ITEM_TYPE.ITEM_PEERLESS_KEY,
    ITEM_TYPE.ITEM_SOLIDER_AVATAR_BOX,
    ITEM_TYPE.ITEM_EQUIP_STONE_BOX,
    ITEM_TYPE.ITEM_CITY_SKIN_BOX,
    ITEM_TYPE.ITEM_TOKEN_BOX,
    ITEM_TYPE.ITEM_COLLECTED_GENERAL_BOX,
    ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX,
    ITEM_TYPE.ITEM_ROLE_GENERAL_BOX,
    ITEM_TYPE.ITEM_BOOK_BOX,
    ITEM_TYPE.ITEM_INHERIT_TOKEN,
  ];

  // Etched house: stamps, and the caravan's prices and results
  static readonly EQUIPMENT_STAMPS_COUNT = 3;
  static readonly COST_EACH_VAL = 5;
  static readonly COST_MAX_VAL = 50;
  static readonly DISPATCH_MAX_COUNT = 5;
  static readonly DISPATCH_INFO_MAX_LENGTH = 20;

  // Bases and strides of language text ids
  /** Plus the stamp's kind, 1 to 9. */
  static readonly STAMP_TEXT_LVL_INDEX = 90_000;
  /** Plus the stamp's kind and, for each quality above the first, `STAMP_TEXT_QUALITY`. */
  static readonly STAMP_TEXT_VAL_INDEX = 90_010;
  static readonly STAMP_TEXT_QUALITY = 10;
  /** Plus the stamp's cost kind, 29 to 31. */
  static readonly STAMP_TEXT_COST_OFFSET = 90_100;
  /** Plus 0 to 5, the affair. */
  static readonly CHILD_AFFAIRS_ADD_INDEX = 90_200;

  // Campaign
  /** Letters of the grades, best first. */
  static readonly EVALUATE_ARY: readonly string[] = ['SSS', 'SS', 'S', 'A', 'B', 'C', 'D'];

  // Appointment pools
  static readonly SILVER_APPOINT_COST = 10_000;
  static readonly SILVER_APPOINT_TEN_COST = 90_000;
  static readonly GOLD_APPOINT_COST = 50;
  static readonly FINAL_APPOINT_COST = 100;
  static readonly FINAL_APPOINT_TEN_COST = 900;
  static readonly FINAL_APPOINT_FREE_NUM = 1;
  static readonly FINAL_APPOINT_MAX_NUM = 100;

  // Tavern
  static readonly TAVERN_TALK_NUM = 6;
  static readonly TAVERN_MAX_GOD_VAL = 100;
  /** Points that the tavern adds to an attribute, and soldiers, for each reincarnation. */
  static readonly TAVERN_MAX_ATTR_RATE = 10;
  static readonly TAVERN_MAX_SOLIDER_RATE = 100;
  /** Entries of the automatic-talk list that stand for kinds of people, not for one of them. */
  static readonly SPECIAL_GENERAL = 90_001;
  static readonly SPECIAL_DIALOG_NPC = 90_002;
  static readonly SPECIAL_DIALOG_NPC_GM = 90_003;

  // Competition: player levels at which its zones begin
  static readonly COMPETITION_LOW_LEVEL = 40;
  static readonly COMPETITION_MID_LEVEL = 120;
  static readonly COMPETITION_HIGH_LEVEL = 200;

  // Towers and ancient city
  /** Weapon soul spent for one point of soul experience. */
  static readonly SOUL_MULIPLE_COUNT = 1;
  static readonly EXPLORE_SECRETS_SMALL_RATE_COST = 20;
  static readonly EXPLORE_SECRETS_BIG_RATE_COST = 100;

  // New world
  /** Seconds that a spy stays. */
  static readonly NEW_WORLD_SPY_SINGLE_TIME = 1800;
  static readonly BASE_SPY_NUM = 5;
  static readonly BASE_SEEK_NUM = 5;
  /** Seconds that the country war is fought. */
  static readonly BATTLE_ACTION_TIME = 42_900;
  /** Seconds before the country war at which it is announced. */
  static readonly MAIN_CITY_WAR_TIPS = 600;

  // Nation
  static readonly NATION_TREASURY_LIMIT = 1_000_000;
  /** Treasury from which it can give presents. */
  static readonly NATION_THRESHOLD_VALUE = 500_000;

  // Children: school
  static readonly BASE_TRAIN_NUM = 30;
  static readonly CHILD_TRAIN_RANK1 = 60;
  static readonly CHILD_TRAIN_RANK2 = 120;
  static readonly CHILD_AWAKE_MAX_PROGRESS = 600;
  static readonly CHILD_AWAKE_PER_VALUE = 20;
  static readonly CHILD_AWAKE_HIT_MAX = 5;
  static readonly CHILD_AWAKE_COST = 200;
  static readonly CHILD_AWAKE_SPECIAL_COST = 100;
  static readonly CHILD_STOP_AWAKE_COST = 50;
  static readonly CHILD_AWAKE_REFRESH_COST = 10;
  static readonly ADD_SOLIDER_LIMIT = 1000;
  static readonly CHILD_ATTR_LIMIT = 500;
  static readonly CHILD_ATTR_INC_LIMIT = 5;

  // Children: city and purple line
  static readonly CHILD_MAX_ACTION_VAL = 10;
  /** Distance from an affair to the attribute that it raises, both `REQUIREMENT_TYPE`. */
  static readonly CHILD_AFFAIRS_TYPE_DIFF = 7;
  /** City achievements in display order; the last three belong to the special cities. */
  static readonly CHILD_ACHIEVE_IDS: readonly number[] = [
    101, 102, 103, 104, 105, 106, 107, 108, 109,
  ];
  static readonly MAX_PURPLE_TRAIN_TIMES = 100;

  // Confidants
  static readonly CONFIDANT_BASE_LV = 10;
  static readonly CONFIDANT_TOTAL_TALKS = 10;
  /** Taken from the id of a beauty of the bronze pavilion to number her pictures from 1. */
  static readonly TONG_QUE_ID_BASE = 98;

  // Elite forces
  static readonly DISPATCH_GENERAL_MAX_COUNT = 4;

  // Trade and games
  static readonly SEA_TRADE_GOOD_ADD_STEP = 5;
  static readonly SEA_TRADE_GOOD_MAX_NUM = 20;
  static readonly HUNTING_TOTAL_ARROW = 30;

  // Technology
  static readonly NAVY_TECH_ID = 50;
  static readonly ONE_KEY_UPGRADE_TECH_VIP_LEVEL = 5;
  static readonly ONE_KEY_UPGRADE_TECH_LEVEL = 100;
}
