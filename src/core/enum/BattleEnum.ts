/** Result of a battle for the player. */
export enum BattleResultEnum {
  WIN = 3,
  FAIL = 4,
  EVEN = 5,
}

/** Sides of a battle; `LEFT` attacks. */
export enum BattleSideEnum {
  NONE = 0,
  LEFT = 1,
  RIGHT = 2,
}

/** Sides of a group battle. */
export enum BattleGroupTroopTypeEnum {
  ATTACK = 1,
  DEFENSE = 2,
}

/** Sides of a corps battle. */
export enum BattleAttackerEnum {
  OFFENSE = 1,
  DEFENCE = 2,
}

/** Difficulty of a fight against the game. */
export enum BattlePveEnum {
  PVE_NORMAL = 1,
  PVE_HARD = 2,
}

/** Kinds of battle reports. */
export enum BattleReportTypeEnum {
  SINGLE = 1,
  GROUP = 2,
  CHALLENGE = 3,
}

/** Kinds of fight that produce reports. */
export enum ReportFieldTypeEnum {
  PVE = 1,
  PVP = 2,
  PVP_CONQUER = 3,
  PVP_OCCUPY_RES = 4,
  PVP_CROPS_PERSON = 5,
  PVE_ASTROLOGY = 6,
  PVP_SHIP_UNDEFINE = 7,
  PVE_SHIP_UNDEFINE = 8,
  PVE_KNIGHT_TOWER = 9,
  PVE_ELITE = 10,
  PVP_TRAVEL = 11,
  PVP_WORLD_CITY_RES = 12,
  PVP_WORLD_CITY_BATTLE = 13,
  PVE_ANCIENT_CITY = 14,
  PVE_SCOURGE = 15,
  PVP_ATHLETICS = 16,
  PVP_CORPS = 17,
  PVP_PLUNDER = 18,
  PVP_CROSS_INS = 19,
  PVE_WORLD_BOSS = 20,
  PVE_TRIALS_TOWER = 21,
  PVP_SEA_ROB = 22,
}

/** Versions of the report format that differ in their fields. */
export enum BattleReportVersionEnum {
  V_107 = 107,
  V_110 = 110,
}

/** Actions inside a report. */
export enum BattleActionType {
  ACTION_TYPE_ATK = 1,
  ACTION_TYPE_HURT = 2,
  ACTION_TYPE_BUFF = 3,
  ACTION_TYPE_MORALE = 4,
  ACTION_TYPE_RELIVE = 5,
  ACTION_TYPE_ANIMATION = 6,
  ACTION_TYPE_BUFF2 = 7,
}

/** When a skill strikes (column `type` of the skill table). */
export enum BattleAtkTypeEnum {
  COMMON = 0,
  SKILL = 1,
  PRE_WAR = 2,
  PRE_ROUND = 3,
}

/** The arms of soldiers (column `type` of the soldier table). */
export enum SoldierArmEnum {
  SWORD = 1,
  SPEAR = 2,
  BOW = 3,
  CAVALRY = 4,
  CROSSBOW = 5,
  /** Kinds from here on belong to enemies only: elephants and tigers, ships, giants. */
  BEAST = 6,
  SHIP = 7,
  GIANT = 8,
}

/** Special kind of a blow. */
export enum BattleAtkEffectEnum {
  CRITICAL = 1,
  BACK = 2,
  CRITICAL_BACK = 3,
}

/** Look of a buff. */
export enum BattleBuffEffectEnum {
  ADD = 1,
  REDUCE = 2,
  CONFUSE = 3,
  OTHER = 4,
  TIRED = 5,
}

/** Whether a skill fills the screen or flies. */
export enum BattleFullEnum {
  FULL = 1,
  BALLISTIC = 2,
}

/** Picture columns of the skill table. */
export enum BattleSkillIconEnum {
  LAUNCH_ICON = 'launchIcon',
  EFFECT_ICON = 'effectIcon',
  EFFECT_BUFF_ICON = 'effectBuffIcon',
  SHOT_ICON = 'shotIcon',
}

/** Endings of a flying skill's pictures: start, flight, hit. */
export enum BattleBallisticExtraEnum {
  LAUNCH = '_1',
  FLIGHT = '_2',
  HIT = '_3',
}

/** Ending of a full-screen skill's pictures. */
export enum BattleSkillExtraEnum {
  FULL = '_FULL',
}

/** Why the server refused a battle. */
export enum BattleFailedEnum {
  NOT_ENOUGH_SOLDIER = 0,
  NO_GENARAL = 1,
  BATTLE_START = 2,
  NUMS_OVER = 3,
  IN_BATTLING = 4,
  PLUNDER_RES_IN_BATTLING = 5,
  IN_PROTECTTIME = 6,
  NO_GENARAL_IN_CORPS_BATTLE = 7,
  NO_GENARAL_IN_CORPS_SAVE = 8,
  MAX_BATTLE_COUNT = 9,
}

/** Why a series of attacks ended. */
export enum EndCauseEnum {
  MAX_COUNT_FINISH = 1,
  CUR_COUNT_FINISH = 2,
  SOLDIER_CONSUMED = 3,
  MILITARY_CONSUMED = 4,
}

/** The battle speeds that the player chooses, and the rates and times that belong to them. */
export enum BattleSpeedEnum {
  SPEED_NORMAL = 1,
  SPEED_FAST = 2,
  /** Pace of the soldiers. */
  SOLDIER_SPEED_NORMAL = 1.15,
  SOLDIER_SPEED_FAST = 2.3,
  /** Factors on the time of damage numbers and pauses. */
  BLOOD_NORMAL = 0.9,
  BLOOD_FAST = 0.45,
  /** Speed of a shot in pixels a second. */
  SHOT_SPEED_NORMAL = 1100,
  SHOT_SPEED_FAST = 2200,
}

/** Kinds of fighters in a corps battle. */
export enum CorpBattleTypeEnum {
  UNKNOW = 0,
  GARRISON = 1,
  PLAYERS = 2,
}

/** Signing in to a corps battle or out of it. */
export enum OPERATION_TYPE {
  JOIN = 1,
  QUIT = 2,
}

/** The answer to that; refusals count from 1. */
export enum OPERATION_RET_TYPE {
  ok = 0,
}

/** Currency of an inspiration. */
export enum INSPIRE_TYPE {
  GESTE_INSPIRE = 1,
  GOLDEN_INSPIRE = 2,
}

/** A participant who joins or leaves. */
export enum CORP_PLAYER_CHANGE_NUM {
  ADD = 1,
  DEC = 2,
}
