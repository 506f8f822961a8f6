/** What a count of elite attacks or cards is chosen for. */
export enum EliteCountType {
  CARD = 1,
  AUTO_ATTACK = 2,
}

/** What the player chooses a count for, and what comes of it. */
export class EliteMaxInfo {
  type = EliteCountType.AUTO_ATTACK;
  title = '';
  max_value = 0;
  /** The chosen count. */
  cur_value = 0;
  /** What the count costs in gold; whoever describes it writes it here. */
  price = 0;
  /** Describes the chosen count. */
  tips_callback: ((info: EliteMaxInfo) => string) | null = null;
  ok_callback: ((text: string, info: EliteMaxInfo) => void) | null = null;
}
