/** Functions that a gate of the supremacy table can open. */
export enum SUPREMACY_FUNTION_TYPE {
  MAIN_CITY_LEVEL = 1,
  TOWER = 2,
  HARD_INSTANCE = 3,
  TAVERN_GOD = 4,
  EXCLUSIVE_WEAPON = 5,
  EXCLUSIVE_WEAPON_6_10 = 6,
  INSIGHT_GREEN = 7,
  INSIGHT_BLUE = 8,
  INSIGHT_PURPLE = 9,
  INSIGHT_RED = 10,
  CHILD_INSGHT_PURPLE = 11,
  CHILD_INSGHT_RED = 12,
  CONFIDANT = 13,
  PLAY_JAR = 14,
  RACETRACK = 15,
  SKILL_UPREADE = 16,
}

/** Whose reward a stage gives: everybody's, or that of the first to finish it. */
export enum SupremacyRewardType {
  SERVER = 1,
  FIRST = 2,
}

/** A supremacy reward: out of reach, ready, taken. */
export enum SupremacyRewardState {
  UNREACH = 0,
  REACH = 1,
  FINISH = 2,
}
