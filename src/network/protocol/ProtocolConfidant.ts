import { limits } from '@/config/settings';
import { count, int, list, objects, ppclass, report, short, text, uint } from './ProtocolBase';

// Confidants and the wife.

export class ConfidantInfo {
  ident = int();
  level = int();
  happyLv = int();
}

export class Protocol_S2C_ConfidantInfo extends ppclass('S_2_C_CONFIDANT_INFO') {
  placeId = int(); // the place searched; 0 is taken as 1
  cdTime = int(); // bit 31 clear: must-kill flag; low 31 bits: search cool-down in seconds
  talkNum = int();
  searchNum = int();
  npcNum = count(int());
  npc = list(int); // persons met, by women-table id; 0 or less: empty spot
  surplusLookforCount = int();
  confidantNum = count(int());
  confidants = objects(ConfidantInfo);
}

export class ConfidantFamous {
  ident = int();
  count = int();
}

export class Protocol_S2_ConfidantFamousInfo extends ppclass('S_2_C_CONFIDANT_FAMOUS_INFO') {
  count = count(int());
  famous = objects(ConfidantFamous);
}

export class Protocol_S2_ConfidantRedFamousInfo extends ppclass('S_2_C_CONFIDANT_RED_FAMOUS_INFO') {
  count = count(int());
  famous = objects(ConfidantFamous);
}

export class Protocol_C2S_ConfidantInfo extends ppclass('C_2_S_CONFIDANT_INFO') {}

export class Protocol_C2S_ConfidantNpcInfo extends ppclass('C_2_S_CONFIDANT_NPC_INFO') {}

export class Protocol_S2C_ConfidantNpcInfo extends ppclass('S_2_C_CONFIDANT_NPC_INFO') {
  len = count(short());
  npcInfo = text(limits.NETWORK_MAX_PACKET_BYTES >> 1); // joined by ";": id, packed level, experience
}

export class Protocol_C2S_ConfidantPersonalInfo extends ppclass('C_2_S_CONFIDANT_PERSONAL_INFO') {
  npcId = int();
}

export class Protocol_S2C_ConfidantPersonalInfo extends ppclass('S_2_C_CONFIDANT_PERSONAL_INFO') {
  npcId = int();
  level = uint();
  exp = uint();
  happyLevel = int();
  lockTime = int(); // negative: locked with no end; 0: unlocked; else seconds left
}

export class Protocol_C2S_ConfidantNpcReward extends ppclass('C_2_S_CONFIDANT_NPC_REWARD') {
  npcId = int();
}

export class Protocol_S2C_ConfidantNpcReward extends ppclass('S_2_C_CONFIDANT_NPC_REWARD') {
  npcId = int();
  rewardId = int();
}

export class Protocol_C2S_ConfidantSearch extends ppclass('C_2_S_CONFIDANT_SEARCH') {}

export class Protocol_C2S_ConfidantAdvanceSearch extends ppclass(
  'C_2_S_CONFIDANT_ADVANCED_SEARCH',
) {}

export class Protocol_S2C_ConfidantAdvanceSearch extends ppclass(
  'S_2_C_CONFIDANT_ADVANCED_SEARCH',
) {
  ret = int();
}

export class Protocol_C2S_ConfidantRedFamousInfo extends ppclass(
  'C_2_S_CONFIDANT_RED_FAMOUS_INFO',
) {}

export class Protocol_C2S_ConfidantFamousInfo extends ppclass('C_2_S_CONFIDANT_FAMOUS_INFO') {}

export class Protocol_C2S_ConfidantTalk extends ppclass('C_2_S_CONFIDANT_TALK') {
  npcId = int();
  ident = int(); // 0 a talk, -1 the farewell, else the famous item given
  num = int();
}

export class Protocol_S2C_ConfidantTalk extends ppclass('S_2_C_CONFIDANT_TALK') {
  npcId = int();
  op = int(); // CONFIDANT_TALK_TYPE
  ident = int();
  happlyLevel = int();
  num = int();
  add_exp = int(); // bit 0: critical talk; shifted right by 1: experience gained
}

export class Protocol_C2S_ConfidantFamousDealWith extends ppclass(
  'C_2_S_CONFIDANT_FAMOUS_DEAL_WITH',
) {
  npcId = int();
  op = int(); // CONFIDANT_BREAK_TYPE
}

export class Protocol_S2C_ConfidantFamousDealWith extends ppclass(
  'S_2_C_CONFIDANT_FAMOUS_DEAL_WITH',
) {
  npcId = int();
  op = int(); // CONFIDANT_BREAK_TYPE
}

export class Protocol_C2S_ConfidantBind extends ppclass('C_2_S_CONFIDANT_BIND') {
  npcId = int();
}

export class Protocol_S2C_ConfidantBind extends ppclass('S_2_C_CONFIDANT_BIND') {
  npcId = int();
  lockTime = int(); // negative: locked with no end; 0: unlocked; else seconds left
}

export class Protocol_S2C_ConfidantWife extends ppclass('S_2_C_CONFIDANT_WIFE') {
  wifeId = int();
}

export class Protocol_C2S_ConfidantSysInfo extends ppclass('C_2_S_CONFIDANT_SYS_INFO') {}

export class Protocol_S2C_ConfidantSysInfo extends ppclass('S_2_C_CONFIDANT_SYS_INFO') {
  wifeId = int(); // the player's wife; 0 or less: none
  childrenNum = int();
}

export class Protocol_C2S_ConfidantDivorce extends ppclass('C_2_S_CONFIDANT_DIVORCE') {
  useGold = int(); // 1: the wife keeps her dear level; 0: she loses 5
}

export class Protocol_S2C_ConfidantDivorce extends ppclass('S_2_C_CONFIDANT_DIVORCE') {
  flag = int(); // 0 success
}

export class Protocol_C2S_ConfidantWifeRest extends ppclass('C_2_S_CONFIDANT_WIFE_RESET') {}

export class Protocol_S2C_ConfidantWifeRest extends ppclass('S_2_C_CONFIDANT_WIFE_RESET') {
  flag = int(); // 0 success
}

export class Protocol_S2C_ConfidantMarryPromise extends ppclass('S_2_C_CONFIDANT_MARRY_PROMISE') {
  ret = int(); // 1: she agrees to marry
  npcId = int();
}

export class Protocol_C2S_ConfidantMarry extends ppclass('C_2_S_CONFIDANT_MARRY') {
  ret = int(); // always 1
}

export class Protocol_S2C_ConfidantMarry extends ppclass('S_2_C_CONFIDANT_MARRY') {
  ret = int(); // 0 failed, 1 married
  npcId = int();
  reportId = report();
}

export class Protocol_S2C_ConfidantPregnancy extends ppclass('S_2_C_CONFIDANT_PREGNANCY') {}

export class Protocol_C2S_ConfidantSetWelcome extends ppclass('C_2_S_CONFIDANT_SET_WELCOME') {
  id = int(); // the beauty who welcomes the player; 0 for none
}

export class Protocol_S2C_ConfidantSetWelcome extends ppclass('S_2_C_CONFIDANT_SET_WELCOME') {
  id = int(); // the beauty who welcomes the player; 0 for none
}

export class Protocol_S2C_ConfidantSendWelcome extends ppclass('S_2_C_CONFIDANT_SEND_WELCOME') {
  setId = int();
  num = count(short());
  ids = list(int);
}
