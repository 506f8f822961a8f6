/*
 * Declares the layouts for listing, choosing and unlocking city skins, for changing the flag and
 * the leave message, and for adding a city to an area. Texts follow their own count field, and
 * AreaInfo is taken whole from the area messages.
 */
import { limits } from '@/config/settings';
import { AreaInfo } from './ProtocolArea';
import { char, count, int, longlong, object, ppclass, text, uint, ushort } from './ProtocolBase';

// The look of the city and its flag.

export class Protocol_C2S_CitySkinInfo extends ppclass('C_2_S_CITY_SKIN_INFO') {}

export class Protocol_S2C_CitySkinInfo extends ppclass('S_2_C_CITY_SKIN_INFO') {
  default_id = int(); // the skin the city shows (0: the default look)
  len = count(ushort());
  /**
   * The shift halves the packet limit, rounding down, so this bound grows and shrinks with the
   * limit: 1000 would give 500.
   */
  skin_infos = text(limits.NETWORK_MAX_PACKET_BYTES >> 1);
}

export class Protocol_C2S_CitySkinSelect extends ppclass('C_2_S_CITY_SKIN_SELECT') {
  ident = int();
}

export class Protocol_S2C_CitySkinSelect extends ppclass('S_2_C_CITY_SKIN_SELECT') {
  accid = longlong();
  ident = int();
  area_id = uint();
  area_page = uint();
  seq_no = char();
}

export class Protocol_C2S_ChangeFlag extends ppclass('C_2_S_CHANGE_PALYER_FLAG') {
  len = count(ushort());
  flag = text(limits.MAX_FLAG_NAME_LEN);
}

export class Protocol_S2C_AreaZoneAdd extends ppclass('S_2_C_AREA_ZONE_ADD') {
  /**
   * A char here but a uint in Protocol_S2C_CitySkinSelect, and area_page differs in the same way;
   * keep each width as it is.
   */
  area_id = char();
  area_page = int();
  area_info = object(AreaInfo);
}

export class Protocol_C2S_CitySkinChestUse extends ppclass('C_2_S_CITY_SKIN_CHEST_USE') {
  ep_db_id = int();
  index = int();
}

export class Protocol_S2C_CitySkinChestUse extends ppclass('S_2_C_CITY_SKIN_CHEST_USE') {
  ep_db_id = int();
  index = int();
}

export class Protocol_C2S_ChangeLeaveMsg extends ppclass('C_2_S_CHANGE_LEAVE_MSG') {
  msg_len = count(ushort());
  leave_msg = text(limits.MAX_LEAVE_MSG_LEN);
}
