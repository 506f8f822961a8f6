/** The lists of the rank window, in the order of their tabs. */
export enum RankTypeEnum {
  ATTACK = 0,
  LEVEL = 1,
  POWER = 2,
  /** Legions of the new world ... */
  LEGION = 3,
  /** ... and what single players have done for theirs. */
  CONTRIBUTION = 4,
}
