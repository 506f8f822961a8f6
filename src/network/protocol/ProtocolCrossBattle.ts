/*
 * Describes the messages of the team raids: requests (Req), replies (Ack) and server notices
 * (Ntf), tied to their id strings through ppclass. Every Req has an Ack of the matching name that
 * starts with err_code, while the Ntf classes carry no error code. Teams, members and generals are
 * plain record classes, nested with object for one record and objects for a counted run, so a
 * field added to one changes the layout of each message that nests it. A count field stands
 * directly before the text, list or objects it measures, and the field order belongs to the layout
 * agreed with the server.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  double,
  int,
  list,
  longlong,
  object,
  objects,
  ppclass,
  report,
  short,
  text,
} from './ProtocolBase';
import { BattleFlagEffect } from './ProtocolEquipment';

// Team raids.

export class Protocol_C2S_CB_AskMemberReady_Req extends ppclass(
  'C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ',
) {}

/**
 * Sends no fields, so the map whose attack times are bought is not stated here; the Ack names it
 * in battleID.
 */
export class Protocol_C2S_CB_Buy_Req extends ppclass('C_2_S_CROSSBATTLE_BUY_REQ') {}

/**
 * Addresses the member by playerIndex, while KickMember_Req uses the account id and server name,
 * so the two identities must not be mixed up.
 */
export class Protocol_C2S_CB_ChangeLeader_Req extends ppclass(
  'C_2_S_CROSSBATTLE_CHANGELEADER_REQ',
) {
  playerIndex = int();
}

export class Protocol_C2S_CB_CreateTeam_Req extends ppclass('C_2_S_CROSSBATTLE_CREATETEAM_REQ') {
  limit = int();
}

export class Protocol_C2S_CB_Drop_Req extends ppclass('C_2_S_CROSSBATTLE_DROP_REQ') {
  mark = int();
}

export class Protocol_C2S_CB_EnterBattle_Req extends ppclass('C_2_S_CROSSBATTLE_ENTERBATTLE_REQ') {
  battleID = int();
}

export class Protocol_C2S_CB_FightUI_Req extends ppclass('C_2_S_CROSSBATTLE_FIGHTUI_REQ') {}

export class Protocol_C2S_CB_Inspire_Req extends ppclass('C_2_S_CROSSBATTLE_INSPIRE_REQ') {}

export class Protocol_C2S_CB_Invite_Req extends ppclass('C_2_S_CROSSBATTLE_INVITE_REQ') {
  battleID = int();
  teamId = longlong();
}

export class Protocol_C2S_CB_JoinTeam_Req extends ppclass('C_2_S_CROSSBATTLE_JOINTEAM_REQ') {
  teamId = longlong();
}

/**
 * Names the member by accid together with serverName, the pair that identifies a player across
 * servers; the account id alone is not enough.
 */
export class Protocol_C2S_CB_KickMember_Req extends ppclass('C_2_S_CROSSBATTLE_KICKMEMBER_REQ') {
  accid = longlong();
  /**
   * Measures serverName, so it has to stay directly before it.
   */
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_CB_LeaveBattle_Req extends ppclass('C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ') {}

export class Protocol_C2S_CB_LeaveTeam_Req extends ppclass('C_2_S_CROSSBATTLE_LEAVETEAM_REQ') {}

export class Protocol_C2S_CB_Mark_Req extends ppclass('C_2_S_CROSSBATTLE_MARK_REQ') {
  npcIndex = int();
}

/**
 * Takes a formation place in the range of CrossBattleGeneral.formationPos, 1 to 9, so an index
 * counted from 0 needs 1 added before it goes in here.
 */
export class Protocol_C2S_CB_MoveGeneral_Req extends ppclass('C_2_S_CROSSBATTLE_MOVEGENERAL_REQ') {
  playerIndex = int();
  formationPos = int();
}

export class Protocol_C2S_CB_OpenFormation_Req extends ppclass(
  'C_2_S_CROSSBATTLE_OPENFORMATION_REQ',
) {}

/**
 * The id string spells this QUICKONFORMATION, as does the Ack's, so a search for the class name
 * does not find the message id.
 */
export class Protocol_C2S_CB_QuickFormation_Req extends ppclass(
  'C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ',
) {}

export class Protocol_C2S_CB_Ready_Req extends ppclass('C_2_S_CROSSBATTLE_READY_REQ') {
  isReady = int(); // ready flag, 1 ready
}

/**
 * Sends nothing, because the client may not know which raid it was in; the Ack tells it through
 * battleID.
 */
export class Protocol_C2S_CB_Reconnect_Req extends ppclass('C_2_S_CROSSBATTLE_RECONNECT_REQ') {}

export class Protocol_C2S_CB_SelectGeneral_Req extends ppclass(
  'C_2_S_CROSSBATTLE_SELECTGENERAL_REQ',
) {
  generalId = int();
}

export class Protocol_C2S_CB_StartFight_Req extends ppclass('C_2_S_CROSSBATTLE_STARTFIGHT_REQ') {}

export class Protocol_C2S_CB_TeamInfo_Req extends ppclass('C_2_S_CROSSBATTLE_TEAMINFO_REQ') {
  teamId = longlong();
}

export class Protocol_S2C_CB_AskMemberReady_Ack extends ppclass(
  'S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK',
) {
  err_code = int(); // 0 success
}

/**
 * Pairs an NPC with a number of attacks. The same record serves Buy_Ack, AttackNum_Ntf,
 * CrossBattlePlayer and CrossBattleProgress, so a change here reaches those four layouts.
 */
export class CrossBattleAttackNum {
  npcId = int();
  num = int();
}

export class Protocol_S2C_CB_Buy_Ack extends ppclass('S_2_C_CROSSBATTLE_BUY_ACK') {
  err_code = int(); // 0 success
  battleID = int();
  npcNum = count(short());
  npcAttackNum = objects(CrossBattleAttackNum);
}

export class Protocol_S2C_CB_ChangeLeader_Ack extends ppclass(
  'S_2_C_CROSSBATTLE_CHANGELEADER_ACK',
) {
  err_code = int(); // 0 success
}

/**
 * Summary of a team without its members. Messages that need the members send a separate run of
 * CrossBattlePlayer after it, while the team lists send this record alone.
 */
export class CrossBattleTeam {
  teamId = longlong();
  status = int(); // 1 while the team is in the fight
  mark = int();
  countryId = int(); // not 0: the team's invite goes to the country chat channel
  cropsId = int(); // not 0
  /**
   * A plain number, not a count of following records. The playerNum in the Ack classes is made
   * with count and does measure the players run, so the two are not interchangeable.
   */
  playerNum = int();
  limit = int(); // who may join: a TeamLimit value
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
  /**
   * Read this as a bit mask, not as a number of objects: 5 is binary 101, which means two cleared
   * objects, not five. The member and player progress fields use the same encoding for their own
   * scope.
   */
  progress = int(); // the team's cleared objects, one bit per object index
  createStatus = char();
}

/**
 * Carries accid and serverName of its own, so General_Ntf can send generals without their
 * CrossBattlePlayer records and the receiver can still match them to members.
 */
export class CrossBattleGeneral {
  accid = longlong();
  generalLevel = int();
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
  /**
   * The test for an empty choice. CrossBattlePlayer nests one general with no flag for its
   * absence, so a member without a general still has this record and only the 0 here shows it.
   */
  generalId = int(); // the general's template id; 0: none chosen
  soldierId = int();
  formationPos = int(); // the general's place in the team formation, 1 to 9
  leader = double();
  attack = double();
  policy = double();
  /**
   * Compare with maxSoldierNums for the share left: 300 of 1200 is a quarter. Guard the division
   * when the maximum is 0, as it may be with no general chosen.
   */
  curSlodierNums = int();
  maxSoldierNums = int();
  power = int();
  skillId = int();
  skillLevel = int();
  navyLevel = int();
  weaponLevel = int();
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class CrossBattlePlayer {
  accid = longlong(); // account id; with serverName, the member's identity
  power = int();
  level = int();
  imgType = int();
  imgID = int();
  ready = int(); // 1: ready
  offline = int(); // not 0: disconnected
  index = int();
  progress = int(); // the member's cleared objects, one bit per object index
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
  general = object(CrossBattleGeneral);
  /**
   * The initialiser calls the imported count function, not this field: a class field is reached
   * through this, so the equal names do not clash.
   */
  count = count(short());
  attackNum = objects(CrossBattleAttackNum);
}

export class Protocol_S2C_CB_CreateTeam_Ack extends ppclass('S_2_C_CROSSBATTLE_CREATETEAM_ACK') {
  err_code = int(); // 0 success
  battleID = int();
  team = object(CrossBattleTeam);
  playerNum = count(short());
  players = objects(CrossBattlePlayer);
}

/**
 * Takes its effect records from the equipment messages, so a change to BattleFlagEffect there also
 * changes this raid layout.
 */
export class CrossBattleFlagDroped {
  eqid = int();
  mark = int();
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
  effectNum = count(short());
  effects = objects(BattleFlagEffect);
}

export class Protocol_S2C_CB_Drop_Ack extends ppclass('S_2_C_CROSSBATTLE_DROP_ACK') {
  err_code = int(); // 0 success
  mark = int();
  count = count(short());
  drops = objects(CrossBattleFlagDroped);
}

export class Protocol_S2C_CB_EnterBattle_Ack extends ppclass('S_2_C_CROSSBATTLE_ENTERBATTLE_ACK') {
  err_code = int(); // 0 success
  battleID = int();
}

export class Protocol_S2C_CB_FightUI_Ack extends ppclass('S_2_C_CROSSBATTLE_FIGHTUI_ACK') {
  err_code = int(); // 0 success
}

/**
 * Reports success alone; the mark and the indexes of the players concerned arrive in Inspire_Ntf.
 */
export class Protocol_S2C_CB_Inspire_Ack extends ppclass('S_2_C_CROSSBATTLE_INSPIRE_ACK') {
  err_code = int(); // 0 success
}

export class Protocol_S2C_CB_Invite_Ack extends ppclass('S_2_C_CROSSBATTLE_INVITE_ACK') {
  err_code = int(); // 0 success
  battleID = int();
  team = object(CrossBattleTeam);
  playerNum = count(short());
  players = objects(CrossBattlePlayer);
}

export class Protocol_S2C_CB_JoinTeam_Ack extends ppclass('S_2_C_CROSSBATTLE_JOINTEAM_ACK') {
  err_code = int(); // 0 success
  battleID = int();
  team = object(CrossBattleTeam);
  playerNum = count(short());
  players = objects(CrossBattlePlayer);
}

export class Protocol_S2C_CB_KickMember_Ack extends ppclass('S_2_C_CROSSBATTLE_KICKMEMBER_ACK') {
  err_code = int(); // 0 success
}

export class Protocol_S2C_CB_LeaveBattle_Ack extends ppclass('S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK') {
  err_code = int(); // 0 success
  battleID = int();
}

/**
 * Has the team id and status of LeaveTeam_Ntf behind an err_code, so code shared by the two must
 * check err_code first on this side.
 */
export class Protocol_S2C_CB_LeaveTeam_Ack extends ppclass('S_2_C_CROSSBATTLE_LEAVETEAM_ACK') {
  err_code = int(); // 0 success
  teamId = longlong();
  teamStatus = int();
}

export class Protocol_S2C_CB_Mark_Ack extends ppclass('S_2_C_CROSSBATTLE_MARK_ACK') {
  err_code = int(); // 0 success
}

export class Protocol_S2C_CB_MoveGeneral_Ack extends ppclass('S_2_C_CROSSBATTLE_MOVEGENERAL_ACK') {
  err_code = int(); // 0 success
}

export class Protocol_S2C_CB_OpenFormation_Ack extends ppclass(
  'S_2_C_CROSSBATTLE_OPENFORMATION_ACK',
) {
  err_code = int(); // 0 success
  mark = int();
  formationID = int();
  num = count(short());
  indexs = list(int);
}

export class Protocol_S2C_CB_QuickFormation_Ack extends ppclass(
  'S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK',
) {
  err_code = int(); // 0 success
}

export class Protocol_S2C_CB_Ready_Ack extends ppclass('S_2_C_CROSSBATTLE_READY_ACK') {
  err_code = int(); // 0 success
}

export class Protocol_S2C_CB_Reconnect_Ack extends ppclass('S_2_C_CROSSBATTLE_RECONNECT_ACK') {
  err_code = int(); // 0 success
  battleID = int();
}

export class Protocol_S2C_CB_SelectGeneral_Ack extends ppclass(
  'S_2_C_CROSSBATTLE_SELECTGENERAL_ACK',
) {
  err_code = int(); // 0 success
}

export class Protocol_S2C_CB_StartFight_Ack extends ppclass('S_2_C_CROSSBATTLE_STARTFIGHT_ACK') {
  err_code = int(); // 0 success
}

/**
 * Answers with team summaries and no members; the member records of a team come in TeamInfo_Ntf.
 */
export class Protocol_S2C_CB_TeamInfo_Ack extends ppclass('S_2_C_CROSSBATTLE_TEAMINFO_ACK') {
  err_code = int(); // 0 success
  battleID = int();
  teamId = longlong();
  teamNum = count(short());
  teams = objects(CrossBattleTeam);
}

export class Protocol_S2C_CB_NewTeam_Ntf extends ppclass('S_2_C_CROSSBATTLE_NEWTEAM_NTF') {
  battleID = int();
  teamNum = count(short());
  teams = objects(CrossBattleTeam);
}

/**
 * A short update for a team already known by teamId. It lacks the name, limit and country, so it
 * can refresh a CrossBattleTeam but not create one.
 */
export class CrossBattleTeamStatus {
  teamId = longlong();
  /**
   * Not the same scale as CrossBattleTeam.status, where 1 means in the fight. Here a value other
   * than 0 means the team does not stay listed, so do not copy one field into the other.
   */
  status = char(); // 0: the team stays listed and is updated
  playerNum = char();
}

export class Protocol_S2C_CB_TeamStatus_Ntf extends ppclass('S_2_C_CROSSBATTLE_TEAMSTATUS_NTF') {
  battleID = int();
  teamNum = count(short());
  teamStatus = objects(CrossBattleTeamStatus);
}

/**
 * The list can span several messages: keep collecting while status is not 0 and treat it as
 * complete at the one with 0. That last message still has both runs, either of which may be empty.
 */
export class Protocol_S2C_CB_TeamList_Ntf extends ppclass('S_2_C_CROSSBATTLE_TEAMLIST_NTF') {
  battleID = int();
  status = int(); // 0 ends the list
  /**
   * Measures teamIds alone. The teams run has its own teamNum, so the two lists may differ in
   * length and must not be walked with one index.
   */
  teamIdNum = count(short());
  teamIds = list(longlong);
  teamNum = count(short());
  teams = objects(CrossBattleTeam);
}

export class Protocol_S2C_CB_LeaveTeam_Ntf extends ppclass('S_2_C_CROSSBATTLE_LEAVETEAM_NTF') {
  teamId = longlong();
  teamStatus = int();
}

export class Protocol_S2C_CB_TeamInfo_Ntf extends ppclass('S_2_C_CROSSBATTLE_TEAMINFO_NTF') {
  team = object(CrossBattleTeam);
  num = count(short());
  players = objects(CrossBattlePlayer);
}

export class CrossBattleProgress {
  battleId = int(); // the raid map, 1 or 2
  progress = int(); // the player's cleared objects, one bit per object index
  /**
   * Belongs to this map's entry, so buying attack times on map 1 leaves the flag of map 2 as it
   * was.
   */
  reset = int(); // 1 once attack times of this map have been bought
  npcNum = count(short());
  npcAttackNum = objects(CrossBattleAttackNum);
}

export class Protocol_S2C_CB_Progress_Ntf extends ppclass('S_2_C_CROSSBATTLE_PROGRESS_NTF') {
  assistNum = int();
  battleNum = count(short());
  battleProgress = objects(CrossBattleProgress);
}

export class Protocol_S2C_CB_NewMember_Ntf extends ppclass('S_2_C_CROSSBATTLE_NEWMEMBER_NTF') {
  teamId = longlong();
  num = count(short());
  players = objects(CrossBattlePlayer);
}

/**
 * One change of one member. The meaning of value depends on status, so look at status before using
 * value.
 */
export class CrossBattlePlayerStatus {
  index = int();
  status = int(); // the kind of change, a CrossPlayerStatus
  value = int();
}

export class Protocol_S2C_CB_MemberStatusChange_Ntf extends ppclass(
  'S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF',
) {
  teamId = longlong();
  num = count(short());
  playerStatus = objects(CrossBattlePlayerStatus);
}

export class Protocol_S2C_CB_Dismiss_Ntf extends ppclass('S_2_C_CROSSBATTLE_DISMISS_NTF') {
  teamId = longlong();
  teamStatus = int();
}

export class Protocol_S2C_CB_Fight_Ntf extends ppclass('S_2_C_CROSSBATTLE_FIGHT_NTF') {
  teamId = longlong();
}

export class Protocol_S2C_CB_Mark_Ntf extends ppclass('S_2_C_CROSSBATTLE_MARK_NTF') {
  teamId = longlong();
  index = int();
}

export class Protocol_S2C_CB_AttackNum_Ntf extends ppclass('S_2_C_CROSSBATTLE_ATTACKNUM_NTF') {
  num = count(short());
  npc = objects(CrossBattleAttackNum);
}

/**
 * Brings the generals of a team together with its formationId; the place of each one is its own
 * formationPos, not its position in the run.
 */
export class Protocol_S2C_CB_General_Ntf extends ppclass('S_2_C_CROSSBATTLE_GENERAL_NTF') {
  battleID = int();
  teamId = longlong();
  formationId = int();
  num = count(short());
  generals = objects(CrossBattleGeneral);
}

/**
 * The class name and the id string differ in spelling (OpenFomation, OPENFORMATION), so search for
 * both when tracing this notice.
 */
export class Protocol_S2C_CB_OpenFomation_Ntf extends ppclass(
  'S_2_C_CROSSBATTLE_OPENFORMATION_NTF',
) {}

export class Protocol_S2C_CB_Inspire_Ntf extends ppclass('S_2_C_CROSSBATTLE_INSPIRE_NTF') {
  mark = int();
  num = count(short());
  playerIndexs = list(int);
}

export class Protocol_S2C_CB_AskMemberReady_Ntf extends ppclass(
  'S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF',
) {}

export class CrossBattleRewardItem {
  costType = int();
  value = int();
  num = int();
  channel = int();
}

export class Protocol_S2C_CB_BattleResult_Ntf extends ppclass(
  'S_2_C_CROSSBATTLE_BATTLERESULT_NTF',
) {
  reportId = report();
  isWin = int();
  mark = int();
  nextMark = int();
  npcId = int();
  addressLen = count(short());
  address = text(limits.MAX_REPORT_ADDRESS_LEN);
  /**
   * As in CrossBattlePlayer, the call reaches the imported function despite the equal name. A
   * value of 0 means a result without reward items.
   */
  count = count(short());
  rewardItems = objects(CrossBattleRewardItem);
}
