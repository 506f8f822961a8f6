/** Result of a talk. */
export enum CONFIDANT_TALK_EVENT {
  NONE = 0,
  MARRY_SUCCESS = 1,
  BATTLE_FAIL = 2,
  SHOW_MARRY_ANI = 3,
  MARRY_END_HINT = 4,
  CHILD_BORN = 5,
  CHILD_SET_NAME = 6,
  CHILD_AWAKE_SPE = 10,
  CHILD_AWAKE_SPE_FINISH = 11,
  CHILD_SKILL_TALK_CONTINUE = 12,
  CHILD_TO_SECTION_FOUR = 13,
  CHILD_FIRST_STUDY = 14,
  CHILD_CHOOSE_TEACHER = 15,
}

/** Panels of the confidant screen. */
export enum CONFIDANT_PANEL_KEY {
  SEARCH_PANEL = 0,
  BEAUTY_INFO = 1,
  TALK_PANEL = 2,
  HINT_PANEL = 3,
  MARRY_PANEL = 4,
  PREGNANT_PANEL = 5,
  BORN_PANEL = 6,
}

/** Talk situations (column `functionType` of the talk rows). */
export enum CONFIDANT_WOMEN_TALK_TYPE {
  TYPE_0 = 0,
  TYPE_1 = 1,
  TYPE_2 = 2,
  FAREWELL = 3,
  TYPE_4 = 4,
  BREAK = 5,
  TYPE_6 = 6,
  DIVORCE = 7,
  TYPE_8 = 8,
  BIRTH = 9,
  TYPE_10 = 10,
}

/**
 * Ranks of beauties (column `iconType` of the women table); `TYPE_3` marks those of the bronze
 * pavilion.
 */
export enum CONFIDANT_ICON_TYPE {
  TYPE_0 = 0,
  TYPE_1 = 1,
  TYPE_2 = 2,
  TYPE_3 = 3,
}

/** Breaking up with a confidant in three ways, and taking a new one. */
export enum CONFIDANT_BREAK_TYPE {
  ZHI_CHI = 0,
  MO_LU = 1,
  BREAK = 2,
  BE_CONFIDANT = 3,
}

/** The answer to a proposal. */
export enum CONFIDANT_MARRY_TYPE {
  NONE = 0,
  AGREE = 1,
  REFUSE = 2,
}

/** Whether a found person is a beauty. */
export enum CONFIDANT_NPC_TYPE {
  BEAUTY = 0,
  PEOPLE = 1,
}

/** Rows of the women table that code names. */
export enum CONFIDANT_WOMEN_TYPE {
  OLD_MAN = 8,
  BUSINESS_START = 24,
  BUSINESS_END = 25,
  RICH_START = 39,
  RICH_END = 40,
  POWER_CLAN_START = 93,
  POWER_CLAN_END = 98,
  BEI_MI_HU = 99,
  ZHANG_QI_YING = 100,
  ZAHNG_XING_CAI = 101,
  FU_SHOU = 102,
  BU_LIAN_SHI = 103,
  ZHANG_NING = 104,
  BIG_RICH = 105,
  XIAO_QIAO = 106,
}

/** Condition for unlocking a horse. */
export enum HORSE_CONDITION_TYPE {
  CASTLE_LEVEL = 1,
  HORSE_STAR = 2,
}

/** Relation of a person to the player. */
export enum CONFIDANT_RELATE_TYPE {
  NPC = 0,
  CONFIDANT = 1,
  WIFE = 2,
}

/** The list or window that shows a person. */
export enum CONFIDANT_SHOW_TYPE {
  CONFIDANT = 0,
  BEAUTY = 1,
  TONG_QUE = 2,
  WIFE = 3,
}

/** Topic of a talk. */
export enum CONFIDANT_TALK_TYPE {
  TALK = 0,
  FAMOUS = 1,
  LOVE_FAMOUS = 2,
  OTHER_FAMOUS = 3,
}
