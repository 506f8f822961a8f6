import { limits } from '@/config/settings';
import { char, count, int, longlong, objects, ppclass, short, text, ushort } from './ProtocolBase';

// Offices, followers and majesty.

export class Protocol_C2S_LoadOfficialPosition extends ppclass('C_2_S_LOAD_OFFICIALPOSITION') {}

export class Protocol_S2C_LoadOfficialPosition extends ppclass('S_2_C_LOAD_OFFICIALPOSITION') {
  IsDrawSalary = char(); // 1 when the office salary has already been drawn
  curCanGetPrestige = int();
}

export class Protocol_C2S_DrawSalary extends ppclass('C_2_S_DRAW_SALARY') {}

export class Protocol_S2C_DrawSalary extends ppclass('S_2_C_DRAW_SALARY') {
  ret = char(); // 0 when the salary was paid
}

export class Protocol_C2S_LoadFollowerInfoByID extends ppclass('C_2_S_LOAD_FOLLOWER_INFO_BY_ID') {}

export class FollowerInfo {
  followerId = longlong();
  followerLen = count(short());
  followerName = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = int();
  worldAreaId = int();
  areaId = int();
  imgType = int();
  imgId = int();
}

export class Protocol_S2C_LoadFollowerInfoByID extends ppclass('S_2_C_LOAD_FOLLOWER_INFO_BY_ID') {
  leftNum = int();
  count = count(int());
  followerInfo = objects(FollowerInfo);
}

export class Protocol_C2S_SubCityRewardDraw extends ppclass('C_2_S_SUB_CITY_REWARD_DRAW') {}

export class Protocol_S2C_SubCityRewardDraw extends ppclass('S_2_C_SUB_CITY_REWARD_DRAW') {
  rewardNum = int();
  leftNum = int();
}

export class Protocol_C2S_MajestyRewardDraw extends ppclass('C_2_S_MAJESTY_REWARD_DRAW') {
  drawType = int(); // 0 for the military-order reward, 1 for the vitality reward
}

export class Protocol_S2C_MajestyRewardDraw extends ppclass('S_2_C_MAJESTY_REWARD_DRAW') {
  drawType = int(); // which reward was paid: 0 military orders, anything else vitality
  rewardNum = int();
  leftNum = int();
}

export class Protocol_C2S_GiveUpFollower extends ppclass('C_2_S_GIVE_UP_FOLLOWER') {
  followerId = longlong(); // the follower to release, as in FollowerInfo
}

export class Protocol_S2C_GiveUpFollower extends ppclass('S_2_C_GIVE_UP_FOLLOWER') {
  ret = char(); // 0 when the follower was released
}

export class Protocol_S2C_MajestyInfo extends ppclass('S_2_C_MAJESTY_INFO') {
  majestyId = longlong();
  nameLen = count(ushort());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = int();
  vipLvl = int();
  officer = int();
  useOrder = int(); // military orders counted toward the military-order reward (threshold 60)
  vitality = int(); // vitality counted toward the vitality reward (threshold 100)
  leftOrderNum = int();
  leftVitalityNum = int();
  worldAreaId = int();
  areaId = int();
  imageType = int();
  imageId = int();
}

export class Protocol_S2C_GlobalMailCompensationNotice extends ppclass(
  'S_2_C_GLOBAL_MAIL_COMPENSATION_NOTICE',
) {
  mail_type = char();
  id = int();
}
