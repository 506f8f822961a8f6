import { GameData } from '@/cache/account/GameData';
import { type CORP_OPEN_STATE, openStateAt } from '@/rules/corpsBattle';

/** How far the battles of corps are where the player is. */
export const openStateNow = (): CORP_OPEN_STATE =>
  openStateAt(GameData.instance.season, new Date().getHours());
