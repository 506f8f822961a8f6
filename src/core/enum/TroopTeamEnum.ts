/** Limits on the members of a troop team. */
export enum TroopTeamLimitEnum {
  NONE = 1,
  COUNTRY = 2,
  CROPS = 3,
}

/** Whether a team can be joined. */
export enum TeamExistsEnum {
  TEAM_NOT_EXISTS = 0,
  TEAM_EXISTS = 1,
  NOT_REACH_PROGRESS = 2,
  MAX_BATTLE_COUNT = 3,
}
