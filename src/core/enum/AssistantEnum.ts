/** Why the assistant can't do a chore now. A text "hint.error" with the number says it to the player. */
export enum CHORE_REFUSAL {
  NONE = 0,
  /** The daily limit is reached. */
  DONE = 1,
  /** The chore has to wait for a while. */
  RESTING = 2,
  /** The stores or the camp are full. */
  FULL = 3,
  LACKS_GOODS = 4,
  LACKS_GOLD = 5,
  NOTHING_TO_DO = 6,
  /** The game doesn't have it yet. */
  NOT_OPEN = 7,
  /** The opponent is too strong. */
  TOO_STRONG = 8,
}
