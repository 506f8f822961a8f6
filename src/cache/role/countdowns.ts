import { CDTimeEnum } from '@/core/enum/GameEnum';
import type { Answers } from '@/network/protocol/Protocol';

/** The names of the countdowns that the server sends together, by the fields that carry them. */
export const COUNTDOWNS: Record<keyof Answers['S_2_C_CHAR_TIMELIST_INFO'], CDTimeEnum | string> = {
  fight_time: CDTimeEnum.MILITARY,
  collect_time: CDTimeEnum.COLLECTION,
  tech_time: CDTimeEnum.TECHNOLOGY,
  sudden_flight_time: CDTimeEnum.BOOMING,
  intersify_cd_time: CDTimeEnum.STRENGTHEN,
  appoint_cd_time: CDTimeEnum.DELEGATE,
  spin_cd_time: CDTimeEnum.PRODUCTION,
  move_house_cd_time: CDTimeEnum.MOVE_CITY,
  join_crops_cd_time: CDTimeEnum.JOIN_CORPS,
  draft_cd_time: CDTimeEnum.DRAFT,
  battle_protect_cd_time: CDTimeEnum.PROTECTED,
  geste_to_prestige_cd_time: CDTimeEnum.GESTE_TO_PRESTIGE,
  city_farm_cd_time: CDTimeEnum.CITY_FIELD,
  invest_cd_time: CDTimeEnum.DEVELOP,
  world_res_gains_cd: 'world_res_gains_cd',
  plunder_cd_time: 'plunder_cd_time',
  dare_chall_cd_time: 'dare_chall_cd_time',
  plunder_war_cd_time: 'plunder_war_cd_time',
  join_super_member_cd_time: 'join_super_member_cd_time',
  rob_cd_time: 'rob_cd_time',
  be_robbed_cd_time: 'be_robbed_cd_time',
  accelerate_cd_time: 'accelerate_cd_time',
  pirate_aggress_cd_time: 'pirate_aggress_cd_time',
  pirate_aggress_fix_cd_time: 'pirate_aggress_fix_cd_time',
  bosom_friend_cd_time: CDTimeEnum.LOOKING_SOMEONE,
  auto_join_muti_battle_cd_time: CDTimeEnum.AUTO_JOIN_MUTI_BATTLE_CD_TIME,
  travel_cd_time: CDTimeEnum.TRAVEL,
};
