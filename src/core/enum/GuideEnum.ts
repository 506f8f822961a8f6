/** Places in a row of guides. */
export enum GUIDE_INDEX {
  INDEX_1 = 1,
  INDEX_2 = 2,
  INDEX_3 = 3,
  INDEX_4 = 4,
  INDEX_5 = 5,
  INDEX_6 = 6,
  INDEX_7 = 7,
  INDEX_8 = 8,
}

/** Presentations of a guide step. */
export enum GUIDE_TYPE {
  /** Dialogue, which a tap continues. */
  TALK_ENTER = 1,
  /** No display. */
  TALK_SKIP = 2,
  TOUCH_CIRCLE_DESC = 3,
  TOUCH_OBLONG_DESC = 4,
}

/** Additional condition of a step besides its screen. */
export enum GUIDE_CONDITION_TYPE {
  /** The player stands in an instance before an enemy. */
  CAMPAIGN = 1,
  /** Reached level. */
  LV_GUIDE = 2,
  /** The tap on the button in the light is all that is asked. */
  TAP = 3,
}

/** Result of the attempt to show a step. */
export enum GUIDE_STATE {
  SUC = 0,
  FAILD = 1,
  /** Replaced by another step. */
  RELY_SUC = 2,
  /** The guide counts as complete. */
  FINISH = 3,
}

/** Hints on single buttons. */
export enum WEAK_GUIDE_KEY {
  KEY_1 = 'w-1',
  KEY_2 = 'w-2',
  KEY_3 = 'w-3',
  KEY_4 = 'w-4',
  KEY_5 = 'w-5',
  KEY_6 = 'w-6',
  KEY_7 = 'w-7',
}

export enum GUIDE_BTN_KEY {
  /** The name of a hint's node on the button that it is about. */
  WEAK_ITEM = 'weakGuideEff',
}
