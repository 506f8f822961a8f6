/*
 * Brings switches of different kinds under one interface, keyed by option. A view reads
 * isSupported and isOn, calls turn and then reads isOn again, without knowing whether the state is
 * kept on the device or by the server.
 */
import { Account } from '@/cache/account/Account';
import { Battle } from '@/cache/Battle';
import { MainCityLockEnum } from '@/core/enum/BuildEnum';
import { SettingOpTypeEnum } from '@/core/enum/Setting';
import { storage } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { awayNotice } from './awayNotice';
import { screenLight } from './screenLight';

/** A switch among the other settings. */
export interface GameOption {
  /** Whether the device supports the option. */
  readonly isSupported: boolean;
  readonly isOn: boolean;
  /**
   * May end in another state than the one asked for, so the argument is no proof of the result.
   */
  turn(isOn: boolean): void | Promise<void>;
}

const battleReports: GameOption = {
  isSupported: true,
  get isOn() {
    return Battle.SKIP_ALL_REPORT;
  },
  turn(isOn) {
    Battle.SKIP_ALL_REPORT = isOn;
    storage.setItem(SettingOpTypeEnum.SKIP_BATTLE_REPORT, String(isOn));
  },
};

/** The server locks the city and unlocks it again, each time after a while. */
const cityLock: GameOption = {
  isSupported: true,
  // A city on its way to being locked counts as on, one being unlocked as off.
  get isOn() {
    const state = Account.get().role.mainCity.getCityLockEnum();
    return state === MainCityLockEnum.LOCKING || state === MainCityLockEnum.LOCKED;
  },
  // The message carries no direction, so on and off send the same request.
  turn() {
    Connection.get().send(Protocol.C_2_S_MAIN_CITY_LOCK);
  },
};

export const GAME_OPTIONS: Readonly<Record<SettingOpTypeEnum, GameOption>> = {
  [SettingOpTypeEnum.SCREEN_KEEP_OPEN]: screenLight,
  [SettingOpTypeEnum.SKIP_BATTLE_REPORT]: battleReports,
  [SettingOpTypeEnum.PUSH_MESSAGE]: awayNotice,
  [SettingOpTypeEnum.LOCK_MAIN_CITY]: cityLock,
};
