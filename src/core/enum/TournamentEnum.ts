/** Value that a tournament reward counts. */
export enum MatchTypeEnum {
  FIGHT = 0,
  VICTORY = 1,
}

/** The tabs of the rewards, in the order of their buttons. */
export enum RewardType {
  DAILY = 0,
  INTEGRAL = 1,
  RANK = 2,
}
