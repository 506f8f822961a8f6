/** The stages of the competition, the last one first: stage v has 2^v players. */
export enum CompetitionStatus {
  Close,
  Final,
  Top4,
  Top8,
  Top16,
  Top32,
  Top64,
  Top128,
  /** Sign-up, then fights of everybody. */
  First,
}

/** Stage of a round. */
export enum RoundStage {
  NONE,
  /** The stage has not begun. */
  READY,
  /** The attacking side can be robbed. */
  ROB,
  FORMATION,
  REST,
  BATTLE,
}

/** Whose fight has been asked for. */
export enum FightPairType {
  SELF,
  /** The one that is open for cheering. */
  CHEER,
  OTHER,
}

/** The results of single fights in histories. */
export enum CompetitionResult {
  /** No fight, or none yet. */
  NONE = 0,
  WON = 1,
  LOST = 2,
  /** The whole stage was passed without a fight. */
  PASSED = 7,
}

/** Filter for the list of all battles. */
export enum BattleRecordType {
  ALL = 1,
  /** Fights of the present stage. */
  ROUND = 2,
}
