import { getText } from '@/utils/getText';

/** Codes from here on come with rewards all the same. */
const FIRST_HARMLESS = 100;

/** Why a chore could not be done; nothing if it was. */
export function refusalText(errorCode: number): string {
  if (errorCode === 0 || errorCode >= FIRST_HARMLESS) {
    return '';
  }
  return getText(`hint.error${errorCode}`) || getText('gameAssist.new.err8');
}
