import { count, int, objects, ppclass, short, text } from './ProtocolBase';

// Appointment draws.

export class Protocol_C2S_LOAD_APPOINT_INFO extends ppclass('C_2_S_LOAD_APPOINT_INFO') {}

export class Protocol_S2C_LOAD_APPOINT_INFO extends ppclass('S_2_C_LOAD_APPOINT_INFO') {
  buy_num = int();
  buy_num2 = int();
  buy_num3 = int();
  luck_value = int(); // the final pool's luck, shown against 100
  general_id = int(); // general whose exclusive weapon is wished; 0 for none
  appoint_times = int();
  goldenLuckValue = int(); // the gold pool's luck, shown against 100
  tenGoldenTimes = int();
  wishReward = int(); // the silver pool's wish, 0 to 2
  goldenWishReward = int(); // the gold pool's wish, 0 to 2
}

export class Protocol_C2S_APPOINT_ITEM extends ppclass('C_2_S_APPOINT_ITEM') {
  cost_type = int(); // the pool (AppointType)
  is_auto = int(); // 0 for one draw, 1 for ten draws
}

export class AppointItem {
  cost_type = int(); // the reward's type, REWARD_GOODS_TYPE
  item_id = int();
  value = int();
  is_luck = short();
}

export class Protocol_S2C_APPOINT_ITEM extends ppclass('S_2_C_APPOINT_ITEM') {
  buy_num = int();
  buy_num2 = int();
  buy_num3 = int();
  luck_value = int(); // the final pool's luck, shown against 100
  goldenLuckValue = int(); // the gold pool's luck, shown against 100
  appoint_times = int();
  tenGoldenTimes = int();
  num = count(short());
  items = objects(AppointItem);
}

export class AppointExWeaponInfo {
  nameLen = count(short());
  name = text();
  exclusiveWeaponID = int(); // the exclusive-weapon drawing drawn
  value = int();
}

export class Protocol_S2C_Appoint_Exweapon extends ppclass('S_2_C_APPOINT_EXWEAPON') {
  count = count(int());
  appointExWeapons = objects(AppointExWeaponInfo);
}

export class Protocol_C2S_Appoint_Exweapon_General extends ppclass(
  'C_2_S_EXCLUSIVE_WEAPON_APPOINT',
) {
  costType = int();
  value = int(); // silver and gold: the wish index 0 to 2
}

export class Protocol_S2C_Appoint_Exweapon_General extends ppclass(
  'S_2_C_APPOINT_EXWEAPON_GENERAL',
) {
  costType = int();
  value = int();
}
