import { JOIN_LEGIOM } from '@/core/enum/LegionEnum';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** The texts begin with that of `JOIN_LEGIOM.SUCCESS`. */
const FIRST_TEXT = 9;

/** Says what has become of an application, and whether the server has given an answer that is known. */
export function tellJoinResult(result: number, isGood: boolean): boolean {
  const isKnown = JOIN_LEGIOM[result] !== undefined;
  if (isKnown) {
    const tell = isGood ? inform : warn;
    tell(`new.world.legion.apply.label${FIRST_TEXT + result}`);
  }
  return isKnown;
}
