/** Whether one toast replaces another or stands beside it. */
export enum ToastType {
  ONE = 0,
  MORE = 1,
}

/** Positions of a toast on the screen. */
export enum Position {
  CENTER = 0,
  TOP = 1,
  TOP_LEFT = 2,
  LEFT = 3,
  BOTTOM_LEFT = 4,
  BOTTOM = 5,
  BOTTOM_RIGHT = 6,
  RIGHT = 7,
  TOP_RIGHT = 8,
}

/** Colours of a toast. */
export enum ToastColor {
  GREEN = 0,
  RED = 1,
  YELLOW = 2,
}

/** Seconds that a toast stays. */
export enum Duration {
  SHORT = 1.2,
  LONG = 2,
  LONG_LARGE = 4,
}
