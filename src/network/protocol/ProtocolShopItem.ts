/*
 * Declares the messages of the item shop, the seven-star shop and some chests. Both shops follow
 * the same path: an info request, a counted list of goods with a bought mark, a refresh request
 * without fields, and a purchase by id. There is no separate refresh reply among these messages.
 */
import { count, double, int, objects, ppclass } from './ProtocolBase';

// The item shop.

export class Protocol_C2S_LoadShopInfo extends ppclass('C_2_S_SHOP_ITEM_INFO') {}

export class ShopItemInfo {
  id = int();
  value = int();
  is_buy = int(); // 0: on sale; above 0: already bought
}

export class Protocol_S2C_ShopItemInfo extends ppclass('S_2_C_SHOP_ITEM_INFO') {
  buy_times = int();
  discount_id = int(); // the id of the one goods on discount; 0 means no discount
  /**
   * A price of 50 with 0.2 here becomes 50 * (1 - 0.2) = 40. It applies only to the goods whose id
   * equals discount_id.
   */
  discount_value = double(); // the fraction taken off that goods' price (0.2 takes a fifth off)
  count = count(int());
  item_list = objects(ShopItemInfo);
}

export class Protocol_C2S_RefreshShopList extends ppclass('C_2_S_SHOP_ITEM_REFRESH') {}

export class Protocol_C2S_ShopBuyItem extends ppclass('C_2_S_SHOP_ITEM_BUY') {
  id = int();
}

/**
 * Holds just the id bought, with no result code and no new bought mark for the list.
 */
export class Protocol_S2C_ShopBuyItemResult extends ppclass('S_2_C_SHOP_ITEM_BUY') {
  id = int();
}

export class Protocol_C2S_SevenStarShopInfo extends ppclass('C_2_S_SEVENSTAR_SHOP_INFO') {}

/**
 * A list record in spite of its Protocol_ prefix: it does not extend ppclass and has no message
 * name.
 */
export class Protocol_SevenStarShopItem {
  id = int();
  value = int();
  isBuy = int(); // non-zero: bought
}

export class Protocol_S2C_SevenStarShopInfo extends ppclass('S_2_C_SEVENSTAR_SHOP_INFO') {
  buyTimes = int();
  integral = int();
  count = count(int());
  items = objects(Protocol_SevenStarShopItem);
}

export class Protocol_C2S_SevenStarShopRefresh extends ppclass('C_2_S_SEVENSTAR_SHOP_REFRESH') {}

export class Protocol_C2S_SevenStarShopBuy extends ppclass('C_2_S_SEVENSTAR_SHOP_BUY') {
  id = int();
}

export class Protocol_S2C_SevenStarShopBuyResult extends ppclass('S_2_C_SEVENSTAR_SHOP_BUY') {
  id = int();
}

export class Protocol_C2S_UseGeneralChest extends ppclass('C_2_S_USE_GENERAL_CHEST') {
  ep_db_id = int();
  index = int(); // 0-based position of the chosen general
}

export class Protocol_S2C_ExtraUseGeneralChest extends ppclass('S_2_C_USE_GENERAL_CHEST') {
  ep_db_id = int();
  index = int();
  num = int();
}

/**
 * The matching request, C_2_S_USE_SELECT_CHEST, is declared in ProtocolStore.
 */
export class Protocol_S2C_UseSelectChest extends ppclass('S_2_C_USE_SELECT_CHEST') {
  ep_db_id = int();
  index = int();
}

export class Protocol_S2C_DeityStoneExchange extends ppclass('S_2_C_DEITY_STONE_EXCHANGE') {
  ident = int();
  num = int();
}
