/** Guards of the holy battle. */
export enum EHolyBattleGuardType {
  NORMAL = 1,
  MIDDLE = 2,
  SENIOR = 3,
  DEMON = 4,
  STONE = 5,
}

/** Periods of the holy battle's tasks. */
export enum EHolyBattleDayWeek {
  WEEK = 0,
  DAY = 1,
}

/** Kinds of lanterns. */
export enum LaternEnum {
  NONE = 0,
  ORDINARY = 1,
  SENIOR = 2,
}
