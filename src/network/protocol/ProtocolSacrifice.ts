/*
 * Declares the messages for donating, exchanging, reward boxes and rankings of the sacrifice
 * event. Donations and exchanges both answer with the two running totals, sacrificeNum and
 * sacrificeAddNum, so a receiver can replace its stored values instead of adding to them. Past
 * periods are found through the time list, whose activityIndex is the key carried by the ranking
 * messages. Player rankings arrive in batches by nation, and a separate end message closes them.
 */
import { limits } from '@/config/settings';
import { char, count, int, list, longlong, objects, ppclass, short, text } from './ProtocolBase';

// Sacrifices to heaven.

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
  sacrificeNum = longlong(); // earned by donations, spent on exchanges
  sacrificeAddNum = longlong();
  index = int();
  /**
   * Two lists share this message, each with its own count directly ahead of it: an int for the
   * boxes, a short for the shops.
   */
  boxNum = count(int());
  boxIndex = list(int);
  itemNum = count(short());
  shops = objects(SacrificeShopBuy);
}

export class Protocol_C2S_SacrificeHeavenInfo extends ppclass('C_2_S_SACRIFICE_HEAVEN_INFO') {}

export class Protocol_C2S_SacrificeDonate extends ppclass('C_2_S_SACRIFICE_HEAVEN_DONATE') {
  itemType = int();
  itemId = int();
  /**
   * With a portion size of 100, choosing 3 portions sends 300 here, not 3.
   */
  itemNum = longlong(); // amount given: chosen portions times the portion size
}

export class Protocol_S2C_SacrificeDonate extends ppclass('S_2_C_SACRIFICE_HEAVEN_DONATE') {
  sacrificeNum = longlong();
  sacrificeAddNum = longlong(); // the second total after the donation
}

export class Protocol_C2S_SacrificeHeavenBuy extends ppclass('C_2_S_SACRIFICE_HEAVEN_BUY') {
  shopIndex = int();
  num = int();
}

export class Protocol_S2C_SacrificeHeavenBuy extends ppclass('S_2_C_SACRIFICE_HEAVEN_BUY') {
  sacrificeNum = longlong();
  sacrificeAddNum = longlong(); // the second total after the exchange
  shopIndex = int();
  /**
   * A plain number, not wrapped in count, since no list follows it.
   */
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
  /**
   * Seconds, so a JavaScript Date needs the value times 1000.
   */
  beginTime = longlong(); // start of the period, seconds
  endTime = longlong(); // end of the period, seconds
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
  countryId = int(); // the nation whose list this batch continues, COUNTRY_TYPE
  /**
   * The right-hand count is the imported function: a class field is reachable only through this,
   * so the equal names do not clash.
   */
  count = count(short());
  playerRank = objects(SacrificeHeavenPlayerRank);
}

export class Protocol_C2S_SacrificeHeavenRewardBox extends ppclass(
  'C_2_S_SACRIFICE_HEAVEN_REWARD_BOX',
) {
  box = int();
}

/**
 * The message name contains COUNTRY, which neither the class name nor the request has, so search
 * for the full string.
 */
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
  beginTime = longlong(); // start of the period, server clock in seconds
  endTime = longlong(); // end of the period, server clock in seconds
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

/**
 * Carries no records; it marks that the batches for this activityIndex are complete, so a list
 * should not be taken as whole before it.
 */
export class Protocol_S2C_SacrificeHeavenSubRankEnd extends ppclass(
  'S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END',
) {
  activityIndex = int();
}
