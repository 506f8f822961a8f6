/** Context of an exclusive weapon's panel. */
export enum EWINFO_TYPE_ENUM {
  /** Shows the weapon without actions. */
  TYPE_SINGLE_SHOW = 0,
  /** The generals' tab, which also offers the next step and the skills. */
  TYPE_GENERAL = 1,
}

/** Possible action for an exclusive weapon. */
export enum EW_STAT_ENUM {
  /** No action, as the player lacks its general. */
  STAT_NO_HERO,
  STAT_NOT_ACTIVE,
  STAT_TO_LEVEL_UP,
  STAT_TO_RANK_UP,
  STAT_FULL,
}

/** The pieces that can stand in for those of any drawing, by their rows. */
export enum COMMON_DEBRES_ENUM {
  LEFT_TOP = 3,
  RIGHT_TOP = 4,
  LEFT_DOWN = 5,
  RIGHT_DOWN = 6,
}

/** The drawing that can stand in for any other, and the entry of its pieces. */
export enum EX_WEAPON_DRAWING_TYPE {
  COMMON = 2,
  COMMON_PAPER = 3,
}
