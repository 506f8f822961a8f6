import { SeasonEnum } from '@/core/enum/BuildEnum';

/** Largest number of members in one battle. */
export const MAX_SIGN_IN_COUNT = 50;
/** The hour of autumn evenings at which battles begin. */
export const BATTLE_HOUR = 20;
/** Hour from which members are no longer invited. */
const LAST_CALL = 16;
/** Battles that can be declared for one place. */
export const MOST_BATTLES = 2;

/** Prices of an inspiration for one's army: in merit, or in gold. */
export const INSPIRATIONS = { geste: 500, gold: 20 } as const;

/** Stage of an evening with battles. */
export enum CORP_OPEN_STATE {
  SIGN_IN = 0,
  NOT_OPEN = 1,
  FIGHTING = 2,
}

/** Stage by the season of the game, and the local hour. */
export function openStateAt(season: SeasonEnum, hour: number): CORP_OPEN_STATE {
  if (season !== SeasonEnum.AUTUMN || hour < LAST_CALL) {
    return CORP_OPEN_STATE.SIGN_IN;
  }
  return hour < BATTLE_HOUR ? CORP_OPEN_STATE.NOT_OPEN : CORP_OPEN_STATE.FIGHTING;
}
