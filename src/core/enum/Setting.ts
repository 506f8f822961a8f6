/** Groups of the settings screen. */
export enum SettingGroupEnum {
  ACCOUNT = 0,
  AUDIO = 1,
  CONSUME = 2,
  OTHER = 3,
}

/** Switches of the settings screen. */
export enum SettingOpTypeEnum {
  SCREEN_KEEP_OPEN = 'SCREEN_KEEP_OPEN',
  SKIP_BATTLE_REPORT = 'SKIP_BATTLE_REPORT',
  PUSH_MESSAGE = 'PUSH_MESSAGE',
  LOCK_MAIN_CITY = 'LOCK_MAIN_CITY',
}
