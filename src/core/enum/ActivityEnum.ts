/** State of the festival. */
export enum FESTIVAL_STAT_ENUM {
  FS_START = 0,
  FS_END = 1,
}

/** Bonuses of the festival. */
export enum FS_INCOME_TYPE {
  FS_ADD_LEVY = 0,
  FS_ADD_BATTLE_GESTE = 1,
  FS_ADD_GENERAL_TRAIN = 2,
  FS_ADD_ORDER = 3,
  FS_DISCOUNT_PLAYJAR = 4,
  FS_DISCOUNT_REBUILD = 5,
  FS_RAPID_EXP_RATE = 6,
  FS_BF_EXP_RATE = 7,
  FS_ADD_HORSE_TRAIN = 8,
  FS_COUNT = 9,
}

/** Gifts of the festival. */
export enum FESTIVAL_GIFT_TYPE {
  FS_GF_GESTE = 0,
  FS_GF_SOUL = 1,
  FS_GF_SILVER = 2,
  FS_GF_ORDER = 3,
}

/** Context of a purchase. */
export enum PAY_ACTIVITY_TYPE {
  PUSH_GIFT = 1,
  PAY_PASSPORT = 2,
}

/** State of the pay activity. */
export enum PAY_ACTIVITY_STAT_ENUM {
  SUCCESS = 0,
  FAILED = 1,
}

/** Whether a pay-activity reward is drawn. */
export enum PAY_ACTIVITY_DRAW_STAT_ENUM {
  UN_DRAW = 0,
  DRAW = 1,
}

/** Kinds of push gifts. */
export enum PUSH_GIFT_TYPE {
  LEVEL = 2,
  RULE = 3,
}

/** The draw of the eight matrix: recharge first, ready, taken. */
export enum MATRIX_STATE {
  TO_CHARGE = 0,
  TO_GET = 1,
  HAS_GET = 2,
}

/** Action of a row's button in an activity. */
export enum OperationTypeNum {
  DRAW = 0,
  GOT = 1,
  EXCHANGE = 2,
  GET = 3,
}

/** Kinds of buttons in an activity's rows. */
export enum BtnTypeEnum {
  BTN = 0,
  ING = 1,
  GOT = 2,
}

/** The meals at which the daily salary is handed out. */
export enum SalaryType {
  LUNCH = 1,
  DINNER = 2,
}

/** Meals that the player has had today: a bit for each. */
export enum SalaryState {
  NOT_DRAW = 0,
  LUNCH_DRAW = 1,
  DINNER_DRAW = 2,
  ALL_DRAW = 3,
}
