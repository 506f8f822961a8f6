/** The layers of the screen root, bottom to top. */
export enum ViewEnum {
  NULL = 0,
  UI = 1,
  POP = 2,
  CHAT = 3,
  FCM = 4,
  TIPS = 5,
  LOADING = 6,
}

/** Ways to place a screen among the others. */
export enum ViewShowType {
  REPLACE_ALL = 1,
  PUSH = 2,
  UPDATE = 3,
  NO_LOADING_PUSH = 4,
  NO_LOADING_REPLACE = 5,
}

/** Part of the window that a screen covers. */
export enum ViewShowMode {
  NORMAL = 0,
  FUll_SCREEN = 1,
}
