import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';

/** Congratulates the player in a toast on what he has won, in words that say what it is. */
export function congratulate(prize: string): void {
  UIManager.instance.showHyperText(prize, HYPER_TEXT_TYPE.GET_REWAED);
}
