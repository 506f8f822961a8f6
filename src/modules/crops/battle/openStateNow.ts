import { GameData } from '@/cache/account/GameData';
import { type CORP_OPEN_STATE, openStateAt } from '@/rules/corpsBattle';

/** Stage of the corps battles at the player's place. */
export const openStateNow = (): CORP_OPEN_STATE =>
  openStateAt(GameData.instance.season, new Date().getHours());
