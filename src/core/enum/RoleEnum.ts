/** Pages of the lord's skills. */
export enum MajestySkillTypeEnum {
  ATTACK = 1,
  DEFENSE = 2,
  ECONOMY = 3,
  COMMON = 4,
  STRATEGY = 5,
}

/** Kinds of titles beside a player's name. */
export enum RoleTitleEnum {
  OFFICER = 1,
  ATHLETICS_RANK = 2,
  TOURNAMENT_RANK = 3,
}

/** Red points that the server switches. */
export enum RED_POINT_TYPE {
  STABLE = 0,
}

/** Missed income that the player can get back. */
export enum INCOME_FIND_TYPE {
  LEVY = 1,
  FARM = 2,
  WORKSHOP = 3,
  TAVERN = 4,
  JAR = 5,
  SEA_TRADE = 6,
  CONFIDANT_TALK = 7,
  ANCIENT_CITY = 8,
  CITY_CHALLENGE = 9,
  ELITE = 12,
  PATROL = 14,
}
