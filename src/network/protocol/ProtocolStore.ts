/*
 * Declares the messages for enlarging the bag, speeding up and unbinding its cells, drawing and
 * deleting equipment, and opening chests. Chests that offer a choice are sent with the item's id
 * and a position, and their replies repeat both, so the receiver can tell which choice was
 * granted. Some replies carry a ret code to check first; others hold nothing but the new values.
 */
import { char, count, int, list, ppclass, uint } from './ProtocolBase';

// The bag, its cells, and chests.

export class Protocol_C2S_AddWareHouseNum extends ppclass('C_2_S_ADD_WAREHOUSE_NUM') {}

export class Protocol_S2C_AddWareHouseNum_Result extends ppclass('S_2_C_ADD_WAREHOUSE_NUM') {
  ret = char(); // ServerRetEnum
}

export class Protocol_C2S_AccelerateWarehouseCell extends ppclass(
  'C_2_S_ACCELERATE_WAREHOUSE_CELL',
) {}

export class Protocol_S2C_AccelerateWarehouseCell extends ppclass(
  'S_2_C_ACCELERATE_WAREHOUSE_CELL',
) {
  cost = int();
}

export class Protocol_C2S_UnbindWarehouseCell extends ppclass('C_2_S_UNBIND_WAREHOUSE_CELL') {}

export class Protocol_S2C_UnbindWarehouseCell extends ppclass('S_2_C_UNBIND_WAREHOUSE_CELL') {
  next_id = int();
}

export class Protocol_S2C_LoadWarehouseCellInfo extends ppclass('S_2_C_LOAD_WAREHOUSE_CELL_INFO') {
  id = int();
  online_second = int();
  cost = int();
}

/**
 * Takes an amount instead of a position, unlike the chest requests that pick one of several
 * rewards.
 */
export class Protocol_C2S_UseChest extends ppclass('C_2_S_USE_CHEST') {
  ep_db_id = int();
  num = int();
}

export class Protocol_S2C_Equipment_Delete extends ppclass('S_2_C_EQUIPMENT_DELETE') {
  ep_db_id = int();
  /**
   * How many remain: going from 5 to 3 arrives as 3, not 2, so store the value instead of
   * subtracting it.
   */
  left_num = int();
}

export class Protocol_C2S_DrawEquipment extends ppclass('C_2_S_DRAW_EQUIPMENT') {
  /**
   * Unsigned here and in the reply, while the other messages in this group declare the same field
   * as a signed int.
   */
  ep_db_id = uint();
}

export class Protocol_S2C_DrawEquipmentResult extends ppclass('S_2_C_DRAW_EQUIPMENT') {
  ret = char(); // ServerRetEnum
  ep_db_id = uint();
}

export class Protocol_C2S_ShowJadesNum extends ppclass('C_2_S_SHOW_JADES_NUM') {}

export class Protocol_S2C_ShowJadesNum extends ppclass('S_2_C_SHOW_JADES_NUM') {
  /**
   * The length of jades_mum below; the two names differ by a single letter, so take care not to
   * swap them.
   */
  jade_mum = count(int());
  jades_mum = list(int);
}

/**
 * The reply, S_2_C_USE_SELECT_CHEST, is declared in ProtocolShopItem.
 */
export class Protocol_C2S_UseSelectChest extends ppclass('C_2_S_USE_SELECT_CHEST') {
  ep_db_id = int();
  /**
   * The third reward on offer is therefore sent as 2.
   */
  index = int(); // the position, counted from 0
}

export class Protocol_C2S_SoldierSkinsChestUse extends ppclass(
  'C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE',
) {
  ep_db_id = int();
  index = int(); // the position, counted from 0
  general_id = int();
}

export class Protocol_S2C_SoldierSkinsChestUse extends ppclass(
  'S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE',
) {
  ep_db_id = int();
  index = int(); // the position, counted from 0
  general_id = int();
}

export class Protocol_C2S_GeneralTokenChestUse extends ppclass(
  'C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE',
) {
  /**
   * These two messages call the id eq_id, where the other chest messages use ep_db_id.
   */
  eq_id = int();
  index = int(); // the position, counted from 0
}

export class Protocol_S2C_GeneralTokenChestUse extends ppclass(
  'S_2_C_GENERAL_EXTRA_TOKEN_CHEST_USE',
) {
  eq_id = int();
  index = int(); // the position, counted from 0
}

export class Protocol_UseGeneralSkinChest extends ppclass('C_2_S_USE_GENERAL_SKIN_CHEST') {
  ep_db_id = int();
  index = int(); // the position, counted from 0
}

export class Protocol_S2C_UseGeneralSkinChest extends ppclass('S_2_C_USE_GENERAL_SKIN_CHEST') {
  ep_db_id = int();
  index = int(); // the position, counted from 0
}
