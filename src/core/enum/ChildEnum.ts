/** Panels of the child school. */
export enum CHILD_PANEL_TYPE {
  NONE = 0,
  CHILD_INFO = 1,
  AWAKE_PANEL = 2,
  TALK_PANEL = 3,
  AWAKE_FINISH = 4,
  CHILD_CITY = 5,
  SECTION_INFO = 6,
  CHOOSE_TEACHER = 7,
  REBUILD_ATTR = 8,
  REBUILD_SKILL = 9,
  CHOOSE_SKILL = 10,
  COMPARE_OLD = 11,
  CHILD_BORN = 12,
  CHOOSE_HEAD = 13,
  RED_CHILD_SELECT_SKILL = 14,
}

/** Stages of a child's life; the order counts. */
export enum CHILD_SECTION {
  ZERO = 0,
  ONE = 1,
  TWO = 2,
  THREE = 3,
  FOUR = 4,
  FIVE = 5,
  SIX = 6,
  SEVEN = 7,
  EIGHT = 8,
  NINE = 9,
  TEN = 10,
  ELEVEN = 11,
  TWELVE = 12,
  THIRTEEN = 13,
  FOURTEEN = 14,
}

/** Quarters of the city practice: the first, the last, and after it. */
export enum CHILD_CITY_QUARTER {
  ZERO = 0,
  SEVEN = 7,
  EIGHT = 8,
}

/** Part of the education that is repeated. */
export enum CHILD_REBUILD_TYPE {
  ATTR = 1,
  SKILL = 2,
  EDUCATE = 3,
  AWAKE = 4,
  PRACTICE = 5,
  LEADERSHIP = 6,
}

/** The attribute that a purple drill trains. */
export enum CHILD_PURPLE_TRAIN_TYPE {
  LEADER = 1,
  STRENGTH = 2,
  INTELLECT = 3,
}

/** Daughter or son. */
export enum CHILD_SEX_TYPE {
  FEMALE = 0,
  MALE = 1,
}

/** The three special cities. */
export enum CHILD_CITY_ID {
  YE_CHENG = 7,
  CHANG_AN = 8,
  LUO_YANG = 9,
}

/** Qualities of the child cities. */
export enum CHILD_CITY_QUALITY {
  ONE = 1,
  TWO = 2,
  THREE = 3,
}

/** Qualities of the child cities, by the names of the city choice. */
export enum CHILD_CITY_QUALITY_TYPE {
  QUALITY_1 = 1,
  QUALITY_2 = 2,
  QUALITY_3 = 3,
}

/** Clouds over the city screen. */
export enum CHILD_CITY_CLOUD_TYPE {
  NULL = 0,
  APPEAR = 1,
  DISAPPEAR = 2,
}

/** Purpose of a panel with skills. */
export enum CHILD_SKILL_PANEL_TYPE {
  AWAKE = 0,
  CITY = 1,
}

/** Awakening choices, then the double-hit rewards. */
export enum CHILD_AWAKE_EVENT_TYPE {
  EVENT = 0,
  SPECIAL = 1,
  SKILL = 2,
  COST_REDUCE = 3,
  TAIN_TIMES = 4,
}

/** Grades of an awakening choice. */
export enum CHILD_AWAKE_EFFECT_VALUE {
  ONE = 1,
  TWO = 2,
  THREE = 3,
  FOUR = 4,
  FIVE = 5,
}

/** Rates of a special event. */
export enum CHILD_AWAKE_EVENT_RATE {
  RATE1 = 1,
  RATE2 = 2,
  RATE3 = 3,
}

/** Selections of the automatic awakening. */
export enum CHILD_AUTO_AWAKE_TYPE {
  ALL = 0,
  BLUE = 1,
  PURPLE = 2,
}

/** The study project that automatic study trains. */
export enum CHILD_TRAIN_EFFECT {
  HIGH = 3,
}

/** Kinds of digs in a child's city. */
export enum DIG_TYPE {
  DIT_FREE = 0,
  DIT_FORCE = 1,
  DIT_GOLD = 2,
}

/** State with which a child leaves school after a re-education. */
export enum CHILD_STUDY_CHOICE {
  /** Present lessons. */
  NEW = 0,
  /** Former lessons. */
  FORMER = 1,
}
