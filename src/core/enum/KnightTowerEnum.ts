/** The panels of the knight tower's window. */
export enum KnightTowerShowEnum {
  /** The bosses. */
  SHOW_MASTER = 1,
  SHOW_TEAM = 2,
}

/** Role of the player in a team of the knight tower. */
export enum KnightTowerTeamEnum {
  NONE = 1,
  TEAM_LEADER = 2,
  TEAM_MEMBER = 3,
}

/** Limits on the members of a team. */
export enum KnightTowerTeamCountryLimitEnum {
  UN_LIMIT = 1,
  COUNTRY_LIMIT = 2,
  CORP_LIMIT = 3,
}

/** State or result of a fight. */
export enum KnightTowerAttackResultEnum {
  WAITTING = 0,
  START = 1,
  WIN = 2,
  FAILED = 3,
  OVERTIME = 4,
}
