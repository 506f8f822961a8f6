/** The player and the corps: none, applied, member. */
export enum CropsStateEnum {
  NONE = 0,
  APPLY = 1,
  CROPS = 2,
}

/** Posts of a corps, highest first. */
export enum CropsPositionEnum {
  LEADER = 0,
  DEPUTY_LEADER = 1,
  DU_JUN = 2,
  WANG_FU_ZHANG = 3,
  QIAN_FU_ZHANG = 4,
  BAI_FU_ZHANG = 5,
  WU_ZHAHNG = 6,
  PU_TONG = 7,
}

/** Rights of those posts. */
export enum CropsRightEnum {
  RIGHT_KICK_LEGION_MEMBER = 1,
  RIGHT_EDIT_NOTICE = 2,
  RIGHT_TRANSFER_LEADER = 3,
  RIGHT_UP_POSITION = 4,
  RIGHT_LEAVE_LEGION = 5,
  RIGHT_DEVELOP_TECHNOLOGY = 6,
  RIGHT_CONTROL_APPLY = 7,
  RIGHT_APPLY_WAR = 8,
  RIGHT_CONTROL_DOOR = 9,
  RIGHT_KICK_CITY_MEMBER = 10,
  RIGHT_EDIT_DECLARATION = 11,
  RIGHT_LIMIT_WARAPPLY = 12,
  RIGHT_REMOVE_APPLYMEMBER = 13,
}

/** Currency of a contribution. */
export enum CropsContiributeEnum {
  MONEY = 0,
  GOLD = 1,
}

/** Results of an application. */
export enum CropsApplyExitEnum {
  APPLYING_EXIT = 0,
  APPLYING_SELF_EXIT = 1,
}

/** The text that the detail panel edits. */
export enum CropsDetailPanelTypeEnum {
  DECLARATION = 0,
  BOARD = 1,
}
