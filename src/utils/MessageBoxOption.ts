import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';

/** A question to the player, and what follows from the answer. */
export class MessageBoxOption {
  /** A text, or the id of one in digits; empty for the usual title. */
  title = '';
  success: (() => void) | null = null;
  fail: (() => void) | null = null;
  confirmLabel = '';
  cancelLabel = '';
  /** Explains the question. */
  tips = '';
  /** Kind of question that the player can switch off. */
  consumeTip = ConsumeTipEnum.WITHOUT;
  /** The gold that `success` spends; it does not run for a player who has less. */
  cost = 0;
  /** Runs whenever the player switches the question off or on. */
  tick: (() => void) | null = null;
  /** Leaves only the button that confirms. */
  noCancel = false;

  /** The question may hold markup. */
  constructor(public content = '') {}
}
