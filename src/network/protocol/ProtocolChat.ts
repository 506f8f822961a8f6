import { limits } from '@/config/settings';
import { char, count, int, ppclass, short, text, uint, ushort } from './ProtocolBase';

// Chat, and things shown to others in it.

/** In `pp`: `contentTypeNum` elements, each its type and its content. */
export class Protocol_S2C_ChatMsg extends ppclass('S_2_C_CHAT_MSG') {
  img_type = char();
  img_id = int();
  msg_type = char(); // channel of the line, ChatMsgType
  country_id = char(); // the speaker's country; 0 = none
  title_type = char(); // kind of the speaker's title: 1 national office, 2 arena title
  officer = char();
  commander = char();
  extreme_vip = char();
  instructor = char();
  id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN); // empty for the local server
  feedbackInfo = char();
  playerType = char(); // in the private channel, PrivateMsgType
  playerNameLen = count(ushort());
  playerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  contentTypeNum = ushort();
}

export class Protocol_C2S_ChatMsg extends ppclass('C_2_S_CHAT_MSG') {
  msg_type = char(); // channel, ChatMsgType
  id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN); // always sent empty
  contactPlayerNameLen = count(ushort());
  contactPlayerName = text(limits.MAX_ACCOUNT_NAME_LEN); // only for a private line
  contentTypeNum = ushort(); // always 1
  type = short(); // element type, ChatShowType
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
  silver = int(); // REWARD_GOODS_TYPE 1
  gold = int(); // REWARD_GOODS_TYPE 2
  order = int(); // REWARD_GOODS_TYPE 14
  geste = int(); // REWARD_GOODS_TYPE 3
  soul = int(); // REWARD_GOODS_TYPE 12
  jade = int(); // REWARD_GOODS_TYPE 16
  bun = int(); // REWARD_GOODS_TYPE 26
  meat = int(); // REWARD_GOODS_TYPE 27
  wine = int(); // REWARD_GOODS_TYPE 28
  purplejade = int(); // REWARD_GOODS_TYPE 15
  cityBattleCredit = int(); // REWARD_GOODS_TYPE 33
  insigniaNum = int(); // REWARD_GOODS_TYPE 37
  pear = int(); // REWARD_GOODS_TYPE 39
  newjade = int(); // REWARD_GOODS_TYPE 40
  censer = int(); // REWARD_GOODS_TYPE 41
  rewardorder = int(); // REWARD_GOODS_TYPE 36
  amber = int(); // REWARD_GOODS_TYPE 55
  sapphire = int(); // REWARD_GOODS_TYPE 56
  langyaJade = int(); // REWARD_GOODS_TYPE 57
}

export class Protocol_C2S_GlobalCompensationDraw extends ppclass('C_2_S_GlOBAL_COMPENSATION_DRAW') {
  type1 = char(); // always 0
  blood = uint(); // always 0
}

export class Protocol_C2S_ShowHorse extends ppclass('C_2_S_SHOW_HORSE') {
  type1 = char(); // channel, ChatMsgType
  blood = uint();
}

export class Protocol_C2S_ShowEquipment extends ppclass('C_2_S_SHOW_EQUIPMENT') {
  type1 = char(); // channel, ChatMsgType
  itemId = uint();
}

export class Protocol_C2S_ShowGeneral extends ppclass('C_2_S_SHOW_GENERAL') {
  type1 = char(); // channel, ChatMsgType
  generalId = uint();
}

export class Protocol_C2S_ShowConfidant extends ppclass('C_2_S_SHOW_BOSOM_FRIEND') {
  type1 = char(); // channel, ChatMsgType
  bosom_friend_id = uint();
}

export class Protocol_C2S_ShowMedal extends ppclass('C_2_S_SHOW_MEDAL') {
  type1 = char(); // channel, ChatMsgType
  itemId = uint();
}
