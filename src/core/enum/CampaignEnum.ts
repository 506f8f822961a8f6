/** Kinds of campaign chapters. */
export enum CampaignTypeEnum {
  NONE = -1,
  NORMAL = 0,
  ACTIVITY = 1,
  SEA = 2,
  SEA_ACTIVITY = 3,
  HARD = 4,
  SKILL_ACTIVITY = 5,
  NEW_SEA_ACTIVITY = 6,
  SHI_BING = 7,
  ELITE = 100,
}

/** Kinds of enemies on a campaign map. */
export enum NpcTypeEnum {
  HIDE = 0,
  NORMAL = 1,
  ELITE = 2,
  GENERAL = 3,
  CROPS = 4,
  TEAM = 6,
}

/** State of an enemy for the player. */
export enum CampaignNpcStateEnum {
  PASS = 1,
  PLAYING = 2,
  FUTURE_PLAY = 3,
  HIDE = 4,
}

/** Enemies whose defeat opens features. */
export enum CAMPAIGN_NPC_ID {
  PEI_YUAN_SHAO = 75,
  ZHANG_YAN = 81,
}

/** Special ability of a chapter's enemies. */
export enum CampaignSoldierSkillEnum {
  NONE = 0,
  SOLDIER = 1,
  SKILL = 2,
  BOTH = 3,
}

/** Condition of an attack. */
export enum AttackLogicEnum {
  CD = 0,
  MILITARY_ORDER = 1,
  NOT_ENOUGH_SOLDIER = 2,
  FORMATION = 3,
  COPY_TYPE = 4,
}

/** Kinds of enemy troops in a list. */
export enum TroopItemEnum {
  NORMAL = 0,
  SHIBING = 1,
}

/** Feature that a level limit locks. */
export enum LevelLimitTypeEnum {
  CAMPAIGN = 0,
  BUILD = 1,
}
