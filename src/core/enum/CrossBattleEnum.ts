/** The two raids that teams of several servers fight. */
export enum RaidBattle {
  SHAN_YUE = 1,
  NAN_MAN = 2,
}

/** Limits on the members of a team. */
export enum TeamLimit {
  NO_LIMIT = 0,
  SAME_CROP = 1,
  SAME_COUNTRY = 2,
  SAME_CROP_AND_SERVER = 3,
  SAME_COUNTRY_AND_SERVER = 4,
}

/** Changed state of a member. */
export enum CrossPlayerStatus {
  READY = 1,
  LEAVE = 2,
  KICK = 3,
  MOVE = 4,
  BE_LEADER = 5,
  RECONNECT = 6,
}

/** Why the server refuses something; 0 is success. */
export enum RaidRefusal {
  /** Whatever has no reason of its own. */
  OTHER = 1,
  /** The team is full, gone, or closed to the player. */
  TEAM_CLOSED = 110,
  IN_ANOTHER_TEAM = 136,
  // Only the practice server gives these: others have reasons of their own among the low numbers.
  CLOSED = 10_001,
  NOT_LEADER,
  NO_TEAM,
  CLEARED,
  NO_ATTACKS,
  NO_SOLDIERS,
}
