/*
 * Declares the messages for activities, payments, draws, shops and festivals, together with the
 * small records nested in them. Fields are laid out in the order they are declared, and a
 * `count(...)` field gives the size of the text or list that follows it, so order and width must
 * match what the server uses. Requests and answers are separate classes, tied to their message
 * numbers by the type string given to `ppclass`. Many answers carry no more than an index or a
 * result, which the receiver has to combine with what it already holds.
 */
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

// Activities and festivals.

export class Protocol_S2C_ActivityDay extends ppclass('S_2_C_ACTIVITY_DAY') {
  /**
   * One byte here, but four in `Protocol_C2S_ActivityInfo` and its answer, so the declarations
   * cannot be exchanged although the field has the same name.
   */
  activityType = char();
  namelen = count(short());
  activityName = text(limits.MAX_FESTIVAL_NAME_LEN);
  value = int();
  startTime = int(); // start, server seconds
  endTime = int(); // end, server seconds
}

export class Protocol_C2S_ActivityInfo extends ppclass('C_2_S_ACTIVITY_INFO') {
  activityType = int();
}

/**
 * A configuration can be spread over several of these messages, so a single `activityInfo` need
 * not be valid JSON. The pieces have to be joined before they are parsed.
 */
export class Protocol_S2C_ActivityInfo extends ppclass('S_2_C_ACTIVITY_INFO') {
  index = int();
  activityType = int();
  /**
   * Eight bytes each for start and end, where `Protocol_S2C_ActivityDay` has four for the same
   * kind of time.
   */
  startTime = longlong(); // start, server seconds; equal on all chunks of one configuration
  endTime = longlong(); // end, server seconds; equal on all chunks of one configuration
  activityInfoLen = count(ushort());
  activityInfo = text(limits.ASSISTANT_SETTING_LEN); // this chunk's piece of the JSON text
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

/**
 * The type string, not the class name, is the key in `Protocol` and `Answers` and decides the
 * place in the numbering. Changing it can move the numbers of other messages that have no fixed
 * one.
 */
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
  /**
   * A plain value of the entry. Without `count(...)` it sizes nothing, unlike the `count` of the
   * message around it.
   */
  count = int();
}

export class Protocol_S2C_LoadPlayerActivityInfo extends ppclass(
  'S_2_C_LOAD_PLAYER_ACTIVITY_INFO',
) {
  activityType = char();
  /**
   * A duration, not a point in time like `startTime` elsewhere, so it holds only for the moment of
   * arrival and must be set against the clock then.
   */
  remainTime = uint(); // seconds until the event ends
  /**
   * Sizes `times` at 8 bytes an entry: a count of 2 is followed by 16 bytes, a count of 0 by none.
   */
  count = count(short());
  times = objects(ActivityTimes);
}

export class Protocol_C2S_DrawActivityReward extends ppclass('C_2_S_DRAW_ACTIVITY_REWARD') {
  ident = int();
}

export class Protocol_S2C_DrawActivityReward extends ppclass('S_2_C_DRAW_ACTIVITY_REWARD') {
  /**
   * Has to stay signed for the refusal to be seen: the bytes of -1 would read as 4294967295 in a
   * uint.
   */
  ident = int(); // the exchanged row's ident; a negative value means the exchange was refused
}

export class Protocol_S2C_ActivityDrawReward extends ppclass('S_2_C_ACTIVITY_DRAW_REWARD') {
  index = int();
}

export class Protocol_C2S_ActivityPushGiftInfo extends ppclass('C_2_S_ACTIVITY_PUSH_GIFT_INFO') {}

export class PushGift {
  id = int();
  startTime = int(); // server seconds when the gift was offered
  count = int();
}

export class Protocol_S2C_ActivityPushGiftInfo extends ppclass('S_2_C_ACTIVITY_PUSH_GIFT_INFO') {
  /**
   * Four bytes wide, where most lists here have a short. Two gifts of 12 bytes each make a message
   * body of 28 bytes.
   */
  giftNum = count(int());
  pushGift = objects(PushGift);
}

export class Protocol_S2C_ActivityPushGiftGain extends ppclass('S_2_C_ACTIVITY_PUSH_GIFT_GAIN') {
  id = int();
  /**
   * Since 0 means no change, this message cannot set the total to 0; the same holds for `vipLv`.
   */
  exp = int(); // the player's new total of paid gold; 0 leaves the total unchanged
  vipLv = int(); // the player's new VIP level; 0 leaves it unchanged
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
  stat = int(); // reward state, SEVEN_LOGIN_REWARD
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
  state = char(); // PAY_ACTIVITY_STAT_ENUM
}

export class Protocol_S2C_FestivalStat extends ppclass('S_2_C_FESTIVAL_STAT') {
  state = char(); // FESTIVAL_STAT_ENUM
  name_len = count(ushort());
  name = text(limits.MAX_FESTIVAL_NAME_LEN);
}

export class Protocol_S2C_ActivityEightMatrixInfo extends ppclass(
  'S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO',
) {
  drawState = int(); // MATRIX_STATE
  greatReward = char(); // 1 when the great reward has been won
  /**
   * `cell` starts at byte 7 and fills 64 bytes, so `bigCount` is at byte 71. Were this a
   * `count(...)` with the value 3, reading would go on at byte 19, in the middle of the cells.
   */
  count = short(); // a count sent before cell; it does not size cell
  cell = list(int, 16); // always 16 values: the 1-based numbers of the ordinary cells already won
  bigCount = count(short());
  bigCell = list(int); // the 1-based numbers of the big cells already won
}

/**
 * Not a message in spite of its name: without `ppclass` it has no type string and gets no number.
 * It exists only as an entry of `sea_fest`.
 */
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

/**
 * The different prefix of the class name has no effect, as messages are recognised by their `type`
 * property.
 */
export class Packet_S2C_RebuildGeneralInfo extends ppclass('S_2_C_REBUILD_GENERAL_INFO') {
  payNum = int();
  consumeNum = int();
  count = count(short());
  generalId = list(int);
}

export class Protocol_S2C_LaternPlayerInfo extends ppclass('S_2_C_LATERN_PLAYER_INFO') {
  /**
   * Together with `server_id` this is the pair that `Protocol_C2S_LaternAssist` takes to name a
   * player. An id beyond 2^53 is held as a nearby number, so text made from it needs `exactId`.
   */
  acc_id = longlong();
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  /**
   * Each of the three texts has its own length directly ahead. The widths are fixed, so a short
   * text does not move the fields behind it.
   */
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
  wish_type = int(); // lantern kind: 1 ordinary, 2 senior
  wish_point = int(); // the wish's progress, out of 100
  cd_time = int(); // non-zero while the wish is in progress
}

export class Protocol_S2C_LaternAssist extends ppclass('S_2_C_LATERN_ASSIST') {
  ret = int(); // 0 = the help counted; any other value = refused
  assist_num = int();
}

/**
 * Upper and lower case count in the type string: it is looked up as it stands in `messageIds` and
 * sorted by character code, where small letters come after capitals.
 */
export class Protocol_S2C_LaternAssistPlayerInfo extends ppclass(
  'S_2_C_LATERN_ASSIST_PlAYER_INFO',
) {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  server_name_len = count(short());
  server_name = text(limits.MAX_PEER_NAME_LEN);
}

// Recharge, payment and consumption

export class Protocol_C2S_ActivityRechargeInfo extends ppclass(
  'C_2_S_ACTIVITY_DAILY_RECHARGE_INFO',
) {
  version = char();
}

/**
 * One int longer than `Protocol_S2C_ActivityDailyRechargeInfo`, 12 bytes against 8. They are
 * separate messages with separate numbers, so neither can be read with the other's class.
 */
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
  day = int(); // the day, counted from 0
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
  /**
   * Unlike `day` in the request above, which starts at 0: the third entry of a list is `index` 3
   * here but `day` 2 there.
   */
  index = int(); // the chosen super reward, counted from 1 (list position + 1)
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

/**
 * Brings no data, so its arrival is the whole answer. Nothing in it tells which request it belongs
 * to.
 */
export class Protocol_S2C_GetRechargeReward extends ppclass('S_2_C_GET_RECHARGE_REWARD') {}

export class Protocol_C2S_PayActivityLoad extends ppclass('C_2_S_PAY_ACTIVITY_LOAD') {}

export class PayActivityInfo {
  gold = int();
  is_draw = char();
  reward_info_len = count(short());
  /**
   * The 100 bytes are taken up whatever `reward_info_len` says. An entry is therefore 4 + 1 + 2 +
   * 100 = 107 bytes, and the next one starts right there.
   */
  reward_info = text(100);
}

export class Protocol_S2C_PayActivityLoad extends ppclass('S_2_C_PAY_ACTIVITY_LOAD') {
  total_gold = int();
  start_time = int(); // start, server seconds
  end_time = int(); // end, server seconds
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
  start_time = uint(); // start, server seconds
  end_time = uint(); // end, server seconds
  reward_len = count(ushort());
  /**
   * Without a width the text is just `reward_len` bytes long, and the next field follows at once:
   * with a length of 3, `receive_len` is at byte 13. A wrong length would spoil everything behind
   * it.
   */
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

/**
 * An entry has no index; `gold` is the value that `Protocol_C2S_GetConsumeReward` sends and its
 * answer repeats, so it can serve to find the row again.
 */
export class ConsumeRewardInfo {
  gold = int();
  ret = int(); // the row's state, 1 = drawn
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

/**
 * The type string is not that of the request with the direction exchanged, so the name of the
 * answer cannot be derived from the request's.
 */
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

// Draws, shops and red packets

export class Protocol_C2S_ActivityRotaryDrawLoad extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_LOAD',
) {
  activityType = int(); // SEVENSTAR_BOX or SEVENSTAR_SPIN
}

export class Protocol_S2C_ActivityRotaryDrawThirdLoad extends ppclass(
  'S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD',
) {
  /**
   * Both kinds of draw share this message, so the receiver must look here before it decides whose
   * state to replace.
   */
  activityType = int(); // SEVENSTAR_BOX or SEVENSTAR_SPIN
  times = int();
  exp = int();
  payExp = int();
  buyTimes = int(); // keys bought so far; the price of further keys follows from it
  /**
   * With the value 5, binary 101, chests 0 and 2 are marked. Test single bits with a mask instead
   * of comparing numbers: a char is signed, so bit 7 makes the whole value negative, while `&`
   * still finds it.
   */
  openIndex = char(); // bit i for progress chest i
  payOpenIndex = char();
  integral = int();
  /**
   * Ten ints without a count ahead, so 40 bytes in any case.
   */
  cfgList = list(int, 10);
}

export class Protocol_C2S_ActivityRotaryDrawThirdCfg extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG',
) {
  /**
   * `buildPacket` writes the items it is given and does not pad, so the caller must pass exactly
   * ten.
   */
  posInfo = list(int, 10);
}

export class Protocol_C2S_ActivityRotaryDrawThird extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_THIRD',
) {}

export class Protocol_S2C_ActivityRotaryDrawThird extends ppclass(
  'S_2_C_ACTIVITY_ROTARY_DRAW_THIRD',
) {
  /**
   * Ten positions of 36 degrees make the full turn of 360, in line with the ten entries of
   * `cfgList`.
   */
  index1 = int(); // the reward position hit (the spin's wheel turns 36 degrees per position)
  index2 = int();
  integral = int();
}

export class Protocol_C2S_ActivityRotaryDrawTimes extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_TIMES',
) {
  activityType = int(); // SEVENSTAR_BOX or SEVENSTAR_SPIN
  times = int();
}

export class Protocol_C2S_ActivityRotaryDrawOpenChest extends ppclass(
  'C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST',
) {
  activityType = int(); // SEVENSTAR_BOX or SEVENSTAR_SPIN
  index = int(); // the progress chest, counted from 0
  isPay = int(); // pay-track flag; the chest items send 0
}

/**
 * Has the same three ints as `ItemRes`, but is declared apart, so a change to one leaves the
 * messages of the other as they are.
 */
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

/**
 * Two messages share this record with different meanings of `buyNum`: the player's own purchases
 * in one, those of all players in the other. The receiver must not store both in the same place.
 */
export class DiscountGift {
  id = int();
  buyNum = int();
}

export class Protocol_S2C_DiscountShopInfo extends ppclass('S_2_C_DISCOUNT_SHOP_INFO') {
  count = count(int());
  gift = objects(DiscountGift); // buyNum = times the player has bought the gift
}

export class Protocol_S2C_DiscountShopGiftBuyNum extends ppclass(
  'S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM',
) {
  count = count(int());
  gift = objects(DiscountGift); // buyNum = times the gift has been bought by all players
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
  /**
   * Subtract 1 for a place in an array: cell 16 is at place 15. For `bigIndex` check for 0 first,
   * or no win turns into place -1.
   */
  index = int(); // the ordinary cell won, counted from 1
  bigIndex = int(); // the big cell won, counted from 1; 0 = none
  greatReward = char(); // 1 when the great reward is won as well
}

export class Protocol_C2S_RedPacketsInfo extends ppclass('C_2_S_RED_PACKETS_INFO') {}

/**
 * Carries no index, unlike `RedPacketReward`, so only its place in `packets` tells it from the
 * others. Sorting or filtering the list loses that.
 */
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

// Festivals, lanterns and targets

export class Protocol_C2S_LoadFestivalInfo extends ppclass('C_2_S_LOAD_FESTIVAL_INFO') {}

export class Protocol_S2C_LoadFestivalInfo extends ppclass('S_2_C_LOAD_FESTIVAL_INFO') {
  name_len = count(ushort());
  name = text(limits.MAX_FESTIVAL_NAME_LEN);
  pic_name_len = count(ushort());
  pic_name = text(limits.MAX_FESTIVAL_PIC_NAME_LEN);
  current_integral = uint();
  current_gift_count = uint();
  /**
   * Counts from the arrival of the message, as `remainTime` does for the player's activities; a
   * stored copy goes stale.
   */
  remain_time = uint(); // seconds until the festival ends
  add_count = count(ushort());
  /**
   * Eight bytes an entry, so an `add_count` of 3 is followed by 24 bytes.
   */
  add = list(double);
}

export class Protocol_C2S_DrawFestivalGift extends ppclass('C_2_S_DRAW_FESTIVAL_GIFT') {}

export class Protocol_S2C_DrawFestivalGift extends ppclass('S_2_C_DRAW_FESTIVAL_GIFT') {
  ret = char(); // ServerRetEnum
  gift_type = char(); // FESTIVAL_GIFT_TYPE
  gift_value = uint();
}

export class Protocol_C2S_SeaFestExchangeGift extends ppclass('C_2_S_SEA_FEST_EXCHANGE_GIFT') {
  index = char();
  /**
   * May be left out by the caller: `buildPacket` then writes the length of `ep_id`. A number given
   * here wins over that length. One signed byte holds at most 127; 200 would read back as -56.
   */
  num = count(char());
  ep_id = list(int);
}

export class Protocol_S2C_SeaFestExchangeGift extends ppclass('S_2_C_SEA_FEST_EXCHANGE_GIFT') {
  index = char();
}

export class Protocol_C2S_LaternInfo extends ppclass('C_2_S_LATERN_INFO') {}

export class Protocol_S2C_LaternInfo extends ppclass('S_2_C_LATERN_INFO') {
  wish_num = int();
  class_num = int(); // senior lanterns available (shown as n/1)
  wish_point = int(); // progress of the rising wish, out of 100
  wish_type = int();
  use_class = int(); // above 0: the senior button is hidden
  assist_num = int();
  reward_index = int();
  cd_time = int(); // non-zero while a wish is rising
}

export class Protocol_C2S_LaternSelect extends ppclass('C_2_S_LATERN_SELECT') {
  /**
   * The two fields count differently: the ordinary lantern with the first reward offered is
   * `select` 1 and `index` 0.
   */
  select = int(); // lantern kind, 1 ordinary or 2 senior
  index = int(); // the chosen reward's position in the offered list, counted from 0
}

export class Protocol_C2S_LaternAssistReq extends ppclass('C_2_S_LATERN_ASSIST_REQ') {}

export class Protocol_C2S_LaternAssist extends ppclass('C_2_S_LATERN_ASSIST') {
  /**
   * Pass the number as it came in `Protocol_S2C_LaternPlayerInfo`, without arithmetic on it. For
   * an id beyond 2^53 only that very number leads back to the exact id.
   */
  acc_id = longlong();
  server_id_len = count(short());
  server_id = text(limits.MAX_PEER_ID_LEN);
}

export class Protocol_C2S_LoadEpiphanyInfo extends ppclass('C_2_S_LOAD_EPIPHANY_INFO') {}

/**
 * Not a message of its own but an entry of `epiphany_reward_info`, 8 bytes long.
 */
export class EpiphanyRewardInfo {
  ident = int();
  ret = int(); // its state, 1 = drawn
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
  /**
   * Nested in place with no count or length ahead, so every change to `GeneralInfo` changes this
   * message too. As the last field it shifts nothing else here.
   */
  info = object(GeneralInfo);
}

export class Protocol_C2S_ActivityInstanceInfo extends ppclass('C_2_S_ACTIVITY_INSTANCE_INFO') {
  activity_type = int();
}

export class Protocol_S2C_ActivityInstanceInfo extends ppclass('S_2_C_ACTIVITY_INSTANCE_INFO') {
  instance_id = uint();
  /**
   * A single signed byte, so it can announce at most 127 ids of four bytes each.
   */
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

/**
 * Sends no index, in contrast to the level and prestige requests, so the number of the message is
 * all that the server gets from it.
 */
export class Protocol_C2S_ActivityDrawReward extends ppclass('C_2_S_ACTIVITY_DRAW_REWARD') {}

export class Protocol_C2S_CollectRewardGetReward extends ppclass(
  'C_2_S_COLLECT_REWARD_GET_REWARD',
) {}

export class Protocol_S2C_CollectRewardGetReward extends ppclass(
  'S_2_C_COLLECT_REWARD_GET_REWARD',
) {
  ret = int();
}
