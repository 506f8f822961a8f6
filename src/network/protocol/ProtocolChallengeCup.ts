import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  list,
  objects,
  ppclass,
  report,
  text,
  uint,
  ushort,
} from './ProtocolBase';

// The challenge cups of server and nation.

export class Protocol_C2S_EnterChallengeCup extends ppclass('C_2_S_ENTER_CHALLENGE_CUP') {
  cup_type = char(); // ChallengeTypeEnum
}

export class Protocol_C2S_LoadCupBattle extends ppclass('C_2_S_LOAD_CUP_BATTLE') {
  cup_type = char(); // ChallengeTypeEnum
  need_battle_serial = char(); // which battles are wanted, always sent as 255
}

export class Protocol_C2S_JoinChallengeCup extends ppclass('C_2_S_JOIN_CHALLENGE_CUP') {
  cup_type = char(); // ChallengeTypeEnum
}

export class Protocol_C2S_DareChallenger extends ppclass('C_2_S_DARE_CHALLENGER') {
  cup_type = char(); // ChallengeTypeEnum
  pos = char();
}

export class Protocol_C2S_RequestTop64 extends ppclass('C_2_S_REQUEST_TOP64') {
  cup_type = char(); // ChallengeTypeEnum
}

export class Protocol_C2S_ChipMoney extends ppclass('C_2_S_CHIP_MONEY') {
  cup_type = char(); // ChallengeTypeEnum
  pos = int();
}

export class Protocol_C2S_GetChallengeCupReward extends ppclass('C_2_S_GET_CHALLENGECUP_REWARD') {
  cup_type = char(); // ChallengeTypeEnum
}

export class Protocol_C2S_AutoChipMoneyState extends ppclass('C_2_S_AUTO_CHIP_MONEY') {}

export class ProtocolChipChallengeInfo {
  challenge_name_len = count(ushort());
  challenge_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  chip_count = list(uint, 3);
}

export class Protocol_S2C_EnterChallengeCup extends ppclass('S_2_C_ENTER_CHALLENGE_CUP') {
  cup_type = char();
  cc_type = char();
  remain_time = int(); // seconds left of the stage
  remain_cup_time = int(); // seconds left of the cup
  is_can_apply = char();
  remain_apply_time = int(); // seconds left of the sign-up period
  is_can_chip_in = char();
  remain_chip_in_time = int(); // seconds left of the bet period
  is_can_draw_reward = char();
  cur_join_count = char();
  chip_challenge_name_len = count(ushort());
  chip_challenge_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  champion_len = count(ushort());
  champion = text(limits.MAX_ACCOUNT_NAME_LEN);
  champion_count = int();
  best_grade = char();
  chip_challenge_count = count(ushort());
  chip_challenge_info = objects(ProtocolChipChallengeInfo);
}

export class Protocol_S2C_ChallengeCupResult extends ppclass('S_2_C_CHALLENGE_CUP_RESULT') {
  cup_type = char(); // ChallengeTypeEnum
  cc_type = char(); // the cup's stage, ChallengeTopTypeEnum
  remain_time = int(); // whole seconds left of one of the cup's countdowns
  remain_cup_time = int(); // whole seconds left of one of the cup's countdowns
  remain_apply_time = int(); // whole seconds left of one of the cup's countdowns
  remain_chip_in_time = int();
}

export class Protocol_S2C_JoinChallengeCup extends ppclass('S_2_C_JOIN_CHALLENGE_CUP') {
  cup_type = char(); // ChallengeTypeEnum
  ret = char(); // ChallengeJoinEnum
  pos = char();
}

export class Protocol_S2C_DareChallenger extends ppclass('S_2_C_DARE_CHALLENGER') {
  cup_type = char(); // ChallengeTypeEnum
  challenge_type = char();
  ret = char(); // ChallengeResultEnum
  general_report_id = report();
  cd_time = uint(); // seconds until the next dare
}

export class Protocol_S2C_UpdateChallengerCDTime extends ppclass('S_2_C_UPDATE_CHALLENGER_CDTIME') {
  cup_type = char(); // ChallengeTypeEnum
  pos = char();
  ret = char(); // ChallengeDareRetEnum
  cd_time = int();
}

export class ChallengeInfo {
  is_npc = char(); // ChallengeRoleEnum
}

export class Protocol_S2C_RequestTop64 extends ppclass('S_2_C_REQUEST_TOP64') {
  cup_type = char(); // ChallengeTypeEnum
  pos = char();
  challenge_count = count(char());
  challenge_info = objects(ChallengeInfo);
}

export class Protocol_S2C_ChallengeNameBegin extends ppclass('S_2_C_CHALLENGE_NAME_BEGIN') {
  cup_type = char(); // ChallengeTypeEnum
}

/** In `pp`: names of `data_len` bytes in all. */
export class Protocol_S2C_ChallengeName extends ppclass('S_2_C_CHALLENGE_NAME') {
  cup_type = char(); // ChallengeTypeEnum
  data_len = ushort();
}

export class Protocol_S2C_ChallengeNameEnd extends ppclass('S_2_C_CHALLENGE_NAME_END') {
  cup_type = char(); // ChallengeTypeEnum
}

export class Protocol_S2C_CupBattleInfoBegin extends ppclass('S_2_C_CUP_BATTLE_INFO_BEGIN') {
  cup_type = char(); // ChallengeTypeEnum
  b_enter = char(); // ChallengeBattleEnterEnum
}

/** In `pp`: battles of `data_len` bytes in all. */
export class Protocol_S2C_CupBattleInfo extends ppclass('S_2_C_CUP_BATTLE_INFO') {
  cup_type = char(); // ChallengeTypeEnum
  data_len = ushort();
}

export class Protocol_S2C_CupBattleInfoEnd extends ppclass('S_2_C_CUP_BATTLE_INFO_END') {
  cup_type = char(); // ChallengeTypeEnum
}

export class Protocol_S2C_ChipInStat extends ppclass('S_2_C_CHIP_IN_STAT') {
  cup_type = char(); // ChallengeTypeEnum
  ret = char();
}

export class Protocol_S2C_ChipInCount extends ppclass('S_2_C_CHIP_IN_COUNT') {
  cup_type = char(); // ChallengeTypeEnum
  cc_type = char();
  challenge_name_len = count(ushort());
  challenge_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  chip_count = uint();
}

export class Protocol_S2C_ChipMoney extends ppclass('S_2_C_CHIP_MONEY') {
  cup_type = char(); // ChallengeTypeEnum
  ret = char(); // ChallengeResultEnum
}

export class Protocol_S2C_AutoChipMoneyState extends ppclass('S_2_C_AUTO_CHIP_MONEY_STATE') {
  state = int();
  challenger_id = int();
}

export class Protocol_S2C_GetChallengeCupReward extends ppclass('S_2_C_GET_CHALLENGECUP_REWARD') {
  cup_type = char(); // ChallengeTypeEnum
  ret = char();
  reward_type = char();
  ch_type = char();
  money = uint();
  gold = uint();
  geste = uint();
  prestige = uint();
  credit = uint();
}

export class Protocol_S2C_ChallengeCount extends ppclass('S_2_C_CHALLENGE_COUNT') {
  cup_type = char(); // ChallengeTypeEnum
  challenge_count = char();
}

export class Protocol_S2C_UpdateChallengeCup extends ppclass('S_2_C_UPDATE_CHALLENGE_CUP') {
  cup_type = char(); // ChallengeTypeEnum
}

export class Protocol_S2C_KingCupState extends ppclass('S_2_C_KING_CUP_STATE') {
  state = char(); // a KingState value (SHOW = the nation cup's entry is offered)
}

/** Name of a seat's holder. */
export class ChallengeNameItem {
  pos = char();
  is_npc = char(); // ChallengeRoleEnum
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

/** A fight that is over. Who has no name is an NPC. */
export class ChallengeBattleItem {
  c_type = char(); // the level, ChallengeTopTypeEnum: its winner goes on to the next
  winer_pos = char();
  winer_country_id = char();
  winer_name_len = count(ushort());
  win_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  loser_pos = char(); // below 0 when there is no loser
  loser_country_id = char();
  loser_name_len = count(ushort());
  loser_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  general_report_id = report();
}
