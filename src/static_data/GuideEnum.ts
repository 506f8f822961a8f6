/** The eight places of a guide's parts. */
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

/** How a guide step is shown. */
export enum GUIDE_TYPE {
  TALK_ENTER = 1,
  TALK_SKIP = 2,
  TOUCH_CIRCLE_DESC = 3,
  TOUCH_OBLONG_DESC = 4,
}

/** What must hold before a guide step is shown. */
export enum GUIDE_CONDITION_TYPE {
  CAMPAIGN = 1,
  LV_GUIDE = 2,
}

/** The hints that screens offer on single buttons. */
export enum WEAK_GUIDE_KEY {
  KEY_1 = 'w-1',
  KEY_2 = 'w-2',
  KEY_3 = 'w-3',
  KEY_4 = 'w-4',
  KEY_5 = 'w-5',
  KEY_6 = 'w-6',
  KEY_7 = 'w-7',
}

/** Names of nodes that the guide adds to buttons. */
export enum GUIDE_BTN_KEY {
  WEAK_ITEM = 'weakGuideEff',
}
