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
