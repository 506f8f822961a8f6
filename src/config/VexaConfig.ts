/** Choices of the player that screens keep from one opening to the next, until a restart. */
export class VexaConfig {
  /** The knight-tower boss last chosen for a team, and its difficulty; -1 for none. */
  static KNIGHT_SELECT_BOSS_ID = -1;
  static KNIGHT_SELECT_DIFFICULTY_LEVEL = -1;

  /** Whether the pre-fight screens ask for no report. */
  static IS_FILTER_REPORT = false;

  /** The chapters last chosen on the achievement screens; 0 opens the player's last chapter. */
  static ACHIEVEMENT_SELECT_ID = 0;
  static ACHIEVEMENT_SELECT_HARD_ID = 0;
}
