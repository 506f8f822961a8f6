import { char, count, int, list, objects, ppclass, short, uint } from './ProtocolBase';

// The main city: buildings, calendar and wallets.

export class Protocol_C2S_CityInfos extends ppclass('C_2_S_CITY_GETINFOS') {}

export class Building {
  id = int();
  build_type = short();
  cur_level = short();
}

export class Protocol_S2C_CityInfos extends ppclass('S_2_C_CITY_INFOS') {
  build_times = short();
  nums = count(char());
  build_list = objects(Building);
}

export class Protocol_C2S_CityGetInfo extends ppclass('C_2_S_CITY_GETINFO') {
  build_id = int();
}

export class Protocol_S2C_CityInfo extends ppclass('S_2_C_CITY_INFO') {
  build_info = objects(Building, 1);
}

export class Protocol_C2S_CityGetBuildTime extends ppclass('C_2_S_CITY_GETBUILDTIME') {}

export class Protocol_S2C_CityBuildTime extends ppclass('S_2_C_CITY_BUILD_TIME') {
  nums = count(char());
  time_list = list(int);
}

export class Protocol_C2S_CityLvlUp extends ppclass('C_2_S_CITY_LVLUP') {
  build_id = int();
}

export class Protocol_S2C_CityLvlUp extends ppclass('S_2_C_CITY_LVLUP') {
  op_type = char();
  level = short();
  build_time = short();
  build_id = uint();
  result = char(); // 0 success
}

export class Protocol_S2C_UpdateGameTime extends ppclass('S_2_C_UPDATE_GAMETIME') {
  year = uint(); // the game calendar; the season picks the main-city map pictures
  season = char(); // the game calendar; the season picks the main-city map pictures
}

export class WalletInfo {
  show_time = int(); // seconds of online time after which it shows
  reward_status = char(); // 1 or 2 choose a wallet look
}

export class Protocol_S2C_LoadWalletInfo extends ppclass('S_2_C_LOAD_WALLET_INFO') {
  daily_online_time = uint(); // the seconds the player has been online today
  len = count(short());
  wallet = objects(WalletInfo);
}

export class WalletReward {
  index = int();
  cost_type = int();
  value = int();
  id = int();
}

export class Protocol_S2C_GetWalletReward extends ppclass('S_2_C_GET_WALLET_REWARD') {
  rewardCount = count(int());
  WalletReward = objects(WalletReward);
}

export class Protocol_C2S_GetWalletReward extends ppclass('C_2_S_GET_WALLET_REWARD') {
  index = int();
}

export class Protocol_S2C_ActivityVipButler extends ppclass('S_2_C_ACTIVITY_VIP_BUTLER') {
  gold = int();
  state = short();
}

export class Protocol_C2S_MainCityLock extends ppclass('C_2_S_MAIN_CITY_LOCK') {}

export class Protocol_S2C_MainCityLock extends ppclass('S_2_C_MAIN_CITY_LOCK') {
  lock_type = int();
  lock_time = int();
}
