/** The lists of the rank window, in the order of their tabs. */
export enum RankTypeEnum {
  ATTACK = 0,
  LEVEL = 1,
  POWER = 2,
  /** Legions of the new world. */
  LEGION = 3,
  /** Contributions of single players to their legions. */
  CONTRIBUTION = 4,
}
