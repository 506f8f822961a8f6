import { count, int, objects, ppclass, short, text } from './ProtocolBase';

export class Protocol_C2S_LOAD_APPOINT_INFO extends ppclass('C_2_S_LOAD_APPOINT_INFO') {}

export class Protocol_S2C_LOAD_APPOINT_INFO extends ppclass('S_2_C_LOAD_APPOINT_INFO') {
  buy_num = int();
  buy_num2 = int();
  buy_num3 = int();
  luck_value = int();
  general_id = int();
  appoint_times = int();
  goldenLuckValue = int();
  tenGoldenTimes = int();
  wishReward = int();
  goldenWishReward = int();
}

export class Protocol_C2S_APPOINT_ITEM extends ppclass('C_2_S_APPOINT_ITEM') {
  cost_type = int();
  is_auto = int();
}

export class AppointItem {
  cost_type = int();
  item_id = int();
  value = int();
  is_luck = short();
}

export class Protocol_S2C_APPOINT_ITEM extends ppclass('S_2_C_APPOINT_ITEM') {
  buy_num = int();
  buy_num2 = int();
  buy_num3 = int();
  luck_value = int();
  goldenLuckValue = int();
  appoint_times = int();
  tenGoldenTimes = int();
  num = count(short());
  items = objects(AppointItem);
}

export class AppointExWeaponInfo {
  nameLen = count(short());
  name = text();
  exclusiveWeaponID = int();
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
  value = int();
}

export class Protocol_S2C_Appoint_Exweapon_General extends ppclass(
  'S_2_C_APPOINT_EXWEAPON_GENERAL',
) {
  costType = int();
  value = int();
}
