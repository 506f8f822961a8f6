/**
 * Control of an exploration: by the player, by the server in a sweep, or by the settings of an
 * automatic one.
 */
export enum AncientMode {
  NORMAL = 0,
  AUTO = 1,
  ONKEY = 2,
}

/** Reason of a reward; the first three end the exploration. */
export enum AncientRewardType {
  ESCAPE = 0,
  FINAL = 1,
  FIND = 2,
  CHALLENGE = 3,
  CUR = 4,
}

export enum AncientExChangeType {
  JADE = 0,
  GOLD = 1,
}

export enum AncientBattleType {
  NPC = 0,
  PLAYER = 1,
}

/** The merchant whom the player deals with. */
export enum AncientShopType {
  NONE = 0,
  JADE = 1,
  GOLD = 2,
}

/** State of the reward for a first victory over a pass. */
export enum FirstPass {
  AHEAD = 0,
  READY = 1,
  TAKEN = 2,
}
