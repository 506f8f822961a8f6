/** State of a game server in the server list. */
export enum ServerStateEnum {
  OPENED = 0,
  BUSY = 1,
  FULLED = 2,
  MAINTAIN = 3,
}

/** Whether a game server counts as new. */
export enum ServerNewEnum {
  OLD = 0,
  NEW = 1,
}

/** `status` of a web answer that succeeded. */
export enum ServerRetStatusEnum {
  SUCCESS = 0,
}
