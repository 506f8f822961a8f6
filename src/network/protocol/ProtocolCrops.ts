/*
 * Declares the messages and records for running a corps: creating and browsing it, its notices,
 * applications, members, posts and technology. Large lists load in two steps: a first answer gives
 * only ids, and the client then asks for details with a page of those ids. Names and details of
 * corps also travel in separate records, CropsIdName and CropsInfo, joined by crops_id. Changes to
 * one member or technology come as small messages that name the affected ids, so a loaded list can
 * be updated in place. The classes hold layout only, and field order and integer widths are part
 * of it.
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
  text,
  uchar,
  uint,
  ulonglong,
  ushort,
} from './ProtocolBase';

// Corps: their data, members, applications and technology.

export class Protocol_C2S_CreateCrops extends ppclass('C_2_S_CREATE_CROPS') {
  crops_name_len = count(ushort());
  crops_name = text(limits.MAX_CROPS_NAME_LEN);
  declare_content_len = count(ushort());
  declare_content = text(limits.MAX_CROPS_DECLARE_MSG_LEN);
}

export class Protocol_S2C_CreateCrops extends ppclass('S_2_C_CREATE_CROPS') {
  crops_id = uint();
  crops_name_len = count(ushort());
  crops_name = text(limits.MAX_CROPS_NAME_LEN);
  /**
   * The message is built like a CropsIdName followed by a CropsInfo, which is why the id appears
   * twice: the first three fields match the former, and from here on the order matches the latter.
   */
  crops_id_2 = uint();
  crops_leader_name_len = count(ushort());
  crops_leader_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = uint();
  country_id = uint();
  world_rank = uint();
  current_num = uint();
  max_num = uint();
  /**
   * A uint length, as for the board text below, while CropsInfo and the requests use ushort for
   * the same texts. Reading this part with the CropsInfo layout would misplace everything after
   * this point.
   */
  declare_content_len = count(uint());
  declare_content = text(limits.MAX_CROPS_DECLARE_MSG_LEN);
  board_content_len = count(uint());
  board_content = text(limits.MAX_CROPS_BOARD_MSG_LEN);
}

export class Protocol_C2S_DeclareMesage extends ppclass('C_2_S_DECLARE_MESSAGE') {
  message_len = count(ushort());
  message = text(limits.MAX_CROPS_DECLARE_MSG_LEN);
}

export class Protocol_C2S_UpdateBoardMessage extends ppclass('C_2_S_UPDATE_BOARD_MESSAGE') {
  board_content_len = count(ushort());
  board_content = text(limits.MAX_CROPS_BOARD_MSG_LEN);
}

export class Protocol_C2S_CropsRename extends ppclass('C_2_S_CROPS_RENAME') {
  crops_name_len = count(ushort());
  crops_name = text(); // without a width: the new name's exact bytes
}

/** In `pp`: the place where the records end as an int, then CropsInfo records. */
export class Prococol_S2C_LoadCropsInfoPerPage extends ppclass('S_2_C_LOAD_CROPS_INFO_PER_PAGE') {}

/** In `pp`: the place where the records end as an int, then CropsIdName records. */
export class Protocol_S2C_LoadAllCropsIdName extends ppclass('S_2_C_LOAD_ALL_CROPS_ID_NAME') {}

export class Protocol_C2S_LoadCropsInfo extends ppclass('C_2_S_LOAD_CROPS_INFO') {}

export class Protocol_C2S_ExitCrops extends ppclass('C_2_S_EXIT_CROPS') {}

export class Protocol_C_2_S_CANCLE_DISBAND_CROPS extends ppclass('C_2_S_CANCLE_DISBAND_CROPS') {}

/**
 * Has no fields and opens the run of id and name messages that Protocol_S2C_LoadAllCropsIdNameEnd
 * closes; the list is complete only at the end message.
 */
export class Protocol_S2C_LoadAllCropsIdNameBegin extends ppclass(
  'S_2_C_LOAD_ALL_CROPS_ID_NAME_BEGIN',
) {}

export class Protocol_S2C_LoadAllCropsIdNameEnd extends ppclass(
  'S_2_C_LOAD_ALL_CROPS_ID_NAME_END',
) {}

export class Protocol_S2C_LoadCropsInfoPerPageBegin extends ppclass(
  'S_2_C_LOAD_CROPS_INFO_PER_PAGE_BEGIN',
) {}

export class Protocol_S2C_LoadCropsInfoPerPageEnd extends ppclass(
  'S_2_C_LOAD_CROPS_INFO_PER_PAGE_END',
) {}

export class Protocol_C2S_LoadCropsInfoPerPage extends ppclass('C_2_S_LOAD_CROPS_INFO_PER_PAGE') {
  /**
   * The ids tell which corps to describe; they can be taken from the CropsIdName records, and the
   * details come back as CropsInfo records.
   */
  crops_count = count(uint());
  crops_id_list = list(uint);
}

export class Protocol_S_2_C_LOAD_CROPS_PERSON_INFO extends ppclass('S_2_C_LOAD_CROPS_PERSON_INFO') {
  crops_state = uchar();
  position_id = uchar(); // the player's post (CropsPositionEnum)
  crops_level = int();
}

export class Protocol_S2C_ExitCrops extends ppclass('S_2_C_EXIT_CROPS') {
  /**
   * Meaningful together with result: check that result is 0 before treating the player as gone.
   */
  e_type = char(); // kind of leaving: 0, or another value with its own notice
  result = char(); // 0 success
  /**
   * A duration, not a clock time: 3600 means one hour from now, so note the moment of arrival to
   * count it down.
   */
  refresh_time = uint(); // seconds before the player may join a corps again
}

export class Protocol_S2C_UpdateDisbandInfo extends ppclass('S_2_C_UPDATE_DISBAND_INFO') {
  disband_type = char();
  result = char();
  disband_cd = uint(); // seconds of the disband countdown
}

export class Protocol_S2C_DisbandCrops extends ppclass('S_2_C_DISBAND_CROPS') {
  crops_id = uint();
}

export class Protocol_S2C_DeclareMesage extends ppclass('S_2_C_DECLARE_MESSAGE') {
  result = char(); // 0 success
}

export class Protocol_S2C_UpdateBoardMessage extends ppclass('S_2_C_UPDATE_BOARD_MESSAGE') {
  result = char(); // 0 success
}

// Applications, members and technology

export class Protocol_C2S_LoadCropsApplyMemberId extends ppclass(
  'C_2_S_LOAD_CROPS_APPLY_MEMBER_ID',
) {}

export class Protocol_C2S_ApplyExitCrops extends ppclass('C_2_S_APPLY_EXIT_CROPS') {}

export class Protocol_C2S_LoadCropsMemberId extends ppclass('C_2_S_LOAD_CROPS_MEMBER_ID') {}

export class Protocol_C2S_PerDayContribute extends ppclass('C_2_S_PER_DAY_CONTRIBUTE') {}

export class Protocol_C2S_ApplyJoinCrops extends ppclass('C_2_S_APPLY_JOIN_CROPS') {
  crops_id = uint();
}

/**
 * Carries the applicant's full data in the same fields and order as CropsApplyMemberInfo, so an
 * application can join a loaded list without asking for its page.
 */
export class Protocol_S2C_ApplyJoinCrops extends ppclass('S_2_C_APPLY_JOIN_CROPS') {
  acc_id = ulonglong();
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = uint();
  prestige = uint();
  contribute = longlong();
  province_id = uint();
  area_zone_index = uint();
}

export class Protocol_S2C_ApplyExitCrops extends ppclass('S_2_C_APPLY_EXIT_CROPS') {
  result = char(); // 0 success
  exit_type = char(); // CropsApplyExitEnum
  member_id = ulonglong();
}

export class Protocol_S2C_LoadAllCropsApplyMemberId extends ppclass(
  'S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID',
) {
  /**
   * Only ids come here; names and levels follow through
   * Protocol_C2S_LoadCropsApplyMemberInfoPerPage.
   */
  count = count(uint());
  apply_member_id = list(ulonglong);
}

export class Protocol_C2S_LoadCropsApplyMemberInfoPerPage extends ppclass(
  'C_2_S_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE',
) {
  /**
   * A longer id list has to be split over several requests. If the page held 10, 25 applicants
   * would take requests of 10, 10 and 5, and an empty list would take none at all.
   */
  apply_count = count(uint()); // n, 1 to CROPS_ID_NAME_PAGE_COUNT; never sent with none
  apply_list = list(ulonglong);
}

export class CropsApplyMemberInfo {
  acc_id = ulonglong();
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = uint();
  prestige = uint();
  contribute = longlong();
  province_id = uint();
  area_zone_index = uint();
}

export class Protocol_S2C_LoadCropsApplyMemberInfoPerPage extends ppclass(
  'S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE',
) {
  count = count(uint());
  crops_apply_list = objects(CropsApplyMemberInfo);
}

export class Protocol_C2S_ConfirmApply extends ppclass('C_2_S_CONFIRM_APPLY') {
  acc_id = ulonglong();
}

/**
 * From acc_id on, the fields follow the order of CropsMemberInfo, so the accepted player can be
 * added to the member list from this message alone.
 */
export class Protocol_S2C_ConfirmApply extends ppclass('S_2_C_CONFIRM_APPLY') {
  server_time = uint();
  crops_id = uint();
  current_num = uint();
  acc_id = ulonglong();
  /**
   * A plain ushort, not wrapped in count, and the name below is a list of char instead of a text.
   * The pair is thus declared differently from name_len and name in CropsMemberInfo, so copying
   * the name across needs a conversion.
   */
  member_name_len = ushort();
  member_name = list(char, limits.MAX_ACCOUNT_NAME_LEN);
  position_id = char(); // post (CropsPositionEnum)
  level = uint();
  contribute = longlong();
  rank = uint();
  default_tech_id = uint();
  province_id = uint();
  area_zone_index = uint();
  last_log_off_time = uint();
}

export class Protocol_C2S_RefuseApply extends ppclass('C_2_S_REFUSE_APPLY') {
  acc_id = ulonglong();
}

export class Protocol_S2C_RefuseApply extends ppclass('S_2_C_REFUSE_APPLY') {
  /**
   * There is no result field; the message only names the applicant to take off the list.
   */
  acc_id = ulonglong();
}

export class Protocol_C_2_S_CROPS_AUTO_JION_SETTING extends ppclass(
  'C_2_S_CROPS_AUTO_JION_SETTING',
) {
  len = count(ushort());
  setting_str = text(limits.CROP_AUTO_JION_SETTING_LEN);
}

export class Protocol_S_2_C_CROPS_AUTO_JION_SETTING extends ppclass(
  'S_2_C_CROPS_AUTO_JION_SETTING',
) {
  len = count(ushort());
  setting_str = text(limits.CROP_AUTO_JION_SETTING_LEN);
}

export class Protocol_S2C_LoadAllCropsMemberId extends ppclass('S_2_C_LOAD_ALL_CROPS_MEMBER_ID') {
  /**
   * An extra player id stands before the count, unlike in the list of applicants, which starts
   * with its count. The two id lists cannot share one layout.
   */
  acc_id = ulonglong();
  count = count(uint());
  crops_member_id = list(ulonglong);
}

export class Protocol_C2S_LoadCropsMemberInfoPerPage extends ppclass(
  'C_2_S_LOAD_CROPS_MEMBER_INFO_PER_PAGE',
) {
  /**
   * Paged like the applicants: the ids come from Protocol_S2C_LoadAllCropsMemberId and are asked
   * for in slices of at most one page.
   */
  crops_member_count = count(uint()); // n, 1 to CROPS_ID_NAME_PAGE_COUNT; never sent with none
  crops_member_id_list = list(ulonglong);
}

export class CropsMemberInfo {
  acc_id = ulonglong();
  name_len = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  position_id = char(); // post, CropsPositionEnum
  level = uint();
  contribute = longlong();
  rank = uint();
  default_tech_id = uint();
  province_id = uint();
  area_zone_index = uint();
  last_log_off_time = uint();
}

export class Protocol_S2C_LoadCropsMemberInfoPerPage extends ppclass(
  'S_2_C_LOAD_CROPS_MEMBER_INFO_PER_PAGE',
) {
  /**
   * One clock reading for the whole page, placed ahead of the count and not repeated in the
   * records.
   */
  server_second = uint();
  count = count(uint());
  crops_member_info_list = objects(CropsMemberInfo);
}

export class Protocol_C2S_FireMember extends ppclass('C_2_S_FIRE_MEMBER') {
  member_id = ulonglong();
}

export class Protocol_S2C_FireMember extends ppclass('S_2_C_FIRE_MEMBER') {
  member_id = ulonglong();
}

export class Protocol_C2S_TransferCropsPosition extends ppclass('C_2_S_TRANSFER_CROPS_POSITION') {
  member_id = ulonglong();
}

export class Protocol_S2C_TransferCropsPosition extends ppclass('S_2_C_TRANSFER_CROPS_POSITION') {
  acc_id = ulonglong();
  recver_acc_id = ulonglong();
  /**
   * The post of recver_acc_id only. The new post of acc_id is not sent, so it has to be worked out
   * or loaded again.
   */
  recver_position_id = char();
}

export class Protocol_C2S_AdvancePosition extends ppclass('C_2_S_ADVANCE_POSITION') {
  crops_id = uint();
  member_id = ulonglong();
}

export class Protocol_S2C_AdvancePosition extends ppclass('S_2_C_ADVANCE_POSITION') {
  /**
   * Two id and post pairs, because two members are affected at once. Apply both together, or the
   * list shows one of them with an outdated post.
   */
  acc_id = ulonglong();
  position_id = char();
  exchange_acc_id = ulonglong();
  exchange_position_id = char();
}

export class Protocol_C2S_LoadCropsTechnology extends ppclass('C_2_S_LOAD_CROPS_TECHNOLOGY') {
  crops_id = uint();
}

export class Protocol_C2S_Contribute extends ppclass('C_2_S_CONTRIBUTE') {
  tech_id = uint();
  /**
   * The gold request below has no level field, so the two contribution requests differ in layout
   * as well as in id.
   */
  tech_level = uint();
  contribute_cost = uint();
}

export class Protocol_C_2_S_GOLD_CONTRIBUTE extends ppclass('C_2_S_GOLD_CONTRIBUTE') {
  tech_id = uint();
  contribute_cost = uint();
}

export class CropsTechnology {
  tech_id = uint();
  /**
   * Level 100 has no next level, so guard any lookup of level + 1.
   */
  tech_level = uint(); // level; 100 is the last
  cost_plan = uint();
}

export class Protocol_S2C_LoadCropsTechnology extends ppclass('S_2_C_LOAD_CROPS_TECHNOLOGY') {
  default_tech_id = uint();
  /**
   * Counts the technologies only; default_tech_id before it is a single value for the whole
   * message.
   */
  count = count(uint());
  crops_tech_list = objects(CropsTechnology);
}

export class Protocol_S2C_Contribute extends ppclass('S_2_C_CONTRIBUTE') {
  tech_id = uint();
  tech_level = uint();
  contribute_cost = uint();
  /**
   * Ids of 8 bytes can exceed 2 to the power 53, beyond which a JavaScript number is no longer
   * exact. Compare it with the ulonglong ids without passing through number.
   */
  acc_id = longlong(); // the contributor, signed 8 bytes unlike the other player ids
}

export class Protocol_C2S_DefaultContribute extends ppclass('C_2_S_DEFAULT_CONTRIBUTE') {
  tech_id = uint();
}

export class Protocol_S2C_DefaultContribute extends ppclass('S_2_C_DEFAULT_CONTRIBUTE') {
  tech_id = uint();
}

export class Protocol_S2C_PerDayContribute extends ppclass('S_2_C_PER_DAY_CONTRIBUTE') {
  /**
   * Ordinary and gold contributions are reported separately, as they are also made through
   * separate requests.
   */
  contribute = uint();
  gold_contribute = uint();
}

export class CropsIdName {
  crops_id = uint();
  crops_name_len = count(ushort());
  crops_name = text(limits.MAX_CROPS_NAME_LEN);
}

/**
 * Has no corps name: look it up by crops_id among the CropsIdName records, which must be loaded as
 * well before a full entry can be shown.
 */
export class CropsInfo {
  crops_id = uint();
  crops_leader_name_len = count(ushort());
  crops_leader_name = text(limits.MAX_ACCOUNT_NAME_LEN);
  crops_level = uint();
  country_id = uint();
  world_rank = uint();
  current_num = uint();
  max_num = uint();
  declare_content_len = count(ushort());
  declare_content = text(limits.MAX_CROPS_DECLARE_MSG_LEN);
  board_content_len = count(ushort());
  board_content = text(limits.MAX_CROPS_BOARD_MSG_LEN);
}
