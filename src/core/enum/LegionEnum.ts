/** Posts of a legion. */
export enum LEGION_MEMBER_TYPE {
  NORMAL = 0,
  COMMANDER = 1,
  DEPUTY_COMMANDER = 2,
}

/** Answers to an application. */
export enum JOIN_LEGIOM {
  SUCCESS = 0,
  NOTIN_NEWWORLD = 1,
  ALREADY_JOIN = 2,
  MEMBER_FULL = 3,
  NOT_MEET = 4,
  NOT_MEET1 = 5,
  AUTO_JOIN_FAIL = 6,
  NOT_MEET_LEGION = 7,
  NOT_MEET2 = 8,
  APPLE_SUC = 9,
  MEMBER_FULL_FAIL = 10,
  ALREADY_JOIN1 = 11,
}

/** Rows of the technology table that belong to legions. */
export enum LEGION_TECH {
  LEGION_LVL = 35,
  SEA_TECH = 40,
}

/** Level caps of legion technologies. */
export enum LEGION_TECH_MAX {
  LEGION_LVL = 30,
  LEGION_OTHER_LVL = 200,
}

/** The type of all legion technologies. */
export enum LEGION_TECHNOLOGY_TYPE {
  TYPE = 4,
}

/** Prices of a new legion and of an advert. */
export enum LEGION_COST {
  CREATE_LEGION = 200,
  ADVERTISEMENT = 100,
}
