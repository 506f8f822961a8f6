import { limits } from '@/config/settings';
import { char, count, int, list, longlong, objects, ppclass, short, text } from './ProtocolBase';

export class Protocol_S2C_SacrificeHeavenItemNum extends ppclass(
  'S_2_C_SACRIFICE_HEAVEN_ITEM_NUM',
) {
  itemType = int();
  itemId = int();
  itemValue = longlong();
}

export class SacrificeShopBuy {
  shopIndex = int();
  num = int();
}

export class Protocol_S2C_SacrificeHeavenInfo extends ppclass('S_2_C_SACRIFICE_HEAVEN_INFO') {
  sacrificeNum = longlong();
  sacrificeAddNum = longlong();
  index = int();
  boxNum = count(int());
  boxIndex = list(int);
  itemNum = count(short());
  shops = objects(SacrificeShopBuy);
}

export class Protocol_C2S_SacrificeHeavenInfo extends ppclass('C_2_S_SACRIFICE_HEAVEN_INFO') {}

export class Protocol_C2S_SacrificeDonate extends ppclass('C_2_S_SACRIFICE_HEAVEN_DONATE') {
  itemType = int();
  itemId = int();
  itemNum = longlong();
}

export class Protocol_S2C_SacrificeDonate extends ppclass('S_2_C_SACRIFICE_HEAVEN_DONATE') {
  sacrificeNum = longlong();
  sacrificeAddNum = longlong();
}

export class Protocol_C2S_SacrificeHeavenBuy extends ppclass('C_2_S_SACRIFICE_HEAVEN_BUY') {
  shopIndex = int();
  num = int();
}

export class Protocol_S2C_SacrificeHeavenBuy extends ppclass('S_2_C_SACRIFICE_HEAVEN_BUY') {
  sacrificeNum = longlong();
  sacrificeAddNum = longlong();
  shopIndex = int();
  itemNum = short();
}

export class Protocol_C2S_SacrificeHeavenOldAllRank extends ppclass(
  'C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK',
) {
  activityIdenx = int();
}

export class Protocol_S2C_SacrificeHeavenCountryOldAllRank extends ppclass(
  'S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK',
) {
  activityIndex = int();
  beginTime = longlong();
  endTime = longlong();
  weiPoint = longlong();
  shuPoint = longlong();
  wuPoint = longlong();
}

export class SacrificeHeavenPlayerRank {
  accid = longlong();
  rank = int();
  point = longlong();
  countryId = int();
  nameLen = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  serverIdLen = short();
  serverId = list(char, limits.MAX_PEER_ID_LEN);
  serverNameLen = count(short());
  serverName = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_S2C_SacrificeHeavenSubRank extends ppclass(
  'S_2_C_SACRIFICE_HEAVEN_SUB_RANK',
) {
  activityIndex = int();
  countryId = int();
  count = count(short());
  playerRank = objects(SacrificeHeavenPlayerRank);
}

export class Protocol_C2S_SacrificeHeavenRewardBox extends ppclass(
  'C_2_S_SACRIFICE_HEAVEN_REWARD_BOX',
) {
  box = int();
}

export class Protocol_S2C_SacrificeHeavenRewardBox extends ppclass(
  'S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX',
) {
  box = int();
}

export class Protocol_C2S_SacrificeHeavenTimeList extends ppclass(
  'C_2_S_SACRIFICE_HEAVEN_TIME_LIST',
) {}

export class HeavenTime {
  activityIndex = int();
  beginTime = longlong();
  endTime = longlong();
}

export class Protocol_S2C_SacrificeHeavenTimeList extends ppclass(
  'S_2_C_SACRIFICE_HEAVEN_TIME_LIST',
) {
  count = count(short());
  times = objects(HeavenTime);
}

export class Protocol_C2S_SacrificeHeavenItemNum extends ppclass(
  'C_2_S_SACRIFICE_HEAVEN_ITEM_NUM',
) {
  itemType = int();
  itemId = int();
}

export class Protocol_S2C_SacrificeHeavenSubRankEnd extends ppclass(
  'S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END',
) {
  activityIndex = int();
}
