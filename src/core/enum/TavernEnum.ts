/** Kinds of tavern NPCs. */
export enum TAVERN_NPC_TYPE {
  NORMAL = 1,
  GENERAL = 2,
  GOD = 3,
  BACK = 4,
  PERMANENT = 5,
  ACTIVITY = 6,
}

/** The three appointment pools. */
export enum AppointType {
  BT_SILVER = 1,
  BT_GOLD = 2,
  BT_FINAL = 3,
}

/** Layers of the panels that lie over the tavern. */
export enum PANEL_INDEX {
  INDEX_TALK = 1,
}
