/** Countdowns that gold can clear; each is the `ident` of a "CDGold" row. */
export enum CDTimeEnum {
  MILITARY = 1,
  COLLECTION = 2,
  TECHNOLOGY = 3,
  BOOMING = 4,
  STRENGTHEN = 5,
  DELEGATE = 6,
  PRODUCTION = 7,
  MOVE_CITY = 8,
  JOIN_CORPS = 9,
  DRAFT = 10,
  PROTECTED = 11,
  GESTE_TO_PRESTIGE = 12,
  CITY_FIELD = 13,
  DEVELOP = 14,
  LOOKING_SOMEONE = 25,
  AUTO_JOIN_MUTI_BATTLE_CD_TIME = 26,
  TRAVEL = 27,
  BUILD = 28,
  CORP_BATTLE_REMAIN_TIME = 31,
  CORP_BATTLE_CHALLENGE_CD = 32,
  CORP_BATTLE_CHALLENGE_COOL_CD = 33,
  INSPIRE_COOL_TIME_KEY = 34,
}

/** Named countdowns that gold cannot clear. */
export enum CountdownKey {
  WORLD_RES_GAINS_CD = 'world_res_gains_cd',
  PLUNDER_CD_TIME = 'plunder_cd_time',
  DARE_CHALL_CD_TIME = 'dare_chall_cd_time',
  PLUNDER_WAR_CD_TIME = 'plunder_war_cd_time',
  JOIN_SUPER_MEMBER_CD_TIME = 'join_super_member_cd_time',
  ROB_CD_TIME = 'rob_cd_time',
  BE_ROBBED_CD_TIME = 'be_robbed_cd_time',
  ACCELERATE_CD_TIME = 'accelerate_cd_time',
  PIRATE_AGGRESS_CD_TIME = 'pirate_aggress_cd_time',
  PIRATE_AGGRESS_FIX_CD_TIME = 'pirate_aggress_fix_cd_time',
  DISBAND_CD = 'disband_cd',
  SELF_TEAM_COMP_INVITE_CD = 'selfTeamComp_inviteCd',
  NEW_WORLD_START_FIGHT = 'new_world_start_fight',
  KNIGHT_TOWER_COUNT_DOWN = 'KnightTowerCountDown',
  TOURNAMENT_CD = 'tournament_cd',
}

/** Touch state of a map or of one of its cells. */
export enum InteractionStateEnum {
  NONE = -1,
  NORMAL = 0,
  ENABLE = 1,
  SELECT = 2,
  DRAG = 3,
  SCALE = 4,
}

/** The place that the main menu serves. */
export enum MenuStateEnum {
  MAIN_CITY = 0,
  CAMPAIGN = 1,
  WORLD = 2,
  RES = 3,
  AREA = 4,
}

/** Whether something is at work. */
export enum StateEnum {
  NONE = 0,
  NORMAL = 1,
  BUSY = 2,
}

/** World-map objects that corps fight over. */
export enum CORP_BATTLE_TYPE_ENUM {
  CITY = 1,
  FARM = 2,
  MINE = 3,
}
