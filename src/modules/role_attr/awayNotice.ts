import { Account } from '@/cache/account/Account';
import { SettingOpTypeEnum } from '@/core/enum/Setting';
import { storage, visibility } from '@/engine';
import { getText } from '@/utils/getText';

const KEY = SettingOpTypeEnum.PUSH_MESSAGE;

/** Calls a player who has left the game for another page back when a building is done. */
class AwayNotice {
  private _isOn =
    storage.getItem(KEY) === 'true' && this.isSupported && Notification.permission === 'granted';
  private _timer: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    visibility.on('hidden', () => this._wait());
    visibility.on('shown', () => clearTimeout(this._timer));
  }

  /** Browsers on Android have notices, but leave them to service workers. */
  get isSupported(): boolean {
    return typeof Notification !== 'undefined' && !/android/i.test(navigator.userAgent);
  }

  get isOn(): boolean {
    return this._isOn;
  }

  /** Stays off when the player does not allow notices. */
  async turn(isOn: boolean): Promise<void> {
    this._isOn = isOn && (await Notification.requestPermission()) === 'granted';
    storage.setItem(KEY, String(this._isOn));
  }

  private _wait(): void {
    const { mainCity } = Account.get().role;
    // The city exists only after a server has been entered.
    const times = (mainCity?.timeList ?? [])
      .map((_time, queue) => mainCity.getBuildTeamTime(queue))
      .filter((seconds) => seconds > 0);
    if (this._isOn && times.length > 0) {
      this._timer = setTimeout(() => this._call(), Math.min(...times) * 1000);
    }
  }

  private _call(): void {
    new Notification(getText('setting.push.title'), { body: getText('setting.push.built') });
  }
}

export const awayNotice = new AwayNotice();
