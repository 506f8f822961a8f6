/*
 * Declares the messages and records of a player contest as field layouts, with no logic of its
 * own. Classes built on ppclass are messages bound to the id string they pass; the plain classes
 * are records placed inside them through object or objects. The traffic runs from status, config
 * and sign-up to fight pairs, cheering and histories, then to exchanges and challenges. Many
 * requests come as a local and a cross-server twin with the same fields and different ids, and
 * isLocal in the status message tells which contest is on. Declaration order is part of each
 * layout, with a length or count standing before its data.
 */
import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  list,
  longlong,
  object,
  objects,
  ppclass,
  report,
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// The competition.

/** Level zones of the players. */
export enum CompetitionZone {
  /**
   * The values follow position: NONE 0, LOW 1, MIDDLE 2, HIGH 3. A member inserted before HIGH
   * would renumber those after it, and stored or received numbers would then mean another zone.
   */
  NONE,
  LOW,
  MIDDLE,
  HIGH,
}

/** In `pp`: BattleRecord records of `dataLen` bytes in all. */
export class Protocol_S2C_Competition_Battle_Record extends ppclass(
  'S_2_C_COMPETITION_BATTLE_RECORD',
) {
  /**
   * A size in bytes, not a number of records. BattleRecord has four texts declared without a
   * width, so records can differ in length and dividing dataLen by a record size gives no count; a
   * reader has to step from record to record until dataLen bytes are used.
   */
  dataLen = short();
}

export class Protocol_S2C_Competition_Status extends ppclass('S_2_C_COMPETITION_STATUS') {
  isLocal = char(); // non-zero: the contest is this server's own; 0: cross-server
  status = char(); // stage, CompetitionStatus
  areaInfo = char();
  /**
   * Belongs to the current stage, while openTime belongs to the whole contest. Measure it against
   * the server's clock, not the device's: a scheduleTime of 1000 read at server second 1060 means
   * the stage has run for 60 seconds.
   */
  scheduleTime = int(); // server seconds: start of the current stage
  openTime = int(); // server seconds: opening of the contest
  closeTime = int();
  hasSignedup = char(); // non-zero: the player is signed up
  /**
   * The length stands directly before the text it measures. Keep such pairs adjacent and in this
   * order, here and in the records below.
   */
  master_address_len = count(short());
  master_address = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_Competition_Get_Config extends ppclass('C_2_S_COMPETITION_GET_CONFIG') {
  /**
   * An int here, although the flag of the same name in Protocol_S2C_Competition_Status is a char,
   * so the two declarations are not interchangeable.
   */
  isLocal = int();
}

export class Protocol_S2C_Competition_ConfigJson extends ppclass('S_2_C_COMPETITION_CONFIGJSON') {
  index = int();
  configLen = count(short());
  /**
   * No width is passed to text, so configLen is the only statement of how long this text is.
   */
  config = text();
}

export class Protocol_C2S_Competition_Get_Server_Time extends ppclass(
  'C_2_S_COMPETITION_GET_SERVER_TIME',
) {}

export class Protocol_S2C_Competition_Server_Time extends ppclass('S_2_C_COMPETITION_SERVER_TIME') {
  /**
   * JavaScript clocks such as Date.now count milliseconds, so scale one side before comparing:
   * 1060 here corresponds to 1060000 there.
   */
  timestamp = int(); // server seconds
}

export class Protocol_C2S_Competition_SignUp extends ppclass('C_2_S_COMPETITION_SIGNUP') {}

/**
 * The id string ties this class to the sign-up: it is the SIGNUP_RES message, the answer to
 * Protocol_C2S_Competition_SignUp.
 */
export class Protocol_S2C_Competition_Open_SignUp extends ppclass('S_2_C_COMPETITION_SIGNUP_RES') {
  res = char();
}

export class Protocol_C2S_Competition_Get_SignUp_Num extends ppclass(
  'C_2_S_COMPETITION_GET_SIGNUP_NUM',
) {
  type1 = char(); // always 1
}

export class Protocol_C2S_CrossServer_Competition_Get_SignUp_Num extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM',
) {
  type1 = char(); // always 1
}

export class Protocol_S2C_Competition_SignUp_Num extends ppclass('S_2_C_COMPETITION_SIGNUP_NUM') {
  /**
   * One figure for each zone of CompetitionZone except NONE, in the order LOW, MIDDLE, HIGH.
   */
  lowNum = int();
  midNum = int();
  highNum = int();
}

export class Protocol_C2S_Competition_AutoSignUp_Info extends ppclass(
  'C_2_S_COMPETITION_AUTOSIGNUP_INFO',
) {}

export class Protocol_S2C_Competition_AutoSignUpInfo extends ppclass(
  'S_2_C_COMPETITION_AUTOSIGNUP_INFO',
) {
  bAutoSignedUp = char(); // non-zero: automatic sign-up is on
}

/**
 * The request has no field for on or off, so the sender cannot state the wanted setting. Take the
 * new state from bAutoSignedUp in the answer instead of flipping a local flag.
 */
export class Protocol_C2S_Competition_AutoSignUp extends ppclass('C_2_S_COMPETITION_AUTOSIGNUP') {}

export class Protocol_S2C_Competition_AutoSignUp extends ppclass('S_2_C_COMPETITION_AUTOSIGNUP') {
  bAutoSignedUp = char(); // non-zero: automatic sign-up is now on
}

export class Protocol_C2S_Competition_Get_32Fight_Pair extends ppclass(
  'C_2_S_COMPETITION_GET_32FIGHT_PAIR',
) {
  type1 = char();
}

export class Protocol_C2S_CrossServer_Competition_Get_32Fight_Pair extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR',
) {
  type1 = char();
}

/**
 * A record without a message id, carried as an element of Protocol_S2C_Competition_Fight_Players.
 */
export class SimplePlayerData {
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
  imgType = int();
  imgID = int();
  /**
   * Seats 1 to 32 become positions 32 to 63, the leaves of a 32-leaf tree numbered from its root
   * at 1. In that numbering the parent is half the position, rounded down: seats 1 and 2 sit at 32
   * and 33 and meet at 16.
   */
  serialNO = int(); // seat 1 to 32; tree position serialNO + 31
  cheerNum = int();
  round = char();
  count = char();
  isDead = char();
}

export class Protocol_S2C_Competition_Fight_Players extends ppclass(
  'S_2_C_COMPETITION_FIGHT_PLAYERS',
) {
  playerNumber = count(short());
  players = objects(SimplePlayerData);
}

/**
 * Has no fields; its arrival is the whole signal that the list of fight players has ended.
 */
export class Protocol_S2C_Competition_Fight_Player_End extends ppclass(
  'S_2_C_COMPETITION_FIGHT_PLAYERS_END',
) {}

export class Protocol_C2S_Competition_Get_Fight_Pair extends ppclass(
  'C_2_S_COMPETITION_GET_FIGHT_PAIR',
) {}

export class Protocol_C2S_CrossServer_Competition_Get_Fight_Pair extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR',
) {}

export class Protocol_C2S_Competition_Get_Cheer_Pair extends ppclass(
  'C_2_S_COMPETITION_GET_CHEER_PAIR',
) {}

export class Protocol_C2S_CrossServer_Competition_Get_Cheer_Pair extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR',
) {}

export class Protocol_C2S_Competition_Change_Fight_Pair extends ppclass(
  'C_2_S_COMPETITION_CHANGE_FIGHT_PAIR',
) {
  /**
   * A player is named by serverID and accid together. Both are needed in a contest that can span
   * servers, where accid alone does not say which server the player belongs to.
   */
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

export class Protocol_C2S_CrossServer_Competition_Change_Fight_Pair extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR',
) {
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

export class PlayerDetail {
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
  level = short();
  country = char();
  power = int();
  winHistory = short();
  loseHistory = short();
  round = short();
  /**
   * The earliest set is in the highest used bit, so the bits read left to right in playing order.
   * With setCount 3, set 1 is bit 2 and set 3 is bit 0: the value 5 (binary 101) means sets 1 and
   * 3 won and set 2 lost. Without setCount the value cannot be read, since leading lost sets are
   * just zero bits.
   */
  roundStatus = char(); // sets fought as bits: set i in bit setCount - i, 1 won
  setCount = char();
  attackLevel = char();
  defenseLevel = char();
  isAttacker = char(); // non-zero: this player is the attacking side (robbing is refused to it)
  /**
   * Test the sign before showing the number: 0 is an open pair that has no cheers yet, while a
   * negative value is a state and not an amount. The cheerNum of SimplePlayerData and FightRecord
   * is an int, wider than this short.
   */
  cheerNum = short(); // cheers received; negative: the pair is not open for cheering
  canCheer = char();
}

export class Protocol_S2C_Competition_Fight_Pair extends ppclass('S_2_C_COMPETITION_FIGHT_PAIR') {
  firstPlayer = object(PlayerDetail);
  secondPlayer = object(PlayerDetail);
  /**
   * The bare name count in the initialiser is the imported function; the field is reachable only
   * as this.count, so the shared name does not clash. The same holds for the other classes with a
   * field called count.
   */
  count = count(short());
  /**
   * list takes the element factory itself, uncalled, and objects likewise takes the class and not
   * an instance.
   */
  battleReportId = list(report);
}

export class Protocol_S2C_Competition_Fight_Res extends ppclass('S_2_C_COMPETITION_FIGHT_RES') {
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  result = char();
}

/**
 * Names neither pair nor side, so the receiver has to know them from the player's current fight.
 * The answer to look for is the notice below, which names a player by accid and serverID.
 */
export class Protocol_C2S_Competition_Rob_Attack extends ppclass(
  'C_2_S_COMPETITION_ROB_ATTACK_SIDE',
) {}

export class Protocol_C2S_CrossServer_Competition_Rob_Attack extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE',
) {}

export class Protocol_S2C_Competition_Rob_Attack_Notice extends ppclass(
  'S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE',
) {
  /**
   * Here accid comes before the server, the reverse of the cheer and pair-change requests. Layouts
   * that hold the same three fields are therefore not interchangeable.
   */
  accid = longlong();
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_Competition_Save extends ppclass('C_2_S_COMPETITION_SAVE') {}

export class Protocol_C2S_CrossServer_Competition_Save extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_SAVE',
) {}

export class Protocol_S2C_Competition_Save_Res extends ppclass('S_2_C_COMPETITION_SAVE_RES') {
  res = char();
}

export class Protocol_C2S_Competition_Cheer extends ppclass('C_2_S_COMPETITION_CHEER') {
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

export class Protocol_C2S_CrossServer_Competition_Cheer extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_CHEER',
) {
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

export class Protocol_S2C_Competition_Cheer_Res extends ppclass('S_2_C_COMPETITION_CHEER_RES') {
  /**
   * A set of bits, not a result code or a number of cheers, so test single bits instead of
   * comparing the whole value.
   */
  status = int(); // the player's cheer bits of this stage
}

export class Protocol_C2S_Competition_Get_Cheer_History extends ppclass(
  'C_2_S_COMPETITION_GET_CHEER_HISTORY',
) {}

export class Protocol_C2S_CrossServer_Competition_Get_Cheer_History extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY',
) {}

export class CheerRecord {
  round = char(); // stage of the cheer (CompetitionStatus value)
  /**
   * Cheers in rounds 1 and 3 set bits 0 and 2, giving 1 + 4 = 5. To test round r, shift right by r
   * - 1 and look at the lowest bit.
   */
  status = char(); // bit r - 1 set: the player cheered in round r
  accid = longlong();
  accountNameLen = count(short());
  accountName = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  result = char();
}

export class Protocol_S2C_Competition_Cheer_HisTory extends ppclass(
  'S_2_C_COMPETITION_CHEER_HISTORY',
) {
  /**
   * A char count allows far fewer records in one message than the short counts used elsewhere. The
   * history is closed by a separate end message.
   */
  number = count(char());
  records = objects(CheerRecord);
}

export class Protocol_S2C_Competition_Cheer_HisTory_End extends ppclass(
  'S_2_C_COMPETITION_CHEER_HISTORY_END',
) {}

export class Protocol_S2C_Competition_CheerInfo extends ppclass('S_2_C_COMPETITION_CHEERINFO') {
  areaType = int();
  accountNameLen = count(short());
  accountName = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_Competition_Get_Self_Fight_History extends ppclass(
  'C_2_S_COMPETITION_GET_SELF_FIGHT_HISTORY',
) {}

export class Protocol_C2S_CrossServer_Competition_Get_Self_Fight_History extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY',
) {}

/**
 * Asks for the fights of the player named in the fields; the self-history requests above carry no
 * fields because they concern the sender.
 */
export class Protocol_C2S_Competition_Get_Fight_History extends ppclass(
  'C_2_S_COMPETITION_GET_FIGHT_HISTORY',
) {
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

/**
 * One opponent with room for five sets, written out as fixed result and report pairs instead of a
 * counted list. Unused places therefore still exist in the record and have to be recognised by
 * their values.
 */
export class FightRecord {
  roundNumber = char(); // stage of the fight (CompetitionStatus value)
  accountNameLen = count(short());
  accountName = text(limits.MAX_ACCOUNT_NAME_LEN); // opponent's name; empty in a filler
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN); // opponent's server; empty in a filler
  cheerNum = int();
  /**
   * Check for the filler value before using the set: 7 is not an outcome, and the report id of -1
   * beside it leads to no report.
   */
  firstBattleResult = char(); // result of set 1; 7 in a filler
  firstBattleReportId = report(); // report of set 1; -1 in a filler
  secondBattleResult = char(); // result of set 2; 7 in a filler
  secondBattleReportId = report(); // report of set 2; -1 in a filler
  thirdBattleResult = char(); // result of set 3; 7 in a filler
  thirdBattleReportId = report(); // report of set 3; -1 in a filler
  /**
   * Sets 4 and 5 have meaning only in five-set stages, so decide from roundNumber whether to read
   * them.
   */
  forthBattleResult = char(); // result of set 4 (five-set stages)
  forthBattleReportId = report(); // report of set 4
  fifthBattleResult = char(); // result of set 5 (five-set stages)
  fifthBattleReportId = report(); // report of set 5
}

export class Protocol_S2C_Competition_Fight_HisTory extends ppclass(
  'S_2_C_COMPETITION_FIGHT_HISTORY',
) {
  /**
   * Counted by a char like the cheer history, but no end message is declared for this one.
   */
  number = count(char());
  records = objects(FightRecord);
}

export class Protocol_C2S_Competition_Get_Battle_Record extends ppclass(
  'C_2_S_COMPETITION_GET_BATTLE_RECORD',
) {
  type1 = char();
}

export class Protocol_C2S_CrossServer_Competition_Get_Battle_Record extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD',
) {
  type1 = char();
}

export class Protocol_S2C_Competition_Battle_Record_End extends ppclass(
  'S_2_C_COMPETITION_BATTLE_RECORD_END',
) {}

export class Protocol_C2S_Competition_Points_Info extends ppclass(
  'C_2_S_COMPETITION_POINTS_INFO',
) {}

export class Protocol_S2C_Competition_Points_Info extends ppclass('S_2_C_COMPETITION_POINTS_INFO') {
  point = int();
  integral = int();
}

export class Protocol_C2S_Competition_ExchangeInfo extends ppclass(
  'C_2_S_COMPETITION__EXCHANGEINFO',
) {}

export class Protocol_C2S_Competition_ExchangeIntergralInfo extends ppclass(
  'C_2_S_COMPETITION__EXCHANGEINTERGRALINFO',
) {}

export class ItemExchangeInfo {
  ident = int();
  /**
   * Counts from 0 afresh in each group, so the index alone does not identify a good: two groups
   * both have an index 0.
   */
  index = int(); // position of the good in its group, from 0
  num = int();
}

export class Protocol_S2C_Competition_ExchangeInfo extends ppclass(
  'S_2_C_COMPETITION_EXCHANGEINFO',
) {
  /**
   * Tells which of the two exchanges the list is for. Both kinds share this message, so check it
   * before storing the items.
   */
  activityType = int(); // exchange: FULL_CUP_MATCHPOINT (local) or FULL_CUP_INTEGRAL (cross-server)
  rank = int();
  count = count(short());
  itemInfo = objects(ItemExchangeInfo);
}

export class Protocol_C2S_Competition_Points_Exchange extends ppclass(
  'C_2_S_COMPETITION_POINTS_EXCHANGE',
) {
  ident = int();
  index = int(); // position of the good in its group, from 0
}

export class Protocol_C2S_Competition_ExchangeIntergral_Exchange extends ppclass(
  'C_2_S_COMPETITION_INTERGRAL_EXCHANGE',
) {
  /**
   * The same fields as Protocol_C2S_Competition_Points_Exchange; only the message id separates the
   * two exchanges, so sending the wrong class addresses the other one.
   */
  ident = int();
  index = int(); // position of the good in its group, from 0
}

export class Protocol_S2C_Competition_Exchange extends ppclass('S_2_C_COMPETITION_EXCHANGE') {
  activityType = int();
  ident = int();
  index = int();
  num = int();
}

export class Protocol_C2S_Competition_Challenge_16FightID extends ppclass(
  'C_2_S_COMPETITION_CHALLENGE_16FIGHTID',
) {}

export class Protocol_C2S_CrossServer_Competition_Challenge_16FightID extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTID',
) {}

export class CompetitionFighterInfo {
  serverIDLen = count(ushort());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

export class Protocol_S2C_Competition_ChallengeID extends ppclass('S_2_C_COMPETITION_CHALLENGEID') {
  /**
   * Counts what is used, not what is left: a value of 1 leaves 3 - 1 = 2 free likes, and 3 leaves
   * none. The gold likes are counted separately in the same way.
   */
  freeThumbsUp = int(); // free likes used (of 3)
  goldThumbsUp = int(); // gold likes used (of 3)
  count = count(short());
  fighterInfo = objects(CompetitionFighterInfo);
}

/**
 * Close to SimplePlayerData but not the same layout: the lengths are ushort, the image field is
 * spelled imgId, and seat, cheers and death flag are absent.
 */
export class HeroStoryPlayerData {
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverIDLen = count(ushort());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
  imgType = int();
  imgId = int();
  round = char();
}

export class Protocol_S2C_Competition_ChallengeInfos extends ppclass(
  'S_2_C_COMPETITION_CHALLENGEINFOS',
) {
  playerNumber = count(short());
  players = objects(HeroStoryPlayerData);
}

export class Protocol_C2S_Competition_Challenge_16FightInfo extends ppclass(
  'C_2_S_COMPETITION_CHALLENGE_16FIGHTINFO',
) {
  /**
   * This request puts accid first, whereas the one that starts the challenge,
   * Protocol_C2S_Competition_Challenge_16Fight, puts the server first.
   */
  accid = longlong();
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_CrossServer_Competition_Challenge_16FightInfo extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTINFO',
) {
  accid = longlong();
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

export class FormationGenaralLoc {
  /**
   * Slots start at 1, so slot 1 belongs at position 0 of a zero-based array. Place a general by
   * this value and not by its position in generalLoc.
   */
  index = char(); // formation slot (1 to 9)
  general_id = uint();
  skin_id = int();
}

export class Protocol_S2C_Competition_ChallengeInfo extends ppclass(
  'S_2_C_COMPETITION_CHALLENGEINFO',
) {
  serverIDLen = count(ushort());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
  level = int();
  power = int();
  /**
   * A flag about this one hero, unlike the field of the same name in
   * Protocol_S2C_Competition_ChallengeID, which counts likes used.
   */
  freeThumbsUp = char(); // non-zero: the player gave this hero a free like
  goldThumbsUp = char(); // non-zero: the player gave this hero a gold like
  thumbsUp = char();
  isWin = char(); // non-zero: the player has beaten this hero
  totalThumbsUp = int();
  formationId = int();
  general_nums = count(char());
  generalLoc = objects(FormationGenaralLoc);
}

export class Protocol_C2S_Competition_Challenge_16Fight extends ppclass(
  'C_2_S_COMPETITION_CHALLENGE_16FIGHT',
) {
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

export class Protocol_C2S_CrossServer_Competition_Challenge_16Fight extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHT',
) {
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
  accid = longlong();
}

export class Protocol_S2C_Competition_Challenge extends ppclass('S_2_C_COMPETITION_CHALLENGE') {
  /**
   * An int here and a char in Protocol_S2C_Competition_ChallengeInfo, though both are read as zero
   * or non-zero.
   */
  isWin = int(); // non-zero: the challenge was won
  battleReportId = report();
  accid = longlong();
  serverIDLen = count(ushort());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_Competition_Like_16Fight extends ppclass(
  'C_2_S_COMPETITION_LIKE_16FIGHT',
) {
  accid = longlong();
  useGold = int(); // 0: free like; 1: gold like
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_CrossServer_Competition_Like_16Fight extends ppclass(
  'C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT',
) {
  accid = longlong();
  useGold = int(); // 0: free like; 1: gold like
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_Competition_Like extends ppclass('S_2_C_COMPETITION_LIKE') {
  /**
   * Repeats the kind of like from the request, so the answer can be applied to the free or the
   * gold count without remembering what was sent.
   */
  useGold = int(); // non-zero: a gold like
  times = int();
  costType = int();
  value = int();
  id = int();
  accid = longlong();
  serverIDLen = count(short());
  serverID = text(limits.MAX_PEER_NAME_LEN);
}

/**
 * Travels in the raw bytes after Protocol_S2C_Competition_Battle_Record rather than in a counted
 * list, so no message field refers to this class.
 */
export class BattleRecord {
  roundNumber = char(); // stage (CompetitionStatus value)
  setNumber = char();
  pass = char();
  winCountryId = char();
  loserCountryId = char();
  /**
   * Each of the four lengths is needed to find where the next field begins, because the texts have
   * no width. A length misread here shifts everything after it, including reportId and the records
   * that follow.
   */
  winnerNamelen = count(short());
  winnerName = text();
  winnerServerIdLen = count(short());
  winnerServerId = text();
  loserNameLen = count(short());
  loserName = text();
  loserServerIdLen = count(short());
  loserServerId = text();
  reportId = report();
}
