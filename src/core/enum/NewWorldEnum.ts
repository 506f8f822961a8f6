/** State of the country war. */
export enum CountryWarStateEnum {
  NONE = 0,
  COUNTRY_WAR_READY = 1,
  COUNTRY_WAR_FIGHT = 2,
  COUNTRY_WAR_RECUPERATION = 3,
}

/** The countdown that spaces attacks in the country war. */
export enum CountryWarCdEnum {
  ATTACK_CD = 'country_war_attack_cd',
}

/** Length of that countdown in seconds. */
export enum CountryWarCdTimeEnum {
  ATTACK_CD = 5,
}

/** City types. Those between `LAND_RES` and `WU_KUI` are fought over in the country war. */
export enum NEW_WORLD_CITY_TYPE {
  LAND_RES = 1,
  WU_KUI = 6,
  SHAN_YUE = 7,
}

/** State of the player's troop; 0 sends it home. */
export enum NewWorldMoveStateEnum {
  IN_CITY = 1,
  MARCHING = 2,
}

/** Screen on which automatic fighting was switched on. */
export enum NewWorldAutoFightEnum {
  NEW_WORLD = 0,
  NEW_WORLD_COUNTRY_WAR = 1,
}

/** Steps of walking and automatic fighting. */
export enum NewWorldAutoFightStateEnum {
  NORMAL = 0,
  WALK = 1,
  WAIT = 2,
  COUNTRY_WAR_FIGHT = 3,
  RE_SEARCH = 4,
}

/** The player's post in a legion. */
export enum NEW_WORLD_LEGION_POS {
  COMMON = 0,
  LEADER = 1,
  DEPUTY = 2,
}

/** Whether the player attacks or defends a city. */
export enum TroopsStateEnum {
  NONE = 0,
  ATTACK = 1,
  DEFENSE = 2,
}

/** Sizes of resource lands. */
export enum RedLandType {
  HUGE = 1,
  BIG = 2,
  SMALL = 3,
}

/** Kind of a notice about the resource lands. */
export enum NewWorldNoticeStatus {
  PLUNDER_SUC = 0,
  PLUNDER_FAIL = 1,
  OCCUPY = 2,
  FORCE_OCCUPY_SUC = 3,
  FORCE_OCCUPY_FAIL = 4,
  OCCUPY_END = 5,
}
