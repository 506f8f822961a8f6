import { CDTimeEnum } from '@/core/enum/GameEnum';
import type { Player } from '../Player';
import { endOf, secondsUntil } from '../time';

/** Seconds until a player who has left a corps may join another one. */
const JOIN_COOLDOWN = 3600;

/** Starts the waiting time of a player who has left his corps, and returns its seconds. */
export function rest({ countdowns }: Player): number {
  countdowns.set(CDTimeEnum.JOIN_CORPS, endOf(JOIN_COOLDOWN));
  return secondsUntil(countdowns.get(CDTimeEnum.JOIN_CORPS));
}

export const isResting = ({ countdowns }: Player): boolean =>
  secondsUntil(countdowns.get(CDTimeEnum.JOIN_CORPS)) > 0;
