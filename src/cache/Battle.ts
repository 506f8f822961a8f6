import { SettingOpTypeEnum } from '@/core/enum/Setting';
import { storage } from '@/engine';
import { Model } from './Model';

/** Plays the reports of battles. */
export class Battle extends Model {
  /** While set, no report is played. The player's choice in the settings outlives the page. */
  static SKIP_ALL_REPORT = storage.getItem(SettingOpTypeEnum.SKIP_BATTLE_REPORT) === 'true';

  constructor() {
    super('Battle');
  }
}
