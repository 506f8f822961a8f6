/*
 * Lays out the workshop messages: loading the goods, choosing the crit option, producing, forced
 * producing and selling. Goods are addressed by item_type throughout, not by their place in the
 * list, so the same 8-bit key links a request, its answer and the loaded record.
 */
import { limits } from '@/config/settings';
import { char, count, int, longlong, objects, ppclass, text, uint, ushort } from './ProtocolBase';

// The workshop.

export class Protocol_C2S_LoadWorkShop extends ppclass('C_2_S_LOAD_WORKSHOP') {}

export class ProtocolWorkShopInfo {
  item_type = char(); // the goods' kind; the key of the product table
  quality = int();
  counts = uint();
  price = uint();
  current_exp = uint();
}

export class Protocol_S2C_LoadWorkShop extends ppclass('S_2_C_LOAD_WORKSHOP') {
  produceNums = char();
  forceProduceCost = uint();
  selCrit = char(); // the crit option in force (WORKSHOP_SEL_TYPE)
  counts = count(char());
  items = objects(ProtocolWorkShopInfo);
}

export class Protocol_C2S_WorkShopSelectCrit extends ppclass('C_2_S_WORKSHOP_SELECT_CRIT') {
  /**
   * The chosen option; the answer returns it as selCrit, the field name the load answer also uses.
   */
  type = char();
}

export class Protocol_S2C_WorkShopSelectCrit extends ppclass('S_2_C_WORKSHOP_SELECT_CRIT') {
  selCrit = char();
}

export class Protocol_C2S_WorkShopProduce extends ppclass('C_2_S_PRODUCT') {
  item_type = char();
  critical = char();
}

export class Protocol_S2C_WorkShopProduceRes extends ppclass('S_2_C_PRODUCT') {
  item_type = char();
  item_counts = char();
  price = uint();
  /**
   * The normal answer ends with a cool-down and the forced one with next_force_cost. The layouts
   * are otherwise alike, so reading one as the other would go unnoticed.
   */
  cool_time = uint();
}

export class Protocol_C2S_WorkShopForceProduce extends ppclass('C_2_S_FORCE_PRODUCT') {
  item_type = char();
  critical = char();
}

export class Protocol_S2C_WorkShopForceProduceRes extends ppclass('S_2_C_FORCE_PRODUCT') {
  item_type = char();
  item_counts = char();
  price = uint();
  next_force_cost = uint();
}

export class Protocol_C2S_WorkShopSale extends ppclass('C_2_S_SALE') {
  item_type = char();
}

export class Protocol_S2C_WorkShopSaleRes extends ppclass('S_2_C_SALE') {
  item_type = char();
  ret = char();
}

export class Protocol_C2S_WorkShopSale2Player extends ppclass('C_2_S_SALE_2_PLAYER') {
  player_name_len = count(ushort());
  player_name = text(limits.MAX_ACCOUNT_NAME_LEN);
}

export class Protocol_C2S_WorkHourseSaleItem extends ppclass('C_2_S_SALEITEM_2_PLAYER') {
  sale_id = longlong();
  item_type = char();
  /**
   * A uint here, while the produce answers give their item_counts in a char.
   */
  item_counts = uint();
  world_area_id = uint();
}
