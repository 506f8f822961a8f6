/** Who asks for a general to be chosen. */
export enum ARENA_CHOOSE_GENERAL_TYPE {
  HUNTING = 1,
  ARENA = 2,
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
