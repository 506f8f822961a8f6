import { BaseStaticDataJson } from './BaseStaticDataJson';
import { SettingData, type SettingRow } from './SettingData';

/** The level of a setting that does not exist: never reached. */
const NEVER = 999;

/** The questions before spending that the player may switch off. */
export class DefaultSettingJson extends BaseStaticDataJson<SettingRow> {
  static readonly FILE_NAME = 'DefaultSetting';
  protected readonly topKey = 'Setting';

  private readonly _settingMap = new Map<number, SettingData>();

  init(): void {
    for (const row of Object.values(this.json)) {
      const setting = new SettingData(row);
      this._settingMap.set(setting.ident, setting);
    }
  }

  /** Settings by kind of question. */
  get settingMap(): ReadonlyMap<number, SettingData> {
    return this._settingMap;
  }

  getLevelLimitByIdent(ident: number): number {
    return this._settingMap.get(ident)?.levelLimit ?? NEVER;
  }
}
