import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { MainCityLockEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { SettingOpTypeEnum } from '@/core/enum/Setting';
import { Label, ref, Toggle } from '@/engine';
import { getText } from '@/utils/getText';
import { GAME_OPTIONS } from './gameOptions';

const MINUTE = 60;

/** Texts for the states of the city's lock. */
const LOCK_TEXTS: Record<MainCityLockEnum, string> = {
  [MainCityLockEnum.NONE]: 'setting.lock.none',
  [MainCityLockEnum.LOCKING]: 'setting.lock.locking',
  [MainCityLockEnum.LOCKED]: 'setting.lock.locked',
  [MainCityLockEnum.UNLOCKING]: 'setting.lock.unlocking',
};

/** Switches for this device, and the lock of the main city. Each row is named after its option. */
export class SettingOtherView extends UIView {
  private _lockNote = ref(Label, `list/${SettingOpTypeEnum.LOCK_MAIN_CITY}/note`);

  override start(): void {
    super.start();
    this.on(EventEnum.UPDATE_MAIN_CITY_LOCK, this._show);
    this._show();
    this.schedule(() => this._showLock(), 1);
  }

  /** Shows afterwards what has come of it: some wishes are refused, others take their time. */
  async onOption({ isChecked }: Toggle, option: SettingOpTypeEnum): Promise<void> {
    await GAME_OPTIONS[option].turn(isChecked);
    if (this.isValid) {
      this._show();
    }
  }

  private _show(): void {
    for (const option of Object.values(SettingOpTypeEnum)) {
      const { isSupported, isOn } = GAME_OPTIONS[option];
      const row = this.node.find(`list/${option}`);
      if (row) {
        row.active = isSupported;
        row.find('toggle')?.getComponent(Toggle)?.setSilently(isOn);
      }
    }
    this._showLock();
  }

  private _showLock(): void {
    const { mainCity } = Account.get().role;
    const minutes = Math.max(1, Math.ceil(mainCity.lockTime / MINUTE));
    this._lockNote.text = getText(LOCK_TEXTS[mainCity.getCityLockEnum()], minutes);
  }
}
