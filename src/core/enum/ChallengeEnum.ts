/** Brackets of a challenge cup, widest first; the order counts. */
export enum ChallengeTopTypeEnum {
  NONE = 0,
  TOP_64 = 1,
  TOP_32 = 2,
  TOP_16 = 3,
  TOP_8 = 4,
  TOP_4 = 5,
  TOP_2 = 6,
  TOP_1 = 7,
}

/** Whether the king of the cup shows. */
export enum KingState {
  HIDE = 0,
  SHOW = 1,
}

/** The two cups. */
export enum ChallengeTypeEnum {
  CHALLENGE_CUP = 0,
  CHALLENGE_NATION = 1,
}

/** Countdowns of the cups. */
export enum ChallengeRemainTimeEnum {
  CHALLENGE_REMAIN_APPLY_TIME = 'challenge_remain_apply_time',
  CHALLENGE_REMAIN_TIME = 'challenge_remain_time',
  CHALLENGE_REMAIN_CUP_TIME = 'challenge_remain_cup_time',
  CHALLENGE_REMAIN_CHIP_IN_TIME = 'challenge_remain_chip_in_time',
  NATION_REMAIN_APPLY_TIME = 'nation_remain_apply_time',
  NATION_REMAIN_TIME = 'nation_remain_time',
  NATION_REMAIN_CUP_TIME = 'nation_remain_cup_time',
}

/** Marks a seat that an NPC holds. */
export enum ChallengeRoleEnum {
  NPC = 1,
}

/** Whether the player has signed up. */
export enum ChallengeSignUpEnum {
  SIGN_UP = 0,
  UN_SIGN_UP = 1,
}

/** The answer to a sign-up. */
export enum ChallengeJoinEnum {
  JOIN_OK = 0,
  REFUSED = 1,
}

/** The answer for a seat that was fought over. */
export enum ChallengeDareRetEnum {
  OK = 0,
  /** Seat of another player. */
  OF_OTHERS = 1,
}

/** Results of a challenge or a bet. */
export enum ChallengeResultEnum {
  WIN = 0,
  LOSE = 1,
  CD_TIME_COOLING = 2,
}

/** Why a list of fights came: asked for, or told to all after fights. */
export enum ChallengeBattleEnterEnum {
  ENTER = 0,
  ENTER_BROADCAST = 1,
}

/** Whether the player has bet. */
export enum ChallengeChipEnum {
  YES = 0,
  NO = 1,
}

/** Rows of the bracket, the final first. */
export enum ChallengeTopRowEnum {
  TOP_ONE = 0,
  TOP_TOW = 1,
  TOP_FOUR = 2,
  TOP_EIGHT = 3,
}
