/** Screen that asks for the choice of a general. */
export enum ARENA_CHOOSE_GENERAL_TYPE {
  HUNTING = 1,
  ARENA = 2,
  CUP = 3,
}

/** Results of an arena fight: of the battle, then of the duel. */
export enum ArenaChallengeResult {
  PLAYER_LOSE = 0,
  PLAYER_WIN = 1,
  GENERAL_DRAW = 2,
  GENERAL_WIN = 3,
  GENERAL_LOSE = 4,
}

/** Whether the player was challenged. */
export enum ArenaChallengeType {
  BE_ATTACK = 0,
  ATTACK = 1,
}

/** State of an arena achievement. */
export enum AchievementStatus {
  RUNNING = 0,
  /** Finished, with a reward to take. */
  FINISHED = 1,
  REWARDED = 2,
}

/** Value that an arena achievement counts. */
export enum ArenaAchievementEnum {
  FIGHTS = 1,
  /** The best rank. */
  RANK = 2,
  /** Duels that the player's general has won. */
  DUELS = 3,
  /** Victories one after another. */
  STREAK = 4,
}

/** Values in place of a general who is selected for the duels but not saved. */
export enum ChangeGeneralEnum {
  NONE = -1,
}
