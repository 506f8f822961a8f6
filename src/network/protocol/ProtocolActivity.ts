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
  short,
  text,
  uint,
  ushort,
} from './ProtocolBase';
import { GeneralInfo } from './ProtocolGeneral';

export class Protocol_S2C_ActivityDay extends ppclass('S_2_C_ACTIVITY_DAY') {
  activityType = char();
  namelen = count(short());
  activityName = text(limits.MAX_FESTIVAL_NAME_LEN);
  value = int();
  startTime = int();
  endTime = int();
}

export class Protocol_C2S_ActivityInfo extends ppclass('C_2_S_ACTIVITY_INFO') {
  activityType = int();
}

export class Protocol_S2C_ActivityInfo extends ppclass('S_2_C_ACTIVITY_INFO') {
  index = int();
  activityType = int();
  startTime = longlong();
  endTime = longlong();
  activityInfoLen = count(ushort());
  activityInfo = text(limits.ASSISTANT_SETTING_LEN);
}

export class Protocol_S2C_ActivityStatusInfo extends ppclass('S_2_C_ACTIVITY_STATUS_INFO') {
  status_info = int();
  activity_type = char();
}

export class Protocol_C2S_ActivityLvTargetReward extends ppclass(
  'C_2_S_ACTIVITY_LV_TARGET_REWARD',
) {
  index = int();
}

export class Protocol_S2C_ActivityLvTargetReward extends ppclass('S_2_C_ACTIVITY_REWAERD_INFO') {
  ident = int();
  activity_type = char();
}

export class Protocol_C2S_ActivityLoginDayReward extends ppclass(
  'C_2_S_ACTIVITY_LOGIN_DAY_REWARD',
) {
  index = int();
}

export class Protocol_C2S_LoadPlayerActivityInfo extends ppclass(
  'C_2_S_LOAD_PLAYER_ACTIVITY_INFO',
) {}

export class ActivityTimes {
  ident = int();
  count = int();
}

export class Protocol_S2C_LoadPlayerActivityInfo extends ppclass(
  'S_2_C_LOAD_PLAYER_ACTIVITY_INFO',
) {
  activityType = char();
  remainTime = uint();
  count = count(short());
  times = objects(ActivityTimes);
}

export class Protocol_C2S_DrawActivityReward extends ppclass('C_2_S_DRAW_ACTIVITY_REWARD') {
  ident = int();
}

export class Protocol_S2C_DrawActivityReward extends ppclass('S_2_C_DRAW_ACTIVITY_REWARD') {
  ident = int();
}

export class Protocol_S2C_ActivityDrawReward extends ppclass('S_2_C_ACTIVITY_DRAW_REWARD') {
  index = int();
}

export class Protocol_C2S_ActivityPushGiftInfo extends ppclass('C_2_S_ACTIVITY_PUSH_GIFT_INFO') {}

export class PushGift {
  id = int();
  startTime = int();
  count = int();
}

export class Protocol_S2C_ActivityPushGiftInfo extends ppclass('S_2_C_ACTIVITY_PUSH_GIFT_INFO') {
  giftNum = count(int());
  pushGift = objects(PushGift);
}

export class Protocol_S2C_ActivityPushGiftGain extends ppclass('S_2_C_ACTIVITY_PUSH_GIFT_GAIN') {
  id = int();
  exp = int();
  vipLv = int();
}

export class Protocol_C2S_ActivityDailyNewLoginInfo extends ppclass(
  'C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO',
) {}

export class Protocol_S2C_ActivityNewLoginDayInfo extends ppclass(
  'S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO',
) {
  loginDay = int();
  count = count(short());
  days = list(int);
}

export class SevenDayLoginDayData {
  day = int();
  stat = int();
}

export class Protocol_S2C_SevenLoginRewardInfo extends ppclass(
  'S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO',
) {
  count = count(short());
  dayData = objects(SevenDayLoginDayData);
}

export class Protocol_S2C_SevenLoginGetReward extends ppclass('S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD') {
  day = int();
}

export class Protocol_S2C_PayActivityState extends ppclass('S_2_C_PAY_ACTIVITY_STATE') {
  state = char();
}

export class Protocol_S2C_FestivalStat extends ppclass('S_2_C_FESTIVAL_STAT') {
  state = char();
  name_len = count(ushort());
  name = text(limits.MAX_FESTIVAL_NAME_LEN);
}

export class Protocol_S2C_ActivityEightMatrixInfo extends ppclass(
  'S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO',
) {
  drawState = int();
  greatReward = char();
  count = short();
  cell = list(int, 16);
  bigCount = count(short());
  bigCell = list(int);
}

export class ProtocolSeaFestLimitInfo {
  ident = int();
  num = int();
}

export class Protocol_S2C_ActivitySeaFestLimitNum extends ppclass(
  'S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN',
) {
  count = count(short());
  sea_fest = objects(ProtocolSeaFestLimitInfo);
}

export class ItemRes {
  cost_type = int();
  value = int();
  num = int();
}

export class Protocol_S2C_ActivityDayItemDrop extends ppclass('S_2_C_ACTIVITY_DAY_ITEM_DROP') {
  drop_type = int();
  num = count(short());
  item_res_ary = objects(ItemRes);
}

export class Protocol_C2S_RebuildGeneralInfo extends ppclass('C_2_S_REBUILD_GENERAL_INFO') {}

export class Packet_S2C_RebuildGeneralInfo extends ppclass('S_2_C_REBUILD_GENERAL_INFO') {
  payNum = int();
  consumeNum = int();
  count = count(short());
  generalId = list(int);
}

export class Protocol_S2C_LaternPlayerInfo extends ppclass('S_2_C_LATERN_PLAYER_INFO') {
  acc_id = longlong();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  wish_type = int();
  wish_point = int();
  cd_time = int();
}

export class Protocol_S2C_LaternAssist extends ppclass('S_2_C_LATERN_ASSIST') {
  ret = int();
  assist_num = int();
}

export class Protocol_S2C_LaternAssistPlayerInfo extends ppclass(
  'S_2_C_LATERN_ASSIST_PlAYER_INFO',
) {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

export class Protocol_C2S_ActivityRechargeInfo extends ppclass(
  'C_2_S_ACTIVITY_DAILY_RECHARGE_INFO',
) {
  version = char();
}

export class Protocol_S2C_ActivityDailyRechargeNewInfo extends ppclass(
  'S_2_C_ACTIVITY_DAILY_RECHARGE_NEW_INFO',
) {
  pay_gold = int();
  daily_recharge_info = int();
  daily_super_recharge_info = int();
}

export class Protocol_S2C_ActivityDailyRechargeInfo extends ppclass(
  'S_2_C_ACTIVITY_DAILY_RECHARGE_INFO',
) {
  pay_gold = int();
  daily_recharge_info = int();
}

export class Protocol_C2S_ActivityDailyRechargeDrawRewardNew extends ppclass(
  'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW',
) {
  day = int();
}

export class Protocol_S2C_ActivityDailyRechargeRewardDrawNew extends ppclass(
  'S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW',
) {
  day = int();
  daily_info = int();
}

export class Protocol_C2S_ActivityDailyRechargeDrawRewardChoose extends ppclass(
  'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE',
) {
  index = int();
}

export class Protocol_S2C_ActivityDailyRechargeDrawRewardChoose extends ppclass(
  'S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_CHOOSE',
) {
  index = int();
  daily_info = int();
}

export class Protocol_C2S_ActivityDailyRechargeRewardDrawSup extends ppclass(
  'C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP',
) {}

export class Protocol_S2C_ActivityDailyRechargeRewardDrawSup extends ppclass(
  'S_2_C_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_SUP',
) {
  index = int();
  daily_info = int();
}

export class Protocol_C2S_GetRechargeReward extends ppclass('C_2_S_GET_RECHARGE_REWARD') {}

export class Protocol_S2C_GetRechargeReward extends ppclass('S_2_C_GET_RECHARGE_REWARD') {}

export class Protocol_C2S_PayActivityLoad extends ppclass('C_2_S_PAY_ACTIVITY_LOAD') {}

export class PayActivityInfo {
  gold = int();
  is_draw = char();
  reward_info_len = count(short());
  reward_info = text(100);
}

export class Protocol_S2C_PayActivityLoad extends ppclass('S_2_C_PAY_ACTIVITY_LOAD') {
  total_gold = int();
  start_time = int();
  end_time = int();
  reset = int();
  pa_count = count(short());
  pay_activity_info = objects(PayActivityInfo);
}

export class Protocol_C2S_PayActivityDrawReward extends ppclass('C_2_S_PAY_ACTIVITY_DRAW_REWARD') {
  gold = int();
}

export class Protocol_S2C_PayActivityDrawReward extends ppclass('S_2_C_PAY_ACTIVITY_DRAW_REWARD') {
  gold = int();
  ret = char();
}

export class Protocol_C2S_ActivityPayReward extends ppclass('C_2_S_ACTIVITY_PAY_REWARD') {}

export class Protocol_S2C_ActivityPayReward extends ppclass('S_2_C_ACTIVITY_PAY_REWARD') {
  start_time = uint();
  end_time = uint();
  reward_len = count(ushort());
  reward_info = text();
  receive_len = count(ushort());
  receive_info = text();
}

export class Protocol_C2S_ActivityPayRewardReceive extends ppclass(
  'C_2_S_ACTIVITY_PAY_REWARD_RECEIVE',
) {
  gold_index = int();
}

export class Protocol_S2C_ActivityPayRewardReceive extends ppclass(
  'S_2_C_ACTIVITY_PAY_REWARD_RECEIVE',
) {
  gold_index = int();
}

export class ConsumeRewardInfo {
  gold = int();
  ret = int();
}

export class Protocol_S2C_LoadConsumeReward extends ppclass('S_2_C_LOAD_CONSUME_REWARD') {
  index = char();
  cost = uint();
  count = count(ushort());
  consumes = objects(ConsumeRewardInfo);
}

export class Protocol_C2S_GetConsumeReward extends ppclass('C_2_S_GET_CONSUME_REWARD') {
  activity_type = char();
  gold = uint();
}

export class Protocol_S2C_GetConsumeReward extends ppclass('S_2_C_GET_CONSUME_REWARD_REPLY') {
  gold = uint();
  ret = char();
}

export class Protocol_C2S_TimingSalary extends ppclass('C_2_S_TIMEING_SALARY') {
  dailyGift = int();
}

export class Protocol_S2C_TimingSalary extends ppclass('S_2_C_TIMEING_SALARY') {
  lastDailyGift = int();
  dailyGift = int();
}

export class Protocol_C2S_ActivityRotaryDrawLoad extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_LOAD',
) {
  activityType = int();
}

export class Protocol_S2C_ActivityRotaryDrawThirdLoad extends ppclass(
  'S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD',
) {
  activityType = int();
  times = int();
  exp = int();
  payExp = int();
  buyTimes = int();
  openIndex = char();
  payOpenIndex = char();
  integral = int();
  cfgList = list(int, 10);
}

export class Protocol_C2S_ActivityRotaryDrawThirdCfg extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG',
) {
  posInfo = list(int, 10);
}

export class Protocol_C2S_ActivityRotaryDrawThird extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_THIRD',
) {}

export class Protocol_S2C_ActivityRotaryDrawThird extends ppclass(
  'S_2_C_ACTIVITY_ROTARY_DRAW_THIRD',
) {
  index1 = int();
  index2 = int();
  integral = int();
}

export class Protocol_C2S_ActivityRotaryDrawTimes extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_TIMES',
) {
  activityType = int();
  times = int();
}

export class Protocol_C2S_ActivityRotaryDrawOpenChest extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST',
) {
  activityType = int();
  index = int();
  isPay = int();
}

export class ProtocolChestReward {
  cost_type = int();
  value = int();
  num = int();
}

export class Protocol_S2C_ActivityChest extends ppclass('S_2_C_ACTIVITY_USE_CHEST') {
  count = count(int());
  rewards = objects(ProtocolChestReward);
}

export class Protocol_C2S_DiscountShopInfo extends ppclass('C_2_S_DISCOUNT_SHOP_INFO') {}

export class DiscountGift {
  id = int();
  buyNum = int();
}

export class Protocol_S2C_DiscountShopInfo extends ppclass('S_2_C_DISCOUNT_SHOP_INFO') {
  count = count(int());
  gift = objects(DiscountGift);
}

export class Protocol_S2C_DiscountShopGiftBuyNum extends ppclass(
  'S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM',
) {
  count = count(int());
  gift = objects(DiscountGift);
}

export class Protocol_C2S_DiscountShopGiftBuy extends ppclass('C_2_S_DISCOUNT_SHOP_GIFT_BUY') {
  ident = int();
}

export class Protocol_S2C_DiscountShopGiftBuy extends ppclass('S_2_C_DISCOUNT_SHOP_GIFT_BUY') {
  index = int();
  buyNum = int();
  buyTotalNum = int();
}

export class Protocol_S2C_DiscountShopGiftBuyTotalNum extends ppclass(
  'S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM',
) {
  index = int();
  buyTotalNum = int();
}

export class Protocol_C2S_ActivityEightMatrixInfo extends ppclass(
  'C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO',
) {}

export class Protocol_C2S_ActivityEightMatrixDraw extends ppclass(
  'C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW',
) {}

export class Protocol_S2C_ActivityEightMatrixDraw extends ppclass(
  'S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW',
) {
  index = int();
  bigIndex = int();
  greatReward = char();
}

export class Protocol_C2S_RedPacketsInfo extends ppclass('C_2_S_RED_PACKETS_INFO') {}

export class RedPacket {
  num = int();
}

export class Protocol_S2C_RedPacketsInfo extends ppclass('S_2_C_RED_PACKETS_INFO') {
  count = count(short());
  packets = objects(RedPacket);
}

export class Protocol_C2S_RedPacketsGrab extends ppclass('C_2_S_RED_PACKETS_GRAB') {
  index = int();
}

export class Protocol_S2C_RedPacketsGrab extends ppclass('S_2_C_RED_PACKETS_GRAB') {
  index = int();
  costType = int();
  value = int();
}

export class RedPacketReward {
  index = int();
  costType = int();
  value = int();
}

export class Protocol_S2C_RedPacketsRewardInfo extends ppclass('S_2_C_RED_PACKETS_REWARD_INFO') {
  count = count(short());
  rewards = objects(RedPacketReward);
}

export class Protocol_C2S_LoadFestivalInfo extends ppclass('C_2_S_LOAD_FESTIVAL_INFO') {}

export class Protocol_S2C_LoadFestivalInfo extends ppclass('S_2_C_LOAD_FESTIVAL_INFO') {
  name_len = count(ushort());
  name = text(limits.MAX_FESTIVAL_NAME_LEN);
  pic_name_len = count(ushort());
  pic_name = text(limits.MAX_FESTIVAL_PIC_NAME_LEN);
  current_integral = uint();
  current_gift_count = uint();
  remain_time = uint();
  add_count = count(ushort());
  add = list(double);
}

export class Protocol_C2S_DrawFestivalGift extends ppclass('C_2_S_DRAW_FESTIVAL_GIFT') {}

export class Protocol_S2C_DrawFestivalGift extends ppclass('S_2_C_DRAW_FESTIVAL_GIFT') {
  ret = char();
  gift_type = char();
  gift_value = uint();
}

export class Protocol_C2S_SeaFestExchangeGift extends ppclass('C_2_S_SEA_FEST_EXCHANGE_GIFT') {
  index = char();
  num = count(char());
  ep_id = list(int);
}

export class Protocol_S2C_SeaFestExchangeGift extends ppclass('S_2_C_SEA_FEST_EXCHANGE_GIFT') {
  index = char();
}

export class Protocol_C2S_LaternInfo extends ppclass('C_2_S_LATERN_INFO') {}

export class Protocol_S2C_LaternInfo extends ppclass('S_2_C_LATERN_INFO') {
  wish_num = int();
  class_num = int();
  wish_point = int();
  wish_type = int();
  use_class = int();
  assist_num = int();
  reward_index = int();
  cd_time = int();
}

export class Protocol_C2S_LaternSelect extends ppclass('C_2_S_LATERN_SELECT') {
  select = int();
  index = int();
}

export class Protocol_C2S_LaternAssistReq extends ppclass('C_2_S_LATERN_ASSIST_REQ') {}

export class Protocol_C2S_LaternAssist extends ppclass('C_2_S_LATERN_ASSIST') {
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_C2S_LoadEpiphanyInfo extends ppclass('C_2_S_LOAD_EPIPHANY_INFO') {}

export class EpiphanyRewardInfo {
  ident = int();
  ret = int();
}

export class Protocol_S2C_LoadEpiphanyInfo extends ppclass('S_2_C_LOAD_EPIPHANY_INFO') {
  num = count(short());
  epiphany_reward_info = objects(EpiphanyRewardInfo);
}

export class Protocol_C2S_GetEpiphanyReward extends ppclass('C_2_S_GET_EPIPHANY_REWARD') {
  id = int();
}

export class Protocol_S2C_GetEpiphanyReward extends ppclass('S_2_C_GET_EPIPHANY_REWARD') {
  id = int();
}

export class Protocol_C2S_SevenLoginGetReward extends ppclass('C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD') {
  day = int();
}

export class Protocol_C2S_RebuildGeneral extends ppclass('C_2_S_REBUILD_GENERAL') {
  generalId = int();
}

export class Packet_S2C_RebuildGeneral extends ppclass('S_2_C_REBUILD_GENERAL') {
  rmGeneralId = int();
  mainGeneral = int();
  info = object(GeneralInfo);
}

export class Protocol_C2S_ActivityInstanceInfo extends ppclass('C_2_S_ACTIVITY_INSTANCE_INFO') {
  activity_type = int();
}

export class Protocol_S2C_ActivityInstanceInfo extends ppclass('S_2_C_ACTIVITY_INSTANCE_INFO') {
  instance_id = uint();
  count = count(char());
  npc_id_ary = list(uint);
}

export class Protocol_C2S_ActivityPrestigeTargetReward extends ppclass(
  'C_2_S_ACTIVITY_PRESTIGE_TARGET_REWARD',
) {
  index = int();
}

export class Protocol_C2S_ActivityTowerTargetReward extends ppclass(
  'C_2_S_ACTIVITY_TOWER_RANK_REWARD',
) {}

export class Protocol_C2S_ActivityDrawReward extends ppclass('C_2_S_ACTIVITY_DRAW_REWARD') {}

export class Protocol_C2S_CollectRewardGetReward extends ppclass(
  'C_2_S_COLLECT_REWARD_GET_REWARD',
) {}

export class Protocol_S2C_CollectRewardGetReward extends ppclass(
  'S_2_C_COLLECT_REWARD_GET_REWARD',
) {
  ret = int();
}
