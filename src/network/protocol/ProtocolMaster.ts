import { char, count, int, list, objects, ppclass, short } from './ProtocolBase';

// The lord: skills, titles and portraits.

export class Protocol_C2S_MasterLoadExp extends ppclass('C_2_S_MASTER_LOAD_EXP') {}

export class Protocol_C2S_LoadMasterHeadPortrait extends ppclass(
  'C_2_S_MASTER_LOAD_HEAD_PORTRAIT',
) {}

export class Protocol_S2C_MasterLoadExp extends ppclass('S_2_C_MASTER_LOAD_EXP') {
  level = short();
  exp = int();
}

export class MasterSkillInfo {
  skill_type = char();
  effect_type = short(); // the skill's effect, an EFFECT_TYPE
  point = short();
}

export class Protocol_S2C_MasterLoadAllInfo extends ppclass('S_2_C_MASTER_LOAD_ALL_INFO') {
  charac_level = short();
  master_level = short();
  exp = int();
  point_num = short();
  point_ary = list(short, 5); // unspent points per skill type 1..5
  skill_num = count(short());
  skill_info_ary = objects(MasterSkillInfo);
}

export class Protocol_S2C_MasterSelectTaolueSkill extends ppclass(
  'S_2_C_MASTER_SELECT_TAOLUE_SKILL',
) {
  id = int(); // strategy skill in use; 0 for none
}

export class Protocol_S2C_MasterSendImg extends ppclass('S_2_C_MASTER_SEND_IMG') {
  img_type = short();
  img_id = short();
}

export class Protocol_S2C_MasterImgBuyList extends ppclass('S_2_C_MASTER_IMG_BUY_LIST') {
  count = count(int());
  img_list = list(int);
}

export class Protocol_S2C_MasterImgChestList extends ppclass('S_2_C_MASTER_IMG_CHEST_LIST') {
  count = count(int());
  img_list = list(int);
}

export class Protocol_C2S_MasterLoadAllInfo extends ppclass('C_2_S_MASTER_LOAD_ALL_INFO') {}

export class Protocol_C2S_MasterAllocSkill extends ppclass('C_2_S_MASTER_ALLOC_SKILL') {
  skill_type = char();
  effect_type = short(); // the skill's effect, an EFFECT_TYPE
}

export class Protocol_S2C_MasterAllocSkill extends ppclass('S_2_C_MASTER_ALLOC_SKILL') {
  skill_type = char();
  effect_type = short(); // the skill's effect, an EFFECT_TYPE
  point = short();
  extra_point = short();
}

export class Protocol_C2S_MasterAllocTaolue extends ppclass('C_2_S_MASTER_ALLOC_TAOLUE') {
  id = int();
}

export class Protocol_C2S_MasterSelectTaolueSkill extends ppclass(
  'C_2_S_MASTER_SELECT_TAOLUE_SKILL',
) {
  id = int(); // ident of the strategy skill to use; 0 puts it away
}

export class Protocol_C2S_MasterResetSkill extends ppclass('C_2_S_MASTER_RESET_SKILL') {
  skill_type = char();
  lock_friend = char(); // 1 keeps the confidant skill, else 0
  lock_child = char(); // 1 keeps the child skill, else 0
}

export class Protocol_S2C_MasterResetSkill extends ppclass('S_2_C_MASTER_RESET_SKILL') {
  skill_type = char();
  point = short();
}

export class Protocol_C2S_MasterLoadOtherSkill extends ppclass('C_2_S_MASTER_LOAD_OTHER_SKILL') {}

export class Protocol_S2C_MasterLoadOtherSkill extends ppclass('S_2_C_MASTER_LOAD_OTHER_SKILL') {
  orderNumLimit = short();
  childNumLimit = short();
  confidantNumLimit = short();
}

export class Protocol_S2C_LoadMasterHeadPortrait extends ppclass(
  'S_2_C_MASTER_LOAD_HEAD_PORTRAIT',
) {
  len = count(short());
  portrait_type = list(short);
}

export class Protocol_C2S_SetMasterHeadPortrait extends ppclass('C_2_S_MASTER_SET_HEAD_PORTRAIT') {
  img_type = short();
  img_id = short();
}

export class Protocol_C2S_MasterImgBuy extends ppclass('C_2_S_MASTER_IMG_BUY') {
  img_id = int();
}

export class Protocol_S2C_MasterImgBuy extends ppclass('S_2_C_MASTER_IMG_BUY') {
  img_id = int();
}

export class Protocol_C2S_MasterChestUse extends ppclass('C_2_S_MASTER_CHEST_USE') {
  ep_db_id = int();
  index = int();
}

export class Protocol_S2C_MasterChestUse extends ppclass('S_2_C_MASTER_CHEST_USE') {
  ep_db_id = int();
  index = int();
  img_id = int();
}

export class Protocol_C2S_MasterTitleInfo extends ppclass('C_2_S_MASTER_TITLE_INFO') {}

export class Protocol_C2S_MasterTitleSelect extends ppclass('C_2_S_MASTER_TITLE_SELECT') {
  title = int(); // RoleTitleEnum
}

export class Protocol_S2C_MasterTitleInfo extends ppclass('S_2_C_MASTER_TITLE_INFO') {
  select = int(); // RoleTitleEnum of the title worn
  officer = int(); // rank of the officer title, 1 to 3 when held
  athletics_rank = int(); // rank of the athletics title, 1 to 3 when held
  tournament_rank = int(); // rank of the tournament title, 1 to 3 when held
}
