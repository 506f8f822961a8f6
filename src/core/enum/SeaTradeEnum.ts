/** Result of sending out a fleet. */
export enum SeaStartRet {
  SAILED = 0,
  UNDER_WAY = 1,
  REFUSED = 2,
}

/** Result of speeding up another lord's ship. */
export enum SeaAccelerateRet {
  DONE = 0,
  RESTING = 1,
  /** No actions left today. */
  OVER = 2,
  /** The ship has all the help that it can use. */
  HELPED = 3,
  AT_HOME = 4,
}

/** Result of a robbery at sea; the first two come after a fight. */
export enum SeaRobRet {
  ROBBED = 0,
  BEATEN_OFF = 1,
  RESTING = 2,
  OVER = 3,
  PROTECTED = 4,
  AT_HOME = 5,
  NO_ARMY = 6,
}
