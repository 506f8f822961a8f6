import { JOIN_LEGIOM } from '@/core/enum/LegionEnum';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** Text id for `JOIN_LEGIOM.SUCCESS`; the others follow. */
const FIRST_TEXT = 9;

/** Shows the result of an application, and returns whether the result is known. */
export function tellJoinResult(result: number, isGood: boolean): boolean {
  const isKnown = JOIN_LEGIOM[result] !== undefined;
  if (isKnown) {
    const tell = isGood ? inform : warn;
    tell(`new.world.legion.apply.label${FIRST_TEXT + result}`);
  }
  return isKnown;
}
