/*
 * Declares the messages exchanged about the ancient city, each a class built by ppclass from a
 * message id: C_2_S for what the client sends, S_2_C for what it receives. The fields come from
 * the helpers of ProtocolBase and are initialised in the order written, with each count standing
 * directly before the text or list it belongs to. PassCityInfo, AncientCityReward and
 * AncientCityGuide have no id of their own, because they are only list elements inside answers. No
 * code here acts on the values, and a request is tied to its answer by nothing but matching names.
 */
import { limits } from '@/config/settings';
import { char, count, int, objects, ppclass, report, short, text } from './ProtocolBase';

// The ancient city.

export class Protocol_C2S_AncientCity_Enter extends ppclass('C_2_S_ANCIENT_CITY_ENTER') {}

export class Protocol_C2S_AncientCity_Enter_SCENE extends ppclass(
  'C_2_S_ANCIENT_CITY_ENTER_SCENE',
) {
  /**
   * A short, while PassCityInfo.id is an int, so a value passed from one to the other has to fit
   * the narrower type.
   */
  city_id = short();
  layer = char();
  force = char(); // 1 only for floor 1 with no exploration left
}

export class Protocol_C2S_AncientCity_Move extends ppclass('C_2_S_ANCIENT_CITY_MOVE') {
  has_secret_room = char();
}

export class Protocol_C2S_AncientCity_Detour extends ppclass('C_2_S_ANCIENT_CITY_DETOUR') {}

export class Protocol_C2S_AncientCity_Inspire extends ppclass('C_2_S_ANCIENT_CITY_INSPIRE') {}

export class Protocol_C2S_AncientCity_Repair extends ppclass(
  'C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM',
) {}

export class Protocol_C2S_AncientCity_Get_Reward extends ppclass('C_2_S_ANCIENT_CITY_GET_REWARD') {
  /**
   * Numeric like the other yes-or-no fields in these messages. The change request below carries a
   * field of the same name and type.
   */
  is_double = char();
}

export class Protocol_C2S_AncientCity_Exchange extends ppclass('C_2_S_ANCIENT_CITY_EXCHANGE') {
  id = int();
  num = int();
}

export class Protocol_C2S_AncientCity_FirstPassReward extends ppclass(
  'C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD',
) {
  id = int();
}

export class Protocol_C2S_AncientCity_Quit extends ppclass('C_2_S_ANCIENT_CITY_QUIT_SCENE') {}

export class Protocol_C2S_AncientCity_Escape extends ppclass('C_2_S_ANCIENT_CITY_ESCAPE') {}

export class Protocol_C2S_AncientCity_change extends ppclass('C_2_S_ANCIENT_CITY_CHANGE_REWARD') {
  is_double = char();
}

export class Protocol_C2S_AncientCity_Sweep extends ppclass('C_2_S_ANCIENT_CITY_SWEEP') {
  id = int();
  /**
   * An int, although is_double in the neighbouring requests is a char. The helper decides the
   * field's type in the message, so the two should not be levelled for the sake of uniformity.
   */
  bAuto = int();
}

export class Protocol_C2S_AncientCity_BuyTimes extends ppclass('C_2_S_ANCIENT_CITY_BUY_TIMES') {}

export class Protocol_C2S_AncientCity_Challenge extends ppclass('C_2_S_ANCIENT_CITY_CHALLENGE') {
  result = char();
}

export class Protocol_C2S_AncientCity_Gold_Merchant_Buy_All extends ppclass(
  'C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL',
) {}

export class Protocol_C2S_AncientCity_Lookup_Guide extends ppclass(
  'C_2_S_ANCIENT_CITY_LOOKUP_GUIDE',
) {
  country_id = char(); // COUNTRY_TYPE
}

export class Protocol_C2S_AncientCity_Attack extends ppclass('C_2_S_ANCIENT_CITY_ATTACK') {}

export class Protocol_C2S_AncientCity_FindReward extends ppclass(
  'C_2_S_ANCIENT_CITY_FIND_REWARD',
) {}

/**
 * A list element without a message id, so it cannot be sent alone. It travels inside the citys
 * list of the Enter answer, and a field added here changes every entry of that list.
 */
export class PassCityInfo {
  id = int();
  layer = char();
  first_pass = char();
}

export class Protocol_S2C_AncientCity_Enter extends ppclass('S_2_C_ANCIENT_CITY_ENTER') {
  used_times = int();
  extra_times = int();
  merchantNum = int();
  /**
   * Belongs to citys and has to stay directly in front of it. With 3 here, three groups of id,
   * layer and first_pass follow; with 0 none do.
   */
  length = count(short());
  citys = objects(PassCityInfo);
}

export class Protocol_S2C_AncientCity_Enter_SCENE extends ppclass(
  'S_2_C_ANCIENT_CITY_ENTER_SCENE',
) {
  detour_times = short();
  cur_layer = char();
}

export class Protocol_S2C_AncientCity_Move extends ppclass('S_2_C_ANCIENT_CITY_MOVE') {
  step = char();
}

export class Protocol_S2C_AncientCity_Meet_Npc extends ppclass('S_2_C_ANCIENT_CITY_MEET_NPC') {
  npc_pos = char();
}

export class Protocol_S2C_AncientCity_Meet_Player extends ppclass(
  'S_2_C_ANCIENT_CITY_MEET_PLAYER',
) {
  name_len = count(short());
  /**
   * The limit comes from the settings and is the same one AncientCityGuide uses, so changing it
   * there affects both messages.
   */
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = short();
  power = int();
  general_id = int();
}

export class Protocol_S2C_AncientCity_Meet_Merchant extends ppclass(
  'S_2_C_ANCIENT_CITY_MEET_MERCHANT',
) {}

export class Protocol_S2C_AncientCity_Meet_Gold_Merchant extends ppclass(
  'S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT',
) {}

/**
 * Shared by the treasure and the reward answers, so a change to its fields alters both messages at
 * once. With len 2, the list holds cost_type, id and value twice over, six values in all.
 */
export class AncientCityReward {
  cost_type = short();
  id = int();
  value = int();
}

export class Protocol_S2C_AncientCity_Meet_Treasure extends ppclass(
  'S_2_C_ANCIENT_CITY_MEET_TREASURE',
) {
  len = count(short());
  rewards = objects(AncientCityReward);
}

export class Protocol_S2C_AncientCity_Meet_Secret_Room extends ppclass(
  'S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM',
) {
  exists = char(); // non-zero: a secret room is there
}

/**
 * Has no fields, so its arrival is all it tells. A number of detours is given only by detour_times
 * in the scene answer.
 */
export class Protocol_S2C_AncientCity_Detour extends ppclass('S_2_C_ANCIENT_CITY_DETOUR') {}

export class Protocol_S2C_AncientCity_Inspire extends ppclass('S_2_C_ANCIENT_CITY_INSPIRE') {
  res = char(); // non-zero: success
  /**
   * This and value are declared unconditionally, so they belong to the message even when res is 0.
   * Look at res first and use them only after a success.
   */
  buff_type = char();
  value = char();
}

/**
 * The id is spelled SECERT here but SECRET in the request, so a search for one spelling does not
 * find the other.
 */
export class Protocol_S2C_AncientCity_Repair extends ppclass(
  'S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM',
) {}

export class Protocol_S2C_AncientCity_Get_Reward extends ppclass('S_2_C_ANCIENT_CITY_GET_REWARD') {
  reward_type = char(); // AncientRewardType
  len = count(short());
  rewards = objects(AncientCityReward);
}

export class Protocol_S2C_AncientCity_Exchange extends ppclass('S_2_C_ANCIENT_CITY_EXCHANGE') {
  id = int();
  num = int();
}

export class Protocol_S2C_AncientCity_FirstPassReward extends ppclass(
  'S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD',
) {
  id = int();
}

/**
 * Bound to the QUEST_TIMES id although the class is named for quitting. What it delivers is the
 * pair of counters, not a bare confirmation.
 */
export class Protocol_S2C_AncientCity_Quit extends ppclass('S_2_C_ANCIENT_CITY_QUEST_TIMES') {
  times = int();
  extra_times = int();
}

export class Protocol_S2C_AncientCity_change extends ppclass('S_2_C_ANCIENT_CITY_CHANGE_REWARD') {
  rate = int();
}

export class Protocol_S2C_AncientCity_Sweep extends ppclass('S_2_C_ANCIENT_CITY_SWEEP') {}

/**
 * Brings only extra_times. The used times are not part of it, so a receiver has to keep the number
 * it already holds.
 */
export class Protocol_S2C_AncientCity_BuyTimes extends ppclass('S_2_C_ANCIENT_CITY_BUY_TIMES') {
  extra_times = int();
}

export class Protocol_S2C_AncientCity_Gold_Merchant_Buy_All extends ppclass(
  'S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL',
) {}

export class AncientCityGuide {
  name_len = count(short());
  name = text(limits.MAX_ACCOUNT_NAME_LEN);
  level = short();
  /**
   * Uses the report helper and not a plain number type, as the arena battles do, so all report ids
   * share one definition.
   */
  report_id = report();
}

export class Protocol_S2C_AncientCity_Lookup_Guide extends ppclass(
  'S_2_C_ANCIENT_CITY_LOOKUP_GUIDE',
) {
  len = count(short());
  guides = objects(AncientCityGuide);
}

export class Protocol_S2C_AncientCity_BattleRes extends ppclass('S_2_C_ANCIENT_CITY_BATTLE_RES') {
  battle_type = char(); // AncientBattleType
  res = char();
}

export class Protocol_S2C_AncientCity_FindReward extends ppclass(
  'S_2_C_ANCIENT_CITY_FIND_REWARD',
) {}

/**
 * Gives the kind of cost but no amount, so how much was lost cannot be read from this message.
 */
export class Protocol_S2C_AncientCity_LoseJade extends ppclass('S_2_C_ANCIENT_CITY_GET_LOSE_JADE') {
  cost_type = short();
}
