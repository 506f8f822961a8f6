/** General types (column `type` of the general table). */
export enum GeneralTypeEnum {
  BOY_GENERAL = 6,
  GIRL_GENERAL = 7,
  SAR_VEK_GENERAL = 8,
}

/** Kinds of soldier rows that a general can lead. */
export enum GENERAL_SOLDIER {
  SOLDIER = 0,
  SOLDIER_TROOPS = 3,
}

/** Drill modes, weakest first. */
export enum GENERAL_DIRLL_TYPE {
  NONE = 0,
  TYPE_1 = 1,
  TYPE_2 = 2,
  TYPE_3 = 3,
  TYPE_4 = 4,
  TYPE_5 = 5,
}

/** Currency of single levels. */
export enum RAPID_TYPE {
  NONE = -1,
  GESTE = 0,
  SILVER = 1,
}

/** Lord avatars that are taken from generals. */
export enum GeneralAvatarTypeEnum {
  INIT_GENERAL = 1,
  GREEN_GENERAL = 2,
}

/** The posts of the appointment stage. */
export enum GeneralPosTypeEnum {
  GENERAL = 1,
  ADVISER = 2,
}

/** Why an appointment stage was not raised. */
export enum GeneralAppointStageEnum {
  ITEM_NOT_ENOUGH = 2,
}

/** The twelve insight foods in their order. */
export enum InsightStyleEnum {
  BUN = 1,
  MEAT = 2,
  WINE = 3,
  PEARL = 4,
  JADE = 5,
  CENSER = 6,
  AMBER = 7,
  SAPPHIRE = 8,
  LANGYA_JADE = 9,
  SNOWLOTUS = 10,
  GANODERMA = 11,
  POLYGONUMMULTIFLORUM = 12,
}

/** The fields that a general's update can change. */
export enum GeneralUpdateEnum {
  EXP = 0,
  LEVEL = 1,
  LEADER = 2,
  ATTACK = 3,
  MENTALITY = 4,
  CURRENT_SOLDIER_NUM = 5,
  MAX_SOLDIER_NUM = 6,
  BATTLE_SOLDIER = 7,
  NAVY_EXP = 8,
  NAVY_LVL = 9,
}
