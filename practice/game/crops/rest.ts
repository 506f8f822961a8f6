import { CDTimeEnum } from '@/core/enum/GameEnum';
import type { Player } from '../Player';
import { endOf, secondsUntil } from '../time';

/** Seconds before somebody who has left a corps may join another one. */
const REST = 3600;

/** Lets somebody who has left his corps wait for the next one, and gives the seconds. */
export function rest({ countdowns }: Player): number {
  countdowns.set(CDTimeEnum.JOIN_CORPS, endOf(REST));
  return secondsUntil(countdowns.get(CDTimeEnum.JOIN_CORPS));
}

export const isResting = ({ countdowns }: Player): boolean =>
  secondsUntil(countdowns.get(CDTimeEnum.JOIN_CORPS)) > 0;
