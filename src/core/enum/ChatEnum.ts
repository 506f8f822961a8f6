/** Chat channels. 10 and 20 to 24 are taken by the filter's groups. */
export enum ChatMsgType {
  CHAT_SYSTEM = 0,
  CHAT_ALL = 1,
  CHAT_COUNTRY = 2,
  CHAT_CROPS = 3,
  CHAT_AREA = 4,
  CHAT_PRIVATE = 5,
  CHAT_FIGHT = 6,
  CHAT_CAMP = 7,
  CHAT_FORCE = 8,
  CHAT_TEAM = 12,
  CHAT_REDLAND_WORLD = 13,
  CHAT_REDLAND_COUNTRY = 14,
  CHAT_REDLAND_LEGION = 15,
}

/** Layouts of a chat line. */
export enum ChatItemType {
  SYSTEM = 0,
  MY_SELF = 1,
  OTHER = 2,
}

/** Elements of a chat line: text, reports, links. They share one number space with `InviteType`. */
export enum ChatShowType {
  TEXT = 1,
  PERSONAL_REPORT = 2,
  CORPS_REPORT = 3,
  MATCH_REPORT = 4,
  NEW_CORPS_REPORT = 8,
  RAID_REPORT = 9,
  TROOP_TEAM = 18,
  KNIGHT_TOWER = 19,
  RAID_TEAM = 24,
  SKILL_REPORT = 27,
  STONE = 28,
  MEDAL = 29,
  HORSE = 30,
  EQUIPMENT = 31,
  GENERAL = 32,
  CONFIDANT = 33,
}

/** Kinds of the invitation links that the client writes itself. */
export enum InviteType {
  LATERN = 25,
  REDLAND_LEGION_ADV = 26,
}

/** Groups of invitations, which the player can hide like channels. */
export enum ChatGroup {
  NONE = 0,
  TROOP_TEAM = 21,
  KNIGHT_TOWER = 22,
  RAID_TEAM = 23,
  LANTERN = 24,
}

/** Marks a private line that the player said. */
export enum PrivateMsgType {
  YOU_SAY = 1,
}

/** Content of the share panel. */
export enum SHOW_TYPE {
  EQUIPMENT = 1,
  CONFIDANT = 2,
  GENERAL = 3,
}
