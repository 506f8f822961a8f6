/** What a child has reached on the purple line. */
export class ChildPurpleData {
  /** Drills towards the free ones, and all of them. */
  trainNum = 0;
  trainTotalNum = 0;
  /** Free digs left, and all that have been made. */
  searchNum = 0;
  searchTotalNum = 0;
  /** Digs since the last great find. */
  achievementTotalNum = 0;

  soldierNum = 0;
  leader = 0;
  attack = 0;
  mentality = 0;
  leaderIncrease = 0;
  attackIncrease = 0;
  mentalityIncrease = 0;

  // With what it has come from its city
  redSoldierNum = 0;
  redLeader = 0;
  redAttack = 0;
  redMentality = 0;
  redLeaderIncrease = 0;
  redAttackIncrease = 0;
  redMentalityIncrease = 0;

  /** The skills that it has found. */
  skillIds: readonly number[] = [];
  /** The great finds, by id; each maps to 1. */
  readonly digAchievements = new Map<number, number>();
  /** When it may change its weapon again, in seconds by the server's clock. */
  weaponCd = 0;
}
