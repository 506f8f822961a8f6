/*
 * Describes the messages for founding, joining, governing and ranking legions. An applicant is
 * known by acc_id and server_id, which approval sends back; once admitted, a member is known by
 * member_id, which nomination, hand-over and expulsion use. Rosters, applications and city members
 * arrive as a Begin message with records and an End message that closes the list. Result codes are
 * not uniform: 0 is success for some answers and 1 for others, so each has to be tested by its own
 * rule.
 */
import { limits } from '@/config/settings';
import { char, count, int, longlong, objects, ppclass, short, text } from './ProtocolBase';

// The legions of the new world.

// Membership and posts

export class Protocol_C2S_NewWorldCreateLegion extends ppclass('C_2_S_NEWWORLD_CREATE_LEGION') {
  /**
   * The level_limit, power_limit and auto_apply settings recur in the same order in
   * Protocol_C2S_NewWorldLegionEditLimit and Protocol_S2C_NewWorldDeclararionInfoLimit.
   */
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
  /**
   * Zero is the good case here, while the answers to editing the announcement or the declaration
   * use 1.
   */
  result = int(); // 0 success
}

export class Protocol_S2C_NewWorldCreateLegionBroadcast extends ppclass(
  'S_2_C_NEWWORLD_CREATE_LEGION_BROADCAST',
) {
  legion_id = int();
  country_id = int();
  /**
   * The person's name, bounded by the commander limit; the legion's own name follows further down
   * as legion_name with a different limit.
   */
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

/**
 * Brings the acc_id and server_id of the applicant, the two values
 * Protocol_C2S_NewWorldApproveJoinLegion has to send back to decide the case.
 */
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
  /**
   * Stands between the two halves of the applicant's identity, acc_id above and server_id below.
   */
  is_confirm = int(); // 1 to admit, 0 to refuse
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

/**
 * Repeats the decision but not the applicant, so the sender has to remember whom it was about, for
 * instance to drop the entry from its list.
 */
export class Protocol_S2C_NewWorldApproveJoinLegion extends ppclass(
  'S_2_C_NEWWORLD_APPROVE_JOIN_LEGION',
) {
  is_confirm = int(); // 1 to admit, 0 to refuse
  result = int(); // a JOIN_LEGIOM code
}

/**
 * Announces the newcomer with a member_id, the number later requests about posts and expulsion
 * work with.
 */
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

/**
 * One decision and no applicant ids: 1 admits and 0 refuses the applicants together instead of one
 * by one.
 */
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
  /**
   * Plays the part that count plays in the other lists: the number of entries in member_ary.
   */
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

/**
 * Names no legion, unlike Protocol_C2S_NewWorldJoinLegion, so the choice is left to the receiver.
 */
export class Protocol_C2S_NewWorldAutoJoinLegion extends ppclass(
  'C_2_S_NEWWORLD_AUTO_JOIN_LEGION',
) {}

export class Protocol_C2S_NewWorldNominateSubLegionCommander extends ppclass(
  'C_2_S_NEWWORLD_NOMINATE_SUB_LEGION_COMMANDER',
) {
  member_id = int();
}

/**
 * Returns member_id along with the result, so the right roster entry can be found without keeping
 * the request.
 */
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

/**
 * A hand-over may still lie ahead: Protocol_S2C_NewWorldLegionMembersEnd has fields for a coming
 * commander and the time of the change.
 */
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

/**
 * Serves both leaving and being expelled. With is_kick 1 the member did not ask to go, so the
 * message can arrive without a quit request before it.
 */
export class Protocol_S2C_NewWorldQuitLegion extends ppclass('S_2_C_NEWWORLD_QUIT_LEGION') {
  result = int();
  is_kick = int(); // 1 when the member was expelled
}

/**
 * Tells of a departure by member_id and name together, so it can be reported by name and the
 * roster entry found by number.
 */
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

/**
 * Only a result: the expelled member is not named, so member_id has to be kept from the request.
 */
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

/**
 * Carries both identities of a player. The pair acc_id and server_id is what
 * Protocol_C2S_NewWorldRequestPlayerInfo asks for, while member_id is what the requests about
 * posts and expulsion take.
 */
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

/**
 * Holds the roster entries alone; the hand-over data come with the End message, so a screen
 * showing both needs the two messages.
 */
export class Protocol_S2C_NewWorldLegionMembersBegin extends ppclass(
  'S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN',
) {
  count = count(short());
  member_ary = objects(NationalWarLegionMember);
}

export class Protocol_S2C_NewWorldLegionMembersEnd extends ppclass(
  'S_2_C_NEWWORLDLEGION_MEMBERS_END',
) {
  /**
   * With supp_leader 7 and transfer_time above 0, member 7 takes over at that server time; 0 in
   * both means no change is pending.
   */
  supp_leader = int(); // member number of the coming commander; 0 or below: none
  transfer_time = int(); // server time of the hand-over; 0 or below: none
}

export class Protocol_C2S_NewWorldApplyList extends ppclass('C_2_S_NEWWORLD_APPLYLIST') {}

/**
 * No member_id yet, as the person is not in the legion. Level and power are the two measures for
 * which a legion sets level_limit and power_limit.
 */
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

/**
 * Sends the three admission settings together, so one that is to stay as it was has to be filled
 * in with its present value.
 */
export class Protocol_C2S_NewWorldLegionEditLimit extends ppclass(
  'C_2_S_NEWWORLD_LEGION_EDIT_LIMIT',
) {
  level_limit = int();
  power_limit = int();
  auto_apply = int();
}

/**
 * The new limits are not repeated, so they have to be taken from the request once it is known to
 * have succeeded.
 */
export class Protocol_S2C_NewWorldLegionEditLimit extends ppclass(
  'S_2_C_NEWWORLD_LEGION_EDIT_LIMIT',
) {
  result = int();
}

// Data, cities, technology and ranks

export class Protocol_C2S_NewWorldLegionDetailInfo extends ppclass(
  'C_2_S_NEWWORLD_LEGION_DETAILINFO',
) {}

/**
 * A full picture of one legion, from its posts and texts to sign-in, rewards and movement. The
 * legion's number is called id here, not legion_id as in the other messages.
 */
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
  /**
   * The two deputies are written out as separate seats and not as a counted list. A free seat
   * keeps its four fields, so seat 2 can be taken while seat 1 is empty.
   */
  sub_commander_1_name_len = count(short());
  sub_commander_1_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN); // empty: seat free
  sub_commander_1_server_name_len = count(short());
  sub_commander_1_server_name = text(limits.MAX_PEER_NAME_LEN);
  sub_commander_2_name_len = count(short());
  sub_commander_2_name = text(limits.MAX_LEGION_COMMANDER_NAME_LEN); // empty: seat free
  sub_commander_2_server_name_len = count(short());
  sub_commander_2_server_name = text(limits.MAX_PEER_NAME_LEN);
  /**
   * This is the announcement, changed through Protocol_C2S_NewWorldEditAnnouncement; the
   * declaration below is another text with its own limit and its own edit message.
   */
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
  /**
   * A check for 0, right for creating a legion, would turn the outcome round here.
   */
  result = int(); // 1 for success
}

export class Protocol_C2S_NewWorldEditLegionLogo extends ppclass(
  'C_2_S_NEWWORLD_EDIT_LEGION_LOGO',
) {
  flag = int();
}

/**
 * Delivers the flag now in force instead of a result code.
 */
export class Protocol_S2C_NewWorldChangeLegionLogo extends ppclass(
  'S_2_C_NEWWORLD_CHANGE_LEGION_LOGO',
) {
  flag = int();
}

export class Protocol_C2S_NewWorldSignIn extends ppclass('C_2_S_NEWWORLD_SIGNIN') {}

/**
 * Acceptance and reward are separate: sign_in 1 with money 0 and jade 50 is an accepted sign-in
 * that paid only jade.
 */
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

/**
 * Takes a legion_id and so can ask about a legion other than one's own;
 * Protocol_C2S_NewWorldLegionDetailInfo has no such field.
 */
export class Protocol_C2S_NewWorldCheckDeclaration extends ppclass(
  'C_2_S_NEWWORLD_CHECK_DECLARATION',
) {
  legion_id = int();
}

/**
 * The admission settings, flag and declaration of the legion asked about, in the order in which
 * Protocol_C2S_NewWorldCreateLegion sends them, but without the legion's name.
 */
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

/**
 * The contribution stands once, outside the records, because it does not belong to a single
 * technology.
 */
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

/**
 * Updates one technology: its level and the contribution come back, but not the exp held in
 * NationalWarLegionTech, so an exp kept from the list is not refreshed by this message.
 */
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

/**
 * Names just the city, so it can concern only a legion the receiver already knows;
 * Protocol_S2C_NewWorldLegionMoveToCityInform adds legion_id and reset_time.
 */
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

/**
 * The wanted area is given relative to the one shown: area_index 2 with move 1 asks for area 3,
 * with move -1 for area 1 and with move 0 for area 2 again. The closing answer carries its own
 * area_index, which tells the area that was given.
 */
export class Protocol_C2S_NewWorldCityLegionInfo extends ppclass(
  'C_2_S_NEWWORLD_CITY_LEGION_INFO',
) {
  city_id = int();
  area_index = int(); // the area the screen shows, from 0
  move = int(); // 0 the same area, -1 the previous, 1 the next
}

/**
 * Level, officer and city_skin are short here, though level is an int in the other records of
 * these messages; the widths have to stay as declared and not be evened out.
 */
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

/**
 * The result and the legion's own data come after the members, so entries already received can be
 * judged only once this message is in.
 */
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
  /**
   * For a page that starts with the eleventh legion, pos is 10.
   */
  pos = int(); // 0-based rank of the first legion of the page
}

/**
 * One line of the ranking, used again for the single hit of Protocol_S2C_NewWorldQueryLegion. The
 * record holds no rank of its own.
 */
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

/**
 * An entry's rank follows from pos and its place in legion_ary: with pos 10, the entry at index 2
 * has the 0-based rank 12 and is thus the thirteenth legion.
 */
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

/**
 * Test result before using legion: the record is declared whether or not a legion of that name was
 * found.
 */
export class Protocol_S2C_NewWorldQueryLegion extends ppclass('S_2_C_NEWWORLD_QUERY_LEGION') {
  result = int(); // above 0: a legion of that name exists
  self_rank = int();
  op_rank = int();
  /**
   * A list of fixed size 1, which is why no count field stands before it.
   */
  legion = objects(NationalWarLegion, 1);
}

export class Protocol_C2S_NewWorldRecruitmentTalents extends ppclass(
  'C_2_S_NEWWORLD_RECRUITMENT_TALENTS',
) {}

/**
 * Answers the sender of the advert; Protocol_S2C_NewWorldRecruitmentTalentsBroadcast is the advert
 * as others receive it.
 */
export class Protocol_S2C_NewWorldRecruitmentTalents extends ppclass(
  'S_2_C_NEWWORLD_RECRUITMENT_TALENTS',
) {
  result = int(); // 0 advert sent
  num = int();
}

export class Protocol_S2C_NewWorldRecruitmentTalentsBroadcast extends ppclass(
  'S_2_C_NEWWORLD_RECRUITMENT_TALENTS_BROADCAST',
) {
  /**
   * The number Protocol_C2S_NewWorldApplyJoinLegion needs, so a reader of the advert can apply
   * without looking the legion up.
   */
  legion_id = int();
  legion_name_len = count(short());
  legion_name = text(limits.MAX_LEGION_NAME_LEN);
}
