import { limits } from '@/config/settings';
import {
  char,
  count,
  double,
  int,
  list,
  longlong,
  objects,
  ppclass,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// The nation: offices, affairs and treasury.

export class ProtocolMainOfficer {
  playerNameLen = count(ushort());
  playerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  officer = int();
  isHasAuth = char();
}

export class Protocol_S2C_LoadMainInfo extends ppclass('S_2_C_LOAD_MAIN_INFO') {
  ret = char(); // 0 accepted; 1, 2 and 3 refusals
  officer = int(); // the player's office id, 0 for none
  officerNums = count(char());
  officerInfos = objects(ProtocolMainOfficer);
}

/** In `pp`: OfficerInfo records. */
export class Protocol_S2C_LoadKingOfficerInfo extends ppclass('S_2_C_LOAD_KING_OFFICER_INFO') {}

export class Protocol_C2S_LoadMainInfo extends ppclass('C_2_S_LOAD_MAIN_INFO') {}

export class Protocol_C2S_LoadKingOfficerInfo extends ppclass('C_2_S_LOAD_KING_OFFICER_INFO') {}

export class Protocol_S2C_LoadKingOfficerInfoBegin extends ppclass(
  'S_2_C_LOAD_KING_OFFICER_INFO_BEGIN',
) {
  selfFeat = uint();
  selfFeatRank = uint();
  isDrawSalary = char(); // not 0 when the salary has been drawn
}

export class Protocol_S2C_LoadKingOfficerInfoEnd extends ppclass(
  'S_2_C_LOAD_KING_OFFICER_INFO_END',
) {}

export class Protocol_C2S_GetSalary extends ppclass('C_2_S_GET_SALARY') {}

export class Protocol_S2C_GetSalary extends ppclass('S_2_C_GET_SALARY') {
  ret = char(); // 0 when the salary was drawn, any other value a refusal
}

export class Protocol_C2S_LoadAffairs extends ppclass('C_2_S_LOAD_AFFAIRS') {}

export class Protocol_S2C_LoadAffairs extends ppclass('S_2_C_LOAD_AFFAIRS') {
  doubleAffairId = char();
  affairVals = list(double, 4);
}

export class Protocol_C2S_ContributeAffairs extends ppclass('C_2_S_CONTRIBUTE_AFFAIRS') {
  affairId = char();
  contribute = longlong();
}

export class Protocol_S2C_ContributeAffairs extends ppclass('S_2_C_CONTRIBUTE_AFFAIRS') {
  ret = char(); // 0 accepted, any other value a refusal
  affairId = char();
  affairVal = longlong();
  gainFeat = int();
}

export class Protocol_C2S_LoadTreasury extends ppclass('C_2_S_LOAD_TREASURY') {}

export class Protocol_S2C_LoadTreasury extends ppclass('S_2_C_LOAD_TREASURY') {
  isCanLargess = char(); // 0, not 1, when largess may be granted now
  autoLargess = int(); // 1 when automatic largess is on
  resourceVal = uint();
  money = uint();
  gold = uint();
  food = uint();
  soul = uint();
}

export class Protocol_C2S_InjectFunds extends ppclass('C_2_S_INJECT_FUNDS') {}

export class Protocol_S2C_InjectFunds extends ppclass('S_2_C_INJECT_FUNDS') {
  ret = char(); // 0 accepted; 1 and 2 refusals
  resourceVal = uint();
}

export class Protocol_C2S_LargessPlayers extends ppclass('C_2_S_LARGESS_PLAYERS') {}

export class Protocol_S2C_LargessPlayers extends ppclass('S_2_C_LARGESS_PLAYERS') {
  ret = char(); // 0 granted; 1, 2 and 3 refusals
  resourceVal = uint();
}

export class Protocol_C2S_AutoLargess extends ppclass('C_2_S_AUTO_LARGESS') {}

export class Protocol_S2C_AutoLargess extends ppclass('S_2_C_AUTO_LARGESS') {
  autoLargess = int();
}

export class Protocol_S2C_KingLargess extends ppclass('S_2_C_KING_LARGESS') {
  year = int();
  season = char();
}

export class Protocol_S2C_LargessBenifit extends ppclass('S_2_C_LARGESS_BENIFIT') {
  money = uint();
  gold = uint();
  food = uint();
  soul = uint();
}

export class Protocol_C2S_DrawLargessReward extends ppclass('C_2_S_DRAW_LARGESS_REWARD') {}

export class Protocol_C2S_OfficerIssueOrder extends ppclass('C_2_S_OFFICER_ISSUE_ORDER') {
  issueType = char();
}

export class Protocol_S2C_OfficerIssueOrder extends ppclass('S_2_C_OFFICER_ISSUE_ORDER') {
  ret = char(); // 0 when the order was issued, any other value a refusal
}

export class Protocol_S2C_IssueOrderInfo extends ppclass('S_2_C_ISSUE_ORDER_INFO') {
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  issueType = char(); // kind of order, NATION_ISSUE_TYPE
  affairId = char(); // the affair named by an order of kind 1
}

export class OfficerInfo {
  playerNameLen = count(ushort());
  playerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  officer = int();
  feat = uint();
  rank = uint();
}
