/** Layers in the window of the competition. */
export enum DisplayNodeType {
  FIGHT_PAIR,
  SCHEDULE,
  PLAYER_8,
  PLAYER_4,
  /** The sign-up. */
  Enter,
}
