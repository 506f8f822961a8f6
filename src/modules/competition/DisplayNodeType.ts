/** What the window of the competition can show, one over the other. */
export enum DisplayNodeType {
  FIGHT_PAIR,
  SCHEDULE,
  PLAYER_8,
  PLAYER_4,
  /** The sign-up. */
  Enter,
}
