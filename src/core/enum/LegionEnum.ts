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
