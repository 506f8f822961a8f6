import { limits } from '@/config/settings';
import { char, count, int, ppclass, short, text, uint, ushort } from './ProtocolBase';

export class Protocol_S2C_ChatMsg extends ppclass('S_2_C_CHAT_MSG') {
  img_type = char();
  img_id = int();
  msg_type = char();
  country_id = char();
  title_type = char();
  officer = char();
  commander = char();
  extreme_vip = char();
  instructor = char();
  id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  feedbackInfo = char();
  playerType = char();
  playerNameLen = count(ushort());
  playerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  contentTypeNum = ushort();
}

export class Protocol_C2S_ChatMsg extends ppclass('C_2_S_CHAT_MSG') {
  msg_type = char();
  id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  contactPlayerNameLen = count(ushort());
  contactPlayerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  contentTypeNum = ushort();
  type = short();
  len = count(short());
  content = text(limits.MAX_MSG_CONTENT_LEN - 4);
}

export class Protocol_S_2_C_Instructor extends ppclass('S_2_C_INSTRUCTOR') {
  isInstructor = char();
}

export class Protocol_S_2_C_GlobalCompensationInfo extends ppclass(
  'S_2_C_GlOBAL_COMPENSATION_INFO',
) {
  deadline = int();
}

export class Protocol_S_2_C_GlobalCompensationDraw extends ppclass(
  'S_2_C_GlOBAL_COMPENSATION_DRAW',
) {
  silver = int();
  gold = int();
  order = int();
  geste = int();
  soul = int();
  jade = int();
  bun = int();
  meat = int();
  wine = int();
  purplejade = int();
  cityBattleCredit = int();
  insigniaNum = int();
  pear = int();
  newjade = int();
  censer = int();
  rewardorder = int();
  amber = int();
  sapphire = int();
  langyaJade = int();
}

export class Protocol_C2S_GlobalCompensationDraw extends ppclass('C_2_S_GlOBAL_COMPENSATION_DRAW') {
  type1 = char();
  blood = uint();
}

export class Protocol_C2S_ShowHorse extends ppclass('C_2_S_SHOW_HORSE') {
  type1 = char();
  blood = uint();
}

export class Protocol_C2S_ShowEquipment extends ppclass('C_2_S_SHOW_EQUIPMENT') {
  type1 = char();
  itemId = uint();
}

export class Protocol_C2S_ShowGeneral extends ppclass('C_2_S_SHOW_GENERAL') {
  type1 = char();
  generalId = uint();
}

export class Protocol_C2S_ShowConfidant extends ppclass('C_2_S_SHOW_BOSOM_FRIEND') {
  type1 = char();
  bosom_friend_id = uint();
}

export class Protocol_C2S_ShowMedal extends ppclass('C_2_S_SHOW_MEDAL') {
  type1 = char();
  itemId = uint();
}
