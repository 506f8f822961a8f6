/*
 * Turns the error number of a refused transfer into a text key and passes it to `warn`; a number
 * that has no entry in the table is told as 'activity.refused'.
 */
import { TRANSFER_ERROR } from '@/rules/soldiers';
import { warn } from '@/utils/warn';

const REFUSALS: Partial<Record<number, string>> = {
  [TRANSFER_ERROR.LEVEL_NOT_REACHED]: 'dialog.general.error3',
  [TRANSFER_ERROR.SOUL_NOT_ENOUGH]: 'dialog.general.error6',
  [TRANSFER_ERROR.MONEY_NOT_ENOUGH]: 'dialog.general.error9',
  [TRANSFER_ERROR.LAYER_NOT_REACHED]: 'dialog.general.error8',
  [TRANSFER_ERROR.TRANS_TIMES_NOT_REACH]: 'dialog.general.error7',
  [TRANSFER_ERROR.TRANS_FULL]: 'dialog.general.error10',
};

/** Tells why the server has not transferred a general's soldiers. */
export function tellTransferRefusal(error: number): void {
  warn(REFUSALS[error] ?? 'activity.refused');
}
