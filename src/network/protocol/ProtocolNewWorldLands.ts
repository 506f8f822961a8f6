/*
 * Describes the messages about resource lands: occupying them, taking them by force, plundering,
 * browsing them by page and hearing what happened to them. A paged land is addressed by index, its
 * page, together with ident, and neither is enough alone. Lists pair a count with an array of
 * records declared just above the message that uses them. Messages about fights add a report_id
 * and an add_ress text for the report.
 */
import { limits } from '@/config/settings';
import {
  count,
  int,
  longlong,
  object,
  objects,
  ppclass,
  report,
  short,
  text,
} from './ProtocolBase';

// The resource lands of the new world.

export class Protocol_C2S_NewWorldOccupyMine extends ppclass('C_2_S_NEWWORLD_OCCUPY_MINE') {
  index = int(); // page of the resource layer, from 1
  ident = int();
  occupy = int(); // 1 to take a land that has no occupier as its owner
}

/**
 * Repeats index, ident and occupy from the request, so the answer can be matched to its land
 * without keeping the request.
 */
export class Protocol_S2C_NewWorldOccupyMine extends ppclass('S_2_C_NEWWORLD_OCCUPY_MINE') {
  result = int(); // 0 success
  index = int(); // page of the resource layer, from 1
  ident = int();
  res_pos = int();
  occupy = int(); // 1 to take a land that has no occupier as its owner
  end_time = int();
  occupy_num = int();
}

export class Protocol_C2S_NewWorldGetMineOwnerInfo extends ppclass(
  'C_2_S_NEWWORLD_GET_MINE_OWNER_INFO',
) {
  index = int(); // page of the resource layer, from 1
  ident = int();
}

export class NationalWarResOccupier {
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  level = int();
  img_type = int();
  img_id = int();
  /**
   * Place 1 is the owner, so places 2 to 5 leave room for four more occupiers on the same land.
   */
  res_pos = int(); // the occupier's place, 1 (owner) to 5
}

export class Protocol_S2C_NewWorldMineOwnerInfo extends ppclass('S_2_C_NEWWORLD_MINE_OWNER_INFO') {
  index = int(); // page of the resource layer, from 1
  ident = int();
  end_time = int();
  plunder_res_num = int();
  country_id = int();
  count = count(short());
  occupier_ary = objects(NationalWarResOccupier);
}

export class Protocol_C2S_NewWorldPlunderMine extends ppclass('C_2_S_NEWWORLD_PLUNDER_MINE') {
  index = int(); // page of the resource layer, from 1
  ident = int();
}

/**
 * Unlike the answers about occupying, this one holds neither index nor ident, so the sender has to
 * remember which land it plundered.
 */
export class Protocol_S2C_NewWorldPlunderMine extends ppclass('S_2_C_NEWWORLD_PLUNDER_MINE') {
  result = int();
  plunder_num = int();
  food = int();
  money = int();
  golden = int();
  /**
   * Number and address of the report travel in the same message here; for the land events they are
   * split between NationalWarOccupyResInfo and Protocol_S2C_NewWorldMineInfoEnd.
   */
  report_id = report();
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_NewWorldForceOccupyMine extends ppclass(
  'C_2_S_NEWWORLD_FORCE_OCCUPY_MINE',
) {
  index = int(); // page of the resource layer, from 1
  ident = int();
}

/**
 * Same request fields as plundering, but the answer names the land again and adds the two times,
 * end_time and attack_time.
 */
export class Protocol_S2C_NewWorldForceOccupyMine extends ppclass(
  'S_2_C_NEWWORLD_FORCE_OCCUPY_MINE',
) {
  result = int();
  index = int(); // page of the resource layer, from 1
  ident = int();
  end_time = int();
  attack_time = int();
  occupy_num = int();
  report_id = report();
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_S2C_NewWorldMineEarning extends ppclass('S_2_C_NEWWORLD_MINE_EARNING') {
  food = int();
  money = int();
}

export class Protocol_C2S_NewWorldRequestMineInfoByPage extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE',
) {
  index = int(); // page of the resource layer, from 1
}

/**
 * Shared by the page list and by the broadcast of a single change, so a field added or moved here
 * alters both messages. It holds ident but no index; the page has to come from the message around
 * it.
 */
export class NationalWarResOccupyInfo {
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  country_id = int();
  ident = int();
  protect_time = int();
  /**
   * Only the number of occupiers; who they are comes with Protocol_S2C_NewWorldMineOwnerInfo.
   */
  occupier_num = int();
  end_time = int();
}

export class Protocol_S2C_NewWorldMineInfoByPage extends ppclass(
  'S_2_C_NEWWORLD_MINE_INFO_BY_PAGE',
) {
  index = int(); // page of the resource layer, from 1
  count = count(short());
  occupy_info_ary = objects(NationalWarResOccupyInfo);
}

export class Protocol_C2S_NewWorldQuitResourceLayer extends ppclass(
  'C_2_S_NEWWORLD_QUIT_RESOURCE_LAYER',
) {}

export class Protocol_C2S_NewWorldRequestPersonalResourceInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO',
) {}

export class Protocol_S2C_NewWorldPersonalResource extends ppclass(
  'S_2_C_NEWWORLD_PERSONAL_RESOURCE',
) {
  occupy_num = int();
  plunder_num = int();
  /**
   * Has to be read together with ident: index 2 with ident 5 is a held land, while index 2 with
   * ident 0 means the player holds none.
   */
  index = int();
  ident = int(); // the own land; above 0 with index above 0: held
  res_pos = int();
  end_time = int();
  occupier_num = int();
}

export class Protocol_S2C_NewWorldMineStatusChangeBroadcast extends ppclass(
  'S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST',
) {
  index = int(); // page of the resource layer, from 1
  /**
   * One record through object(), not a list through objects(), hence no count in front of it.
   */
  occupy_info = object(NationalWarResOccupyInfo);
}

export class Protocol_C2S_NewWorldRequestMineInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_MINE_INFO',
) {}

// Single lands

export class NationalWarOccupyResInfo {
  /**
   * Two people are described with the same run of fields, first master and then player: name,
   * server name, server id, account number and country. Each of the three texts has its own
   * length, so the groups must not be mixed.
   */
  master_name_len = count(short());
  master_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  master_server_name_len = count(short());
  master_server_name = text(limits.MAX_PEER_NAME_LEN);
  master_server_id_len = count(short());
  master_server_id = text(limits.MAX_PEER_ID_LEN);
  master_id = longlong();
  master_country_id = int();
  player_name_len = count(short());
  player_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  player_server_name_len = count(short());
  player_server_name = text(limits.MAX_PEER_NAME_LEN);
  player_server_id_len = count(short());
  player_server_id = text(limits.MAX_PEER_ID_LEN);
  player_id = longlong();
  player_country_id = int();
  index = int();
  ident = int();
  food = int();
  money = int();
  golden = int();
  status = int(); // kind of event: NewWorldNoticeStatus
  /**
   * Only the number of the report; its address is not in the record.
   */
  report_id = report();
}

export class Protocol_S2C_NewWorldMineInfoBegin extends ppclass('S_2_C_NEWWORLD_MINE_INFO_BEGIN') {
  count = count(short());
  occupy_info_ary = objects(NationalWarOccupyResInfo);
}

/**
 * Closes the list begun by Protocol_S2C_NewWorldMineInfoBegin and gives one add_ress for the whole
 * list instead of one for each event.
 */
export class Protocol_S2C_NewWorldMineInfoEnd extends ppclass('S_2_C_NEWWORLD_MINE_INFO_END') {
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_NewWorldGoldResetOccupyMineCD extends ppclass(
  'C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD',
) {}

/**
 * Has no result code; what comes back is the res_attack_time value itself, a field that
 * Protocol_S2C_NewWorldEnter also carries.
 */
export class Protocol_S2C_NewWorldGoldResetOccupyMineCd extends ppclass(
  'S_2_C_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD',
) {
  res_attack_time = int();
}

/**
 * No page or ident is sent, in contrast to Protocol_C2S_NewWorldOccupyMine, so the sender cannot
 * choose a particular land.
 */
export class Protocol_C2S_NewWorldOccupySingleMine extends ppclass(
  'C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE',
) {}

export class Protocol_S2C_NewWorldOccupySingleMine extends ppclass(
  'S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE',
) {
  end_time = int();
  total_num = int();
  occupy_num = int();
}

export class Protocol_C2S_NewWorldSingleMineInfo extends ppclass(
  'C_2_S_NEWWORLD_SINGLE_MINE_INFO',
) {}

export class Protocol_S2C_NewWorldSingleMineInfo extends ppclass(
  'S_2_C_NEWWORLD_SINGLE_MINE_INFO',
) {
  total_num = int();
}
