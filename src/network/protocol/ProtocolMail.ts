import { limits } from '@/config/settings';
import {
  char,
  count,
  int,
  list,
  longlong,
  objects,
  ppclass,
  short,
  text,
  ulonglong,
  ushort,
} from './ProtocolBase';

// Mail.

/** In `pp`: `MailRecord`s of `data_len` bytes in all. */
export class Protocol_S2C_MailInfo extends ppclass('S_2_C_MAIL_INFO') {
  data_len = short();
}

export class MailRecord {
  id = longlong();
  senderNameLen = count(short());
  senderName = text(); // empty for mail that no player has sent
  state = char(); // 0: not yet read
  get_state = char(); // 1: its rewards have been drawn
  type = char(); // the mail's kind, MAIL_TYPE
  titleLen = count(short());
  title = text();
  contentLen = count(short());
  content = text();
  rewardLen = count(short());
  reward = text(); // "kind,id,number" joined by ";"; a resource has no id, but a 0
  year = int(); // of the game's calendar
  season = char();
  send_time = int(); // seconds of the day
}

export class MailIdTypes {
  mail_id = longlong();
  mail_sendtime = int();
  mail_type = char(); // the mail's kind, MAIL_TYPE
  mail_status = char(); // the mail's state, MAIL_STATE
  get_status = char();
}

export class Protocol_S2C_MailListID extends ppclass('S_2_C_MAILLIST_ID') {
  mailNums = count(char());
  MailIdTypes = objects(MailIdTypes);
}

export class Protocol_C2S_MailInfo extends ppclass('C_2_S_MAIL_INFO') {}

export class Protocol_S2C_NewMail extends ppclass('S_2_C_NEW_MAIL') {
  mail_Id = longlong();
  mail_type = char();
}

export class Protocol_S2C_GlobalCompensationMailInfo extends ppclass(
  'S_2_C_GLOBAL_COMPENSATION_MAIL_INFO',
) {
  id = int();
  data_len = short();
}

export class Protocol_S2C_MailBegin extends ppclass('S_2_C_MAIL_BEGIN') {}

export class Protocol_C2S_ReceMail extends ppclass('C_2_S_RECV_MAIL') {
  mailNums = count(char());
  recvMailId = list(longlong);
}

export class Protocol_S2C_MailEnd extends ppclass('S_2_C_MAIL_END') {}

export class Protocol_S2C_DelMailRes extends ppclass('S_2_C_DELMAIL_RES') {
  res = char();
  delMailId = longlong();
}

export class Protocol_S2C_GetRewardReplay extends ppclass('S_2_C_GET_REWARD_REPLY') {
  mail_id = longlong();
  reply = char(); // 1: the rewards are granted
}

export class MailReward {
  cost_type = int();
  item_id = int();
  num = int();
}

export class Protocol_S2C_MailDrawAllReward extends ppclass('S_2_C_MAIL_DRAW_ALL_REWARD') {
  err_code = int();
  id_count = count(int());
  draw_mail_ids = list(ulonglong);
  reward_count = count(int());
  mail_rewards = objects(MailReward);
}

export class Protocol_C2S_ReadlMail extends ppclass('C_2_S_READL_MAIL') {
  mail_id = longlong();
}

export class Protocol_C2S_DelMail extends ppclass('C_2_S_DEL_MAIL') {
  mail_id = longlong();
}

export class Protocol_C2S_DelAllMail extends ppclass('C_2_S_DEL_ALLMAIL') {
  mail_type = char(); // a MAIL_TYPE; MAIL_TYPE_ALL for all mail
}

export class Protocol_C2S_MailReward extends ppclass('C_2_S_MAIL_REWARD') {
  mail_id = longlong();
}

export class Protocol_C2S_MailDrawAllReward extends ppclass('C_2_S_MAIL_DRAW_ALL_REWARD') {}

export class Protocol_C2S_SendMail extends ppclass('C_2_S_SEND_MAIL') {
  recver_name_len = count(ushort());
  recver_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  title_len = count(ushort());
  title = text(135);
  content_len = count(ushort());
  content = text(1365);
}

export class Protocol_C2S_GetGlobalCompensationMail extends ppclass(
  'C_2_S_GET_GLOBAL_COMPENSATION_MAIL',
) {
  id = int();
}
