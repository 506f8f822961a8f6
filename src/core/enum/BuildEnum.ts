/**
 * Building ids of the main city: also building types, idents of the castle map and ids of the
 * building's dialog.
 */
export enum BuildEnum {
  MAIN_CITY = 0,
  COIN_STORE = 1,
  BARN = 2,
  MINT = 3,
  NAVY_HALL = 4,
  CARGO_WHARF = 5,
  HAVEN = 6,
  MALL_CENTER = 7,
  MILITARY = 8,
  SHOP = 9,
  MARKET = 10,
  CAMP = 11,
  GROUND = 12,
  FIELD = 13,
  ARMY_OFFICE = 14,
  FOREST = 15,
  GENERAL_STAGE = 16,
  HOUSE = 17,
  WORK_SHOP = 18,
  TRIALS_TOWER = 19,
  MANSION = 33,
  ARENA = 34,
  PUB = 35,
}

/** The two purses of the main city. */
export enum WALLET_STATUS {
  WALLET_ONE = 1,
  WALLET_TOW = 2,
}

/** State of a locked part of the main city. */
export enum MainCityLockEnum {
  NONE = 0,
  LOCKING = 1,
  LOCKED = 2,
  UNLOCKING = 3,
}

/** Entries of the haven's dialog that code tests for. */
export enum SEA_TRADE {
  AUTO_SEA_TRADE = 1,
}

/** The seven-day tasks end after `MAX_DAY`. */
export enum DRAW_SEVEN {
  MAX_DAY = 7,
}

/** The four seasons of the main city. */
export enum SeasonEnum {
  SPRING = 0,
  SUMMER = 1,
  AUTUMN = 2,
  WINTER = 3,
}

/** Module types that buildings open by themselves. */
export enum BUILD_MOUDLE_TYPE {
  MOUDLE_TOWER = 19,
  MOUDLE_UNDERLINGS = 98,
}

/** Entries of the trials tower's dialog. */
export enum TOWER_MOUDLE_TYPE {
  MOUDLE_WEAPON_SOUL = 9,
}
