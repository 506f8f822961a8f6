/*
 * Declares the records for login, role choice and creation, and account data as classes whose
 * field order is the byte order of the message. `buildPacket` walks that layout, so moving, adding
 * or resizing a field shifts everything behind it. A class built with `ppclass` is a message found
 * by its type string; a plain class is only a part nested in one.
 */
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
  uint,
  ulonglong,
  ushort,
} from './ProtocolBase';

// Login, the roles of an account, and what belongs to the account itself.

export class Protocol_C2S_Login extends ppclass('C_2_S_LOGIN') {
  acc_id = longlong(); // account id, always 0
  /**
   * `buildPacket` measures the text itself and ignores a value set here. The length is in bytes,
   * not characters.
   */
  name_len = count(short());
  /**
   * Takes its full width in the packet however short the name is; a longer one is cut after the
   * last character that fits.
   */
  loginname = text(limits.MAX_LOGIN_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN); // server id, always "0"
  source_len = count(short());
  source = text(limits.MAX_SOURCE_LEN);
  timestamp = uint(); // seconds since the epoch
  unique_id_len = count(ushort());
  unique_id = text(limits.MAX_UNIQUE_ID_LEN);
  fcm = char(); // anti-addiction flag, always 1
  /**
   * No count goes ahead of this list and `buildPacket` does not pad it, so the caller must give
   * exactly `MD5_LEN` codes or `version` shifts.
   */
  ticket = list(char, limits.MD5_LEN); // the codes of 32 hexadecimal digits
  version = int(); // client version, always 0
}

export class Protocol_S2C_LoginResult extends ppclass('S_2_C_LOGIN_RESULT') {
  result = char(); // 0: accepted
  is_new = char(); // 0: no role yet; 2: several to choose from; else the role is entered
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN); // with is_new 0: the role name that the server proposes
}

/**
 * Has no fields, so its body is empty and the message number says it all.
 */
export class Protocol_C2S_Logout extends ppclass('C_2_S_LOGOUT') {}

export class Protocol_C2S_LoadCharInfo extends ppclass('C_2_S_LOAD_CHAR_INFO') {}

export class Protocol_S2C_GateState extends ppclass('S_2_C_GATE_STATE') {
  state = char();
  key = longlong();
}

export class AccountInfo {
  server_id_len = count(ushort());
  server_id = text(limits.MAX_PEER_ID_LEN);
  acc_id = ulonglong();
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  country_id = char(); // COUNTRY_TYPE
  level = short();
  soul = uint();
  prestige = uint();
  vip_level = short();
  gold = uint();
  is_default = char(); // 1: the account's default role, preselected in the choice
}

export class Protocol_S2C_AccountMultiInfo extends ppclass('S_2_C_ACCOUNT_MULTI_INFO') {
  /**
   * A plain number, not a `count(...)`: the layout holds 20 records whatever it says.
   */
  count = ushort();
  account_info = objects(AccountInfo, 20);
}

export class Protocol_C2S_LoadMultiAccount extends ppclass('C_2_S_LOAD_MULTI_ACCOUNT') {}

export class Protocol_C2S_UpdateDefaultAccount extends ppclass('C_2_S_UPDATE_DEFAULT_ACCOUNT') {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_UpdateDefaultAccount extends ppclass('S_2_C_UPDATE_DEFAULT_ACCOUNT') {
  ret = char();
}

export class Protocol_C2S_EnterGame extends ppclass('C_2_S_ENTER_GAME') {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_EnterGame extends ppclass('S_2_C_ENTER_GAME') {
  ret = char(); // 0 success
}

export class Protocol_C2S_AccountCreate extends ppclass('C_2_S_ACCOUNT_CREATE') {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  /**
   * Four bytes here, but one in `AccountInfo`: country 1 goes out as 01000000 and comes in there
   * as 01.
   */
  country_id = uint();
  appearance_id = char();
}

export class Protocol_S2C_CreateResult extends ppclass('S_2_C_ACCOUNT_CREATE') {
  ret = char();
  country_id = int();
}

export class Protocol_C2S_RandName extends ppclass('C_2_S_RAND_NAME') {}

export class Protocol_S2C_RandName extends ppclass('S_2_C_RAND_NAME') {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_AccountInfo extends ppclass('S_2_C_ACCOUNT_INFO') {
  acc_name_len = count(ushort());
  acc_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  golden = uint();
  vip_level = char();
  create_time = int();
}

/**
 * Eleven ints, 44 bytes, told apart by position alone: `cashGift` starts at byte 0 and
 * `tigerAmulet` at byte 40.
 */
export class Protocol_S2C_ResourcesInfo extends ppclass('S_2_C_RESOURCES_INFO') {
  cashGift = int();
  rewardBook = int();
  yuanDan = int();
  cloth = int();
  snowLotus = int();
  ganoderma = int();
  polygonumMultiflorum = int();
  weaponstone = int();
  appointToken = int();
  jiuXi = int();
  tigerAmulet = int();
}

export class Protocol_C2S_ModifyAccountName extends ppclass('C_2_S_MODITY_ACCOUNT_NAME') {
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_S2C_ModifyAccountName extends ppclass('S_2_C_MODITY_ACCOUNT_NAME') {
  ret = char();
}

export class Protocol_S2C_ModifyAccNameCost extends ppclass('S_2_C_MODITY_ACCNAME_COST') {
  cost = int();
}

export class Protocol_C2S_UseCashGift extends ppclass('C_2_S_USE_CASH_GIFT') {}

export class Protocol_S2C_UseCashGift extends ppclass('S_2_C_USE_CASH_GIFT') {
  cashGift = int();
  vip = int();
}
