/** State of a child on the purple line. */
export class ChildPurpleData {
  /** Drills counted towards the free ones, and all drills. */
  trainNum = 0;
  trainTotalNum = 0;
  /** Free digs left, and all digs. */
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

  // State before the purple line
  redSoldierNum = 0;
  redLeader = 0;
  redAttack = 0;
  redMentality = 0;
  redLeaderIncrease = 0;
  redAttackIncrease = 0;
  redMentalityIncrease = 0;

  /** The skills that it has found. */
  skillIds: readonly number[] = [];
  /** Great finds by id; each maps to 1. */
  readonly digAchievements = new Map<number, number>();
  /** Earliest time for another weapon, in server seconds. */
  weaponCd = 0;
}
