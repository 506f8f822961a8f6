/** Purpose of a selected number of elite attacks or cards. */
export enum EliteCountType {
  CARD = 1,
  AUTO_ATTACK = 2,
}

/** Selection of a number with its purpose and its result. */
export class EliteMaxInfo {
  type = EliteCountType.AUTO_ATTACK;
  title = '';
  max_value = 0;
  /** The chosen count. */
  cur_value = 0;
  /** Price in gold, set by the code that describes the number. */
  price = 0;
  /** Describes the chosen count. */
  tips_callback: ((info: EliteMaxInfo) => string) | null = null;
  ok_callback: ((text: string, info: EliteMaxInfo) => void) | null = null;
}
