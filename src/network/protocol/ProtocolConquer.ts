/*
 * Pairs two requests without fields, for buying military orders and build queues, with answers
 * that report success as 0 and carry the resulting number.
 */
import { char, int, ppclass } from './ProtocolBase';

// Buying military orders and build queues.

export class Protocol_C2S_BuyMilitaryOrders extends ppclass('C_2_S_BUY_MILITARY_ORDERS') {}

export class Protocol_S2C_BuyMilityorderRes extends ppclass('S_2_C_BUY_MILITYORDER_RES') {
  result = char(); // 0 success
  buy_times = int();
}

export class Protocol_C2S_BuyBuildList extends ppclass('C_2_S_BUY_BUILD_LIST') {}

export class Protocol_S2C_BuyBuildListRes extends ppclass('S_2_C_BUY_BUILD_LIST_RES') {
  result = char(); // 0 success
  build_list_num = char();
}
