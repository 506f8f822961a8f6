/** Kinds of money, goods and rewards: one number space for every cost, reward and price record. */
export enum REWARD_GOODS_TYPE {
  EMPTY = 0,
  COIN = 1,
  GOLD = 2,
  MILITARY = 3,
  FOOD = 4,
  PRESTIGE = 5,
  EQUIPMENT = 6,
  GENERAL = 7,
  WEAPON = 8,
  TOWERSOUL = 9,
  TRIEDTO = 10,
  ARMYFOOD = 11,
  SOULWILL = 12,
  CASH_GIFT = 13,
  ORDERS = 14,
  PURPLE_JADE = 15,
  ORANGE_JADE = 16,
  FORAGE = 17,
  MONEYSTRING = 18,
  LEADERTAVERN = 19,
  STRENGTHTAVERN = 20,
  INTELLECTTAVERN = 21,
  SOLDIERSTAVERN = 22,
  ARENA_INTEGRAL = 23,
  MATERIAL = 24,
  DRAWING = 25,
  BUN = 26,
  MEAT = 27,
  WINE = 28,
  ATTACK = 29,
  DEFENSE = 30,
  PRIVATES = 31,
  RARE = 32,
  EXPLOIT = 33,
  REINFORCED = 34,
  SEAFOOD = 35,
  KAOSHANG = 36,
  ARMYSOUL = 37,
  CLOTH = 38,
  PEARL = 39,
  JADE = 40,
  CENSER = 41,
  TOKEN = 42,
  DRAG = 43,
  TIGER = 44,
  ROSEFINCH = 45,
  BASALT = 46,
  ROC = 47,
  GENERAL_SKIN = 48,
  SOLDIER_SKIN = 49,
  ATTSTONE = 50,
  MAJESTY_HEAD = 51,
  CITYFACADE = 52,
  SKILL_CARD = 53,
  AMBER = 55,
  SAPPHIRE = 56,
  LANGYA_JADE = 57,
  STONE = 59,
  EX_DRAWING = 61,
  SUPER_GENERAL = 64,
  SNOW_LOTUS = 67,
  GANODERMA = 68,
  POLYGONUM_MULTIFLORUM = 69,
  ELITE_FORCE1 = 70,
  ELITE_FORCE2 = 71,
  ELITE_FORCE3 = 72,
  MILITARY_BOOK_FRAGS = 73,
  MILITARY_BOOK_EXP = 74,
  ELITE_CARD = 75,
  RANDOM_EX_WEAPON = 76,
  EW_STONE = 77,
  IRON_VOUCHER = 78,
  TIGER_AMULET = 79,
  PASSPORT_POINT = 80,
  JIU_XI = 81,
}

/** Gold prices of the types table. */
export enum GOLD_PAY_TYPE {
  ORDERS = 1,
  BULID_LIST = 2,
  ATTACK_MIN_COST = 3,
  ATTACK_PER_ADD = 4,
  DAILY_TASK = 5,
  GOLD_BREAK_LIMIT = 6,
  CONTINUE_TOWER = 7,
  FORCE_TOWER = 8,
  WAR_INSPIRE = 9,
  TOWER_INSPIRE = 10,
  PATROL = 11,
  NATION_WAR_SKILL = 12,
  TEN_GENERAL_POS = 13,
  NATION_WAR_INSPIRE = 14,
  NATION_POLICY_RES = 15,
  CHILD_GOD = 20,
  CHILD_EDUCATE_RESTUDY = 24,
  DIVORCE = 27,
  CHILD_ATTR_RESTUDY = 29,
  CHILD_SKILL_RESTUDY = 30,
  DIVORCE_GOOD = 33,
  BREAK_ZHI_CHI = 34,
}

/** The player's discounts; a gold cost is multiplied by the factor filed under its kind. */
export enum DISCOUNT_TYPE {
  BUILD_CD = 0,
  BUILD_TEAM_CD = 1,
  HUNTING_DOUBLE = 2,
  HUNTING_TRIPLE = 3,
  MILITARY_CD = 6,
  DRILL_GOLD = 10,
  SOLDIER_REBUILD = 12,
  TAVERN = 13,
  TRAVEL_REFRESH = 14,
  TRAVEL_DISPATCH = 15,
  CONFIDANT_FIND_CD = 19,
  CONFIDANT_HIGH_TALK = 20,
  CONFIDANT_TALK = 21,
  CHILD_AWAKE_REFRESH = 22,
  CHILD_AWAKE_TIME_COST = 23,
  CHILD_EDUCATE_RESTUDY = 24,
  CHILD_GOD = 25,
  PLAY_JAR = 26,
  CHILD_ATTR_RESTUDY = 29,
  CHILD_SKILL_RESTUDY = 30,
  CHILD_EDUCATE_AWAKE = 31,
  CHILD_AWAKE_SKILL = 32,
  CHILD_AWAKE_SPECIAL = 33,
  HORSE_INTERACT = 34,
  ELITE_CARD = 37,
}

/** Limits and rates of the types table. */
export enum MAX_LIMIT {
  COIN_BASE = 1,
  COIN_LIMIT = 2,
  ORDERS_LIMIT = 3,
  DEFAULT_BUILD_QUEEN = 4,
  TAVERN_TALK_LIMIT = 5,
  INTENSIFY_LIMIT = 6,
  FOOD_TRADE_LIMIT = 7,
  MILITARY_TO_PRESTIGE_RATE = 8,
  CREATE_LEGION_COST = 9,
  DRAFTSOLDIER_FOOD_RATE = 10,
  BREAK_EXP_RATE = 11,
  BREAK_MILITARY_RATE = 12,
  GENERAL_UP_EXP_RATE = 13,
  RAID_INSPIRE_LIMIT = 14,
  TRIALS_TOWER_INSPIRE_LIMIT = 15,
  FOOD_LIMIT = 16,
  CAMP_LIMIT = 17,
  RESCRUIT_SOLDIER_RATE = 18,
  SEA_WAREHOUSE_COIN_LIMIT = 19,
  SEA_WAREHOUSE_FOOD_LIMIT = 20,
}

/**
 * Country ids on the wire and in models. Pictures and table columns number countries their own way.
 */
export enum COUNTRY_TYPE {
  NEUTRAL = 0,
  SHU = 1,
  WU = 2,
  WEI = 3,
  QUN = 4,
}

/** Quality grades of generals and items. */
export enum QUALITY_TYPE {
  QUALITY_1 = 1,
  QUALITY_2 = 2,
  QUALITY_3 = 3,
  QUALITY_4 = 4,
  QUALITY_5 = 5,
  QUALITY_6 = 6,
  QUALITY_7 = 7,
  QUALITY_8 = 8,
}

/** The two grades of etched items. */
export enum ETCH_QUALITY {
  ETCH = 1,
  STAMP = 2,
}

/** Attributes and bonuses that equipment, seals, sworn links, children and confidants carry. */
export enum EFFECT_TYPE {
  PHYSICS_ATTACK = 1,
  PHYSICS_DEFENSE = 2,
  PLAN_ATTACK = 3,
  PLAN_DEFENSE = 4,
  TACTICS_ATTACK = 5,
  TACTICS_DEFENSE = 6,
  MILITARY_STRENGTH = 7,
  CRIT_PROBABILITY = 8,
  BEAT_BACK_PROBABILITY = 9,
  REDUCTION_PERCENT = 10,
  PHYSICS_ATTACK_PERCENT = 11,
  PHYSICS_DEFENSE_PERCENT = 12,
  PLAN_ATTACK_PERCENT = 13,
  PLAN_DEFENSE_PERCENT = 14,
  TACTICS_ATTACK_PERCENT = 15,
  TACTICS_DEFENSE_PERCENT = 16,
  CROP_MEMBERS_COUNT = 17,
  POSTWAR_RECOVER_PERCENT = 18,
  LEVY_PERCENT = 19,
  BATTLE_ACHIEVEMENT_PERCENT = 20,
  WORLD_RESOURCE_YIELD_PERCENT = 21,
  BATTLE_PRESTIGE_PERCENT = 22,
  WORKSHOP_TRADE_PERCENT = 23,
  SOLO_HURT = 24,
  SOLO_FORCE = 25,
  SOLO_BLOOD = 26,
  LEADER = 27,
  ATTACK = 28,
  MENTAL = 29,
  PROMOTE_FRONT_DEFENSE = 30,
  PROMOTE_MIDDLE_ATTACK = 31,
  PROMOTE_BACK_MORALE = 32,
  LEADER_GROWTH_RATE = 33,
  ATTACK_GROWTH_RATE = 34,
  MENTAL_GROWTH_RATE = 35,
  IGNORE_DEFENSE = 36,
  SMELT = 37,
  RESOURCE_OUTPUT = 38,
  CONFIDANTE = 39,
  CHILD = 40,
  MILITARY_ORDERS_LIMIT = 41,
  BUILDING_TIME = 42,
  ALL_ATTACK = 43,
  ALL_DEFENSE = 44,
  ALL_ATTACK_PERCENT = 45,
  ALL_DEFENSE_PERCENT = 46,
  ATK_SHU = 47,
  ATK_WEI = 48,
  ATK_WU = 49,
  ATK_QUN = 50,
  DEF_SHU = 51,
  DEF_WEI = 52,
  DEF_WU = 53,
  DEF_QUN = 54,
  DEF_ALL_DAMANGE = 55,
  ATK_ALL_DAMANGE = 56,
  IGONRE_DAMANGE = 57,
}

/**
 * Affairs, attributes and dig counters of a child's city. 14 to 19 are the taught flags of the
 * affairs 1 to 6.
 */
export enum REQUIREMENT_TYPE {
  SECURITY = 1,
  BUSINESS = 2,
  FARM = 3,
  CITY_DEFENSE = 4,
  MILITARY = 5,
  NEWS = 6,
  PROSPERITY = 7,
  LEADER_GROWTH = 8,
  INTELLIGENCE = 9,
  LEADER = 10,
  FORCE = 11,
  FORCE_GROWTH = 12,
  INTELLIGENCE_GROWTH = 13,
  TREASURE_TIMES = 20,
  ACTION = 28,
  GOLD_TREASURE_TIMES = 30,
  FORCE_GOLD_TREASURE_TIMES = 31,
  USE_TREASURE_TIMES = 39,
  RESET_TIME = 40,
  LEFT_TREASURE_TIME = 101,
  TOTAL_TREASURE_TIME = 102,
  LEFT_GOLD_TREASURE_TIME = 103,
  TOTAL_GOLD_TREASURE_TIME = 104,
}

/** Skill kinds of a purple child. */
export enum DAMAGE_TYPE {
  ASSIST = 1,
  PHYSICS = 2,
  FIGHT_METHOD = 3,
  STRATEGY = 4,
}

/** Kinds of toast lines. */
export enum HYPER_TEXT_TYPE {
  NORMAL = 0,
  WARNING = 1,
  GET_REWAED = 2,
  DIY = 3,
  NATION_BENEFIT = 4,
}

/** Formats of durations and dates: with colons or in words. */
export enum SHOW_DOWN_TIME_TYPE {
  COLON = 0,
  CHINESE = 1,
}

/** The forms of a date with time. */
export enum TIME_TO_STR_TYPE {
  TYPE1 = 1,
  TYPE2 = 2,
}

/** The lock state of an item; `LOCKING` runs towards unlocked. */
export enum EQUIPMENT_LOCK_TYPE {
  UNLOCK = 0,
  NORMAL = 1,
  ADVANCE = 2,
  LOCKING = 3,
}

/** Target of a search for sources or sweeps. */
export enum SWEEP_POP_TYPE {
  ELITE = 1,
  CAST_ITEM_TYPE = 2,
  NEW_EQUIPMENT = 3,
  SKILL_BOOK_TYPE = 4,
  EXCLUSIVE_EQUIPMENT = 5,
}

/** The six elite instances and the material that is the stone of each. */
export const ELITE_IDENT = { 1: 20, 2: 32, 3: 50, 4: 51, 5: 52, 6: 54 } as const;

/** Ways to pay for a development. */
export enum DEV_STRENGTH {
  SILVER = 0,
  GOLD = 1,
}

/** World-map objects that shared code tests for. */
export enum WORLD_OBJECT_TYPE {
  CITY = 1,
}

/** The two general types that are the player's children. */
export enum GENERAL_TYPE {
  TYPE_6 = 6,
  TYPE_7 = 7,
}

/** Soldier levels; `LVL_MAX` is the top one. */
export enum SOLDIER_LEVEL {
  LVL_0 = 0,
  LVL_1 = 1,
  LVL_2 = 2,
  LVL_3 = 3,
  LVL_MAX = 4,
}

/** Currencies of a feast, in the order of its buttons. */
export enum FEAST_COST_TYPE {
  BUN = 0,
  MEAT = 1,
  WINE = 2,
  SILVER_COINS = 3,
  REWARD_ORDER = 4,
}

/** The NPC kind of tavern talks that shared code tests for. */
export enum NPC_TYPE {
  GOD = 3,
}

/** A dispatch task: not yet sent, under way, reward ready. */
export enum DISPATCH_STATUS_TYPE {
  WILL = 0,
  ING = 1,
  GET = 2,
}

/** An elite-force soldier: not owned, locked, commanded by a general. */
export enum ELITE_FORCE_SOLDIER_STATUS {
  NOT_GET = 0,
  LOCKED = 1,
  COMMAND = 2,
}

/** The ordinary kind of famous goods. */
export enum FAMOUS_GOODS_TYPE {
  NOR = 0,
}

/** The assistant's chores; the number is the key of the chore's setting. */
export enum ASSISTANT_TYPE {
  LEVY = 0,
  FARM = 1,
  FREEDRAFT = 2,
  TRAVER = 3,
  PATROL = 4,
  SPIN = 5,
  SEATRADE = 6,
  SALARY = 7,
  HUNT = 8,
  TOWER = 9,
  JAR = 10,
  DayTask = 11,
  DISPATCH = 12,
  TRAINNUM = 13,
  AUTO_BUILD = 14,
  AUTO_CONFIDANT = 15,
  LEGION = 16,
  SEASHIP = 17,
  SMELTING = 18,
  INVEST = 19,
  TRAVEL = 20,
  DELEGATE = 21,
  PIRATE = 22,
  TRAIL_TOWER = 23,
  HARD_CAMP = 24,
  EXPLORE = 25,
  TAVERN_TALK = 26,
  RICH = 27,
  ELITE_CAMP = 28,
  CITY_FIGHT = 29,
  TRAVELING = 30,
  CONFIDANT_TALK = 31,
  WORLD_BOSS = 32,
  ARENA_REWARD = 33,
  BUY_FREE_ORDER = 34,
  GET_REWARD = 35,
  ANCIENT_BATTLE = 36,
}

/** The option chosen in an assistant setting. */
export enum ASSISTANT_CHOOSE_STATE {
  STATE_0 = 0,
  STATE_1 = 1,
  STATE_2 = 2,
  STATE_3 = 3,
  STATE_4 = 4,
}

/** A switch of the assistant. */
export enum ASSISTANT_SET_STATE {
  CLOSE = 0,
  OPEN = 1,
}

/** The critical choice of workshop spinning. */
export enum WORKSHOP_SEL_TYPE {
  CRIT_NONE = 0,
  CRIT_ONE = 1,
  CRIT_THREE = 3,
}

/** Tasks of the built-in server event. */
export enum BUILTIN_TASK_TYPE {
  DOUBLE_GET = 1,
  ATTACK_OTHER = 2,
}

/** Mailbox tabs and mail kinds. */
export enum MAIL_TYPE {
  MAIL_TYPE_ALL = 0,
  MAIL_TYPE_SYS = 1,
  MAIL_TYPE_PLAYER = 2,
  MAIL_TYPE_BATTLE = 3,
  MAIL_TYPE_SYSTEM = 4,
}

/** The report menus of a mail. */
export enum MAIL_SHOW_TYPE {
  GENERAL_INFO = 1,
  BATTLE_REPORT = 2,
  BATTLE_REPORT1 = 3,
  CORPS_REPORT = 4,
  ATTACK_REPORT = 5,
  CITY_ATTACK_REPORT = 6,
  ARENA_REPORT = 7,
}

/** Ways to log in; 0 means none. */
export enum LOGIN_TYPE {
  ACCOUNT = 1,
  PHONE = 2,
  GUEST = 3,
  WX = 4,
  QQ = 5,
  FACEBOOK = 6,
}

/** Whose account the app-store edition logged in with. */
export enum APPSTORE_LOGIN_TYPE {
  APPSTORE = 1,
  DASK = 2,
  VEXA = 3,
}

/** Activity kinds; keys of the activity model's information, day state and detail data. */
export enum ACTIVITY_TYPE {
  ACCUMULATE = 1,
  CHEATING_BOAT = 2,
  COLLECT_REWARD = 3,
  CONSUME_NEW = 4,
  DAILYRECHARGE = 5,
  DISCOUNTS = 6,
  EIGHT_MATRIX = 7,
  EIGHT_TROOPS = 8,
  EX_DROP = 9,
  FESTIVAL = 10,
  FIRST_CHARGE = 11,
  FIRST_PAY_DOUBLE_REWARD = 12,
  FULL_CUP_INTEGRAL = 13,
  FULL_CUP_MATCHPOINT = 14,
  GENERAL_DECOMPOSE_DISCOUNT = 15,
  HARD_DOUBLE = 16,
  HONGBAO = 17,
  HUANG_CRUSADE = 18,
  INSTANCE_ACTIVITY = 19,
  INVEST_MONEY = 20,
  JINENGSHU_CAMPAIGN = 21,
  KIT = 22,
  LATERN = 23,
  LINK = 24,
  LOGIN = 25,
  LOGIN_REWARD = 26,
  MAIN_CITY_LEVEL = 27,
  NEW_SIGN = 28,
  PASSPORT = 29,
  PATFACE = 30,
  PUSH_GIFT = 31,
  REBATE_SHOP = 32,
  SACRIFICE = 33,
  SEVENSTAR_BOX = 34,
  SEVENSTAR_EXCHANGE = 35,
  SEVENSTAR_LOGIN = 36,
  SEVENSTAR_SPIN = 37,
  STEP = 38,
  SUCCESSIVE_RECHARGE = 39,
  SUCCESSIVE_RECHARGE_NEW = 40,
  SUPPRESS = 41,
  TAVERN = 42,
  TAVERN_GENERAL = 43,
  VIP_MANAGEMENT = 44,
  SEA_EXCHANGE = 45,
  PRESTIGE = 46,
  TOWER_RANK = 47,
  SINGLE_PAY = 48,
  TIMING_SALARY = 49,
  EPIPHANY = 50,
}

/** The red-packet event: closed, open with nothing to take, open with a packet to take. */
export enum RED_BAG_STATUS_TYPE {
  NOT_OPEN = 0,
  OPEN_CANT_GET = 1,
  OPEN_CAN_GET = 2,
}

/** Reward kinds of the online-reward messages and their pop-ups. */
export enum REWARD_DIALOG_TYPE {
  ONCE = 1,
  ONLINE = 2,
  OFFLINE = 3,
  LOGIN = 4,
  FIRSTPAY = 5,
  SUPER_GIFT = 6,
}

/** State of the first-recharge gifts, in ascending order. */
export enum RechargeGiftEnum {
  UN_GIFT = 0,
  FIRST_GIFT = 1,
  FIRST_GIFT_REWARD = 2,
  SUPER_GIFT = 3,
  GIFT_FINISH = 4,
}

/** State of a reward in the seven-day login. */
export enum SEVEN_LOGIN_REWARD {
  WAITING = 0,
  READY = 1,
  GOT = 2,
}

/** Whose purchase count of a discount-shop gift an update concerns. */
export enum MARKET_UPDATE_TYPE {
  MY_LIMIT_TYPE = 0,
  TOTAL_TYPE = 1,
}

/** Rights of national offices: bit numbers in the `right` masks of the positions table. */
export enum NATION_RIGHT_TYPE {
  SALARY = 0,
  REWARD = 1,
  INJECT = 2,
}

/** Bonus of an official rank. */
export enum OFFICIAL_FUNCTION {
  FIELD_NUM = 1,
  ORE_NUM = 2,
}

/** The world that a player is in. Whatever is not the old world is the seasonal new one. */
export enum NEW_WORLD_PALYER_STATUS {
  OLD_WORLD = 0,
  NEW_WORLD = 131,
}

/** Events of the engine's controls. */
export enum CLICK_TYPE {
  CLICK = 'click',
  TOGGLE = 'toggle',
  EDIT_END = 'edit-end',
  TEXT_CHANGED = 'text-changed',
  SLIDE = 'slide',
  SCROLL = 'scroll',
  SCROLL_BEGAIN = 'scroll-begin',
  SCROLL_ENDED = 'scroll-end',
  SCROLL_TO_LEFT = 'scroll-to-left',
  SCROLL_TO_RIGHT = 'scroll-to-right',
}

/** The asset bundles. */
export enum BUNDLE_TYPE {
  ICON_BUNDLE = 'icon',
  RES_BUNDLE = 'res',
  RESOURCES = 'resources',
}

/** Folder names by which an asset path finds its bundle. */
export enum BUNDLE_FILE_NAME {
  ANIM_ROOT = 'anim',
  EFFECT_ROOT = 'effect',
  IMAGE_ROOT = 'images',
  IMAGE_GENERAL = 'General',
  IMAGE_ITEM = 'Item',
  IMAGE_MENU_ICON = 'MenuIcon',
  IMAGE_COMMON_ICON = 'common',
  IMAGE_SKILL_ICON = 'SkillIcon',
}

/** The quality colours of the types table: its own, or the sixteen dialogue colours. */
export enum COLOR_STYLE {
  DEFAULT = 0,
  STYLE_DLG = 1,
}

/** VIP levels that open features. */
export enum VIP_LEVEL {
  LEVEL_3 = 3,
  LEVEL_8 = 8,
  LEVEL_12 = 12,
}

/** Keys of the local storage that screens share. */
export enum STORAGE_KEY {
  STABLE_SEL = 'stable_sel',
}
