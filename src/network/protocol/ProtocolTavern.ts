/*
 * Lays out the tavern messages: loading the guests, finding new ones, talking to them and handing
 * out points to generals. Four of the answers end in the same counted TavernNpcInfo list, so the
 * guest list arrives in one shape whichever request led to it. The load answer alone puts a second
 * counted list, the immortals, in front of it.
 */
import { char, count, int, objects, ppclass, short, uint } from './ProtocolBase';

// The tavern and its guests.

export class Protocol_C2S_TavernLoadInfo extends ppclass('C_2_S_TAVERN_LOAD_TAVERN_INFO') {}

export class Protocol_C2S_TavernLookForOtherCity extends ppclass(
  'C_2_S_TAVERN_LOOK_FOR_OTHER_CITY',
) {}

export class Protocol_C2S_TavernInviteForDrink extends ppclass('C_2_S_TAVERN_INVITE_FOR_DRINK') {}

export class Protocol_C2S_TavernRequestImmortal extends ppclass('C_2_S_TAVERN_REQUEST_IMMORTAL') {}

export class Protocol_C2S_TavernDelExpireNpc extends ppclass('C_2_S_TAVERN_DEL_EXPIRE_NPC') {}

export class Protocol_C2S_TavernTalkWithNpc extends ppclass('C_2_S_TAVERN_TALK_WITH_NPC') {
  /**
   * The kind comes before the id here, while the allocate request puts npcId before npcType; keep
   * each order as it is.
   */
  npcType = char();
  id = int();
}

export class Protocol_C2S_TavernAllocatePoints extends ppclass('C_2_S_TAVERN_ALLOCATE_POINTS') {
  generalId = int();
  npcId = int();
  npcType = char();
}

export class Protocol_C2S_TavernAttriAdd extends ppclass('C_2_S_TAVERN_ATTRI_ADD') {
  generalId = int();
  attriType = int(); // EFFECT_TYPE
  addNum = int();
}

export class TavernImmortalNpcInfo {
  npcId = int();
  recruitCount = int();
  isRecruited = int(); // not 0 once recruited
}

export class TavernNpcInfo {
  npcId = int();
  /**
   * An int in the list but a char in the talk and allocate requests, so its values must fit in 8
   * bits.
   */
  npcType = int(); // TAVERN_NPC_TYPE
}

export class Protocol_S2C_TavernLoadInfo extends ppclass('S_2_C_TAVERN_LOAD_TAVERN_INFO') {
  immortal = int();
  cityId = int();
  talkCounts = int();
  /**
   * Counts the records of immNpcs; the recruit tally of a single immortal is in its own
   * recruitCount. With 2 here, two records of three ints come before the next count.
   */
  immortalRecruitCount = count(int());
  immNpcs = objects(TavernImmortalNpcInfo);
  count = count(char());
  npcInfos = objects(TavernNpcInfo);
}

export class Protocol_S2C_TavernLookForOtherCity extends ppclass(
  'S_2_C_TAVERN_LOOK_FOR_OTHER_CITY',
) {
  immortal = int();
  cityId = int();
  count = count(char());
  npcInfos = objects(TavernNpcInfo);
}

export class Protocol_S2C_TavernInviteForDrink extends ppclass('S_2_C_TAVERN_INVITE_FOR_DRINK') {
  immortal = int();
  /**
   * No cityId precedes the list, unlike the load and other-city answers.
   */
  count = count(char());
  npcInfos = objects(TavernNpcInfo);
}

export class Protocol_S2C_TavernRequestImmortal extends ppclass('S_2_C_TAVERN_REQUEST_IMMORTAL') {
  immortal = uint();
  count = count(char());
  npcInfos = objects(TavernNpcInfo);
}

export class Protocol_S2C_TavernTalkWithNpc extends ppclass('S_2_C_TAVERN_TALK_WITH_NPC') {
  res = char(); // 1 when the talk took place; any other value is a refusal
  /**
   * Declared short here, int in the load answer and uint in the allocate answer.
   */
  talkCounts = short();
  npcType = char();
  npcId = int();
}

export class Protocol_S2C_TavernAllocatePoints extends ppclass('S_2_C_TAVERN_ALLOCATE_POINTS') {
  generalId = uint();
  /**
   * Holds the same kind of value as attriType in the attribute messages, but in 8 bits instead of
   * an int.
   */
  addType = char(); // EFFECT_TYPE
  totalPoints = uint();
  talkCounts = uint();
}

export class Protocol_S2C_TavernAttriAdd extends ppclass('S_2_C_TAVERN_ATTRI_ADD') {
  generalId = int();
  attriType = int(); // EFFECT_TYPE
  addNum = int(); // the points given; 0 or less: no change
}

export class Protocol_S2C_TavernFreeExpireTime extends ppclass('S_2_C_TAVERN_FREE_EXPIRE_TIME') {
  search = int();
  drink = int();
}

export class Protocol_S2C_GeneralSoulTavernAttri extends ppclass(
  'S_2_C_GENERAL_SOUL_TAVERN_ATTRI',
) {
  leader = int();
  attack = int();
  mentality = int();
  soldierNum = int();
}

export class Protocol_S2C_GeneralExtraTavernGeneralState extends ppclass(
  'S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE',
) {
  res = char();
  npcId = uint();
  generalId = uint();
}
