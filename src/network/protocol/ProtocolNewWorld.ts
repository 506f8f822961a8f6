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

// The new world: map, legions, resource lands and country wars.

export class Protocol_C2S_NewWorldAttackCitySuc extends ppclass('S_2_C_NEWWORLD_ATTACK_CITY_SUC') {
  cityId = int();
  countryId = int();
  cityDef = int();
  protectTime = int();
  shuScore = int();
  weiScore = int();
  wuScore = int();
}

export class Protocol_C2S_NewWorldGetStatus extends ppclass('C_2_S_NEWWORLD_GETSTATUS') {}

export class Protocol_S2C_NewWorldStatus extends ppclass('S_2_C_NEWWORLD_STATUS') {
  result = int();
  legion_id = int();
  legion_cd_time = int();
  position = int();
  reward_val = int();
  war_status = int();
}

export class Protocol_C2S_NewWorldEnter extends ppclass('C_2_S_NEWWORLD_ENTER') {}

export class Protocol_S2C_NewWorldEnter extends ppclass('S_2_C_NEWWORLD_ENTER') {
  enter_status = int(); // 3 entered; 4, 5 and others refused
  contribution = int();
  attack_contribution = int();
  res_attack_time = int();
  legion_id = int();
  city_id = int();
  move_time = int();
  transport_start_time = int();
  transport_end_time = int();
  transport_id = int();
  transport_time = int();
  transport_num = int();
  assembly_city_id = int();
  assembly_cd_time = int();
}

export class Protocol_S2C_NewWorldTimeRefresh extends ppclass('S_2_C_NEWWORLD_TIME_REFRESH') {
  season_start_time = int();
  season_end_time = int();
  war_start_time = int();
  season_name_len = count(short());
  season_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldGetCitiesList extends ppclass('C_2_S_NEWWORLD_GET_CITIES_LIST') {}

export class NewWorldWarCity {
  city_id = int();
  country_id = int(); // owning country, 0 none
  defense = int();
  protect_time = int();
}

export class Protocol_S2C_NewWorldCityList extends ppclass('S_2_C_NEWWORLD_CITY_LIST') {
  city_num = count(short());
  city_ary = objects(NewWorldWarCity);
}

// Transport and spies

export class Protocol_C2S_NewWorldTransport extends ppclass('C_2_S_NEWWORLD_TRANSPORT') {
  ident = int();
}

export class Protocol_S2C_NewWorldTransportBegin extends ppclass('S_2_C_NEWWORLD_TRANSPORT_BEGIN') {
  ident = int();
  result = int();
  transport_count = int();
}

export class Protocol_S2C_NewWorldTransportResult extends ppclass(
  'S_2_C_NEWWORLD_TRANSPORT_RESULT',
) {
  ident = int();
  contribute = int();
  supplies = int();
  power = int();
  weapon_stone = int();
}

export class Protocol_C2S_NewWorldTransportPathDetail extends ppclass(
  'C_2_S_NEWWORLD_TRANSPORT_PATH_DETAIL',
) {}

export class NationalWarTransPort {
  ident = int();
  num = int();
  country_id = int();
  from_city_id = int();
  to_city_id = int();
  last_time = int();
}

export class Protocol_S2C_NewWorldTransportRouteInform extends ppclass(
  'S_2_C_NEWWORLD_TRANSPORT_ROUTE_INFORM',
) {
  result = int();
  transport_start_time = int();
  transport_end_time = int();
  count = count(short());
  transport_ary = objects(NationalWarTransPort);
}

export class Protocol_C2S_NewWorldPlayerTransportInfo extends ppclass(
  'C_2_S_NEWWORLD_PLAYER_TRANSPORT_INFO',
) {
  ident = int();
}

export class Protocol_S2C_NewWorldPersonalTransportInfo extends ppclass(
  'S_2_C_NEWWORLD_PERSONAL_TRANSPORT_INFO',
) {
  ident = int();
  quality = int();
}

export class Protocol_C2S_NewWorldQuitMap extends ppclass('C_2_S_NEWWORLD_QUIT_MAP') {}

export class Protocol_C2S_NewWorldSpy extends ppclass('C_2_S_NEWWORLD_SPY') {
  from_city_id = int();
  to_city_id = int();
}

export class Protocol_S2C_NewWorldSpyInfo extends ppclass('S_2_C_NEWWORLD_SPY_INFO') {
  city_id = int();
  result = int();
  spy_num = int();
}

export class Protocol_C2S_NewWorldRequireCitySpyInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO',
) {
  city_id = int();
}

export class NationalWarFormation {
  general_id = int();
  skinId = int();
  pos = char();
}

export class NationalWarCitySpyInfo {
  index = int();
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  finder_name_len = count(short());
  finder_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  finder_server_name_len = count(short());
  finder_server_name = text(limits.MAX_PEER_NAME_LEN);
  img_type = int();
  img_id = int();
  find_time = int();
  spy_time = int();
  power = int();
  is_attack = short();
  country_id = int();
  level = int();
  formation_ary = objects(NationalWarFormation, 5);
}

export class Protocol_S2C_NewWorldCitySpyInfoBegin extends ppclass(
  'S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN',
) {
  count = count(short());
  spy_info_ary = objects(NationalWarCitySpyInfo);
}

export class Protocol_S2C_NewWorldCitySpyInfoEnd extends ppclass(
  'S_2_C_NEWWORLD_CITY_SPY_INFO_END',
) {
  search = int();
  find_spy_time = int();
}

export class Protocol_C2S_NewWorldInvestigateSpy extends ppclass('C_2_S_NEWWORLD_INVESTIGATE_SPY') {
  city_id = int();
}

export class Protocol_S2C_NewWorldSpyResult extends ppclass('S_2_C_NEWWORLD_SPY_RESULT') {
  success = int();
  city_id = int();
}

export class Protocol_S2C_NewWorldSpySucBroadcast extends ppclass(
  'S_2_C_NEWWORLD_SPY_SUC_BROADCAST',
) {
  spy_country_id = int();
  city_country_id = int();
  power = int();
}

export class Protocol_C2S_NewWorldAttackSpy extends ppclass('C_2_S_NEWWORLD_ATTACK_SPY') {
  city_id = int();
  index = int();
}

export class Protocol_S2C_NewWorldAttackSpyResult extends ppclass(
  'S_2_C_NEWWORLD_ATTACK_SPY_RESULT',
) {
  result = int();
  city_id = int();
  index = int();
  report_id = report();
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_NewWorldGetPlayerSpyInfo extends ppclass(
  'C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO',
) {}

export class NationalWarSpyCityInfo {
  city_id = int();
  end_time = int(); // end of the spying, server seconds
}

export class Protocol_S2C_NewWorldPlayerSpyInfo extends ppclass('S_2_C_NEWWORLD_PLAYER_SPY_INFO') {
  spy_num = int();
  spy_limit_num = int();
  search_spy_num = int();
  search_spy_limit = int();
  spy_attack_num = int();
  count = count(short());
  city_info_ary = objects(NationalWarSpyCityInfo);
}

// Legions: membership and posts

export class Protocol_C2S_NewWorldCreateLegion extends ppclass('C_2_S_NEWWORLD_CREATE_LEGION') {
  level_limit = int();
  power_limit = int();
  auto_apply = int();
  flag = int();
  name_len = count(short());
  name = text(limits.MAX_LEGION_NAME_LEN);
  declare_content_len = count(short());
  declare_content = text(limits.MAX_LEGION_DECLARE_LEN);
}

export class Protocol_S2C_NewWorldCreateLegion extends ppclass('S_2_C_NEWWORLD_CREATE_LEGION') {
  legion_id = int();
  result = int(); // 0 success
}

export class Protocol_S2C_NewWorldCreateLegionBroadcast extends ppclass(
  'S_2_C_NEWWORLD_CREATE_LEGION_BROADCAST',
) {
  legion_id = int();
  country_id = int();
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldApplyJoinLegion extends ppclass(
  'C_2_S_NEWWORLD_APPLY_JOIN_LEGION',
) {
  legion_id = int();
}

export class Protocol_S2C_NewWorldApplyJoinLegion extends ppclass(
  'S_2_C_NEWWORLD_APPLY_JOIN_LEGION',
) {
  legion_id = int();
  result = int(); // a JOIN_LEGIOM code; SUCCESS: joined at once
}

export class Protocol_S2C_NewWorldApplyJoinLegionInform extends ppclass(
  'S_2_C_NEWWORLD_APPLY_JOIN_LEGION_INFORM',
) {
  legion_id = int();
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_NewWorldApproveJoinLegion extends ppclass(
  'C_2_S_NEWWORLD_APPROVE_JOIN_LEGION',
) {
  acc_id = longlong();
  is_confirm = int(); // 1 to admit, 0 to refuse
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_NewWorldApproveJoinLegion extends ppclass(
  'S_2_C_NEWWORLD_APPROVE_JOIN_LEGION',
) {
  is_confirm = int(); // 1 to admit, 0 to refuse
  result = int(); // a JOIN_LEGIOM code
}

export class Protocol_S2C_NewWorldJoinLegionInform extends ppclass(
  'S_2_C_NEWWORLD_JOIN_LEGION_INFORM',
) {
  legion_id = int();
  member_id = int();
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_NewWorldBatchApprovalJoinLegion extends ppclass(
  'C_2_S_NEWWORLD_BATCH_APPROVAL_JOIN_LEGION',
) {
  is_confirm = int(); // 1 to admit, 0 to refuse
}

export class NationalWarLegionApplyMember {
  member_id = int();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_NewWorldBatchJoinLegion extends ppclass(
  'S_2_C_NEWWORLD_BATCH_JOIN_LEGION',
) {
  legion_id = int();
  num = count(short());
  member_ary = objects(NationalWarLegionApplyMember);
}

export class Protocol_C2S_NewWorldJoinLegion extends ppclass('C_2_S_NEWWORLD_JOIN_LEGION') {
  legion_id = int();
}

export class Protocol_S2C_NewWorldJoinLegion extends ppclass('S_2_C_NEWWORLD_JOIN_LEGION') {
  legion_id = int();
  result = int();
}

export class Protocol_C2S_NewWorldAutoJoinLegion extends ppclass(
  'C_2_S_NEWWORLD_AUTO_JOIN_LEGION',
) {}

export class Protocol_C2S_NewWorldNominateSubLegionCommander extends ppclass(
  'C_2_S_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER',
) {
  member_id = int();
}

export class Protocol_S2C_NewWorldNominateSubLegionCommander extends ppclass(
  'S_2_C_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER',
) {
  member_id = int();
  result = int();
}

export class Protocol_C2S_NewWorldHandoverCommander extends ppclass(
  'C_2_S_NEWWORLD_HANDOVER_COMMANDER',
) {
  member_id = int();
}

export class Protocol_S2C_NewWorldHandoverCommander extends ppclass(
  'S_2_C_NEWWORLD_HANDOVER_COMMANDER',
) {
  member_id = int();
  result = int();
}

export class Protocol_S2C_NewWorldCommanderChangeInfrom extends ppclass(
  'S_2_C_NEWWORLD_COMMANDER_CHANGE_INFROM',
) {
  legion_id = int();
  member_id = int();
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_NewWorldQuitLegion extends ppclass('C_2_S_NEWWORLD_QUIT_LEGION') {}

export class Protocol_S2C_NewWorldQuitLegion extends ppclass('S_2_C_NEWWORLD_QUIT_LEGION') {
  result = int();
  is_kick = int(); // 1 when the member was expelled
}

export class Protocol_S2C_NewWorldQuitLegionInform extends ppclass(
  'S_2_C_NEWWORLD_QUIT_LEGION_INFORM',
) {
  legion_id = int();
  member_id = int();
  is_kick = int(); // 1 when the member was expelled
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_NewWorldEliminateFromLegion extends ppclass(
  'C_2_S_NEWWORLD_ELIMINATE_FROM_LEGION',
) {
  member_id = int();
}

export class Protocol_S2C_NewWorldEliminateFromLegion extends ppclass(
  'S_2_C_NEWWORLD_ELIMINATE_FROM_LEGION',
) {
  result = int();
}

export class Protocol_C2S_NewWorldDissolveLegion extends ppclass(
  'C_2_S_NEWWORLD_DISSOLVE_LEGION',
) {}

export class Protocol_S2C_NewWorldDissolveLegion extends ppclass('S_2_C_NEWWORLD_DISSOLVE_LEGION') {
  result = int();
}

export class Protocol_C2S_NewWorldLegionMateInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGIONMATE_INFO',
) {}

export class NationalWarLegionMember {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  member_id = int();
  level = int();
  online = int();
  position = int(); // LEGION_MEMBER_TYPE
  contribute = int();
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_NewWorldLegionMembersBegin extends ppclass(
  'S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN',
) {
  count = count(short());
  member_ary = objects(NationalWarLegionMember);
}

export class Protocol_S2C_NewWorldLegionMembersEnd extends ppclass(
  'S_2_C_NEWWORLDLEGION_MEMBERS_END',
) {
  supp_leader = int(); // member number of the coming commander; 0 or below: none
  transfer_time = int(); // server time of the hand-over; 0 or below: none
}

export class Protocol_C2S_NewWorldApplyList extends ppclass('C_2_S_NEWWORLD_APPLYLIST') {}

export class NationalWarLegionApplicant {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  level = int();
  power = int();
}

export class Protocol_S2C_NewWorldLegionApplyListBegin extends ppclass(
  'S_2_C_NEWWORLD_LEGION_APPLY_LIST_BEGIN',
) {
  count = count(short());
  applicant_ary = objects(NationalWarLegionApplicant);
}

export class Protocol_S2C_NewWorldLegionApplyListEnd extends ppclass(
  'S_2_C_NEWWORLD_LEGION_APPLY_LIST_END',
) {}

export class Protocol_C2S_NewWorldLegionEditLimit extends ppclass(
  'C_2_S_NEWWORLD_LEGION_EDIT_LIMIT',
) {
  level_limit = int();
  power_limit = int();
  auto_apply = int();
}

export class Protocol_S2C_NewWorldLegionEditLimit extends ppclass(
  'S_2_C_NEWWORLD_LEGION_EDIT_LIMIT',
) {
  result = int();
}

// Legions: data, cities, technology and ranks

export class Protocol_C2S_NewWorldLegionDetailInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGION_DETAILINFO',
) {}

export class Protocol_S2C_NewWorldLegionDetailInfo extends ppclass(
  'S_2_C_NEWWORLD_LEGION_DETAIL_INFO',
) {
  id = int();
  flag = int();
  level = int();
  member_num = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  commander_name_len = count(short());
  commander_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  commander_server_name_len = count(short());
  commander_server_name = text(limits.MAX_PEER_NAME_LEN);
  sub_commander_1_name_len = count(short());
  sub_commander_1_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN); // empty: seat free
  sub_commander_1_server_name_len = count(short());
  sub_commander_1_server_name = text(limits.MAX_PEER_NAME_LEN);
  sub_commander_2_name_len = count(short());
  sub_commander_2_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN); // empty: seat free
  sub_commander_2_server_name_len = count(short());
  sub_commander_2_server_name = text(limits.MAX_PEER_NAME_LEN);
  msg_len = count(short());
  msg = text(limits.MAX_LEGION_MSG_LEN);
  declare_content_len = count(short());
  declare_content = text(limits.MAX_LEGION_DECLARE_LEN);
  sign_in_num = int();
  is_sign_in = char(); // above 0: the player signed in
  is_draw = char(); // above 0: the occupancy reward was taken
  move_time = int(); // the legion's move time, server seconds
  city_id = int();
  recruit_num = int();
}

export class Protocol_C2S_NewWorldEditAnnouncement extends ppclass(
  'C_2_S_NEWWORLD_EDIT_ANNOUNCEMENT',
) {
  msg_len = count(short());
  msg = text(limits.MAX_LEGION_MSG_LEN);
}

export class Protocol_S2C_NewWorldEditAnnouncement extends ppclass(
  'S_2_C_NEWWORLD_EDIT_ANNOUNCEMENT',
) {
  result = int(); // 1 for success
}

export class Protocol_C2S_NewWorldEditLegionLogo extends ppclass(
  'C_2_S_NEWWORLD_EDIT_LEGION_LOGO',
) {
  flag = int();
}

export class Protocol_S2C_NewWorldChangeLegionLogo extends ppclass(
  'S_2_C_NEWWORLD_CHANGE_LEGION_LOGO',
) {
  flag = int();
}

export class Protocol_C2S_NewWorldSignIn extends ppclass('C_2_S_NEWWORLD_SIGNIN') {}

export class Protocol_S2C_NewWorldSignIn extends ppclass('S_2_C_NEWWORLD_SIGN_IN') {
  sign_in = int(); // above 0: the sign-in was accepted
  signNum = int();
  money = int(); // reward received; 0 for none
  jade = int(); // reward received; 0 for none
}

export class Protocol_C2S_NewWorldEditDeclaration extends ppclass(
  'C_2_S_NEWWORLD_EDIT_DECLARATION',
) {
  declare_content_len = count(short());
  declare_content = text(limits.MAX_LEGION_DECLARE_LEN);
}

export class Protocol_S2C_NewWorldEditDeclaration extends ppclass(
  'S_2_C_NEWWORLD_EDIT_DECLARATION',
) {
  result = int(); // 1 for success
}

export class Protocol_C2S_NewWorldCheckDeclaration extends ppclass(
  'C_2_S_NEWWORLD_CHECK_DECLARATION',
) {
  legion_id = int();
}

export class Protocol_S2C_NewWorldDeclararionInfoLimit extends ppclass(
  'S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT',
) {
  legion_id = int();
  level_limit = int();
  power_limit = int();
  auto_apply = int();
  flag = int();
  declare_content_len = count(short());
  declare_content = text(limits.MAX_LEGION_DECLARE_LEN);
}

export class Protocol_C2S_NewWorldLegionTechnologyInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO',
) {}

export class NationalWarLegionTech {
  tech_id = int();
  exp = int();
  level = int();
}

export class Protocol_S2C_NewWorldTechnologyInfo extends ppclass('S_2_C_NEWWORLD_TECHNOLOGY_INFO') {
  contribution = int();
  count = count(short());
  tech_info_ary = objects(NationalWarLegionTech);
}

export class Protocol_C2S_NewWorldUpgradeTechnology extends ppclass(
  'C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY',
) {
  tech_id = int();
}

export class Protocol_S2C_NewWorldTechnologyUpgrade extends ppclass(
  'S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE',
) {
  tech_id = int();
  tech_level = int();
  contribution = int();
}

export class Protocol_C2S_NewWorldMoveInCity extends ppclass('C_2_S_NEWWORLD_MOVEIN_CITY') {
  city_id = int();
}

export class Protocol_S2C_NewWorldLegionMoveToCity extends ppclass(
  'S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY',
) {
  city_id = int();
}

export class Protocol_S2C_NewWorldLegionMoveToCityInform extends ppclass(
  'S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM',
) {
  legion_id = int();
  city_id = int();
  reset_time = int();
}

export class Protocol_C2S_NewWorldCityLegionInfo extends ppclass(
  'C_2_S_NEWWORLD_CITY_LEGION_INFO',
) {
  city_id = int();
  area_index = int(); // the area the screen shows, from 0
  move = int(); // 0 the same area, -1 the previous, 1 the next
}

export class NationalWarCityMember {
  member_id = int();
  level = short();
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  flag_name_len = count(short());
  flag_name = text(limits.MAX_FLAG_NAME_LEN);
  attack_val = int();
  protect_time = int(); // end of the player's protection; the player cannot be attacked before it
  officer = short();
  city_skin = short();
  appearanceType = int();
}

export class Protocol_S2C_NewWorldCityLegionInfoBegin extends ppclass(
  'S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN',
) {
  count = count(short());
  city_legion_ary = objects(NationalWarCityMember);
}

export class Protocol_S2C_NewWorldCityLegionInfoEnd extends ppclass(
  'S_2_C_NEWWORLD_CITY_LEGION_INFO_END',
) {
  result = int(); // 0 success
  legion_id = int();
  flag = int();
  country_id = int();
  area_index = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldCityMemberInfo extends ppclass(
  'C_2_S_NEWWORLD_CITY_MEMBER_INFO',
) {
  legion_id = int();
}

export class Protocol_C2S_NewWorldLegionRank extends ppclass('C_2_S_NEWWORLD_LEGION_RANK') {
  pos = int(); // 0-based rank of the first legion of the page
}

export class NationalWarLegion {
  legion_id = int();
  country_id = int();
  member_num = int();
  level = int();
  contribution = int();
  name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  commander_name_len = count(short());
  commander_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  commander_server_len = count(short());
  commander_server = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_NewWorldLegionRank extends ppclass('S_2_C_NEWWORLD_LEGION_RANK') {
  pos = int(); // 0-based rank of the first legion of the page
  self_rank = int();
  cd_time = int(); // until then no legion may be created or auto-joined
  count = count(short());
  legion_ary = objects(NationalWarLegion);
}

export class Protocol_C2S_NewWorldQueryLegion extends ppclass('C_2_S_NEWWORLD_QUERY_LEGION') {
  name_len = count(short());
  name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_S2C_NewWorldQueryLegion extends ppclass('S_2_C_NEWWORLD_QUERY_LEGION') {
  result = int(); // above 0: a legion of that name exists
  self_rank = int();
  op_rank = int();
  legion = objects(NationalWarLegion, 1);
}

// Resource lands

export class Protocol_C2S_NewWorldOccupyMine extends ppclass('C_2_S_NEWWORLD_OCCUPY_MINE') {
  index = int(); // page of the resource layer, from 1
  ident = int();
  occupy = int(); // 1 to take a land that has no occupier as its owner
}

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

export class Protocol_S2C_NewWorldPlunderMine extends ppclass('S_2_C_NEWWORLD_PLUNDER_MINE') {
  result = int();
  plunder_num = int();
  food = int();
  money = int();
  golden = int();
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

export class NationalWarResOccupyInfo {
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  country_id = int();
  ident = int();
  protect_time = int();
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
  occupy_info = object(NationalWarResOccupyInfo);
}

export class Protocol_C2S_NewWorldRequestMineInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_MINE_INFO',
) {}

// Country war: fights and assembly

export class Protocol_S2C_NewWorldPlayerStatus extends ppclass('S_2_C_NEWWORLD_PLAYER_STATUS') {
  cross_index = int(); // the player's status: 0 old world, 131 in the new world
  cd_time = int(); // end of the cool-down for entering, server seconds
}

export class Protocol_C2S_NewWorldRefreshTeam extends ppclass('C_2_S_NEWWORLD_REFRESH_TEAM') {}

export class Protocol_C2S_NewWorldAttackEnemyTeam extends ppclass(
  'C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM',
) {
  battle_index = int();
}

export class NationalWarBattleHistory {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  report_add_ress_len = count(short());
  report_add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
  report_id = report();
  is_win = int(); // non-zero when the player of this history won
  is_atk = int(); // non-zero when the player of this history was the attacker
  win_num = int();
  city_id = int();
  battle_time = int();
}

export class Protocol_S2C_NewWorldAttackEnemyTeam extends ppclass(
  'S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM',
) {
  result = int(); // 0: the fight took place; any other value: refused
  battle_index = int();
  win_num = int();
  life = int();
  cur_integral = int();
  status = int();
  opp_life = int();
  opp_status = int();
  history = objects(NationalWarBattleHistory, 1);
}

export class Protocol_S2C_NewWorldNoticeEnemyTeam extends ppclass(
  'S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM',
) {
  win_num = int();
  life = int();
  cur_integral = int();
  status = int();
  history = objects(NationalWarBattleHistory, 1);
}

export class Protocol_C2S_NewWorldAttackWall extends ppclass('C_2_S_NEWWORLD_ATTACK_WALL') {}

export class Protocol_S2C_NewWorldAttackWall extends ppclass('S_2_C_NEWWORLD_ATTACK_WALL') {
  result = int(); // a value above 0: refused; otherwise the attack took place
  status = int();
  city_id = int();
  life = int();
  cur_integral = int();
}

export class Protocol_C2S_NewWorldHistoryAttackRecord extends ppclass(
  'C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD',
) {}

export class Protocol_S2C_NewWorldHistoryAttackRecordBegin extends ppclass(
  'S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN',
) {
  count = count(short());
  history_ary = objects(NationalWarBattleHistory);
}

export class Protocol_S2C_NewWorldHistoryAttackRecordEnd extends ppclass(
  'S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END',
) {}

export class NationalWarBattlePlayerInfo {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  country_id = int();
}

export class Protocol_S2C_NewWorldCityPlayerInfoRefresh extends ppclass(
  'S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH',
) {
  city_id = int();
  shu_num = int(); // players of country 1 in the city
  wei_num = int(); // players of country 3 in the city
  wu_num = int(); // players of country 2 in the city
  country_id = int();
  count = count(short());
  player_info_ary = objects(NationalWarBattlePlayerInfo);
}

export class Protocol_C2S_NewWorldCityLeave extends ppclass('C_2_S_NEWWORLD_CITY_LEAVE') {}

export class Protocol_C2S_NewWorldSetupAssemblyCity extends ppclass(
  'C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY',
) {
  city_id = int();
}

export class Protocol_S2C_NewWorldSetupAssemblyCity extends ppclass(
  'S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY',
) {
  city_id = int();
  cd_time = int();
}

export class Protocol_C2S_NewWorldSetupAssemblyPlayerCount extends ppclass(
  'C_2_S_NEWWORLD_SETUP_ASSEMBLY_PLAYER_COUNT',
) {}

export class Protocol_S2C_NewWorldSetupAssemblyPlayerCount extends ppclass(
  'S_2_C_NEWWORLD_SETUP_ASSEMBLY_PLAYER_COUNT',
) {
  city_id = int();
  player_count = int();
}

export class Protocol_S2C_NewWorldCountryWarStatus extends ppclass(
  'S_2_C_NEWWORLD_COUNTRY_WAR_STATUS',
) {
  war_status = int(); // the country-war state, CountryWarStateEnum
}

// Resource lands and players

export class NationalWarOccupyResInfo {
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
  report_id = report();
}

export class Protocol_S2C_NewWorldMineInfoBegin extends ppclass('S_2_C_NEWWORLD_MINE_INFO_BEGIN') {
  count = count(short());
  occupy_info_ary = objects(NationalWarOccupyResInfo);
}

export class Protocol_S2C_NewWorldMineInfoEnd extends ppclass('S_2_C_NEWWORLD_MINE_INFO_END') {
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_NewWorldGoldResetOccupyMineCD extends ppclass(
  'C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD',
) {}

export class Protocol_S2C_NewWorldGoldResetOccupyMineCd extends ppclass(
  'S_2_C_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD',
) {
  res_attack_time = int();
}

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

export class Protocol_C2S_NewWorldRequestPlayerInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_PLAYER_INFO',
) {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_NewWorldPlayerInfo extends ppclass('S_2_C_NEWWORLD_PLAYER_INFO') {
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  leave_msg_len = count(short());
  leave_msg = text(limits.MAX_LEGION_LEAVE_MSG_LEN);
  level = int();
  country_id = int();
  img_type = int();
  img_id = int();
}

// War reports, recruitment and ranks

export class NationalWarCityLegion {
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  integral = int(); // the legion's integral (in a city: its share of the city)
}

export class NationalWarReport {
  win_num = int();
  failed_num = int();
  atk_wall_num = int();
  battle_integral = int();
  city_integral = int();
  occupy_city_num = int();
  occupied_city_num = int();
  rank = int(); // the country's place among the three countries, 1 to 3
  country_id = int(); // the country (1, 2 or 3, as Role.countryId)
  top_legion_ary = objects(NationalWarCityLegion, 3);
}

export class Protocol_S2C_NewWorldWarCountryReportInfo extends ppclass(
  'S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO',
) {
  rank = int(); // the player's personal place in the war; 0 = not ranked
  has_reward = int(); // state of the player's war reward: 0 nothing to claim, 1 claimable
  integral = int();
  player_rank_max = int();
  war_end_time = int(); // end of the war, server clock in seconds
  battle_report_ary = objects(NationalWarReport, 3);
}

export class Protocol_C2S_NewWorldRecruitmentTalents extends ppclass(
  'C_2_S_NEWWORLD_RECRUITMENT_TALENTS',
) {}

export class Protocol_S2C_NewWorldRecruitmentTalents extends ppclass(
  'S_2_C_NEWWORLD_RECRUITMENT_TALENTS',
) {
  result = int(); // 0 advert sent
  num = int();
}

export class Protocol_S2C_NewWorldRecruitmentTalentsBroadcast extends ppclass(
  'S_2_C_NEWWORLD_RECRUITMENT_TALENTS_BROADCAST',
) {
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldPersonalIntegralRank extends ppclass(
  'C_2_S_NEWWORLD_PERSONAL_INTEGRAL_RANK',
) {}

export class NationalWarPlayerRank {
  acc_id = longlong();
  rank = int(); // place, 1 = best
  country_id = int(); // the player's country; 0 or less = none
  integral = int();
  legion_id = int(); // the player's legion; 0 or less = none
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN); // the legion's name; empty = none
}

export class Protocol_S2C_NewWorldPersonalIntegralRank extends ppclass(
  'S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_BEGIN',
) {
  count = count(short());
  player_rank_ary = objects(NationalWarPlayerRank);
}

export class Protocol_S2C_NewWorldPersonalIntegralRankEnd extends ppclass(
  'S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END',
) {
  rank = int(); // the player's own place; 0 = not ranked
  integral = int();
  rank_max = int();
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  draw_num = count(short());
  integral_ary = list(int); // draw_num values: the score thresholds of the claimed score rewards
}

export class Protocol_C2S_NewWorldLegionIntegralRank extends ppclass(
  'C_2_S_NEWWORLD_LEGION_INTEGRAL_RANK',
) {}

export class NationalWarLegionRank {
  rank = int(); // place, 1 = best
  country_id = int();
  integral = int();
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_S2C_NewWorldLegionIntegralRankBegin extends ppclass(
  'S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_BEGIN',
) {
  count = count(short());
  legion_rank_ary = objects(NationalWarLegionRank);
}

export class Protocol_S2C_NewWorldLegionIntegralRankEnd extends ppclass(
  'S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_END',
) {
  rank = int();
  integral = int();
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

// Occupied cities and rewards

export class Protocol_C2S_NewWorldGetCityReward extends ppclass('C_2_S_NEWWORLD_GET_CITY_REWARD') {}

export class Protocol_S2C_NewWorldGetCityReward extends ppclass('S_2_C_NEWWORLD_GET_CITY_REWARD') {
  is_draw = int();
  gold = int(); // gold granted; 0 or less means that nothing was granted
}

export class Protocol_C2S_NewWorldRequestLegionOccupancy extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_LEGION_OCCUPANCY',
) {}

export class NationalWarLegionOccupyInfo {
  city_id = int();
  city_integral = int();
  occupy_val = double(); // the legion's occupancy of the city as a fraction
}

export class Protocol_S2C_NewWorldLegionOccupancy extends ppclass(
  'S_2_C_NEWWORLD_LEGION_OCCUPANCY',
) {
  legion_id = int();
  count = count(short());
  occupy_info_ary = objects(NationalWarLegionOccupyInfo);
}

export class Protocol_C2S_NewWorldRequestCityLegionOccupyInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO',
) {
  city_id = int();
}

export class Protocol_S2C_NewWorldCityLegionOccupancy extends ppclass(
  'S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY',
) {
  city_id = int();
  country_id = int(); // the country that holds the city (COUNTRY_TYPE)
  legion_num = int();
  shu_num = int();
  wei_num = int();
  wu_num = int();
  count = count(short());
  city_legion_ary = objects(NationalWarCityLegion);
}

export class Protocol_S2C_NewWorldCityBattleResult extends ppclass(
  'S_2_C_NEWWORLD_CITY_BATTLE_RESULT',
) {
  shu_integral = int();
  wei_integral = int();
  wu_integral = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldAttackPlayer extends ppclass('C_2_S_NEWWORLD_ATTACK_PLAYER') {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_S2C_NewWorldAttackEnemy extends ppclass('S_2_C_NEWWORLD_ATTACK_ENEMY') {
  error = int(); // 0 success
  is_win = int();
  report_id = report();
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
}

export class Protocol_C2S_NewWorldGetOccupancyReward extends ppclass(
  'C_2_S_NEWWORLD_GET_OCCUPANCY_REWARD',
) {}

export class Protocol_S2C_NewWorldOccupancyReward extends ppclass(
  'S_2_C_NEWWORLD_OCCUPANCY_REWARD',
) {
  occupy_val = double();
  reset_time = int();
}

export class Protocol_C2S_NewWorldGetCountryWarReward extends ppclass(
  'C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD',
) {
  use_gold = int(); // 0: claim in the ordinary way
}

export class Protocol_S2C_NewWorldGetCountryWarReward extends ppclass(
  'S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD',
) {
  result = int(); // 0 on success, any other value on failure
  use_gold = int();
}

export class Protocol_C2S_NewWorldRequestOccupancyCityInfo extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO',
) {}

export class Protocol_S2C_NewWorldRequestOccupancyCityInfo extends ppclass(
  'S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO',
) {
  is_draw = int(); // non-zero when the occupied-city reward has been claimed
  l_num = int();
  s_num = int();
  p_num = int();
  war_end_time = int(); // end of the last country war in server seconds
}

export class Protocol_C2S_NewWorldReturnOldWorld extends ppclass(
  'C_2_S_NEWWORLD_RETURN_OLD_WORLD',
) {}

export class Protocol_S2C_NewWorldReturnOldWorld extends ppclass(
  'S_2_C_NEWWORLD_RETURN_OLD_WORLD',
) {
  result = int();
  cd_time = int();
}

// Marches, city states and formations

export class Protocol_S2C_NewWorldPlayerMoveStatus extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_MOVE_STATUS',
) {
  status = int(); // the player's move state (NewWorldMoveStateEnum)
  from_city_id = int();
  to_city_id = int();
  move_end_time = int(); // server time in seconds at which the march reaches to_city_id
  prepare_cd = int();
  battle_cd = int();
  win_num = int();
  life = int(); // the player's remaining lives in the country war, out of 20
  cur_integral = int();
}

export class NationalWarBattlePlayer {
  name_len = count(short());
  name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
  level = int();
  country_id = int(); // the player's country, 1 to 3
  power = int();
  life = int();
  index = int();
}

export class Protocol_S2C_NewWorldBattlePlayerListBegin extends ppclass(
  'S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN',
) {
  count = count(short());
  battle_player_ary = objects(NationalWarBattlePlayer);
}

export class Protocol_S2C_NewWorldBattlePlayerListEnd extends ppclass(
  'S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END',
) {
  city_id = int();
}

export class Protocol_C2S_NewWorldMoveToCity extends ppclass('C_2_S_NEWWORLD_MOVE_TO_CITY') {
  to_city_id = int();
}

export class NationalWarPlayerMoveInfo {
  from_city_id = short();
  to_city_id = short();
  member_num = int();
  end_time = int(); // server time in seconds at which the march arrives
  country_id = char(); // the marching country, 1 to 3
}

export class Protocol_S2C_NewWorldPlayerMoveRoute extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE',
) {
  count = count(short());
  move_info_ary = objects(NationalWarPlayerMoveInfo);
}

export class Protocol_C2S_NewWorldRetireFromCity extends ppclass(
  'C_2_S_NEWWORLD_RETIRE_FROM_CITY',
) {}

export class Protocol_C2S_NewWorldRequestPlayerMoveStatus extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS',
) {}

export class Protocol_C2S_NewWorldCancelMove extends ppclass('C_2_S_NEWWORLD_CANCEL_MOVE') {}

export class Protocol_C2S_NewWorldEnterCity extends ppclass('C_2_S_NEWWORLD_ENTER_CITY') {
  city_id = int();
}

export class NationalWarCityDef {
  city_id = int();
  def_val = int();
}

export class Protocol_S2C_NewWorldCityDefenceRefresh extends ppclass(
  'S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH',
) {
  num = count(short());
  city_def_ary = objects(NationalWarCityDef); // one entry per city: city_id (the city) and def_val
}

export class Protocol_C2S_NewWorldRequestCityStatus extends ppclass(
  'C_2_S_NEWWORLD_REQUEST_CITY_STATUS',
) {}

export class NationalWarCityBattleStatus {
  city_id = int();
  atk_num = int();
  def_num = int();
  country_id = int();
  shu_integral = int();
  wei_integral = int();
  wu_integral = int();
}

export class Protocol_S2C_NewWorldCityStatusRefresh extends ppclass(
  'S_2_C_NEWWORLD_CITY_STATUS_REFRESH',
) {
  num = count(short());
  city_status_ary = objects(NationalWarCityBattleStatus);
}

export class Protocol_C2S_NewWorldSaveBattleFormation extends ppclass(
  'C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION',
) {}

export class Protocol_S2C_NewWorldSaveBattleFormation extends ppclass(
  'S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION',
) {
  result = int(); // 1 saved; any other value failed
}

// Results and scores

export class Protocol_C2S_NewWorldLegionReportInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGION_REPORT_INFO',
) {}

export class Protocol_C2S_NewWorldGetIntegralRankReward extends ppclass(
  'C_2_S_NEWWORLD_GET_INTEGRAL_RANK_REWARD',
) {
  integral = int();
}

export class Protocol_S2C_NewWorldGetIntegralRankReward extends ppclass(
  'S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD',
) {
  result = int(); // 0 claimed; any other value refused
  integral = int();
}

export class NationalWarBattlePlayerSimple {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  country_id = int(); // the player's country, 1 to 3
  formation_id = int();
  win_num = int();
}

export class NationalWarCityBattleResult {
  report_id = report();
  is_win = int(); // the battle's outcome, 1 a win
  add_ress_len = count(short());
  add_ress = text(limits.MAX_REPORT_ADDRESS_LEN);
  atk_player = objects(NationalWarBattlePlayerSimple, 1);
  def_player = objects(NationalWarBattlePlayerSimple, 1);
}

export class Protocol_S2C_NewWorldBattleResult extends ppclass('S_2_C_NEWWORLD_BATTLE_RESULT') {
  battle_num = count(short());
  battle_result_ary = objects(NationalWarCityBattleResult);
}

export class Protocol_C2S_NewWorldLegionRankInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGION_RANK_INFO',
) {}

export class NationalWarLegionRankInfo {
  rank = int();
  country_id = int();
  value = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_S2C_NewWorldLegionRankInfo extends ppclass(
  'S_2_C_NEWWORLD_LEGION_RANK_INFO',
) {
  rank_num = count(short());
  rank_ary = objects(NationalWarLegionRankInfo);
}

export class Protocol_S2C_NewWorldLegionRankInfoEnd extends ppclass(
  'S_2_C_NEWWORLD_LEGION_RANK_INFO_END',
) {
  rank = int();
  value = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}

export class Protocol_C2S_NewWorldPlayerRankInfo extends ppclass(
  'C_2_S_NEWWORLD_PLAYER_RANK_INFO',
) {
  rank_type = int(); // which list: the rank window asks for 1, its contribution list
}

export class NationalWarPlayerRankInfo {
  acc_id = longlong();
  rank = int();
  country_id = int();
  value = int();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_NewWorldPlayerRankInfo extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_RANK_INFO',
) {
  rank_num = count(short());
  rank_ary = objects(NationalWarPlayerRankInfo);
}

export class Protocol_S2C_NewWorldPlayerRankInfoEnd extends ppclass(
  'S_2_C_NEWWORLD_PLAYER_RANK_INFO_END',
) {
  rank_type = int();
  rank = int();
  value = int();
}

export class Protocol_C2S_NewWorldCountryScoreInfo extends ppclass(
  'C_2_S_NEWWORLD_COUNTRY_SCORE_INFO',
) {}

export class Protocol_S2C_NewWorldCountryScoreInfo extends ppclass(
  'S_2_C_NEWWORLD_COUNTRY_SCORE_INFO',
) {
  shuScore = int();
  weiScore = int();
  wuScore = int();
}
